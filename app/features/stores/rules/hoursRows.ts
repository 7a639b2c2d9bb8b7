import { days } from '@/config/appConstants/storeHours';
import type { DetailedHours, HourRange, OperatingHours } from '@/records/store';

import { CLOSED_ALL_DAY } from './hours';
import type { StoreClock } from './storeClock';

/** The hours of a store's details in the form that its status has them. */
export const asOperatingHours = (hours: DetailedHours[] = []): OperatingHours[] =>
  hours.map(({ dayOfWeek, availableHours, ...rest }) => ({
    ...rest,
    day: dayOfWeek,
    availableHours: availableHours
      ? { from: availableHours.startTime, to: availableHours.endTime }
      : CLOSED_ALL_DAY,
  }));

/** One day of a list of hours. */
export interface DayRow {
  day: string;
  date?: string;
  isToday: boolean;
  isSpecialHour: boolean;
  windows: HourRange[];
}

/** A row for each day, in the order in which they come; a day with a break has several windows. */
export function rowsOf(hours: OperatingHours[], today: StoreClock): DayRow[] {
  const rows: DayRow[] = [];
  for (const { day, date, isSpecialHour = false, availableHours } of hours) {
    const last = rows.at(-1);
    if (last?.day === day && last.date === date) {
      last.windows.push(availableHours);
      continue;
    }
    rows.push({
      day,
      date,
      isToday: date ? date === today.date : day === days[today.weekday],
      isSpecialHour,
      windows: [availableHours],
    });
  }
  return rows;
}
