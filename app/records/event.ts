/* What a store has left for the orders of a special event. */

/** By date "YYYYMMDD": a word that screens translate in lower case. */
export type StoreAvailability = Record<string, { availability: string }>;

export interface Timeslot {
  /** "HHmm". */
  timeSlot: string;
  /** The store can still take an order for it. */
  isOrderCapacityAvailable: boolean;
  availableProductCount: number;
  requestedProductCount: number;
}

export interface TimeslotSearch {
  availableSlots?: Timeslot[];
  /** "HHmm" of the slot nearest to the asked time with everything in stock. */
  closestTime?: string;
}

/** Counts by slot ("HHmm"); some arrive as texts. */
export type Slots = Record<string, number | string>;
/** By product id. */
export type StockMap = Record<string, Slots>;
/** Orders that can still be taken, by store and day. */
export type CapacityMap = Record<string, Record<string, Slots>>;
