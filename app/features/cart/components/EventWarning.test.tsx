/*
 * Feeds one time to EventWarning in two countries and expects it in a 12-hour and in a 24-hour
 * form.
 */
import { screen } from '@testing-library/react-native';

import { type Country, renderInApp } from '@/components/testing/renderInApp';
import { initI18N } from '@/utils/language/translation';

import { EventWarning } from './EventWarning';

test.each<[Country, string]>([
  ['au', '7:30 PM'],
  ['za', '19:30'],
])('%s reads on its own clock when an event has a dish', async (country, time) => {
  const texts = { cartAvailableAt: 'Available at {{time}}', itemCurrentlyUnavailable: 'Sold out' };
  // Has to be in place before initI18N, which gets its texts through this stub.
  globalThis.fetch = (async () => ({ ok: true, json: async () => texts })) as never;
  await initI18N('https://api.test', 'en');
  // With empty cart data no time is requested, so the warning is drawn directly, without a
  // timeslot query.
  renderInApp(<EventWarning nextAvailable="19:30" isOverStock={false} />, {
    country,
    cartReducer: { cartData: {} },
  });
  expect(screen.getByText(new RegExp(`Available at ${time}$`))).toBeTruthy();
});
