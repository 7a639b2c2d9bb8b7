import dayjs, { type ConfigType, type Dayjs, type PluginFunc } from 'dayjs';
import utc from 'dayjs/plugin/utc';

/**
 * Moments shown in an IANA zone. The library's own zone plugin is not used: it reads dates back
 * from texts that the phones' script engine cannot parse, and keeps them on the device's clock, so
 * that an hour which the device's zone skips in spring is wrong in every other zone too.
 *
 * Here a zoned value carries its wall clock as if it were UTC, and finds its moment from that
 * clock and the zone. Days added to it are days of the zone; hours added are hours that pass.
 */

/**
 * The library's private fields. `package.json` therefore names its exact version: after a change of it, run
 * the tests beside this file.
 */
interface Internals {
  $d: Date;
  $u?: boolean;
  $L: string;
  $x: { $timezone?: string; $offset?: number };
}

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const STEPS: Record<string, number> = {
  ms: 1,
  millisecond: 1,
  s: 1000,
  second: 1000,
  m: MINUTE,
  minute: MINUTE,
  h: 60 * MINUTE,
  hour: 60 * MINUTE,
};

const formatters = new Map<string, Intl.DateTimeFormat>();

function formatterOf(zone: string): Intl.DateTimeFormat {
  let formatter = formatters.get(zone);
  if (!formatter) {
    formatter = new Intl.DateTimeFormat('en-US', {
      timeZone: zone,
      hourCycle: 'h23',
      calendar: 'gregory',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
    formatters.set(zone, formatter);
  }
  return formatter;
}

/** An iPhone may keep to the twelve hours that its owner has chosen, whatever it is asked. */
const hourOf = (hour: string, dayPeriod?: string): number =>
  dayPeriod ? (Number(hour) % 12) + (/p/i.test(dayPeriod) ? 12 : 0) : Number(hour) % 24;

/** Minutes by which the zone's clocks are ahead of UTC at a moment, as the device tells. */
function readOffset(moment: number, zone: string): number {
  const part: Record<string, string> = {};
  for (const { type, value } of formatterOf(zone).formatToParts(moment)) part[type] = value;
  const wall = Date.UTC(
    Number(part.year),
    Number(part.month) - 1,
    Number(part.day),
    hourOf(part.hour, part.dayPeriod),
    Number(part.minute),
    Number(part.second),
  );
  return Math.round((wall - moment) / MINUTE);
}

const midnightOffsets = new Map<string, number>();

function offsetAtMidnight(day: number, zone: string): number {
  const key = `${zone} ${day}`;
  const offset = midnightOffsets.get(key) ?? readOffset(day * DAY, zone);
  midnightOffsets.set(key, offset);
  return offset;
}

/**
 * The same, quickly: phones take long to read a zone's clock, and one store's slots ask hundreds of
 * times. Only on a day that changes the clocks does the hour matter.
 */
function offsetAt(moment: number, zone: string): number {
  const day = Math.floor(moment / DAY);
  const offset = offsetAtMidnight(day, zone);
  return offset === offsetAtMidnight(day + 1, zone) ? offset : readOffset(moment, zone);
}

/**
 * The moment at which the zone's clocks show `wall`. An hour that occurs twice in autumn means its
 * first pass unless `near`, the offset that the value had, says otherwise; an hour that is skipped
 * in spring means the hour after it.
 */
function momentOf(wall: number, zone: string, near?: number): number {
  const before = offsetAt(wall - DAY, zone);
  for (const offset of [near, before, offsetAt(wall + DAY, zone)]) {
    if (offset !== undefined && offsetAt(wall - offset * MINUTE, zone) === offset) {
      return wall - offset * MINUTE;
    }
  }
  return wall - before * MINUTE;
}

function zoned(wall: number, zone: string, offset?: number, locale?: string): Dayjs {
  const value = dayjs.utc(wall);
  const internals = value as unknown as Internals;
  internals.$x = { $timezone: zone, $offset: offset };
  internals.$L = locale ?? internals.$L;
  return value;
}

const zonedValues: PluginFunc = (_, DayjsClass) => {
  const plain = { ...DayjsClass.prototype } as Dayjs;
  const zoneOf = (value: Dayjs) => (value as unknown as Internals).$x?.$timezone;

  Object.assign(DayjsClass.prototype, {
    valueOf(this: Dayjs) {
      const zone = zoneOf(this);
      const { $d, $x } = this as unknown as Internals;
      return zone && !Number.isNaN($d.getTime())
        ? momentOf($d.getTime(), zone, $x.$offset)
        : plain.valueOf.call(this);
    },
    toDate(this: Dayjs, type?: 's') {
      // The library asks for type "s" when it is about to change the wall-clock time.
      return type === 's' && zoneOf(this)
        ? new Date((this as unknown as Internals).$d)
        : (plain.toDate as (type?: 's') => Date).call(this, type);
    },
    utcOffset(this: Dayjs, ...moved: unknown[]) {
      const zone = zoneOf(this);
      return zone && moved.length === 0
        ? offsetAt(this.valueOf(), zone)
        : (plain.utcOffset as (...moved: unknown[]) => Dayjs | number).apply(this, moved);
    },
    format(this: Dayjs, pattern?: string) {
      return plain.format.call(this, pattern || (zoneOf(this) ? 'YYYY-MM-DDTHH:mm:ssZ' : pattern));
    },
    add(this: Dayjs, amount: number, unit?: string) {
      const zone = zoneOf(this);
      const step =
        STEPS[unit === undefined ? 'ms' : unit.length > 2 ? unit.replace(/s$/, '') : unit];
      return zone && step
        ? inZone(this.valueOf() + Number(amount) * step, zone, this.locale())
        : (plain.add as (amount: number, unit?: string) => Dayjs).call(this, amount, unit);
    },
  });
};

dayjs.extend(utc);
dayjs.extend(zonedValues);

/** Whether the device knows the zone; a store's record may hold anything. */
export function isKnownZone(zone: string | null | undefined): zone is string {
  if (!zone) return false;
  try {
    return Boolean(formatterOf(zone));
  } catch {
    return false;
  }
}

/** A moment, shown by the clocks of a zone that the device knows. */
export function inZone(moment: ConfigType, zone: string, locale?: string): Dayjs {
  const value = dayjs(moment).valueOf();
  if (Number.isNaN(value)) return dayjs(Number.NaN);
  const offset = offsetAt(value, zone);
  return zoned(value + offset * MINUTE, zone, offset, locale);
}

/** The moment at which the clocks of the zone show what the text says. */
export function wallClockInZone(text: string, zone: string): Dayjs {
  const wall = dayjs.utc(text.replace(/(:\d\d(?:\.\d+)?)(?:Z|[+-]\d\d:?\d\d)$/i, '$1')).valueOf();
  return Number.isNaN(wall) ? dayjs(Number.NaN) : zoned(wall, zone);
}
