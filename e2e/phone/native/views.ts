/* The views that the app draws, kept as a tree; nothing is measured or painted. */
import { host, isIPhone, later, problem, tell } from './outside';
import { HEIGHT, layout, WIDTH } from './reactNative';

export interface Props {
  [name: string]: unknown;
  accessibilityLabel?: string;
  accessibilityState?: Record<string, boolean | undefined>;
  accessibilityValue?: { now?: number };
  screenId?: string;
  testID?: string;
  text?: string;
}

/**
 * The clone functions below copy a node but keep its `tag` and `handle`, so compare views of
 * different drawings by tag, not by identity.
 */
export interface ViewNode {
  tag: number;
  viewName: string;
  props: Props;
  handle: unknown;
  children: ViewNode[];
}

type Done = (...answer: unknown[]) => void;
type Send = (handle: unknown, name: string, event: object) => void;

/**
 * The tree last completed for each root. `completeRoot` replaces a root's list as a whole.
 */
const roots = new Map<number, ViewNode[]>();
let send: Send = () => {};

export const event = (node: ViewNode, name: string, given?: object) =>
  send(node.handle, name, { target: node.tag, ...given });

/** `see(node, above)` for every node; `above` begins with its parent. False skips the children. */
export function walk(see: (node: ViewNode, above: ViewNode[]) => unknown): void {
  const visit = (node: ViewNode, above: ViewNode[]) => {
    // Only `false` itself stops the descent; a callback that returns nothing sees the children
    // too.
    if (see(node, above) === false) return;
    for (const child of node.children) visit(child, [node, ...above]);
  };
  for (const set of roots.values()) set.forEach((node) => visit(node, []));
}

export const wordsOf = (node: ViewNode): string =>
  node.viewName === 'RCTRawText' ? (node.props.text ?? '') : node.children.map(wordsOf).join('');

/** The contents of fields, which native code keeps between two drawings. */
export const typed = new Map<number, string>();

const changed = (node: ViewNode, change: Partial<ViewNode>): ViewNode => ({ ...node, ...change });
/**
 * New props are laid over the old ones, so a prop that is left out keeps its value.
 */
const withProps = (node: ViewNode, props?: Props) => ({ ...node.props, ...props });
/**
 * The order is x, y, width, height, pageX, pageY; callers that want only the first four ignore the
 * rest.
 */
const size = (done: Done) => done(0, 0, WIDTH, 100, 0, 0);

/** Every element stands below the one before it, so that a list finds the row to which it scrolls. */
function measure({ tag }: ViewNode, done: Done): void {
  // Stays 0 for a view that has no parent or is not in a completed tree.
  let top = 0;
  walk((node, [parent]) => {
    // Found by tag, because the node that was passed in may be an older clone than the one in the
    // tree.
    if (node.tag !== tag || !parent) return;
    const before = parent.children.slice(0, parent.children.indexOf(node));
    const gaps = [...before, node].map(({ props }) => Number(props.marginTop) || 0);
    // Margins include the node's own, heights only those before it: after two plain siblings of
    // 60, a `marginTop` of 10 gives 10 + 60 + 60 = 130. `gaps` holds at least the node's own
    // margin, so `reduce` needs no initial value.
    top = [...gaps, ...before.map(heightOf)].reduce((sum, height) => sum + height);
  });
  done(0, top, WIDTH, 100, 0, 0);
}
layout.measure = measure;

const nothing = () => {};

host.nativeFabricUIManager = {
  createNode: (tag: number, viewName: string, _root: number, props: Props, handle: unknown) => ({
    tag,
    viewName,
    props: { ...props },
    handle,
    children: [],
  }),
  cloneNode: (node: ViewNode) => changed(node, {}),
  // Without `children` the clone starts empty. The array is copied so that a later `appendChild`
  // leaves the caller's list alone.
  cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) =>
    changed(node, { children: [...children] }),
  cloneNodeWithNewProps: (node: ViewNode, props: Props) =>
    changed(node, { props: withProps(node, props) }),
  // Children and props are told apart by type, not by position; without an array the clone has no
  // children.
  cloneNodeWithNewChildrenAndProps: (node: ViewNode, ...given: (Props | ViewNode[])[]) =>
    changed(node, {
      children: [...((given.find(Array.isArray) as ViewNode[] | undefined) ?? [])],
      props: withProps(node, given.find((one) => !Array.isArray(one)) as Props | undefined),
    }),
  createChildSet: () => [],
  appendChild: (parent: ViewNode, child: ViewNode) => {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
  // Only from here on does `walk` see the new tree.
  completeRoot: (root: number, set: ViewNode[]) => {
    roots.set(root, set);
    hasDrawn();
  },
  registerEventHandler: (run: Send) => void (send = run),
  dispatchCommand: (node: ViewNode, name: string, given: unknown[]) => {
    // The text is the second argument; null or a missing one is kept as an empty text.
    if (name === 'setTextAndSelection') typed.set(node.tag, String(given[1] ?? ''));
    if (node.viewName.includes('WebView')) tell('webCommand', node.tag, name, given);
  },
  measure,
  measureInWindow: (_: ViewNode, done: Done) => size(done),
  measureLayout: (_node: ViewNode, _other: ViewNode, _fail: Done, done: Done) => size(done),
  findShadowNodeByTag_DEPRECATED: () => null,
  getBoundingClientRect: () => [0, 0, WIDTH, 100],
  compareDocumentPosition: () => 0,
  configureNextLayoutAnimation: nothing,
  findNodeAtPoint: nothing,
  sendAccessibilityEvent: nothing,
  setIsJSResponder: nothing,
  setNativeProps: nothing,
  unstable_getCurrentEventPriority: () => 32,
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
};
Object.assign(host, {
  __nativeComponentRegistry__hasComponent: () => true,
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => [],
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({
    Commands: {},
    Constants: {},
    NativeProps: {},
    bubblingEventTypes: {},
    directEventTypes: {},
  }),
});

/** Lists are given a great height, so that they draw most of their rows. */
function heightOf({ viewName, props }: ViewNode): number {
  // A horizontal list falls through to the next line and counts as an ordinary row.
  if (viewName.includes('Scroll') && !props.horizontal) return 30_000;
  return props.flex ? HEIGHT - 150 : 60;
}

/**
 * Finds values that slipped into words, such as "NaN", "[object Object]" or an unfilled
 * "{{name}}".
 */
const STRAY = /\b(undefined|NaN|Invalid Date)\b|\[object |\{\{\w+\}\}/;
const laidOut = new Set<number>();
const told = new Set<string>();

/**
 * Texts are checked again after later drawings, so the same words are reported just once.
 */
function tellOnce(text: string): void {
  if (!told.has(text)) problem(text);
  told.add(text);
}

function checkText({ props: { text = '' } }: ViewNode, parent?: ViewNode): void {
  if (!parent?.viewName.includes('Text')) tellOnce(`A text outside a Text: "${text}"`);
  if (STRAY.test(text)) tellOnce(`In the place of words: "${text}"`);
}

export const isWindow = ({ viewName }: ViewNode) => viewName === 'RCTModalHostView';

/** The window that is open over each window, and over the app itself (0). */
let openWindows = new Map<number, number>();

/**
 * An iPhone opens no window beside another one, not even while that one closes. It stays away for
 * ever, without an error.
 */
function checkWindows(windows: { node: ViewNode; above: ViewNode[] }[]): void {
  const open = new Map<number, number>();
  for (const { node, above } of windows) {
    // The nearest window around this one, or 0 if it stands directly over the app.
    const below = above.find(isWindow)?.tag ?? 0;
    // If window 5 was open over the app and this drawing has window 9 there, `openWindows` yields
    // 5 and 9 is reported, even when 5 has gone. A drawing without either in between would let 9
    // open.
    const other = open.get(below) ?? openWindows.get(below) ?? node.tag;
    if (other !== node.tag) tellOnce(`An iPhone would not open this window: ${wordsOf(node)}`);
    open.set(below, node.tag);
  }
  openWindows = open;
}

/**
 * One walk collects everything; the layout events follow after it, since their handlers may draw
 * again.
 */
function settle(): void {
  const [fresh, pages]: ViewNode[][] = [[], []];
  const windows: Parameters<typeof checkWindows>[0] = [];
  walk((node, above) => {
    const [parent] = above;
    if (isIPhone && isWindow(node)) {
      // A hidden window that is still in the tree is told that it has gone and does not count as
      // open. `openWindows` still holds it during this check, so another window in the same
      // drawing is reported.
      if (node.props.visible === false) event(node, 'topDismiss');
      else windows.push({ node, above });
    }
    // Each tag gets its first layout event only; later drawings do not repeat it.
    if (node.props.onLayout && !laidOut.has(node.tag)) fresh.push(node);
    if (node.viewName === 'RNCWebView') pages.push(node);
    if (node.viewName === 'RCTRawText') checkText(node, parent);
  });
  checkWindows(windows);
  for (const node of fresh) {
    laidOut.add(node.tag);
    event(node, 'topLayout', { layout: { x: 0, y: 0, width: WIDTH, height: heightOf(node) } });
  }
  const shown = pages.map(({ tag, props }) => ({
    tag,
    source: props.newSource,
    script: props.injectedJavaScript,
  }));
  // The full list goes out each time, even when it is empty.
  tell('webViews', shown);
}

let isDue = false;
/**
 * Drawings that come while a settling is due need none of their own, as it walks the tree as it
 * stands then.
 */
function hasDrawn(): void {
  if (isDue) return;
  isDue = true;
  later(() => {
    // Reset before `settle`, so that a drawing caused by its events can schedule the next run
    // instead of being ignored.
    isDue = false;
    settle();
  }, 10);
}
