import { asyncStorageKeys, DISPOSITIONS, VYN_DONATION_ITEM } from '@/config/appConstants';
import { captureException } from '@/platform/monitoring';
import navigation, { whenNavigationReady } from '@/routes/navigation';
import { setHandItToMeSelected, setUserParams } from '@/store/appState';
import { persistanceStorage, store } from '@/store/handle';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { keptList } from '@/utils/device/keptList';

import { forgetDeliveryAddress, memberSessionEnded } from './actions';
import {
  cartClearReducer,
  resetActiveOrderHistory,
  resetBraintreeReducer,
  resetCustomerInfo,
  resetOrderHistory,
  resetPostOrder,
  resetStoreData,
} from './memberActions';
import { leavePaymentNotes } from './paymentNotes';

type Forget = () => unknown;

const caches = new Set<Forget>();

/**
 * Registers how a cache outside the slices forgets a member. It is called whenever a member leaves,
 * so that the next person on this phone sees none of their data:
 *
 *     whenMemberLeaves(() => forgetMemberQueries(queryClient));
 */
export function whenMemberLeaves(forget: Forget): void {
  caches.add(forget);
}

export function forgetMemberCaches(): void {
  for (const forget of caches) Promise.resolve().then(forget).catch(captureException);
}

/** What the app keeps beside the slices about a person: where they were, where they live. */
const personalKeys = [
  asyncStorageKeys.SELECTED_PLACE,
  asyncStorageKeys.SELECTED_SAVED_STORE,
  asyncStorageKeys.IS_SAVED_STORE,
  asyncStorageKeys.UBER_ADDRESS_CUSTOM_PROPERTIES,
  asyncStorageKeys.STREET_NUMBER,
  asyncStorageKeys.GUEST_ORDERS,
  asyncStorageKeys.BASKET_CHANGE_ON_ITS_WAY,
  asyncStorageKeys.MEMBER_CHANGE_ON_ITS_WAY,
  asyncStorageKeys.UTENSIL_QUANTITIES,
  asyncStorageKeys.UTENSIL_SWITCH,
  VYN_DONATION_ITEM,
];

/** These lead to an order under way: a session may end while the order is being paid. */
const openOrderKeys = [asyncStorageKeys.OWN_ORDERS, asyncStorageKeys.LAST_COMPLETED_ORDER];

/** The member who is signed in, or whose session has ended over the cart. */
const lastMember = ({ profileReducer, cartReducer }: RootState): string =>
  profileReducer?.customerId || cartReducer?.leftBy || '';

/**
 * Forgets a member when they leave, so that the next person on this phone finds no profile, orders,
 * offers or address. After a sign-out nothing is left but notes of payments under way. When a session
 * ends by itself, the customer keeps their order: the food stays in the cart, a store chosen for
 * collection stays chosen, and an order under way can still be found.
 */
export async function forgetMember(leaving: 'signedOut' | 'sessionEnded'): Promise<void> {
  if (!store) return;
  const { dispatch } = store;
  const before = store.getState();
  const hasSignedOut = leaving === 'signedOut';

  dispatch(resetCustomerInfo());
  dispatch(resetBraintreeReducer());
  dispatch(resetActiveOrderHistory());
  dispatch(resetPostOrder());
  dispatch(resetOrderHistory());
  forgetMemberCaches();

  // A sign-in that was never completed: the order belongs to the guest from before, so it stays.
  if (!hasSignedOut && !selectIsLoggedIn(before)) return;
  dispatch(forgetDeliveryAddress());
  dispatch(setHandItToMeSelected(false));
  if (hasSignedOut) {
    dispatch(cartClearReducer());
    dispatch(resetStoreData());
    dispatch(setUserParams({ loggedIn: false, localized: false }));
  } else {
    // When the app comes back to the foreground, the end of a session is noticed more than once.
    dispatch(memberSessionEnded(lastMember(before)));
    if (selectDisposition(before) === DISPOSITIONS.Delivery) {
      dispatch(resetStoreData());
      dispatch(setUserParams({ localized: false }));
    }
  }
  const keys = hasSignedOut ? [...personalKeys, ...openOrderKeys] : personalKeys;
  await Promise.allSettled([
    ...keys.map((key) => persistanceStorage?.removeItem(key)),
    hasSignedOut && leavePaymentNotes(lastMember(before), before.profileReducer?.accountDeleted),
  ]);
}

/** Forgets orders that another member left here, once somebody else has signed in. */
export async function forgetOrders(ids: string[]): Promise<void> {
  if (ids.includes(store?.getState().postOrderReducer?.followedOrderId ?? '')) {
    whenNavigationReady(() => navigation.closeAllPages());
    store?.dispatch(resetPostOrder());
  }
  const inPayment = keptList<{ orderId: string }>(asyncStorageKeys.ORDER_IN_PAYMENT);
  await inPayment.change((entries) => entries.filter(({ orderId }) => !ids.includes(orderId)));
  // The guest's own orders are in the member's history by now.
  const keys = [asyncStorageKeys.GUEST_ORDERS, asyncStorageKeys.LAST_COMPLETED_ORDER];
  await Promise.allSettled(keys.map((key) => persistanceStorage?.removeItem(key)));
}

/**
 * When somebody signs in, removes what is left of another member, as a sign-out would. Pages are
 * closed too, because the sign-in may have begun on a page of the other member.
 */
export function forgetOthersThan(customerId: string): void {
  if (!store) return;
  const last = lastMember(store.getState());
  if (!last || last === customerId) return;
  whenNavigationReady(() => navigation.closeAllPages());
  void forgetMember('signedOut');
}
