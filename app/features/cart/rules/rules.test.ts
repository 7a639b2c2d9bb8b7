/*
 * Checks the rules for coupons, donations and lines on small baskets built in place. `line` makes
 * a burger line that the other helpers vary by name, price, coupon code or add-on type, and the
 * tables pair such lines with the outcome expected. Some cases use the real records of tenants, so
 * a change to their options can change a result here.
 */
import { initialState as tenants } from '@/config/tenants';
import type { BasketItem, BasketLine } from '@/records/basket';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';

import { bannerOf, getTimeString } from './coupons';
import { foodDonationTiles, roundUpOf, tileHeld } from './donations';
import {
  broughtBy,
  controlsOf,
  isCalled,
  sortLines,
  validateRestrictedAddOnsInCheckout,
} from './lines';

/**
 * `item` is spread over the burger, so a case names just what differs. Without `isProductPromo`
 * the line counts as the customer's own.
 */
const line = (quantity: number, item?: Partial<BasketItem>): BasketLine => ({
  id: 'L',
  quantity,
  unitPrice: 500,
  item: { id: 'burger', name: 'Burger', ...item },
});

// Both limits are inclusive. At 2, 2 > 2 is false, so nothing can be taken off; at 3, 3 >= 3 stops
// adding.
test.each([
  [2, { canAdd: true, canSubtract: false }],
  [3, { canAdd: false, canSubtract: true }],
])('a promoted line at %i keeps to the limits 2 and 3', (quantity, expected) => {
  const discountLines = [{ itemPromo: [{ itemId: 'burger', min: 2, max: 3 }] }];
  expect(
    controlsOf(line(quantity, { isProductPromo: true }), { discountLines }, tenants.au),
  ).toMatchObject(expected);
});

// A discount without a status counts as applied. The true cases also need `showProductPromoFlag`
// to be on in the tenant's cart options.
test.each([
  [{ name: 'Applied' }, true],
  [undefined, true],
  [{ name: 'Invalidated' }, false],
] as const)('a line whose voucher has the status %j is named a deal: %s', (status, isNamedDeal) => {
  const discountLines = [{ status, itemPromo: [{ itemId: 'burger', min: 1, max: 3 }] }];
  const promoted = line(1, { isProductPromo: true });
  expect(controlsOf(promoted, { discountLines }, tenants.au)).toMatchObject({ isNamedDeal });
});

const names = { addLumen: 'A Meal for Others', carryBag: 'Paper Bag' };
const priced = (name: string, unitPrice: number, item?: Partial<BasketItem>): BasketLine => ({
  ...line(1, { name, ...item }),
  unitPrice,
});

// A name alone does not make a utensil: fries with ketchup stay food at a price, and also at 0
// when a promotion brought them.
test.each([
  ['food', priced('Fries with Ketchup', 450)],
  ['food', priced('Burger, no ketchup', 900)],
  ['food', priced('Fries with Ketchup', 0, { isProductPromo: true })],
  ['utensils', priced('Ketchup', 0)],
  ['utensils', priced('*No Forks', 0)],
  ['bag', priced('Paper Bag', 25)],
])('among the %s: %j', (kind, given) => {
  // A group is a list, a single line or undefined; wrapping and flattening makes a list of each.
  // Comparing with [kind] then proves that the line landed in one group and no other.
  const found = Object.entries(sortLines([given], names)).filter(([, lines]) =>
    [lines].flat().includes(given),
  );
  expect(found.map(([name]) => name)).toEqual([kind]);
  // Ketchup is drawn among the utensils and still counts as an item, while the bag and the wish
  // for no forks count as 0.
  const counts = given.item.name === 'Ketchup' || kind === 'food' ? 1 : 0;
  expect(getCountFromCartItems({ foodLines: [given] }, names.addLumen, names.carryBag)).toBe(
    counts,
  );
});

describe('what a deal has brought', () => {
  const deal = (couponCode: string, min?: number) => ({
    couponCode,
    itemPromo: [{ itemId: 'burger', min: min ?? 1, max: 5 }],
  });
  // The id joins code and quantity, so the expected values can be read off: `of('A')` is 'A1' and
  // `of(undefined, 3)` is '3'.
  const of = (couponCode?: string, quantity = 1) => ({
    ...line(quantity, { isProductPromo: true, couponCode }),
    id: `${couponCode ?? ''}${quantity}`,
  });
  // Lacks `isProductPromo`, so `broughtBy` drops it before any deal is matched.
  const own = { ...line(2), id: 'own' };
  const friesOf = (couponCode?: string) => ({
    ...line(1, { id: 'fries', isProductPromo: true, couponCode }),
    id: 'fries',
  });
  /** Another deal, on the burger and the fries. */
  const both = {
    couponCode: 'B',
    itemPromo: ['burger', 'fries'].map((itemId) => ({ itemId, min: 1, max: 5 })),
  };

  // Deal A is the one taken off, and the third column holds the deals that stay. With one unnamed
  // line of 2, deal B keeps 1 and A is given the other; with a line of 1, B keeps it and nothing
  // is left for A.
  test.each([
    ['nothing of the customer’s own dish', [own], [], undefined],
    ['its own line, not one of the same dish', [of(), own], [], ['1', 1]],
    ['one of a line that was raised', [of(undefined, 3), own], [], ['3', 1]],
    ['the line that names it', [of('A'), of('B')], [deal('B')], ['A1', 1]],
    ['nothing where the line names another', [of('B')], [deal('B')], undefined],
    ['nothing that another deal may have brought', [of()], [deal('B')], undefined],
    ['one of two that are brought by two', [of(undefined, 2)], [deal('B')], ['2', 1]],
    [
      'the line without a name beside one that another names',
      [of('B'), of()],
      [deal('B')],
      ['1', 1],
    ],
    [
      'its line beside a deal that does not count',
      [of()],
      [{ ...deal('B'), status: { name: 'Invalidated' as const } }],
      ['1', 1],
    ],
    ['its line beside a deal that names another dish', [of('A'), friesOf('B')], [both], ['A1', 1]],
    ['its line beside a deal that alone is on another dish', [of(), friesOf()], [both], ['1', 1]],
  ])('%s', (_, foodLines, discountLines, expected) => {
    const found = broughtBy(deal('A'), { foodLines, discountLines });
    expect(found && [found.line.id, found.quantity]).toEqual(expected);
  });

  // Deal A can claim the burger alone and uses up its one helping, so the fries are what remains.
  test('is of the dish that no other deal claims', () => {
    const basket = { foodLines: [friesOf(), of()], discountLines: [deal('A')] };
    expect(broughtBy(both, basket)?.line.id).toBe('fries');
  });

  // Either dish would be a right answer, so the quantity is checked and the dish is not.
  test('is one of two dishes of which each of two deals may have brought either', () => {
    const basket = { foodLines: [of(), friesOf()], discountLines: [both] };
    expect(broughtBy({ ...both, couponCode: 'A' }, basket)?.quantity).toBe(1);
  });

  // The smaller of the 3 held and the minimum of 2.
  test('is as many as it asks for', () => {
    expect(broughtBy(deal('A', 2), { foodLines: [of(undefined, 3)] })?.quantity).toBe(2);
  });
});

// 'Paper napkin' is in neither name of the line and matches by the shared keyword; the Japanese
// title matches because the displayed name contains it.
test.each([
  ['Napkins', true],
  ['Paper napkin', true],
  ['紙ナプキン', true],
  ['フォーク', false],
  ['', false],
])('the CMS calls napkins %j: %s', (title, isNapkin) => {
  const dname = [{ key: 'ja', value: '紙ナプキンなし' }];
  expect(isCalled(title, line(1, { name: '*No Napkins', dname }))).toBe(isNapkin);
});

// The stock of 2 is below the 3 held, which blocks adding. Without a promotion the floor is 1, so
// 3 can still be lowered.
test('a line above the stock of an event can only go down', () => {
  expect(controlsOf(line(3), {}, tenants.jp, 2)).toMatchObject({
    canAdd: false,
    canSubtract: true,
  });
});

const addOn = (quantity: number, recommendationType: string) =>
  line(quantity, { id: 'dip', isRestrictedAddon: true, recommendationType, parentId: 'burger' });
const perOrder = { addOnLimitedQuantityPerOrder: true };
const perProduct = { addOnLimitedQuantityPerProduct: true };

// Per order, 1 + 1 add-ons exceed the single one allowed. Per product, 2 dips are too many for 1
// burger and fit 2. Without limits, 5 pass uncounted.
test.each([
  [{}, [addOn(5, 'addons')], false],
  [perOrder, [addOn(1, 'cart-addons')], false],
  [perOrder, [addOn(1, 'addons'), addOn(1, 'cart-addons')], true],
  [perProduct, [line(1), addOn(2, 'addons')], true],
  [perProduct, [line(2), addOn(2, 'addons')], false],
])('restricted add-ons under %j, case %#', (limits, foodLines, isTooMany) => {
  // `recommendedItems` must not be empty here: a cart add-on without any is refused, whatever its
  // number.
  expect(
    validateRestrictedAddOnsInCheckout(limits, { foodLines, recommendedItems: [{ id: 'dip' }] }),
  ).toBe(isTooMany);
});

// The donation is taken off first, so 1300 with 66 given is again 1234, and 100 - 34 = 66. A whole
// 1300 gives the full 100.
test.each([
  [1234, 0, 100, 66],
  [1300, 66, 100, 66],
  [1300, 0, 100, 100],
  [680, 0, 1, 1],
])('a total of %i with %i given, at the factor %i, rounds up by %i', (total, given, factor, by) => {
  expect(roundUpOf(total, given, factor)).toBe(by);
});

// The round-up is worth 1, so the $1 tile gives way to it. No tile has 7, which lights 'others'; 0
// lights 'not now' if the customer declined, and nothing otherwise.
test('no amount has two tiles, and the one that is lit follows the basket', () => {
  const options = [1, 5].map((value) => ({ label: `$${value}`, value }));
  const tiles = foodDonationTiles({ options, hasRoundUp: true, hasOther: true }, 1);
  expect(tiles.map(({ label }) => label)).toEqual(['Round Up', '$5', 'others', 'not now']);
  expect([5, 7, 0].map((given) => tileHeld(tiles, given, true))).toEqual([
    '$5',
    'others',
    'not now',
  ]);
  expect(tileHeld(tiles, 0, false)).toBe('');
});

test('a card counts down, unless a later entry gives it a line', () => {
  const timer = { key: 'showTimer', value: 'true' };
  const header = { key: 'Header', value: 'Today' };
  expect([bannerOf([header, timer]), bannerOf([timer, header])]).toEqual([
    { hasTimer: true },
    { text: 'Today' },
  ]);
  // 90,061 seconds are 1,501 minutes, or 25 hours and 1 minute: hours run past 24 and do not turn
  // into days.
  expect([90_061, -1].map(getTimeString)).toEqual(['25HR : 1M : 1S', '00HR : 00M : 00S']);
});
