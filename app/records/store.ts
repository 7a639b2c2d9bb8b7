import type { DeliveryAddress, OrderPlace } from './place';
import type { Coordinates, KeyValue, LocalisedText } from './shared';

/** A daily window, both ends as "HH:mm". "00:00" to "23:59" is the whole day, "00:00" to "00:00" none of it. */
export interface HourRange {
  from: string;
  to: string;
}

export interface OperatingHours {
  /** "SUNDAY" to "SATURDAY", or "EVERYDAY"; a day may occur several times. */
  day: string;
  availableHours: HourRange;
  isSpecialHour?: boolean;
  date?: string;
}

export interface SlotPeriod {
  /** Minutes between two slots. */
  interval: number;
  startEndTime: HourRange;
}

/** When a store takes scheduled orders on one day. */
export interface DaySchedule {
  /** "YYYY-MM-DD". */
  date: string;
  periods: SlotPeriod[];
  /** Ends as "HH:mm" or as date-times. On a holiday these are the hours when the store is open. */
  unavailibilities?: Partial<HourRange>[];
  unavailibilityType?: string;
}

/** A store without `operatingHours`, `asap`, `scheduled` or `futureDates` is never offered. */
export interface StoreTimings {
  asap: { isAvailable: boolean; promiseTime?: number } | null;
  scheduled: DaySchedule | null;
  /** Dates ("YYYY-MM-DD") on which the store takes scheduled orders. */
  futureDates: string[];
  /** The slots of those dates: one without an entry has no times to choose. */
  futureScheduled?: DaySchedule[];
  operatingHours: OperatingHours[];
  storeTradingHours?: OperatingHours[];
  storeDeliveryHours?: OperatingHours[];
}

/** What a store can do for one order type right now. */
export interface StoreSummary {
  name?: string;
  displayNames?: LocalisedText[];
  status: {
    /** "OPEN" or "CLOSED". */
    currentStatus: string;
    /**
     * "OPEN", "CLOSED", "HOLIDAY_OPEN" or "HOLIDAY_CLOSED"; "TECHNICAL_SHUTDOWN" or "STORE_NOT_ALIVE" while the
     * store takes no orders from the app, perhaps with "||" and a reason. By any other word, nobody reads when
     * an open store closes.
     */
    message?: string;
  };
  timings: StoreTimings;
  /** The first catalogue is the store's menu. A store without one is not offered to customers. */
  menu: { catalogs: string[]; minOrderAmount?: number; maxOrderAmount?: number };
  orderingAttribute?: {
    isAsapOrder?: boolean;
    isFutureTimeOrder?: boolean;
    isFutureDateOrder?: boolean;
    promiseTime?: number;
  };
  /** Without it the phone's clock counts, and who orders for a store in another zone gets the wrong hour. */
  timeZoneIANA?: string;
  /** Without any, pickups are handed over at the counter. */
  availableCollectionPoints?: CollectionPoint[];
  isPaperBag?: boolean;
  isMandatoryPaperBag?: boolean;
  isUtensilsAvailable?: boolean;
  isUtensilsMandatory?: boolean;
  deliveryPartner?: string | string[];
  /** When a courier would arrive, as a date-time text; empty where none goes. */
  dropoffEtaUD?: string;
  specialEventItemAvailabilityLevel?: string;
  dayPartDriveTime?: { dayOfWeek: string; dayPart: string; driveTime: number }[];
  driveTime?: number;
  storeGroups?: { id: string }[];
  phonePeMerchantId?: string;
  /** The first is what a delivery costs; without one it is free. */
  additionalCharges?: { amount?: number | string }[];
  posType?: string;
}

/** Where a customer gets the order: "in-store", "drive-thru" or "curb-side". */
export interface CollectionPoint {
  collectionPointName?: string;
  name?: string;
}

export interface CollectionPoints {
  channel: string;
  service: string;
  collectionPoints: CollectionPoint[];
}

export interface ChannelServices {
  channel: string;
  services: string[];
  /** Page of a delivery service that sells the store's food. */
  linkUrl?: string;
}

export interface StoreDistance {
  /** `value` in metres. */
  distance: { text: string; value: number | string };
  /** `value` in seconds. */
  duration: { text: string; value: number | string };
  status: string;
}

/** A store whose menu a customer browses without an order there, with the search that found it. */
export interface MenuLook {
  store: StoreRecord;
  orderType: string;
  geolocationResult?: OrderPlace[];
}

/** One store, as the nearby search returns it, joined later with its status and distance. */
export interface StoreRecord {
  id?: string;
  /** The id on records that come from the status call or are rebuilt from a basket. */
  storeId?: string;
  name?: LocalisedText[];
  addresses?: { lang?: string; address: DeliveryAddress }[];
  location?: Coordinates;
  availableServicesPerChannel?: ChannelServices[];
  additionalAttributes?: KeyValue[];
  polygons?: { lat: number; long: number }[];
  amenities?: string[];
  availableCollectionPoints?: CollectionPoints[];
  availableTenders?: unknown[];
  contacts?: KeyValue[];
  customAttributes?: KeyValue[];
  timeZone?: string;
  service?: string;
  channel?: string;
  summary?: StoreSummary;
  /** Metres as a plain number where the store search measured it itself. */
  distance?: StoreDistance | number;
  address?: string;
}

/** What the status call is asked for one store. */
export interface StoreStatusRequest {
  storeId: string;
  channel: string;
  service: string;
  dropoffAddress?: {
    city: string;
    state: string;
    street: string;
    zipcode: string;
    latitude?: number;
    longitude?: number;
  };
}

/** The status call's answer for one store. */
export interface StoreStatus {
  storeId: string;
  channel: string;
  service: string;
  summary: StoreSummary;
}

/** One day in the hours of a store's details. */
export interface DetailedHours {
  dayOfWeek: string;
  /** None on a day on which the store stays closed. */
  availableHours?: { startTime: string; endTime: string } | null;
  isSpecialHour?: boolean;
  date?: string;
}

interface DetailedParts {
  availableTradingHours?: DetailedHours[];
  availableDeliveryHours?: DetailedHours[];
}

/** Everything about one store, under the names of the store's record. */
export type StoreDetails = StoreRecord & DetailedParts;

/** Store details in the form in which the back end sends them. */
export interface StoreDetailsReply
  extends
    DetailedParts,
    Pick<
      StoreRecord,
      'availableServicesPerChannel' | 'availableTenders' | 'availableCollectionPoints'
    > {
  basicDetails?: Pick<
    StoreRecord,
    'id' | 'timeZone' | 'location' | 'amenities' | 'customAttributes' | 'contacts'
  > & { displayNames?: LocalisedText[]; localAddress?: StoreRecord['addresses'] };
}

/**
 * How many orders a store still takes: by its id, the day ("YYYYMMDD") and the slot ("HHmm"). "0"
 * marks a slot that is full.
 */
export type OrderCapacity = Record<string, Record<string, Record<string, string>>>;

/** A slot of the order's day, as the schedule screen offered it. */
export interface DaySlot {
  /** Its label. */
  key: string;
  isAvailable: boolean;
  /** Epoch seconds. */
  time: number;
}

/** When the customer wants the order. */
export interface Fulfillment {
  asap?: boolean;
  scheduled?: {
    /** "YYYY-MM-DD". */
    date?: string;
    /** The slot's label; empty when none is chosen. */
    key?: string;
    /** Epoch seconds; 0 or absent for as soon as possible. */
    time?: number;
    isStoreOpen?: boolean;
  };
}

/** The order that the customer is setting up. */
export interface OrderContext {
  disposition: string;
  store: StoreRecord;
  fulfillment: Fulfillment;
  geolocationResult: OrderPlace[];
}
