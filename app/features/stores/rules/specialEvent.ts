import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import type { DaySchedule, HourRange, StoreRecord } from '@/records/store';
import { DIPOSITION_TYPE_EVENT } from '@/store/actionTypes';
import { DayJsUtil } from '@/utils/time/dateTime';

import { filterValidStoresWithSummary } from './storeRecords';

type TenantEvent = TenantRecord['event'];

const SLOT_MINUTES = 15;
const ALL_DAY: HourRange = { from: sharedConstants.fromTime, to: sharedConstants.toTime };

const generateFutureSchedule = (
  dates: string[],
  interval: number,
  from: string,
  to: string,
): DaySchedule[] =>
  dates.map((date) => ({
    date,
    unavailibilities: [],
    unavailibilityType: '',
    periods: [{ interval, startEndTime: { from, to } }],
  }));

/**
 * A store of a special event takes orders on the event's days that are still to come there, at its
 * usual hours. Other stores keep the schedule of the back end.
 */
export function getStoresWithEventFutureSchedule(
  store: StoreRecord,
  event: TenantEvent,
  dateFormat: string,
): StoreRecord {
  const { service, summary } = store;
  if (service !== DIPOSITION_TYPE_EVENT || !summary?.timeZoneIANA || !event) return store;

  const daysAs = (format: string) =>
    event.startDate && event.endDate
      ? DayJsUtil.getDatesBetween(
          String(event.startDate),
          String(event.endDate),
          format,
          summary.timeZoneIANA,
        )
      : [];
  const { from, to } = summary.timings?.operatingHours?.[0]?.availableHours ?? ALL_DAY;
  const timings = {
    ...summary.timings,
    futureDates: daysAs(dateFormat),
    futureScheduled: generateFutureSchedule(daysAs('YYYY-MM-DD'), SLOT_MINUTES, from, to),
  };
  return { ...store, summary: { ...summary, timings } };
}

/** The stores from which something can be ordered, with the schedule of a special event. */
export const validStoresWithSummary = (
  stores: StoreRecord[] | null | undefined,
  event: TenantEvent,
  dateFormat: string,
): StoreRecord[] =>
  (stores ?? [])
    .filter(filterValidStoresWithSummary)
    .map((store) => getStoresWithEventFutureSchedule(store, event, dateFormat));
