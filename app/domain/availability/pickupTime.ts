import { DAY_MONTH_YEAR_FORMAT } from '@/config/appConstants/formats';
import { DayJsUtil } from '@/utils/time/dateTime';

/** A moment in epoch seconds on the store's clock, or now; on the device's for an unknown zone. */
const onStoreClock = (seconds: number, zone: string) =>
  DayJsUtil.tz(DayJsUtil.getUnix(seconds), zone);

/** The day of a pickup, "DD-MM-YYYY". */
export const pickupDayOf = (seconds: number, zone: string): string =>
  onStoreClock(seconds, zone).format(DAY_MONTH_YEAR_FORMAT);

/** The slot of a pickup, "HHmm". */
export const pickupSlotOf = (seconds: number, zone: string): string =>
  onStoreClock(seconds, zone).format('HHmm');
