import navigation from '@/routes/navigation';
import { type Place, storablePlace } from '@/routes/place';

import type { BrowserResult } from './index';

interface Visit {
  returnTo: string;
  /** Where the user was in the app: the address, the browser's entry for it, and the open pages. */
  from: string;
  entry: { id?: string } | null;
  place?: Place;
  startedAt: number;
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
/** After a longer visit the order that the open pages belong to may be out of date. */
const PLACE_LIFETIME_MILLIS = 30 * 60_000;
const STEP_BACK_MILLIS = 3000;

export const returnAddress = (appLink: string): string =>
  `${location.origin}/${appLink.replace(/^\w+:\/\//, '')}`;

function store(visit: Visit): void {
  try {
    sessionStorage.setItem(ENTRY, JSON.stringify(visit));
  } catch {
    // Too much for the browser: the address is enough to come back.
    sessionStorage.setItem(ENTRY, JSON.stringify({ ...visit, place: undefined }));
  }
}

/** Leaves the app for a hosted page, and notes where the user is. */
export function beginVisit(url: string, returnTo: string): void {
  const from = location.href;
  const entry = history.state as Visit['entry'];
  const place = storablePlace(navigation.setTopLevelNavigator()?.getRootState());
  // The hosted page takes the place of an entry of its own, which is now surely the last one.
  history.pushState(null, '', from);
  store({ returnTo, from, entry, place, startedAt: Date.now(), length: history.length });
  location.replace(url);
}

function readVisit(): Visit | undefined {
  const stored = sessionStorage.getItem(ENTRY);
  sessionStorage.removeItem(ENTRY);
  return stored ? (JSON.parse(stored) as Visit) : undefined;
}

/** How the last visit ended: with a redirect to this very address, or with the user coming back. */
let lastVisit: { returnTo: string; result: BrowserResult } | undefined;
let lastPlace: Place | undefined;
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
  // Whoever follows a link instead of coming back has another entry.
  const { id } = (history.state ?? {}) as { id?: string };
  const isBack = id !== undefined && id === visit?.entry?.id;
  if (isBack && Date.now() - visit.startedAt < PLACE_LIFETIME_MILLIS) lastPlace = visit.place;
}

arrive();

/** The browser is about to leave this page for the one where the app is to start. */
export const isPassingThrough = (): boolean => isPassing;

/** The pages that were open when the user left for the last visit; told once. */
export function takeLastPlace(): Place | undefined {
  const place = lastPlace;
  lastPlace = undefined;
  return place;
}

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
