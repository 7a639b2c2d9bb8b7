/*
 * Builds store records, summaries and status answers for tests, with defaults that a test
 * overrides field by field.
 */
import type { StoreRecord, StoreSummary, StoreTimings } from '@/records/store';

/** A store's summary with everything that an order needs. */
export const sampleSummary = ({
  timings,
  ...fields
}: Partial<Omit<StoreSummary, 'timings'>> & {
  /**
   * Merged one level down: `{ asap: { isAvailable: false } }` keeps the other timings, whereas a
   * given `status` or `menu` replaces the default whole.
   */
  timings?: Partial<StoreTimings>;
} = {}): StoreSummary => ({
  name: 'Vyn Town Hall',
  status: { currentStatus: 'OPEN', message: 'OPEN' },
  menu: { catalogs: ['Menu'] },
  timeZoneIANA: 'Australia/Sydney',
  timings: {
    asap: { isAvailable: true },
    scheduled: { date: '2026-03-04', periods: [] },
    futureDates: [],
    operatingHours: [],
    ...timings,
  },
  ...fields,
});

/**
 * Has no `summary` unless `fields` brings one.
 */
export const sampleStore = (id: string, fields: Partial<StoreRecord> = {}): StoreRecord => ({
  id,
  name: [{ value: `Vyn ${id}` }],
  location: { latitude: -33.87, longitude: 151.2 },
  ...fields,
});

/** An answer of the status call. */
export const sampleStatus = (storeId: string, service = 'pickup', summary = sampleSummary()) => ({
  storeId,
  service,
  channel: 'app',
  summary,
});
