import { keepInTab, takeFromTab } from '../tabStorage';
import type { BrowserResult } from './index';

interface Visit {
  returnTo: string;
  /** Where the user was in the app, and what the browser's entry for it holds. */
  from: string;
  entry: unknown;
  /** Length of the browser's history with the hosted page as its last entry. */
  length: number;
  /** The redirect that ended the visit. */
  url?: string;
}

const ENTRY = 'vyn.visit';
/** Links of the app's own scheme that hosted pages redirect to all lie below this path. */
const RETURNS = '/api/ui/';
/** Browsers drop the oldest entries of a longer history, and its length no longer tells where one is. */
const LONGEST_HISTORY = 50;
const STEP_BACK_MILLIS = 3000;

export const returnAddress = (appLink: string): string =>
  `${location.origin}/${appLink.replace(/^\w+:\/\//, '')}`;

const store = (visit: Visit): void => keepInTab(ENTRY, visit);

/** Leaves the app for a hosted page, and notes where the user is. */
export function beginVisit(url: string, returnTo: string): void {
  const from = location.href;
  const entry: unknown = history.state;
  // The hosted page takes the place of an entry of its own, which is now surely the last one.
  history.pushState(entry, '', from);
  store({ returnTo, from, entry, length: history.length });
  location.replace(url);
}

function readVisit(): Visit | undefined {
  const visit = takeFromTab<Visit>(ENTRY);
  const isWhole = typeof visit?.from === 'string' && visit.from.startsWith(`${location.origin}/`);
  return isWhole ? (visit as Visit) : undefined;
}

/** How the last visit ended: with a redirect to this very address, or with the user coming back. */
let lastVisit: { returnTo: string; result: BrowserResult } | undefined;
let isPassing = false;

/**
 * Goes back to the entry that the user left, or the browser's back button would lead to the hosted
 * page. The app starts there.
 */
function stepBack(visit: Visit): void {
  isPassing = true;
  store(visit);
  history.go(visit.length - history.length - 1);
  // Should the browser not follow, the app starts here.
  setTimeout(() => location.reload(), STEP_BACK_MILLIS);
}

/**
 * Runs when the module loads, which must be before anything else reads the address: the routes are
 * to find the one where the user was, and the code in the redirect's address is to leave the
 * browser's history.
 */
function arrive(): void {
  const visit = readVisit();
  const { href, origin, pathname } = location;
  if (pathname.startsWith(RETURNS)) {
    const returnTo = origin + pathname;
    history.replaceState(visit?.entry ?? null, '', visit?.from ?? '/');
    if (visit && history.length < LONGEST_HISTORY) {
      stepBack({ ...visit, returnTo, url: href });
      return;
    }
    lastVisit = { returnTo, result: { type: 'success', url: href } };
  } else if (visit) {
    const { returnTo, url } = visit;
    lastVisit = { returnTo, result: url ? { type: 'success', url } : { type: 'dismiss' } };
  }
}

arrive();
const hasReturned = lastVisit !== undefined;

/** The app has started anew only because the user was on a hosted page. */
export const isBackFromVisit = (): boolean => hasReturned;

/** True while the browser is still on its way to the page where the app will start. */
export const isPassingThrough = (): boolean => isPassing;

/** The end of the last visit that was to return to this link, if there was one; told once. */
export function takeLastVisit(appLink: string): BrowserResult | undefined {
  if (lastVisit?.returnTo !== returnAddress(appLink)) return undefined;
  const { result } = lastVisit;
  lastVisit = undefined;
  return result;
}

/** Calls back when the user next touches the page or a key, before anything else reacts to it. */
export function whenUserActs(act: () => void): void {
  const options = { once: true, capture: true };
  addEventListener('pointerdown', act, options);
  addEventListener('keydown', act, options);
}
