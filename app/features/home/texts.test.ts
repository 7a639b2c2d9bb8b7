/*
 * Checks how opening hours are written, with the tenant's state held in place and the translations
 * served by a stubbed fetch.
 */
import type { StoreRecord } from '@/records/store';
import { initialState } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';
import { initI18N } from '@/utils/language/translation';

import { closedStoresText, openingHoursText } from './texts';

/**
 * Builds a store with nothing but operating hours, one entry for each window; the cast covers the
 * fields left out.
 */
const openAt = (...windows: [from: string, to: string][]) => {
  const operatingHours = windows.map(([from, to]) => ({
    day: 'EVERYDAY',
    availableHours: { from, to },
  }));
  return { summary: { timings: { operatingHours } } } as StoreRecord;
};

test.each([
  ['en', 'Orders are limited', 'until', 'Orders are limited to 10 AM until 11:00 PM'],
  ['fr', 'Heures de commande :', 'à', 'Heures de commande : 10 AM à 11:00 PM'],
])('%s: says when the stores nearby take orders', async (language, notice, between, text) => {
  holdState({ tenantReducer: initialState.ca });
  const texts = { ToastStoreClosedMsg: notice, toMsg: between };
  // Must be in place before initI18N, which gets its texts through it.
  globalThis.fetch = (async () => ({ ok: true, json: async () => texts })) as never;
  await initI18N('https://api.test', language);
  expect(closedStoresText(openingHoursText(openAt(['10:00', '23:00'])))).toBe(text);
});

test('a store that is open past midnight is not called open all day', () => {
  holdState({ tenantReducer: initialState.in });
  // The window from 00:00 is left out because another one exists, so the text starts at 6 PM.
  // Standing alone, as in the last check, it is kept and gives 12 AM to 2:00 AM.
  const night = openAt(['00:00', '02:00'], ['18:00', '23:59']);
  expect(openingHoursText(night)).toMatch(/^6 PM .* 11:59 PM$/);
  expect(openingHoursText(openAt(['00:00', '02:00']))).toMatch(/^12 AM .* 2:00 AM$/);
});
