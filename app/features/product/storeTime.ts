import { TIME_FORMAT_HOURS_MINS } from '@/config/appConstants';
import { getStoreCurrentTime } from '@/utils/time/requestedTime';

/** The time on the store's clock, as the hours of add-ons are written. */
export const storeTimeNow = (): string => getStoreCurrentTime(TIME_FORMAT_HOURS_MINS);
