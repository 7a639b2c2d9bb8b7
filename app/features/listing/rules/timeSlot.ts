import type { Availability } from '@/records/menu';

const WEEKDAYS = ['SUNDAY', 'MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY'];

/** Both "HHmm". */
interface TimeSlot {
  startTime: string;
  endTime: string;
}

const withColon = (time: string) => time.replace(/^(\d\d)(\d\d)$/, '$1:$2');

function minutesOf(time: string): number {
  const [hours, minutes] = withColon(time).split(':');
  return (Number(hours) || 0) * 60 + (Number(minutes) || 0);
}

/**
 * The hours to write under a category's title: those that are running, else the next of the day,
 * else its first.
 *
 * @param weekday of the order, from 0 for Sunday
 * @param now minutes since midnight on the store's clock
 */
export function getCurrentActiveTimeSlot(
  availability: Availability[] | undefined,
  weekday: number,
  now: number,
): TimeSlot | undefined {
  const slots = ['EVERYDAY', WEEKDAYS[weekday]]
    .flatMap(
      (day) => availability?.filter((one) => one.dayOfWeek?.day?.toUpperCase() === day) ?? [],
    )
    .map(({ availableHours: hours }) => ({
      startTime: hours?.startTime?.time ?? '',
      endTime: hours?.endTime?.time ?? '',
    }));
  const running = slots.filter(({ startTime, endTime }) => {
    const [start, end] = [minutesOf(startTime), minutesOf(endTime)];
    return start <= end ? start <= now && now <= end : now >= start || now <= end;
  });
  const byStart = [...slots].sort((a, b) => minutesOf(a.startTime) - minutesOf(b.startTime));
  return running.at(-1) ?? byStart.find((one) => minutesOf(one.startTime) > now) ?? byStart[0];
}
