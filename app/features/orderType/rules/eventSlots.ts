import type { Timeslot, TimeslotSearch } from '@/records/event';
import type { DaySlot, OrderCapacity } from '@/records/store';

import { atStore, dateAt, instantOfSlot, slotAt } from './timeChoice';

/** The store takes another order then, and has everything in the basket. */
export const isSlotOpen = (slot: Timeslot): boolean =>
  slot.isOrderCapacityAvailable && slot.availableProductCount >= slot.requestedProductCount;

/** The key of the text that follows a slot's time. */
export function slotRemark(slot: Timeslot): string | undefined {
  if (!slot.isOrderCapacityAvailable) return 'timeNotAvailable';
  if (slot.availableProductCount === slot.requestedProductCount) return 'allItemsAvailable';
  return slot.availableProductCount === 0 ? 'noItemsAvailable' : undefined;
}

const MessageTypes = { success: 'success', partial: 'warning', error: 'error' } as const;

/** The slot that a search proposes in the place of the order's own, and what to say about it. */
export function proposalOf({ availableSlots = [], closestTime }: TimeslotSearch, ownSlot: string) {
  if (closestTime) {
    return { slot: closestTime, type: closestTime === ownSlot ? undefined : MessageTypes.success };
  }
  const own = availableSlots.find(({ timeSlot }) => timeSlot === ownSlot);
  if (!own) return {};
  if (own.availableProductCount >= own.requestedProductCount) return { slot: ownSlot };
  return {
    slot: ownSlot,
    type: own.availableProductCount > 0 ? MessageTypes.partial : MessageTypes.error,
  };
}

interface Stock {
  id: string;
  available: boolean;
  nextAvailable?: string;
}

/** Whether any of these products cannot be had at the order's time. */
export const isAnyShort = (productIds: (string | undefined)[], stock: Stock[]): boolean =>
  stock.some(
    ({ id, available, nextAvailable }) =>
      productIds.includes(id) && (!available || Boolean(nextAvailable)),
  );

interface BarOrder {
  /** The order's time. The slots are those of its day. */
  time: number;
  now: number;
  zone?: string;
  capacity?: OrderCapacity[string];
}

/** The slots of the bar over the menu: those of the schedule screen that are still free. */
export function barSlots(daySchedule: DaySlot[], { time, now, zone, capacity }: BarOrder) {
  const places = capacity?.[atStore(time, zone).format('YYYYMMDD')];
  return daySchedule.flatMap(({ key, isAvailable, time: offered }) => {
    const slot = slotAt(offered, zone);
    const instant = instantOfSlot(dateAt(time, zone), slot, zone);
    const isFree = places?.[slot] === undefined ? isAvailable : places[slot] !== '0';
    return isFree && instant > now ? [{ label: key, time: instant }] : [];
  });
}

/**
 * Whether the menu may be drawn: an event's has to wait until its stock is known.
 * @public
 */
export const hideLoading = (orderType: string, isMenuReset: boolean, isReady = true): boolean =>
  isReady && (orderType !== 'event' || !isMenuReset);
