import type { StoreRecord } from '@/records/store';
import { initialState } from '@/config/tenants';
import { holdState } from '@/store/testing/holdState';
import { initI18N } from '@/utils/language/translation';

import { closedStoresText, openingHoursText } from './texts';

const hours = { day: 'EVERYDAY', availableHours: { from: '10:00', to: '23:00' } };
const store = { summary: { timings: { operatingHours: [hours] } } } as StoreRecord;

test.each([
  ['en', 'Orders are limited', 'until', 'Orders are limited to 10 AM until 11:00 PM'],
  ['fr', 'Heures de commande :', 'à', 'Heures de commande : 10 AM à 11:00 PM'],
])('%s: says when the stores nearby take orders', async (language, notice, between, text) => {
  holdState({ tenantReducer: initialState.ca });
  const texts = { ToastStoreClosedMsg: notice, toMsg: between };
  globalThis.fetch = (async () => ({ ok: true, json: async () => texts })) as never;
  await initI18N('https://api.test', language);
  expect(closedStoresText(openingHoursText(store))).toBe(text);
});
