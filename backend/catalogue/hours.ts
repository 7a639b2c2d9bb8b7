import type { Availability } from '@/records/menu';

import { storeTime } from '../availability/clock';
import type { TenantCode } from '../shared/tenants';
import type { MenuChanges } from './changes';
import type { DayPart } from './dishes/dish';

export const hours = (from: string, to: string, day = 'EVERYDAY'): Availability => ({
  dayOfWeek: { day },
  availableHours: { startTime: { time: from }, endTime: { time: to } },
});

export const allDay = hours('0000', '2359');

const WEEK = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY'];
const breakfastEnds = (day: string) => (day === 'SATURDAY' || day === 'SUNDAY' ? '1130' : '1030');

/** Together the parts cover the whole day. */
const usualHours: Record<DayPart, Availability[]> = {
  morning: WEEK.map((day) => hours('0500', breakfastEnds(day), day)),
  daytime: WEEK.map((day) => hours(breakfastEnds(day), '1700', day)),
  night: [hours('1700', '2359'), hours('0000', '0500')],
};
const dayParts = Object.keys(usualHours) as DayPart[];

/** Whether an entry holds at a moment on the stores' clock. "2359" lasts until midnight. */
export function holdsAt(entry: Availability, seconds: number, tenantCode: TenantCode): boolean {
  const clock = storeTime(seconds, tenantCode);
  const time = clock.format('HHmm');
  const { startTime, endTime } = entry.availableHours ?? {};
  return (
    ['EVERYDAY', WEEK[clock.day()]].includes(entry.dayOfWeek?.day ?? '') &&
    (startTime?.time ?? '0000') <= time &&
    (time < (endTime?.time ?? '') || endTime?.time === '2359')
  );
}

/** If one part ends early, the next takes the rest of the day, and the third is not served. */
export function hoursOf(
  part: DayPart,
  tenantCode: TenantCode,
  earlyEnd: MenuChanges['earlyEnd'],
): Availability[] {
  if (!earlyEnd) return usualHours[part];
  const { from, minutes } = earlyEnd;
  const running = dayParts.findIndex((one) =>
    usualHours[one].some((entry) => holdsAt(entry, from, tenantCode)),
  );
  // Hours are whole minutes, so this is rounded up: it must not end earlier than promised.
  const end = storeTime(from + minutes * 60 + 59, tenantCode).format('HHmm');
  if (part === dayParts[running]) return [hours('0000', end)];
  return part === dayParts[(running + 1) % dayParts.length] ? [hours(end, '2359')] : [];
}
