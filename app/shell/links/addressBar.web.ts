import { takeLastPlace } from '@/platform/signInBrowser/visit';
import { stackNavigation } from '@/routes/names';
import { store } from '@/store/handle';
import { selectIsLoggedIn } from '@/store/selectors';

import type { ReadPath } from './addressBar';

/** The pages that a guest left to sign in. A member by now is one who did so in another window. */
function pagesLeft() {
  const place = takeLastPlace();
  return store && !selectIsLoggedIn(store.getState()) ? place : undefined;
}

/**
 * A browser hands over its address without the part after "#". It also goes back to addresses of
 * pages that only open from others, after a reload for instance: there the app starts anew.
 */
export const fromAddressBar =
  (read: ReadPath): ReadPath =>
  (path) =>
    pagesLeft() ??
    read(path + location.hash) ??
    read(path) ?? { routes: [{ name: stackNavigation.Tab }] };
