import type { CalendarDay } from '@/platform/datePicker/types';
import type { CustomerBasic } from '@/records/profile';

const OLDEST = 122;

/** The stored date is a calendar day: whatever time or zone follows it is not read. */
export function birthDateOf(basic: Partial<CustomerBasic>): CalendarDay | undefined {
  const written = basic.dateOfBirth?.match(/^(\d{4})\D(\d\d?)\D(\d\d?)/)?.slice(1);
  const parts = written ?? [basic.birthYear, basic.birthMonth, basic.birthDay];
  const [year, month, day] = parts.map(Number);
  return year && month && day ? { year, month, day } : undefined;
}

function yearsBefore({ year, month, day }: CalendarDay, years: number): CalendarDay {
  const lastDay = new Date(Date.UTC(year - years, month, 0)).getUTCDate();
  return { year: year - years, month, day: Math.min(day, lastDay) };
}

const rank = ({ year, month, day }: CalendarDay) => year * 10_000 + month * 100 + day;

/** What the picker offers, and where it opens: never outside its limits. */
export function pickerRange(today: CalendarDay, minimumAge: number, chosen = today) {
  const earliest = yearsBefore(today, OLDEST);
  const latest = yearsBefore(today, minimumAge);
  const notTooLate = rank(chosen) > rank(latest) ? latest : chosen;
  return { earliest, latest, first: rank(chosen) < rank(earliest) ? earliest : notTooLate };
}
