/* The native modules of React Native and of packages that are built like them. */
import { host, isIPhone, lacks, later, problem, start, tell } from './outside';
import { kept } from './storage';

export const [WIDTH, HEIGHT] = [390, 844];

type Done = (...answer: unknown[]) => void;
type Module = Record<string, unknown>;

const nothing = () => {};
/**
 * Makes a method that answers through its first argument, a callback, before it returns:
 * `says(false)` calls `done(false)`.
 */
const says = (value: unknown) => (done: Done) => done(value);
const constants = (values: object) => ({ getConstants: () => values });
/**
 * Gives several names the same value: `all(['a', 'b'], nothing)` is `{ a: nothing, b: nothing }`.
 */
const all = (names: string[], value: unknown): Module =>
  Object.fromEntries(names.map((name) => [name, value]));

/**
 * `await`, React and `JSON.stringify` look for these three names on any object. `played` must
 * answer them with undefined: a made-up `then` would be called by `await` and never settle.
 */
const known = (target: object, key: string | symbol): boolean =>
  key in target || typeof key === 'symbol' || ['then', '$$typeof', 'toJSON'].includes(key);

/**
 * Android counts 160 dots per inch as scale 1, so 480 belongs to scale 3. Change both together.
 */
const sizes = { width: WIDTH, height: HEIGHT, scale: 3, fontScale: 1, densityDpi: 480 };
/**
 * The same screen in physical pixels: 390 * 3 = 1170 wide and 844 * 3 = 2532 high.
 */
const pixels = { ...sizes, width: WIDTH * 3, height: HEIGHT * 3 };

interface Failure {
  message: string;
  stack?: { methodName: string; lineNumber: number; column: number }[];
  componentStack?: string;
  isFatal?: boolean;
}

/**
 * Puts a failure into one text: the message, up to eight places of the stack such as
 * `render@12:5`, and the start of the component stack. The cuts keep a deep stack from filling the
 * report.
 */
function reportException({ message, stack = [], componentStack = '', isFatal }: Failure): void {
  const places = stack
    .slice(0, 8)
    .map(({ methodName, lineNumber, column }) => `  ${methodName}@${lineNumber}:${column}`);
  const kind = isFatal ? 'A crash' : 'An error';
  problem([`${kind}: ${message}`, ...places, componentStack.slice(0, 600)].join('\n'));
}

const stored = kept('storage');

const storage: Module = {
  // The callback takes an error first, so null means success. There is one pair for each key, in
  // the order asked, with null for a key that is not stored.
  multiGet: (keys: string[], done: Done) =>
    done(
      null,
      keys.map((key) => [key, stored.get(key) ?? null]),
    ),
  // Everything is stored before the callback runs, so a read from there sees the new values. Of
  // two pairs with the same key, the later one stays.
  multiSet: (pairs: [string, string][], done: Done) => {
    for (const [key, value] of pairs) stored.set(key, value);
    done(null);
  },
  multiRemove: (keys: string[], done: Done) => {
    for (const key of keys) stored.delete(key);
    done(null);
  },
  getAllKeys: (done: Done) => done(null, [...stored.keys()]),
  clear: (done: Done) => {
    stored.clear();
    done(null);
  },
};

interface Animation {
  frames?: number[];
  iterations?: number;
  toValue: number;
}

/** Animations jump to their end when their time is over. */
const animations: Module = {
  ...all(
    [
      ...['addAnimatedEventToView', 'connectAnimatedNodes', 'connectAnimatedNodeToView'],
      ...['createAnimatedNode', 'disconnectAnimatedNodeFromView', 'disconnectAnimatedNodes'],
      ...['dropAnimatedNode', 'extractAnimatedNodeOffset', 'finishOperationBatch'],
      ...['flattenAnimatedNodeOffset', 'removeAnimatedEventFromView', 'restoreDefaultValues'],
      ...['setAnimatedNodeOffset', 'setAnimatedNodeValue', 'startListeningToAnimatedNodeValue'],
      ...['startOperationBatch', 'stopAnimation', 'stopListeningToAnimatedNodeValue'],
      'updateAnimatedNodeConfig',
    ],
    nothing,
  ),
  getValue: (_: number, done: Done) => done(0),
  // Only the number of frames counts, at 17 ms each: 60 frames end after 1020 ms. Without frames
  // the end comes with a timer of 0 ms, so still after this method has returned. An endless
  // animation (-1) reports no end. `stopAnimation` does nothing, so a stopped one still reports
  // that it has finished.
  startAnimatingNode: (_id: number, _node: number, animation: Animation, done: Done) => {
    const { frames = [], iterations, toValue } = animation;
    if (iterations !== -1)
      later(() => done({ finished: true, value: toValue }), frames.length * 17);
  },
};

/** The gesture that each view hears, by their numbers. */
export const gestures = new Map<number, number>();

/**
 * Nothing is laid out here: each element measures as 390 by 100 at the top left corner. Code of
 * the app that compares positions finds all elements in the same place.
 */
export const layout: Module = {
  // The root has the shape of the other nodes, with a tag, a name, properties and children, so
  // that it can be treated like them.
  linkRootNode: (tag: number, handle: unknown) => ({
    tag,
    viewName: 'Root',
    props: {},
    handle,
    children: [],
  }),
  getBoundingClientRect: () => [0, 0, WIDTH, 100],
  isConnected: () => true,
  measureInWindow: (_: unknown, done: Done) => done(0, 0, WIDTH, 100),
  // The callback for success comes last. The one before it, for failure, is not called.
  measureLayout: (_node: unknown, _other: unknown, _fail: unknown, done: Done) =>
    done(0, 0, WIDTH, 100),
  setNativeProps: nothing,
};

const speech = {
  ...all(['announceForAccessibility', 'announceForAccessibilityWithOptions'], (words: string) =>
    tell('announced', words),
  ),
  setAccessibilityFocus: nothing,
};

/**
 * Serves both platforms, under the name that each uses. `getInitialURL` gives the same link at
 * each call, and it agrees with `getLinkingURL` in `expo.ts`.
 */
const links: Module = {
  getInitialURL: async () => start.link ?? null,
  canOpenURL: async () => true,
  // The address is only told to the other side. The app gets no event and stays in front, unlike
  // with `openBrowserAsync` in `expo.ts`.
  openURL: async (url: string) => tell('opened', url),
  openSettings: async () => tell('opened', 'the settings'),
};

const reactNativeVersion = { major: 0, minor: 86, patch: 3, prerelease: null };

/**
 * Only the description of the dialog is used. The callbacks that come with it are not called, so
 * code that waits for a button goes on waiting.
 */
const showsDialog = (dialog: object) => tell('log', `A system dialog: ${JSON.stringify(dialog)}`);

const android: Record<string, Module> = {
  AccessibilityInfo: {
    ...speech,
    ...all(
      [
        ...['isAccessibilityServiceEnabled', 'isGrayscaleEnabled', 'isHighTextContrastEnabled'],
        ...['isInvertColorsEnabled', 'isTouchExplorationEnabled'],
      ],
      says(false),
    ),
    // Gives back the time that the app proposed, as if no user had asked for longer ones.
    getRecommendedTimeoutMillis: (millis: number, done: Done) => done(millis),
    isReduceMotionEnabled: says(true),
  },
  DeviceEventManager: { invokeDefaultBackPressHandler: () => tell('left') },
  DialogManagerAndroid: {
    ...constants({ buttonClicked: 'buttonClicked', dismissed: 'dismissed' }),
    showAlert: showsDialog,
  },
  IntentAndroid: links,
  NativeAnimatedModule: animations,
  PermissionsAndroid: {
    // Fits the answers in `expo.ts`: nothing is granted beforehand, and a request is denied.
    checkPermission: async () => false,
    requestPermission: async () => 'denied',
    requestMultiplePermissions: async () => ({}),
    shouldShowRequestPermissionRationale: async () => false,
  },
  PlatformConstants: {
    ...constants({
      Brand: 'google',
      Manufacturer: 'Google',
      Model: 'Pixel',
      Release: '15',
      Version: 35,
      isTesting: false,
      reactNativeVersion,
      uiMode: 'normal',
    }),
    getAndroidID: () => 'phone',
  },
  SoundManager: { playTouchSound: nothing },
  ToastAndroid: {},
};

/**
 * The same phone under the names of iOS: motion is reduced and the other settings for
 * accessibility are off, as on Android.
 */
const iPhone: Record<string, Module> = {
  AccessibilityManager: {
    ...speech,
    ...all(
      [
        ...['getCurrentBoldTextState', 'getCurrentDarkerSystemColorsState'],
        ...['getCurrentGrayscaleState', 'getCurrentInvertColorsState'],
        ...['getCurrentPrefersCrossFadeTransitionsState', 'getCurrentReduceTransparencyState'],
        'getCurrentVoiceOverState',
      ],
      says(false),
    ),
    getCurrentReduceMotionState: says(true),
  },
  ActionSheetManager: {
    showActionSheetWithOptions: showsDialog,
    showShareActionSheetWithOptions: showsDialog,
  },
  AlertManager: { alertWithArgs: showsDialog },
  LinkingManager: links,
  NativeAnimatedTurboModule: animations,
  PlatformConstants: constants({
    forceTouchAvailable: false,
    interfaceIdiom: 'phone',
    isTesting: false,
    osVersion: '18.5',
    reactNativeVersion,
    systemName: 'iOS',
  }),
  SettingsManager: { ...constants({ settings: {} }), setValues: nothing, deleteValues: nothing },
};

/**
 * Holds the modules of one platform only, so the app does not find those of the other. The entries
 * are plain objects at first; the loops below add the empty ones and then wrap them all.
 */
const modules: Record<string, Module> = {
  ...(isIPhone ? iPhone : android),
  Appearance: { getColorScheme: () => 'light', setColorScheme: nothing },
  AppState: {
    ...constants({ initialAppState: 'active' }),
    getCurrentAppState: says({ app_state: 'active' }),
  },
  BlobModule: all(['addNetworkingHandler', 'createFromParts'], nothing),
  DeviceInfo: constants({
    Dimensions: {
      window: sizes,
      screen: sizes,
      windowPhysicalPixels: pixels,
      screenPhysicalPixels: pixels,
    },
    isEdgeToEdge: true,
  }),
  ExceptionsManager: {
    reportException,
    reportFatalException: problem,
    reportSoftException: problem,
    updateExceptionMessage: nothing,
  },
  I18nManager: constants({
    isRTL: false,
    doLeftAndRightSwapInRTL: true,
    localeIdentifier: start.locale.replace('-', '_'),
  }),
  ImageLoader: { getSize: async () => [100, 100], prefetchImage: async () => true },
  NativeDOMCxx: layout,
  NativeIdleCallbacksCxx: {
    // The deadline says 10 ms at each look, so work that checks the time left does not break off
    // but runs to its end in one go.
    requestIdleCallback: (run: (deadline: object) => void) =>
      later(() => run({ didTimeout: false, timeRemaining: () => 10 }), 5),
    // An idle callback is a timer of `later`, and its number is a timer's number.
    cancelIdleCallback: (id: number) => clearTimeout(id),
  },
  NativeMicrotasksCxx: {
    // Runs after the current job and before the next timer. An error in `run` rejects a promise
    // that nobody holds, instead of reaching the caller.
    queueMicrotask: (run: () => void) => void Promise.resolve().then(run),
  },
  // Only the stream of flags uses this. It stays silent, so the app asks for flags now and then.
  Networking: { sendRequest: nothing, abortRequest: nothing },
  RNCAsyncStorage: storage,
  RNCNetInfo: {
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
    configure: nothing,
  },
  RNCSafeAreaContext: constants({
    initialWindowMetrics: {
      insets: { top: 24, left: 0, right: 0, bottom: 24 },
      frame: { x: 0, y: 0, width: WIDTH, height: HEIGHT },
    },
  }),
  RNCWebViewModule: {
    isFileUploadSupported: async () => true,
    // The lock is the number of the question whether a page may load. It goes back with the
    // answer, so that the other side can match the two.
    shouldStartLoadWithLockIdentifier: (isAllowed: boolean, lock: number) =>
      tell('allows', lock, isAllowed),
  },
  RNGestureHandlerModule: {
    ...all(
      [
        ...['createGestureHandler', 'dropGestureHandler', 'flushOperations'],
        ...['handleClearJSResponder', 'handleSetJSResponder', 'updateGestureHandler'],
      ],
      nothing,
    ),
    install: () => true,
    // Stored by view, since a press knows the view and `gesture` in `customer.ts` looks up the
    // handler by it. A second gesture on the same view replaces the first.
    attachGestureHandler: (gesture: number, view: number) => void gestures.set(view, gesture),
  },
  SourceCode: constants({ scriptURL: `file:///index.${start.platform}.bundle` }),
  StatusBarManager: {
    ...constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
    getHeight: says({ height: 24 }),
    ...all(['setColor', 'setHidden', 'setNetworkActivityIndicatorVisible'], nothing),
    ...all(['setStyle', 'setTranslucent'], nothing),
  },
  Vibration: { vibrate: nothing, cancel: nothing },
};

/** Modules of which the app hardly uses more than their presence. */
const present = [
  ...['AirMapModule', 'Clipboard', 'KeyboardObserver', 'RNMapsAirModule'],
  ...['RNCDatePicker', 'RNCTimePicker', 'RNCMaterialDatePicker', 'RNCMaterialTimePicker'],
  ...['RNSModule', 'RNSVGRenderableModule', 'RNSVGSvgViewModule', 'UIManager'],
];
// Has to come before the modules are wrapped, so that calls to these are reported too.
for (const name of present) modules[name] = {};

/** Reports methods that the app calls but that are not played here. */
const played = (name: string) =>
  new Proxy(modules[name], {
    get(target, key) {
      // What the module has comes first, so its own `getConstants` or listeners win over the
      // general answers below.
      if (known(target, key)) return target[key as string];
      // Without constants the app gets an empty object, so reading one gives undefined instead of
      // throwing.
      if (key === 'getConstants') return () => ({});
      if (/^(add|remove)Listeners?$/.test(String(key))) return nothing;
      // Reports at the call, not at the look-up, for the app may merely test whether a method
      // exists. Such a test succeeds for any name. The call returns undefined, and a callback
      // given to it stays uncalled.
      return () => lacks(`${name}.${String(key)}`);
    },
  });
// `played` takes hold of the plain object before the proxy replaces it, so a proxy does not wrap
// itself. The feature flags are added afterwards, or each flag would look like a method that is
// missing.
for (const name of Object.keys(modules)) modules[name] = played(name);
// Undefined leaves every flag at its default.
modules.NativeReactNativeFeatureFlagsCxx = new Proxy({}, { get: () => undefined });

Object.assign(host, {
  RN$Bridgeless: true,
  // An absent module must be null, which React Native takes for an optional module that the phone
  // lacks.
  __turboModuleProxy: (name: string) => modules[name] ?? null,
  nativeModuleProxy: new Proxy({}, { get: (_, name) => modules[String(name)] }),
  nativeLoggingHook: (text: string, level: number) => {
    // React Native numbers its levels from 0: trace, info, warning, error. Only the last two pass.
    if (level > 1) tell('log', text.slice(0, 1500));
  },
});
