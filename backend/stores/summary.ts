/*
 * Turns a shop's plan into the summary for one service at one moment: status, menu, timings,
 * charges and collection points. The moment comes in Unix seconds and may lie ahead, so summaryOf
 * takes the hours as the plan has them at present and holds them against the store's clock at the
 * moment asked for. tradingWeek lays hours out over seven dates, and its list goes into the
 * summary. Nothing is kept between calls.
 */
import { days } from '@/config/appConstants/storeHours';
import { sharedConstants } from '@/config/sharedConstants';
import {
  CLOSED_ALL_DAY,
  getNextDay,
  nextClosing,
  openingsOn,
  windowsOn,
} from '@/features/stores/rules/hours';
import { storeClock } from '@/features/stores/rules/storeClock';
import type { CollectionPoint, HourRange, OperatingHours, StoreSummary } from '@/records/store';
import type { Dayjs } from '@/utils/time/dateTime';

import { storeTime, zones } from '../availability/clock';
import { orderLimitsOf, packingOf } from '../baskets/terms';
import { paymentsAt } from '../payments/gateways';
import { tenantRecord } from '../shared/tenants';
import { deliveryFeeOf } from './fees';
import { isInClosure, promiseTimeOf, schedulesOf } from './slots';
import type { Shop } from './stores';

const DAYS_AHEAD = 7;
const DRIVE_TIME = 35;
const DAY_PARTS = ['BREAKFAST', 'LUNCH', 'SNACK', 'DINNER'];
const { fromTime: DAY_START, toTime: DAY_END } = sharedConstants;

const hoursOn = (hours: OperatingHours[], day: Dayjs): HourRange[] => openingsOn(hours, day.day());

/** The hours of the coming week as customers read them: a night belongs to the evening before. */
export function tradingWeek({ plan, tenantCode }: Shop, seconds: number): OperatingHours[] {
  const now = storeTime(seconds, tenantCode);
  // Read once, for the first day, and used for all seven.
  const hours = plan.hours(now);
  const isHoliday = plan.status?.message?.startsWith('HOLIDAY') ?? false;

  return Array.from({ length: DAYS_AHEAD }).flatMap((_, index) => {
    const day = now.add(index, 'day');
    // A window that starts with the next day and stops before its end is the tail of a night. One
    // that fills the whole day is passed over, as it belongs to that day itself.
    const night = windowsOn(hours, getNextDay(day.day())).find(
      ({ from, to }) => from === DAY_START && to !== DAY_END,
    );
    // Only a window that runs to the end of the day takes over the night's end: with 18:00 to
    // DAY_END today and DAY_START to 02:00 tomorrow, this gives 18:00 to 02:00.
    const windows = hoursOn(hours, day).map(({ from, to }) => ({
      from,
      to: (to === DAY_END && night?.to) || to,
    }));
    // A holiday replaces the windows of the first day only; without holiday hours that day is
    // closed.
    const today = isHoliday && index === 0 ? [plan.holidayHours ?? CLOSED_ALL_DAY] : windows;
    // A date without windows still gets an entry, and two windows give two entries with the same
    // date, so the list can be longer than seven.
    return (today.length > 0 ? today : [CLOSED_ALL_DAY]).map((availableHours) => ({
      day: days[day.day()],
      date: day.format('YYYY-MM-DD'),
      isSpecialHour: isHoliday && index === 0,
      availableHours,
    }));
  });
}

/** Canada keeps a catalogue for French; Thailand has both its languages in one. */
function catalogueOf({ tenantCode, id }: Shop, service: string, language = ''): string {
  const french = language.startsWith('fr') ? '-fr' : '';
  return `${tenantRecord(tenantCode).genericMenuName}${french}-${id}${service === 'event' ? '-event' : ''}`;
}

/** What a store can do at a moment, which may be one to come. */
export function summaryOf(
  shop: Shop,
  service: string,
  seconds: number,
  language?: string,
): StoreSummary {
  const { plan, tenantCode, record } = shop;
  // The present for a moment ahead, the moment itself for a past one; so `seconds > at` below
  // means that it is still to come.
  const at = Math.min(seconds, Math.floor(Date.now() / 1000));
  const operatingHours = plan.hours(storeTime(at, tenantCode));
  const clock = storeClock(zones[tenantCode], seconds * 1000);
  // The last slot of a day is the very minute at which the store closes.
  const isLastSlot =
    seconds > at &&
    nextClosing(operatingHours, storeClock(zones[tenantCode], (seconds - 60) * 1000));
  // If the store closes at 22:00, a slot at 22:00 still counts as open because 21:59 does. That
  // holds only for moments ahead, and a closure overrules both.
  const isOpen =
    Boolean(nextClosing(operatingHours, clock) || isLastSlot) && !isInClosure(shop, clock.time);
  // Holidays and outages last for the day.
  const isToday = clock.date === storeClock(zones[tenantCode], at * 1000).date;
  // The plan's own status wins on the same store date; for a later date the status follows from
  // the hours alone.
  const status = (isToday && plan.status) || {
    currentStatus: isOpen ? 'OPEN' : 'CLOSED',
    message: isOpen ? 'OPEN' : 'CLOSED',
  };
  const takesAsap = status.currentStatus === 'OPEN' && plan.takesOnly !== 'later';

  // `scheduled` is taken out so that holiday hours can be added to it; the rest goes into the
  // timings unchanged.
  const { scheduled, ...later } = schedulesOf(shop, service, seconds, at);
  const week = tradingWeek(shop, seconds);
  const promiseTime = promiseTimeOf(service);

  return {
    name: record.name?.[0].value,
    displayNames: record.name,
    status,
    timeZoneIANA: zones[tenantCode],
    storeGroups: plan.amenities?.includes('24x7') ? [{ id: 'round-the-clock' }] : [],
    menu: {
      catalogs: [catalogueOf(shop, service, language)],
      ...orderLimitsOf(shop, service),
    },
    ...packingOf(shop),
    timings: {
      asap: { isAvailable: takesAsap, promiseTime },
      scheduled: {
        ...scheduled,
        ...(plan.holidayHours && {
          unavailibilities: [plan.holidayHours],
          unavailibilityType: 'Holidays',
        }),
      },
      ...later,
      operatingHours,
      storeTradingHours: week,
      storeDeliveryHours: week,
    },
    orderingAttribute: {
      isAsapOrder: takesAsap,
      isFutureTimeOrder: plan.takesOnly !== 'now',
      isFutureDateOrder: plan.takesOnly !== 'now',
      promiseTime,
    },
    availableCollectionPoints: collectionPointsOf(shop, service),
    deliveryPartner: service === 'delivery' ? plan.deliveryPartner : undefined,
    ...(service === 'delivery' && { additionalCharges: [{ amount: deliveryFeeOf(shop) }] }),
    ...(service === 'event' && { specialEventItemAvailabilityLevel: 'HIGH' }),
    phonePeMerchantId: paymentsAt(tenantCode, shop.id).phonePeMerchantId,
    driveTime: DRIVE_TIME,
    ...(tenantRecord(tenantCode).storeSearch.isDriveTimeFromAdminPortal && {
      dayPartDriveTime: DAY_PARTS.map((dayPart) => ({
        dayOfWeek: 'EVERYDAY',
        dayPart,
        driveTime: plan.driveTime ?? DRIVE_TIME,
      })),
    }),
  };
}

/**
 * Only pickup has collection points. A missing list gives the single point in-store, while an
 * empty list stays empty.
 */
export const collectionPointsOf = ({ plan }: Shop, service: string): CollectionPoint[] =>
  service === 'pickup'
    ? (plan.collectionPoints ?? ['in-store']).map((name) => ({ name, collectionPointName: name }))
    : [];
