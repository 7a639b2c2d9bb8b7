import type { BrowserResult } from './index';

interface Visit {
  returnTo: string;
  /** Where the user was in the app. */
  from: string;
}

const ENTRY = 'vyn.visit';
/** Links of the app's own scheme that hosted pages redirect to all lie below this path. */
const RETURNS = '/api/ui/';

export const returnAddress = (appLink: string): string =>
  `${location.origin}/${appLink.replace(/^\w+:\/\//, '')}`;

/** Notes where the user is before the page leaves the app. */
export function beginVisit(returnTo: string): void {
  const visit: Visit = { returnTo, from: location.href };
  sessionStorage.setItem(ENTRY, JSON.stringify(visit));
}

function readVisit(): Visit | undefined {
  const stored = sessionStorage.getItem(ENTRY);
  sessionStorage.removeItem(ENTRY);
  return stored ? (JSON.parse(stored) as Visit) : undefined;
}

/** How the last visit ended: with a redirect to this very address, or with the user coming back. */
let lastVisit: { returnTo: string; result: BrowserResult } | undefined;

/**
 * Runs when the module loads, which must be before anything else reads the address: the routes are
 * to find the one where the user was, and the code in the redirect's address is to leave the
 * browser's history.
 */
function arrive(): void {
  const visit = readVisit();
  const { href, origin, pathname } = location;
  if (pathname.startsWith(RETURNS)) {
    lastVisit = { returnTo: origin + pathname, result: { type: 'success', url: href } };
    history.replaceState(null, '', visit?.from ?? '/');
  } else if (visit) {
    lastVisit = { returnTo: visit.returnTo, result: { type: 'dismiss' } };
  }
}

arrive();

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
