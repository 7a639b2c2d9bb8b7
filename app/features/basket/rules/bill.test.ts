/*
 * Checks that the rows of a bill add up to its total under the options of several countries. The
 * tenants' own records are used, with single cart options replaced where a case needs it, so a
 * change to those records can alter the results here.
 */
import { initialState as tenants, type TenantRecord } from '@/config/tenants';
import type { BasketLine } from '@/records/basket';

import { type Bill, billRows } from './bill';

type Country = keyof typeof tenants;

/** A country's record with other options for its cart. */
function tenantWith(country: Country, options: object): TenantRecord {
  // Each level is copied on the way down, because the tenant records are shared by all cases and
  // must stay unchanged.
  const { componentOptions, ...tenant } = tenants[country];
  const { app } = componentOptions;
  return {
    ...tenant,
    componentOptions: { ...componentOptions, app: { ...app, cart: { ...app.cart, ...options } } },
  };
}

/**
 * Two bags at 25 make the 50 expected below. The line is recognised as a bag only by its name,
 * which must equal the tenant's carryBag.
 */
const bag = (country: Country) =>
  [{ quantity: 2, unitPrice: 25, item: { name: tenants[country].carryBag } }] as BasketLine[];
const applied = { status: { name: 'Applied' as const }, amount: 200 };

// Each case gives a title, country, bill, the rows after the subtotal, cart options and whether a
// guest looks. The subtotal is 1000 throughout, so a tax of 50 is on top if the total is 1050 and
// included if it is 1000.
test.each<[string, Country, Bill, string[], object?, boolean?]>([
  ['tax on top of the prices', 'in', { inclusiveTaxTotal: 50, total: 1050 }, ['cartGst 50']],
  ['the same tax in the other total', 'in', { taxTotal: 50, total: 1050 }, ['cartGst 50']],
  ['tax in the prices', 'in', { inclusiveTaxTotal: 50, total: 1000 }, ['cartGstIncluded 50']],
  ['no tax line', 'ca', { taxLines: [], total: 1000 }, []],
  ['Japan’s tax, without its rates', 'jp', { taxTotal: 80, total: 1000 }, ['includedTax 80']],
  ['a bag', 'ca', { foodLines: bag('ca'), total: 1050 }, ['largeCarryBag 50']],
  [
    'a coupon that no longer counts',
    'za',
    {
      total: 1000,
      discountLines: [{ ...applied, status: { name: 'Invalidated' } }],
    },
    [],
  ],
  [
    'a discount in the total, which a guest sees too',
    'au',
    { total: 800, discountTotal: 200, discountLines: [applied] },
    ['DiscountText 200'],
    { showDiscountedPriceAfterLogin: true },
    true,
  ],
  [
    'a discount that waits for the sign-in',
    'au',
    { total: 1000, discountTotal: 0, discountLines: [applied] },
    [],
    { showDiscountedPriceAfterLogin: true },
    true,
  ],
])('%s has its row, and the rows add up', (_, country, bill, expected, options = {}, isGuest) => {
  const rows = billRows({ subtotal: 1000, ...bill }, tenantWith(country, options), isGuest);
  expect(rows.slice(1).map(({ key, amount }) => `${key} ${amount}`)).toEqual(expected);
  // Sums what each row adds, not its amount: an included tax adds 0, and a discount of 200 adds
  // -200, which gives 800.
  expect(rows.reduce((sum, { adds }) => sum + adds, 0)).toBe(bill.total);
});

test('an order that tells only its total shows no other amount', () => {
  expect(billRows({ total: 1000 }, tenants.th)).toEqual([]);
});

// The 50 for the bags must not vanish with their row: 1000 + 50 is shown as one subtotal of 1050.
test('a bag without a row of its own stands in the subtotal', () => {
  const tenant = tenantWith('ca', { showCarryBagFee: false });
  const bill = { subtotal: 1000, total: 1050, foodLines: bag('ca') };
  expect(billRows(bill, tenant).map(({ adds }) => adds)).toEqual([1050]);
});
