import { keepDoubleTap } from '../doubleTap';

interface Page {
  key: string;
}

/** What had the focus, the newest last. */
const trail: HTMLElement[] = [];
const LONGEST_TRAIL = 40;
/** A page that has no heading by then has none. */
const PATIENCE_MILLIS = 5000;

let pageInFront: string | undefined;
let stopLooking = () => {};

const isReachable = (element: HTMLElement) =>
  element.isConnected &&
  element.checkVisibility({ visibilityProperty: true }) &&
  !element.closest('[aria-hidden=true], [inert]');

const take = (element: HTMLElement) => element.focus({ preventScroll: true });

/** To be called once, with the page that the app starts with: nobody has been anywhere yet. */
export function followFocus(page?: Page): void {
  pageInFront = page?.key;
  document.addEventListener('focusin', ({ target }) => {
    stopLooking();
    if (trail.push(target as HTMLElement) > LONGEST_TRAIL) trail.shift();
  });
}

/** Where somebody was last on what shows now. The bar of tabs belongs to no page. */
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
  // It is no control: a frame round it would say that it can be pressed.
  found.style.outline = 'none';
  take(found);
  return true;
}

/** A page that comes to the front is read from its heading on, or from where its reader left it. */
export function focusPage(page?: Page): void {
  if (page?.key === pageInFront) return;
  pageInFront = page?.key;
  stopLooking();
  keepDoubleTap();
  // The app has moved on by itself, before anybody has touched it.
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
