/* What a customer sees and does. */
import { callable, device } from './events';
import { evaluate, host, isIPhone, remote } from './outside';
import { gestures } from './reactNative';
import { event, isWindow, typed, type ViewNode, walk, wordsOf } from './views';

const isField = ({ viewName }: ViewNode) => viewName.includes('TextInput');
/** A button of an iPhone that hears no clicks but gestures. */
const isGestureButton = ({ viewName }: ViewNode) => viewName === 'RNGestureHandlerButton';
const hears = (node: ViewNode) =>
  Boolean(node.props.onClick) || (isGestureButton(node) && node.props.enabled !== false);
/** A bar that says how far something is has no role here: nobody waits for it, as for a spinner. */
const roleOf = ({ props }: ViewNode) =>
  props.accessibilityValue?.now === undefined
    ? ((props.accessibilityRole ?? props.role) as string | undefined)
    : undefined;

const isHidden = (node: ViewNode, [parent]: ViewNode[]): boolean =>
  node.props.accessibilityElementsHidden === true ||
  node.props.importantForAccessibility === 'no-hide-descendants' ||
  node.props['aria-hidden'] === true ||
  node.props.display === 'none' ||
  node.props.hidden === true ||
  node.props.visible === false ||
  (/^RNS(Modal)?Screen$/.test(node.viewName) &&
    (node.props.activityState === 0 ||
      (parent?.viewName === 'RNSScreenStack' && parent.children.at(-1) !== node)));

const walkSeen: typeof walk = (see) =>
  walk((node, above) => (isHidden(node, above) ? false : see(node, above)));

/** Elements without a test id that tests need, by the names that they have in a browser. */
const NAMES: Record<string, string | undefined> = {
  alert: 'alert',
  button: 'button',
  checkbox: 'checkbox',
  header: 'h1',
  heading: 'h1',
  link: 'a',
  progressbar: 'progressbar',
};

/** Elements that can be pressed but have no role for screen readers. */
const silent = new Set<string>();
remote.silent = () => [...silent];

function thingOf(given: ViewNode, above: ViewNode[]) {
  // What a screen reader is told of such a button stands in the view that fills it.
  const [face] = isGestureButton(given) ? given.children : [];
  const node = face ? { ...given, props: { ...face.props, ...given.props } } : given;
  const { testID, accessibilityState: state = {}, accessibilityLabel, accessible } = node.props;
  const isSilent = accessible && hears(node) && !roleOf(node) && !isField(node);
  const words = wordsOf(node) || accessibilityLabel || '';
  if (isSilent) silent.add(testID ?? words);
  const plainName = isField(node) ? 'input' : isSilent ? 'button' : '';
  return {
    id: testID ?? NAMES[roleOf(node) ?? ''] ?? plainName,
    within: above.flatMap(({ props }) => props.testID ?? []),
    text: (isField(node) ? (typed.get(node.tag) ?? node.props.text ?? '') : words)
      .trim()
      .slice(0, 160),
    isDisabled: [node, ...above].some(({ props }) => props.accessibilityState?.disabled === true),
    isOn: state.checked === true || state.selected === true || state.expanded === true,
    place: node.tag,
  };
}

const isTopWindow = ({ viewName }: ViewNode) => viewName === 'RNSFullWindowOverlay';

/** The sheet or message that lies over all else. */
function frontModal(): ViewNode | undefined {
  let front = undefined as ViewNode | undefined;
  walkSeen((node, above) => {
    const isCovered = front && isTopWindow(front) && !above.includes(front);
    if (isTopWindow(node) || (isWindow(node) && !isCovered)) front = node;
  });
  return front;
}

remote.look = () => {
  const front = frontModal();
  let screen = '';
  const seen: ReturnType<typeof thingOf>[] = [];
  walkSeen((node, above) => {
    screen = node.props.screenId ?? screen;
    if (front && node !== front && !above.includes(front)) return;
    if (above[0] && isGestureButton(above[0]) && !node.props.testID) return;
    const thing = thingOf(node, above);
    if (thing.id && thing.id !== 'launch-screen') seen.push(thing);
  });
  return { seen, screen: screen.replace(/-[\w-]{21}$/, '') };
};

function find(tag: number): { node?: ViewNode; above: ViewNode[] } {
  let found: ReturnType<typeof find> = { above: [] };
  walk((node, above) => {
    if (node.tag === tag) found = { node, above };
  });
  return found;
}

/** A press hits the innermost element that it can. */
const below = (node: ViewNode, isMeant: (node: ViewNode) => boolean): ViewNode | undefined =>
  isMeant(node) ? node : node.children.map((child) => below(child, isMeant)).find(Boolean);

/** A tap: the gesture becomes active, and ends. */
const BEGINS = [0, 4];
const ENDS = [4, 5];
function gesture({ tag }: ViewNode, [oldState, state]: number[]): void {
  const tap = { handlerTag: gestures.get(tag), target: tag, pointerInside: true };
  device('onGestureHandlerStateChange', { ...tap, oldState, state });
}

/** What hears a press on an element, and the field in it. */
function heardBy(tag: number): { node?: ViewNode; target?: ViewNode; field?: ViewNode } {
  const { node, above } = find(tag);
  const field = node && below(node, isField);
  return { node, field, target: node && (below(node, hears) ?? above.find(hears)) };
}

const outcomeOf = ({ node, target, field }: ReturnType<typeof heardBy>) =>
  node ? (target || field ? 'done' : 'deaf') : 'gone';

/** Like a screen reader's: without a finger. */
remote.press = (tag: number) => {
  const heard = heardBy(tag);
  const { target, field } = heard;
  if (field) event(field, 'topFocus');
  if (target && isGestureButton(target)) [BEGINS, ENDS].forEach((state) => gesture(target, state));
  else if (target) event(target, 'topClick');
  return outcomeOf(heard);
};

/** A finger meets the innermost drawing first. */
const innermost = (node: ViewNode): ViewNode => {
  const drawn = node.children.find(({ viewName }) => viewName !== 'RCTRawText');
  return drawn ? innermost(drawn) : node;
};

/** Taps an element with a finger. `x` and `y` tell one place from another. */
remote.tap = (tag: number, x: number, y: number, timestamp: number) => {
  const heard = heardBy(tag);
  const { node, target, field } = heard;
  if (!node) return outcomeOf(heard);
  const met = innermost(target && below(node, hears) ? target : node);
  const isGesture = target && isGestureButton(target);
  const point = { identifier: 0, target: met.tag, pageX: x, pageY: y, timestamp };
  const touch = (name: string, touches: object[]) =>
    event(met, name, { ...point, touches, changedTouches: [point] });
  touch('topTouchStart', [point]);
  if (isGesture) gesture(target, BEGINS);
  touch('topTouchEnd', []);
  if (isGesture) gesture(target, ENDS);
  if (field) event(field, 'topFocus');
  return outcomeOf(heard);
};

let changes = 0;
remote.type = (tag: number, text: string) => {
  const { node } = find(tag);
  const field = node && below(node, isField);
  if (!field) return 'gone';
  typed.set(field.tag, text);
  event(field, 'topChange', { text, eventCount: (changes += 1) });
  return 'done';
};

/**
 * An iPhone has no back key. A swipe from the edge closes the page in front, but no window. Returns
 * whether it has closed one.
 */
function swipe(): boolean {
  let page = undefined as ViewNode | undefined;
  walkSeen((node, [stack]) => {
    if (stack?.viewName === 'RNSScreenStack' && stack.children.length > 1) page = node;
  });
  if (!page || page.props.gestureEnabled === false) return false;
  const isKept = page.props.preventNativeDismiss === true;
  event(page, isKept ? 'topNativeDismissCancelled' : 'topDismissed', { dismissCount: 1 });
  return true;
}

remote.back = () => {
  const front = frontModal();
  if (isIPhone) return !front && swipe();
  if (front) event(front, 'topRequestClose');
  else device('hardwareBackPress');
  return false;
};
remote.leave = () => {
  if (isIPhone) device('appStateDidChange', { app_state: 'inactive' });
  device('appStateDidChange', { app_state: 'background' });
};
/** Brings the app to the front, perhaps with a link. */
remote.openLink = (url?: string) => {
  if (url) device('url', { url });
  device('appStateDidChange', { app_state: 'active' });
};
/** Comes back while the clock tells another time. Both are scripts that set the clock. */
remote.comeBackAt = (then: string, now: string) => {
  remote.leave();
  evaluate(then);
  remote.openLink();
  evaluate(now);
};
remote.webEvent = (tag: number, name: string, given: object) => {
  const { node } = find(tag);
  if (node) event(node, name, given);
};
remote.webMessage = (tag: number, name: string, given: object) => {
  const { node } = find(tag);
  if (!node) return;
  const { messagingModuleName } = node.props;
  if (isIPhone) event(node, `top${name}`, given);
  else
    callable.RNCWebViewMessagingModule()[`on${name}`]({ nativeEvent: given, messagingModuleName });
};

remote.texts = () => {
  const texts: string[] = [];
  walkSeen(({ viewName, props }) => {
    if (viewName === 'RCTRawText') texts.push(props.text ?? '');
  });
  return texts.join(' | ');
};
remote.tree = () => {
  const lines: string[] = [];
  walk(({ viewName, props }, above) => {
    lines.push(`${' '.repeat(above.length)}${viewName} ${JSON.stringify(props).slice(0, 1000)}`);
  });
  return lines.join('\n');
};
remote.run = () => {
  const registry = host.RN$AppRegistry as { runApplication: (name: string, how: object) => void };
  registry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
};
