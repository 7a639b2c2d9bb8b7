import { TIME_FORMAT_HOURS_MINS } from '@/config/appConstants';
import { selectMenuState } from '@/features/menu';
import type { RootState } from '@/store/types';
import { getStoreCurrentTime } from '@/utils/time/requestedTime';

export const selectExclusions = (state: RootState) => selectMenuState(state).exclusionsResponse;

/** The time on the store's clock, as the hours of add-ons are written. */
export const storeTimeNow = (): string => getStoreCurrentTime(TIME_FORMAT_HOURS_MINS);
