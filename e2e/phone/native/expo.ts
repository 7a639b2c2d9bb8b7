/* The native modules of Expo. */
import { device } from './events';
import { host, isIPhone, later, random, request, start, tell } from './outside';
import { kept } from './storage';

type Listener = (...given: unknown[]) => void;

/**
 * Adding or removing a listener replaces the array instead of changing it, so an `emit` that is
 * under way goes on with the list with which it began.
 */
class EventEmitter {
  listeners: Record<string, Listener[] | undefined> = {};

  addListener(name: string, run: Listener) {
    this.listeners[name] = [...(this.listeners[name] ?? []), run];
    // Removal goes by the function itself: if the same one was added twice under a name, one
    // `remove` takes away both.
    return { remove: () => this.removeListener(name, run) };
  }
  removeListener(name: string, run: Listener) {
    // For a name without listeners this stores undefined, which `emit` and `listenerCount` treat
    // as an empty list.
    this.listeners[name] = this.listeners[name]?.filter((one) => one !== run);
  }
  removeAllListeners(name: string) {
    delete this.listeners[name];
  }
  emit(name: string, ...given: unknown[]) {
    this.listeners[name]?.forEach((run) => run(...given));
  }
  listenerCount(name: string) {
    return this.listeners[name]?.length ?? 0;
  }
  startObserving() {}
  stopObserving() {}
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

interface Answer {
  status?: number;
  url?: string;
  _rawHeaders: [string, string][];
  content: string;
}

/** The app's own class replaces some of these, so they are only read here. */
class NativeResponse extends SharedObject {
  /**
   * Stands in until `start` of the request puts the real answer here. Up to then `status` and
   * `url` are undefined and the text is empty.
   */
  answer: Answer = { _rawHeaders: [], content: '' };
  bodyUsed = false;
  redirected = false;
  statusText = '';

  get _rawHeaders() {
    return this.answer._rawHeaders;
  }
  get status() {
    return this.answer.status;
  }
  get url() {
    return this.answer.url;
  }
  async text() {
    return this.answer.content;
  }
  async arrayBuffer() {
    // Encodes the text as UTF-8, so the length in bytes can exceed that of the string: "é" becomes
    // the two bytes 195 and 169.
    return new TextEncoder().encode(this.answer.content).buffer;
  }
  /**
   * Hands over the whole content at once. No events with further pieces follow, so
   * `cancelStreaming` has nothing to stop.
   */
  async startStreaming() {
    return new TextEncoder().encode(this.answer.content);
  }
  cancelStreaming() {}
}

interface Asked {
  method?: string;
  headers?: [string, string][];
}

class NativeRequest extends SharedObject {
  /**
   * Does nothing until `start` replaces it, so a cancel before the start does not hold back the
   * request.
   */
  cancel = () => {};

  constructor(readonly response: NativeResponse) {
    super();
  }
  async start(url: string, { method = 'GET', headers = [] }: Asked, body?: Uint8Array) {
    // A line of JSON cannot carry raw bytes, so each byte becomes one character with a code from 0
    // to 255. The bytes 195 and 169 of an "é" travel as two characters, and whoever reads them
    // must turn each back into one byte, not encode the string again. Without a body this is
    // undefined, which JSON writes as null in the list of arguments.
    const bytes = body && Array.from(body, (byte) => String.fromCharCode(byte)).join('');
    // Whichever settles first decides. A cancel only rejects the app's promise: the other side is
    // not told, and its late answer is dropped, so `response.answer` keeps its former value. After
    // the answer has come, a cancel changes nothing.
    this.response.answer = await Promise.race([
      request<Answer>('fetch', url, method, headers, bytes),
      new Promise<never>((_, reject) => (this.cancel = () => reject(new Error('Canceled')))),
    ]);
    // A timer sends this after `start` has returned. Sent directly, it would reach listeners
    // before the caller has the response.
    later(() => this.response.emit('didComplete'), 0);
    return this.response;
  }
}

class FileSystemEntry extends SharedObject {
  validatePath?: () => void;

  constructor(readonly uri: string) {
    super();
    // The uri is already set here, so a check can read it. Where there is no check, the call is
    // skipped.
    this.validatePath?.();
  }
}

/**
 * A player that is ready at once and stands still: `play` does not move `currentTime`, and no
 * method here sends an event, so nothing may wait for the end of a video.
 */
class VideoPlayer extends SharedObject {
  currentTime = 0;
  duration = 10;
  status = 'readyToPlay';
  play() {}
  pause() {}
  replay() {}
  seekBy() {}
  async replaceAsync() {}
}

/**
 * Each entry lies between 0 and 255: 0.999 * 256 is 255.7, rounded down to 255. `random` was taken
 * from `Math` before the scripts of a test ran, so a test that fixes `Math.random` does not make
 * these bytes repeat.
 */
const bytes = (size: number) => new Uint8Array(size).map(() => Math.floor(random() * 256));
/**
 * Only each x is replaced, by a random hexadecimal digit. The 4 and the 8 stay, as they mark the
 * version and the variant of a random UUID.
 */
const uuid = () =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () =>
    Math.floor(random() * 16).toString(16),
  );
const secrets = kept('secrets');
/**
 * Looking up a permission gives this, and asking for it gives `denied`. The app thus gets as far
 * as its question and must then manage without location and notifications.
 */
const unasked = { granted: false, status: 'undetermined', canAskAgain: true, expires: 'never' };
const denied = { ...unasked, status: 'denied' };
const done = async () => true;
const nothing = () => {};
const { locale, manifest, timeZone } = start;
/**
 * Expects a language and a region: "en-AU" gives "en" and "AU". A script between them would be
 * taken for the region, and without a region the code is undefined.
 */
const [languageCode, regionCode] = locale.split('-');

/** Pages over the app. Android's is another app, from which a link leads back. */
const webBrowser = isIPhone
  ? {
      // Only tells the other side. The promise of `openAuthSessionAsync` stays open until `signIn`
      // is answered.
      dismissAuthSession: () => tell('dismiss'),
      openAuthSessionAsync: async (page: string) => {
        // Uses `request` and not `ask`, so the engine goes on handling timers and messages while
        // the customer signs in. An answer without an address counts as a cancelled sign-in.
        const url = await request<string | null>('signIn', page);
        return url ? { type: 'success', url } : { type: 'cancel' };
      },
    }
  : {
      coolDownAsync: async () => ({}),
      dismissBrowser: async () => ({ type: 'dismiss' }),
      getCustomTabsSupportingBrowsersAsync: async () => ({
        browserPackages: ['browser'],
        defaultBrowserPackage: 'browser',
        preferredBrowserPackage: 'browser',
        servicePackages: ['browser'],
      }),
      mayInitWithUrlAsync: async () => ({}),
      openBrowserAsync: async (url: string) => {
        // The app hears that it is in the background before the browser is told of the page, so
        // that a link back cannot overtake this event. Nothing here brings the app to the front
        // again: `openLink` in `customer.ts` does that.
        device('appStateDidChange', { app_state: 'background' });
        tell('browser', url);
        return { type: 'opened' };
      },
      warmUpAsync: async () => ({}),
    };

const model = isIPhone
  ? { brand: 'Apple', manufacturer: 'Apple', modelName: 'iPhone', osName: 'iOS', osVersion: '18.5' }
  : {
      brand: 'google',
      manufacturer: 'Google',
      modelName: 'Pixel',
      osName: 'Android',
      osVersion: '15',
      platformApiLevel: 35,
    };

/**
 * What a module lacks here is undefined for the app, unless its name begins with a capital (see
 * `asModule`). A call of a missing method therefore throws in the app, while `reactNative.ts`
 * reports such calls.
 */
const modules: Record<string, object> = {
  ExpoApplication: {
    applicationId: isIPhone ? manifest.ios?.bundleIdentifier : manifest.android?.package,
    applicationName: manifest.name,
    nativeApplicationVersion: manifest.version,
    nativeBuildVersion: '1',
  },
  ExpoAsset: { downloadAsync: async (url: string) => url },
  ExpoClipboard: { setStringAsync: done, getStringAsync: async () => '' },
  ExpoCrypto: {
    getRandomBytes: bytes,
    getRandomBytesAsync: async (size: number) => bytes(size),
    getRandomValues: (array: Uint8Array) => {
      // Fills the caller's own array, as the caller may keep using that one instead of the result.
      array.set(bytes(array.length));
      return array;
    },
    randomUUID: uuid,
  },
  ExpoDevice: { ...model, isDevice: true, totalMemory: 8e9 },
  ExpoFetchModule: { NativeRequest, NativeResponse },
  ExpoFontLoader: { loadAsync: async () => {}, getLoadedFonts: () => [] },
  ExpoImage: { prefetch: done, Image: SharedRef },
  ExpoLinking: { getLinkingURL: () => start.link ?? null },
  ExpoLocalization: {
    getCalendars: () => [
      { calendar: 'gregory', timeZone, uses24hourClock: false, firstWeekday: 1 },
    ],
    getLocales: () => [{ languageTag: locale, languageCode, regionCode, textDirection: 'ltr' }],
  },
  ExpoLocation: {
    getForegroundPermissionsAsync: async () => unasked,
    getLastKnownPositionAsync: async () => null,
    requestForegroundPermissionsAsync: async () => denied,
  },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: async () => unasked,
    requestPermissionsAsync: async () => denied,
  },
  ExpoNotificationsEmitter: {
    clearLastNotificationResponse: nothing,
    clearLastNotificationResponseAsync: async () => {},
    getLastNotificationResponse: () => null,
    getLastNotificationResponseAsync: async () => null,
    removeListeners: nothing,
  },
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'token' },
  ExpoSecureStore: {
    AFTER_FIRST_UNLOCK: 0,
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    // A missing key gives null, not undefined, here and in the synchronous twin.
    getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
    getValueWithKeySync: (key: string) => secrets.get(key) ?? null,
    // The value comes before the key, the other way round than in `Map.set`.
    setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
    setValueWithKeySync: (value: string, key: string) => void secrets.set(key, value),
  },
  ExpoSplashScreen: {
    hide: nothing,
    hideAsync: done,
    internalMaybeHideAsync: done,
    internalPreventAutoHideAsync: done,
    preventAutoHideAsync: done,
    setOptions: nothing,
  },
  ExpoStoreReview: { isAvailableAsync: done, requestReview: async () => {} },
  ExpoSystemUI: { setBackgroundColorAsync: async () => {} },
  ExpoVideo: { VideoPlayer, isPictureInPictureSupported: () => false },
  ExpoWebBrowser: webBrowser,
  ExponentConstants: {
    executionEnvironment: 'standalone',
    getWebViewUserAgentAsync: async () => `Mozilla/5.0 (${model.osName} ${model.osVersion})`,
    manifest,
    name: 'ExponentConstants',
    platform: { [start.platform]: {} },
    sessionId: 'phone',
    statusBarHeight: 24,
    systemFonts: [],
  },
  FileSystem: {
    FileSystemDirectory: class extends FileSystemEntry {},
    FileSystemFile: class extends FileSystemEntry {},
    bundleDirectory: 'file:///bundle/',
    cacheDirectory: 'file:///cache/',
    documentDirectory: 'file:///documents/',
  },
};

/**
 * These have no entry in `modules`, so each becomes a bare `NativeModule`: the app finds it and
 * can add listeners, but it has no methods of its own.
 */
const present = [
  ...[
    'ExpoCamera',
    'ExpoContacts',
    'ExpoContactsNext',
    'ExpoCryptoAES',
    'ExpoFontUtils',
    'ExpoKeepAwake',
  ],
  'ExpoLinearGradient',
];

/**
 * Each module gets its own emitter, so listeners of one do not hear another. The members are
 * copied onto it and win over emitter methods of the same name.
 */
const asModule = (members?: object) =>
  new Proxy(Object.assign(new NativeModule(), members), {
    get(target, key) {
      // `in` also finds inherited names, such as `addListener`. Other names in small letters give
      // undefined; so does `then`, without which an awaited module is not mistaken for a promise.
      if (key in target || typeof key === 'symbol') return Reflect.get(target, key);
      // The app derives its own classes from these.
      return /^[A-Z]/.test(key) ? class extends SharedObject {} : undefined;
    },
  });

host.expo = {
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  cacheDir: 'file:///cache/',
  documentsDir: 'file:///documents/',
  expoModulesCoreVersion: { version: '57.0.0', major: 57, minor: 0, patch: 0 },
  getViewConfig: () => ({
    directEventTypes: {},
    // Every property is passed to the view.
    validAttributes: new Proxy(
      {},
      {
        // Together these three let the empty object pass for a full list: a direct look-up finds
        // any name, while a copy or a loop gets the names of `ownKeys`, each with the value true.
        get: () => true,
        // Must say enumerable, or a spread would skip the name, and configurable, or the engine
        // would throw, since the target does not have the property.
        getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true, value: true }),
        // A proxy cannot guess names when it is listed. A property that the app finds only by
        // going through the attributes has to stand here.
        ownKeys: () => ['source', 'contentFit', 'colors', 'placeholder', 'locations'],
      },
    ),
  }),
  modules: Object.fromEntries(
    [...Object.keys(modules), ...present].map((name) => [name, asModule(modules[name])]),
  ),
  // Nothing restarts: the app runs on, and the restart is told as a problem.
  reloadAppAsync: async () => tell('problem', 'The app restarts itself'),
  uuidv4: uuid,
  uuidv5: uuid,
};
