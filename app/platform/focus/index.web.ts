interface Page {
  key: string;
}

/** The elements that had the focus, the newest last. */
const trail: HTMLElement[] = [];
const LONGEST_TRAIL = 40;
/** How long to wait for the heading of a page that is still loading. */
const PATIENCE_MILLIS = 5000;

let pageInFront: string | undefined;
let stopLooking = () => {};

const isReachable = (element: HTMLElement) =>
  element.isConnected &&
  element.checkVisibility({ visibilityProperty: true }) &&
  !element.closest('[aria-hidden=true], [inert]');

const take = (element: HTMLElement) => element.focus({ preventScroll: true });

/** Starts to follow the focus. Call it once, with the page on which the app starts. */
export function followFocus(page?: Page): void {
  pageInFront = page?.key;
  document.addEventListener('focusin', ({ target }) => {
    stopLooking();
    if (trail.push(target as HTMLElement) > LONGEST_TRAIL) trail.shift();
  });
}

/** The last focused element that still shows. The tab bar is left out: it belongs to no page. */
const lastPlace = () =>
  trail.findLast((element) => isReachable(element) && !element.closest('nav'));

function heading(): HTMLElement | undefined {
  const all = [...document.querySelectorAll<HTMLElement>('main :is(h1, h2, h3)')];
  return all.filter(isReachable).sort((a, b) => a.tagName.localeCompare(b.tagName))[0];
}

function focusHeading(): boolean {
  const found = heading();
  if (!found) return false;
  found.tabIndex = -1;
  // An outline would suggest that the heading can be pressed.
  found.style.outline = 'none';
  take(found);
  return true;
}

/** Focuses a page that comes to the front: where the user last was on it, or else its heading. */
export function focusPage(page?: Page): void {
  if (page?.key === pageInFront) return;
  pageInFront = page?.key;
  stopLooking();
  // Nobody has touched the app yet: it has changed the page by itself.
  if (navigator.userActivation?.hasBeenActive === false) return;
  // The page that was left is hidden by then.
  requestAnimationFrame(() => {
    if (page?.key !== pageInFront) return;
    const last = lastPlace();
    if (last) return take(last);
    if (focusHeading()) return;
    const observer = new MutationObserver(() => void (focusHeading() && stopLooking()));
    observer.observe(document.body, { childList: true, subtree: true });
    const timer = setTimeout(() => stopLooking(), PATIENCE_MILLIS);
    stopLooking = () => {
      observer.disconnect();
      clearTimeout(timer);
    };
  });
}

/** For a sheet that closes: the focus goes back to what opened it, unless it has gone on. */
export function giveFocusBack(): void {
  requestAnimationFrame(() => {
    const { activeElement } = document;
    if (activeElement !== document.body && isReachable(activeElement as HTMLElement)) return;
    const last = lastPlace();
    if (last) take(last);
  });
}
