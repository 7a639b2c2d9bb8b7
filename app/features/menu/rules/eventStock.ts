/*
 * Turns an event's stock per product and slot into one entry per product: what is left at the
 * chosen time, whether any slot has some, and which slot to offer instead. Slots without capacity
 * are emptied first, so all three answers take them as sold out.
 */
import type { SpecialEventItem } from '@/domain/selectors';
import type { CapacityMap, Slots, StockMap } from '@/records/event';
import { DayJsUtil } from '@/utils/time/dateTime';

/** The stock with nothing left in the slots that take no more orders. */
function mergeTimeslots(stock: StockMap, capacity?: CapacityMap | null): StockMap {
  // Goes through stores, then days, then slots, and keeps only the names of the slots, so a name
  // that is full once is full for every product. Counts may be strings: "0" is full too.
  const full = Object.values(capacity ?? {})
    .flatMap((days) => Object.values(days))
    .flatMap((slots) => Object.keys(slots).filter((slot) => Number(slots[slot]) === 0));
  const merged = (slots: Slots) =>
    Object.fromEntries(
      Object.entries(slots).map(([slot, count]) => [slot, full.includes(slot) ? 0 : count]),
    );
  return Object.fromEntries(Object.entries(stock).map(([id, slots]) => [id, merged(slots)]));
}

/**
 * True for an empty list as well, so a product without slots is not available.
 */
const allItemStocksEmpty = (counts: (number | string)[]): boolean =>
  counts.every((count) => parseInt(String(count), 10) === 0);

/**
 * Needs four digits: "1830" gives 18 * 60 + 30 = 1110.
 */
const minutesOf = (slot: string) => Number(slot.slice(0, 2)) * 60 + Number(slot.slice(2));

/** The nearest slot with stock, the fuller of two; empty when the chosen one has some, or none has. */
export function closestTimeInStock(selectedTime: string, slots: Slots): string {
  if (Number(slots[selectedTime]) > 0) return '';
  let best = { slot: '', distance: Infinity, count: 0 };
  for (const [slot, value] of Object.entries(slots)) {
    const count = Number(value);
    const distance = Math.abs(minutesOf(slot) - minutesOf(selectedTime));
    // With equal distance and equal count the later entry wins, as `>=` lets it replace the first:
    // for 1200, 1130 and 1230 with 5 each give 1230.
    const isBetter = distance === best.distance ? count >= best.count : distance < best.distance;
    if (count > 0 && isBetter) best = { slot, distance, count };
  }
  return best.slot;
}

export const getSpecialEventItems = (
  stock: StockMap,
  selectedTime: string,
  capacity?: CapacityMap | null,
): SpecialEventItem[] =>
  Object.entries(mergeTimeslots(stock, capacity)).map(([id, slots]) => ({
    id,
    stock: Number(slots[selectedTime]) || 0,
    available: !allItemStocksEmpty(Object.values(slots)),
    nextAvailable: DayJsUtil.addTimeSeparator(closestTimeInStock(selectedTime, slots)) ?? '',
  }));
