import { isMomentary } from '@/navigation/routeOptions';
import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { tabNavigation } from '@/routes/names';
import navigation, { tabInFront } from '@/routes/navigation';
import { type Place, storablePlace } from '@/routes/place';
import { store } from '@/store/handle';
import { selectIsLoggedIn } from '@/store/selectors';

import { selectCustomerId } from '../selectors';

interface LastPages {
  /** The history entry of the page in front. A followed link has another one. */
  entry: string;
  customerId: string;
  leftAt: number;
  place: Place;
}

const ENTRY = 'vyn.lastPages';
/** After this time the pages' order may be out of date. */
const LIFETIME_MILLIS = 30 * 60_000;

const currentEntry = () => (history.state as { id?: string } | null)?.id;
const currentCustomer = () => (store ? selectCustomerId(store.getState()) : '');

/** A reload on the account tab would ask guests to sign in, so that page is not kept. */
const wouldAskToSignIn = () =>
  tabInFront() === tabNavigation.Account && store !== null && !selectIsLoggedIn(store.getState());

/** Stores the pages only while the app is hidden, so that none are left after a sign-out. */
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
 * The pages that were open before the browser reloaded the app or left it for the sign-in page.
 * Only for the same customer and history entry, and only for the first call, at the start.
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
