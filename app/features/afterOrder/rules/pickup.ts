import { LSRORN } from '@/config/appConstants/orders';
import {
  deliveryInfoOf,
  isCheckedIn,
  isOver,
  isRefundedSucessStatus,
  riderWord,
  statusWord,
  textOfOrder,
} from '@/features/orders';
import type { Order } from '@/records/order';
import type { Coordinates } from '@/records/shared';
import type { StoreSummary } from '@/records/store';
import { straightLineDistance } from '@/utils/places/geohash';
import { DayJsUtil } from '@/utils/time/dateTime';

/* Collecting an order at the store. `now` is in epoch milliseconds. */

export const PLACED = 'sent-to-pos-completed';
export const COLLECTED = 'checkedin-closed';

const NEAR_METRES = 300;
const TAKE_AWAY_LEAD_MINUTES = 30;
const MINUTE = 60_000;

export const collectionMethods = {
  'in-store': {
    name: 'inStore',
    description: 'pickupInsideRestaurant',
    title: 'checkInAtInStore',
    button: 'iAmInsideRestaurant',
    option: 'In Store',
    testID: 'txt-collectionInStore',
  },
  'drive-thru': {
    name: 'driveThru',
    description: 'pickupFromWindow',
    title: 'checInAtDriveThru',
    button: 'iAmAtDriveThruQueue',
    option: 'Drive Thru',
    testID: 'txt-collectionDriveThru',
  },
  'curb-side': {
    name: 'curbside',
    description: 'parkInTheStore',
    title: 'checkInWhenParked',
    button: 'imNowParkedCurbside',
    option: 'curb-side',
    testID: 'txt-collectionCurbside',
  },
};

export type CollectionType = keyof typeof collectionMethods;

export const isCollectionType = (name = ''): name is CollectionType =>
  Object.hasOwn(collectionMethods, name);

/** How an order can be collected at its store. One that names no ways hands pickups over at the counter. */
export function methodsAt(
  { service }: Order,
  summary: Pick<StoreSummary, 'availableCollectionPoints'> | undefined,
): CollectionType[] {
  const points = summary?.availableCollectionPoints ?? [];
  if (summary && points.length === 0 && service === 'pickup') return ['in-store'];
  const names = points.map(({ collectionPointName, name }) => collectionPointName ?? name);
  return Object.keys(collectionMethods)
    .filter(isCollectionType)
    .filter((type) => names.includes(type));
}

/** Where a pickup stands, in lower case; `path` is the country's field for it. */
export const pickupStatusOf = (order: Order, path: string): string =>
  statusWord(isRefundedSucessStatus(order) ? order.status : textOfOrder(order, path));

/** It has been collected, or will not be. */
export const isPickupOver = (order: Order, path: string): boolean =>
  [order.status, pickupStatusOf(order, path)].some(isOver);

export function getTimeToDisplay(order: Order, isTracked: boolean, status: string) {
  const { actualPickupTime, estimatedPickupTime } = deliveryInfoOf(order) ?? {};
  const told = status === COLLECTED ? actualPickupTime : estimatedPickupTime;
  return (isTracked && told) || order.fulfillmentDateTime;
}

export type CheckInVerdict = 'alreadyCheckedIn' | 'storeClosed' | 'notPossible' | 'far' | 'go';

/** The answer to a customer's "I am here". Without their position they count as far away. */
export function checkInVerdict(
  { status, store }: Order,
  isPastLastCheckIn: boolean,
  position: Coordinates | 'confirmed' | undefined,
): CheckInVerdict {
  if (isCheckedIn(status)) return 'alreadyCheckedIn';
  if (isPastLastCheckIn) return 'storeClosed';
  if (statusWord(status) !== PLACED) return 'notPossible';
  if (position === 'confirmed' || !store?.location) return 'go';
  return position && straightLineDistance(store.location, position) <= NEAR_METRES ? 'go' : 'far';
}

interface CheckInWindow {
  /** An order for a later day waits for that day. */
  waitsForItsDay: boolean;
  /** On either side of the order's time; 0 for no limit. */
  minutes: number;
}

export function isCheckInOpen(order: Order, rule: CheckInWindow, now: number): boolean {
  const due = (order.fulfillmentDateTime ?? 0) * 1000;
  if (due && rule.minutes) return Math.abs(now - due) <= rule.minutes * MINUTE;
  const dayOf = (moment: number) =>
    DayJsUtil.tz(moment, order.store?.timeZoneIANA).format('YYYYMMDD');
  return !rule.waitsForItsDay || (due > 0 && dayOf(due) <= dayOf(now));
}

/** Only some tills take a check-in from the summary itself. */
export function offersTakeAwayCheckIn(order: Order, now: number): boolean {
  const { isForNow = true, futureDateTime = 0 } = order.requestedDateTime ?? {};
  return (
    order.service === 'pickup' &&
    order.store?.posType?.toLowerCase() === LSRORN &&
    (isForNow || now > futureDateTime * 1000 - TAKE_AWAY_LEAD_MINUTES * MINUTE)
  );
}

export const showsCancelLink = (order: Order): boolean =>
  !isCheckedIn(order.status) &&
  ![order.status, riderWord(deliveryInfoOf(order)?.riderStatus)].some(isOver);
