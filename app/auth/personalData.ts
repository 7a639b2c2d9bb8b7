import { asyncStorageKeys, VYN_DONATION_ITEM } from '@/config/appConstants';
import { captureException } from '@/platform/monitoring';
import { persistanceStorage } from '@/store/handle';

type Forget = () => unknown;

const caches = new Set<Forget>();

/**
 * Says how to forget what a cache outside the slices holds of a member. It is called whenever the
 * member is gone, so that the next person on this phone sees none of it:
 *
 *     whenMemberLeaves(() => forgetMemberQueries(queryClient));
 */
export function whenMemberLeaves(forget: Forget): void {
  caches.add(forget);
}

export function forgetMemberCaches(): void {
  for (const forget of caches) {
    Promise.resolve().then(forget).catch(captureException);
  }
}

/** What the app keeps beside the slices about a person: where they were, where they live. */
const personalKeys = [
  asyncStorageKeys.SELECTED_PLACE,
  asyncStorageKeys.SELECTED_SAVED_STORE,
  asyncStorageKeys.IS_SAVED_STORE,
  asyncStorageKeys.UBER_ADDRESS_CUSTOM_PROPERTIES,
  asyncStorageKeys.STREET_NUMBER,
  asyncStorageKeys.GUEST_ORDERS,
  asyncStorageKeys.ORDER_IN_PAYMENT,
  asyncStorageKeys.GIFT_CARDS_IN_PAYMENT,
  asyncStorageKeys.UTENSIL_QUANTITIES,
  asyncStorageKeys.UTENSIL_SWITCH,
  VYN_DONATION_ITEM,
];

export async function forgetStoredPersonalData(): Promise<void> {
  await Promise.allSettled(personalKeys.map((key) => persistanceStorage?.removeItem(key)));
}
