/*
 * Ranks suggestions for a typed query and picks places worth offering again from old orders. Each
 * function works on its arguments alone and returns a new list or one of the given items, leaving
 * the input arrays as they were. Texts are trimmed and lowercased by `plain` before a ranking or
 * an address comparison, while the list of chosen places is matched letter for letter.
 */
import { cancelledArrayStatus, RECENT_ADDRESSES_LIMIT } from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import { statusWord } from '@/features/orders';
import { firstOfEach } from '@/features/stores';
import type { Order } from '@/records/order';
import type { PlacePrediction, SavedAddress } from '@/records/place';

/* Ways to a place that spare the customer typing or choosing. */

const { delivery, pickup } = sharedConstants;

const plain = (text: unknown) =>
  String(text ?? '')
    .trim()
    .toLowerCase();

export function getBestSuggestionForQuery(
  query: string,
  suggestions: PlacePrediction[],
): PlacePrediction | undefined {
  // Each test includes the ones before it, so the count is a rank: for "main st", "Main St" scores
  // 4, "Main Street" 3, "Old Main St" 2 and "Elm Road" 1. The sort is stable, so ties keep the
  // incoming order, and an empty list gives undefined.
  const wanted = plain(query);
  const score = ({ description }: PlacePrediction) => {
    const text = plain(description);
    const tests = [text !== '', text.includes(wanted), text.startsWith(wanted), text === wanted];
    return tests.filter(Boolean).length;
  };
  return [...suggestions].sort((a, b) => score(b) - score(a))[0];
}

/** Places that were chosen before come first. */
export const getTimelineSearchList = (suggestions: PlacePrediction[], chosen: string[]) => [
  ...suggestions.filter(({ description }) => chosen.includes(description)),
  ...suggestions.filter(({ description }) => !chosen.includes(description)),
];

/**
 * Sorting makes the order of the lines irrelevant: ["Flat 2", "Main St 5"] and ["main st 5", null,
 * "flat 2"] both give "flat 2, main st 5".
 */
const keyOf = (lines: string[] = []) =>
  lines
    .map(plain)
    .filter((line) => !['', 'undefined', 'null'].includes(line))
    .sort()
    .join(', ');

/** The last orders that went well: one a store for pickup, one an unsaved address for delivery. */
export function getRecentAddressFromOrderHistory(
  orders: Order[],
  saved: SavedAddress[],
  orderType: string,
): Order[] {
  if (orderType !== delivery && orderType !== pickup) return [];
  const placeOf = ({ deliveryAddress, store }: Order) =>
    orderType === delivery ? keyOf(deliveryAddress?.addressLines) : (store?.storeId ?? '');
  // The empty key drops orders whose place is unknown, which would otherwise pass as one shared
  // place.
  const leftOut = ['', ...saved.map(({ addressLines }) => keyOf(addressLines))];
  const usable = orders.filter(
    (order) =>
      order.service === orderType &&
      !cancelledArrayStatus.includes(statusWord(order.status)) &&
      !leftOut.includes(placeOf(order)),
  );
  return firstOfEach(usable, placeOf).slice(0, RECENT_ADDRESSES_LIMIT);
}
