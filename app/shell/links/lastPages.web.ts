import { isMomentary } from '@/navigation/routeOptions';
import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { tabNavigation } from '@/routes/names';
import navigation, { tabInFront } from '@/routes/navigation';
import { type Place, storablePlace } from '@/routes/place';
import { store } from '@/store/handle';
import { selectIsLoggedIn } from '@/store/selectors';

import { selectCustomerId } from '../surroundings';

interface LastPages {
  /** The browser's entry for the page in front: whoever follows a link has another one. */
  entry: string;
  customerId: string;
  leftAt: number;
  place: Place;
}

const ENTRY = 'vyn.lastPages';
/** After a longer time the order that the pages belong to may be out of date. */
const LIFETIME_MILLIS = 30 * 60_000;

const currentEntry = () => (history.state as { id?: string } | null)?.id;
const currentCustomer = () => (store ? selectCustomerId(store.getState()) : '');

/** The account's tab asks guests to sign in, which a reload must not do to them. */
const wouldAskToSignIn = () =>
  tabInFront() === tabNavigation.Account && store !== null && !selectIsLoggedIn(store.getState());

/** Only while the app is out of sight, so that signing out leaves nothing behind. */
function keepPages(): void {
  takeFromTab(ENTRY);
  const entry = currentEntry();
  const root = navigation.setTopLevelNavigator()?.getRootState();
  const place = root && storablePlace(root, isMomentary);
  if (!document.hidden || !entry || !place || wouldAskToSignIn()) return;
  const pages: LastPages = { entry, customerId: currentCustomer(), leftAt: Date.now(), place };
  keepInTab(ENTRY, pages);
}

let hasStarted = false;

/**
 * The pages that were open when the browser reloaded the app or left it for the sign-in page, if it
 * is back there with the same customer. Told once, to the start of the app.
 */
export function takeLastPages(): Place | undefined {
  if (hasStarted) return undefined;
  hasStarted = true;
  const stored = takeFromTab<LastPages>(ENTRY);
  document.addEventListener('visibilitychange', keepPages);
  if (!stored) return undefined;
  const { entry, customerId, leftAt = 0, place } = stored;
  const isBack = entry === currentEntry() && customerId === currentCustomer();
  return isBack && Date.now() - leftAt < LIFETIME_MILLIS ? place : undefined;
}
