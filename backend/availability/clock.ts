import { inZone } from '@/utils/time/zonedTime';

import type { TenantCode } from '../shared/tenants';

/** The zone of the stores, one for each country. */
export const zones: Record<TenantCode, string> = {
  au: 'Australia/Sydney',
  ca: 'America/Toronto',
  in: 'Asia/Kolkata',
  jp: 'Asia/Tokyo',
  th: 'Asia/Bangkok',
  za: 'Africa/Johannesburg',
};

/** A moment in epoch seconds on the stores' clock. */
export const storeTime = (seconds: number, tenantCode: TenantCode) =>
  inZone(seconds * 1000, zones[tenantCode]);

const OPEN = '10:00';
const CLOSE = '21:30';

/** Minutes of the day of "18:30" or "1830". */
const minutesOf = (time: string) => {
  const digits = time.replace(':', '').padStart(4, '0');
  return Number(digits.slice(0, 2)) * 60 + Number(digits.slice(2));
};

const clockText = (minutes: number) =>
  `${Math.floor(minutes / 60)}`.padStart(2, '0') + `${minutes % 60}`.padStart(2, '0');

/** Every half hour of a day, "HHmm", as far as the store is open. */
export function slotsOf(hours: { from: string; to: string } | '' = ''): string[] {
  const { from, to } = hours || { from: OPEN, to: CLOSE };
  const first = Math.max(minutesOf(OPEN), minutesOf(from));
  const last = Math.min(minutesOf(CLOSE), minutesOf(to));
  const count = Math.max(0, Math.floor((last - first) / 30) + 1);
  return Array.from({ length: count }, (_, index) => clockText(first + index * 30));
}

/** Minutes between two slots. */
export const distance = (a: string, b: string) => Math.abs(minutesOf(a) - minutesOf(b));
