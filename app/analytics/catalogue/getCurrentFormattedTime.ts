import { DayJsUtil } from '@/utils/time/dateTime';

/** The phone's time of day, such as "09:05". */
export const getCurrentFormattedTime = (): string => DayJsUtil.getUnix().format('HH:mm');
