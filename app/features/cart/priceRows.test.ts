/*
 * Checks the rows of the cart's bill for several countries: that a charge finds its row by kind,
 * where the discount stands and when a coupon is called expired. The texts are French, so code
 * that compared English labels would fail here.
 */
import { initialState as tenants } from '@/config/tenants';
import type { Basket, BasketLine } from '@/records/basket';
import { holdState } from '@/store/testing/holdState';
import { initI18N } from '@/utils/language/translation';

import { textsFor } from '../../../backend/i18n';
import { priceRows } from './priceRows';

type Country = keyof typeof tenants;

beforeAll(async () => {
  const texts = {
    ...(await textsFor('fr')),
    Delivery: 'Livraison',
    'Dine In': 'Sur place',
    freeDeliveryLabel: 'Gratuit',
    expiredMsg: 'Expiré',
  };
  // Stands in for the download, so that initI18N gets the texts above without a network.
  globalThis.fetch = (async () => ({ ok: true, json: async () => texts })) as never;
  await initI18N('https://api.test', 'fr');
});

function rowsOf(country: Country, basket: Partial<Basket>, now = 0) {
  const tenant = tenants[country];
  // The tenant is put into the held state as well as passed in, so that code which reads it from
  // there sees the same country.
  holdState({ tenantReducer: tenant });
  return priceRows({ subtotal: 1000, ...basket }, { tenant, mustSignIn: false, now });
}

const charged = (service: string, chargeType: string, amount: number) => ({
  service,
  additionalChargeLines: [{ chargeType, amount }],
});
const lineOf = (name: string, unitPrice: number): BasketLine => ({
  id: name,
  quantity: 1,
  unitPrice,
  item: { id: name, name },
});
const discountLines: Basket['discountLines'] = [
  { status: { name: 'Applied' }, couponCode: 'C', amount: 200, endDateTime: 600 },
];

test.each<[Country, Partial<Basket>, string, string]>([
  ['ca', charged('delivery', 'delivery-charge', 399), 'txt-deliveryFee', '3.99'],
  ['jp', charged('delivery', 'delivery-charge', 300), 'txt-deliveryFee', '300'],
  ['in', charged('delivery', 'in-delivery-charge', 0), 'txt-deliveryFee', 'Gratuit'],
  ['th', charged('dine-in', 'dine-in-charge', 1500), 'txt-dineInCharge', '15.00'],
  ['jp', { addlumenTotal: 5 }, 'txt-foodDonation', '5'],
  ['ca', { bottleDepositChargeTotal: 10 }, 'txt-bottleDeposit', '0.10'],
  ['ca', { foodLines: [lineOf(tenants.ca.carryBag, 25)] }, 'txt-carryBag', '0.25'],
])('%s: whatever the language, %j has its row', (country, basket, testID, amount) => {
  const { value } = rowsOf(country, basket).find((row) => row.testID === testID) ?? {};
  // Strips currency signs and spaces, but keeps letters, so that `Gratuit` comes through.
  expect(value?.replace(/[^\w.]/g, '')).toBe(amount);
});

test.each<[Country, string[]]>([
  ['au', ['txt-cartSubTotal', 'txt-cartDiscount', 'txt-cartGst', 'txt-addLumen']],
  ['in', ['txt-cartSubTotal', 'txt-cartGst', 'txt-addLumen', 'txt-cartDiscount']],
])('%s: the discount stands where the country has it', (country, order) => {
  const foodLines = [lineOf(tenants[country].addLumen, 100)];
  expect(rowsOf(country, { discountLines, foodLines }).map(({ testID }) => testID)).toEqual(order);
});

test('a coupon is called expired only once its end has passed', () => {
  // at(-1) finds the discount because this country has it last, as the test above shows.
  const noteAt = (now: number) => rowsOf('in', { discountLines }, now).at(-1)?.note?.text;
  // The coupon ends at 600, so 540 is before its end and 660 after it.
  expect([540, 660].map(noteAt)).toEqual([undefined, 'Expiré']);
});
