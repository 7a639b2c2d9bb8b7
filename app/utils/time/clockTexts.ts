/** Minutes from midnight of a clock text "H:mm"; undefined when it is none. */
export function minutesOfClock(text: string | undefined): number | undefined {
  const [, hour, minute = '0'] = /^(\d{1,2})(?::(\d{1,2}))?/.exec(text ?? '') ?? [];
  return hour === undefined ? undefined : Number(hour) * 60 + Number(minute);
}

/**
 * Moves a clock text onto the grid of an interval. Midnight at the end of the day is written "24:0".
 */
export function setToNearestInterval(time: string, interval: number, upwards: boolean): string {
  const minutes = snapToGrid(minutesOfClock(time) ?? 0, interval, upwards);
  return `${Math.floor(minutes / 60)}:${minutes % 60}`;
}

/** The grid starts again at every full hour. Without a valid interval the time stays the same. */
export function snapToGrid(minutes: number, interval: number, upwards: boolean): number {
  const past = interval > 0 ? (minutes % 60) % interval : 0;
  return upwards && past > 0 ? minutes - past + interval : minutes - past;
}

/** "13:30" as "1:30 PM". */
export function get12HourFormat(
  time: string,
  keepLowerCase = false,
  withSpace = true,
  format = 'h:mma',
): string {
  const [hour, minutes = '00'] = time.split(':');
  if (format === 'HH:mm') {
    return `${hour.padStart(2, '0')}:${minutes.padStart(2, '0')}`;
  }
  const clock = `${Number(hour) % 12 || 12}${minutes === '00' ? '' : `:${minutes}`}`;
  const text = `${clock}${withSpace ? ' ' : ''}${Number(hour) >= 12 ? 'pm' : 'am'}`;
  return keepLowerCase ? text : text.toUpperCase();
}

/** The time between two clock readings of one day, such as "1:05:30 PM" or "13:05:30". */
export function timeDifferenceInMinutesAndSeconds(
  first: string,
  second: string,
): { minutes: number; seconds: number } {
  const difference = Math.abs(secondsOfClock(first) - secondsOfClock(second));
  return { minutes: Math.floor(difference / 60), seconds: difference % 60 };
}

function secondsOfClock(text: string): number {
  const [hours, minutes, seconds] = text.split(':').map((part) => parseInt(part, 10));
  // Some devices put a narrow blank before the marker.
  const half = /\s?(AM|PM)\s*$/i.exec(text)?.[1].toUpperCase();
  const hour = half ? (hours % 12) + (half === 'PM' ? 12 : 0) : hours;
  return hour * 3600 + minutes * 60 + seconds;
}

/** Seconds as a countdown shows them: "4:05". */
export const countdownText = (seconds: number): string =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
