/*
 * Checks the mappers that build coupons from deals and from menu products, and the marking of
 * sold-out coupons, without a store or network. Most tests for deals pass a partial record through
 * one helper, which fills in a code, a shared context and a list of names, so each test states
 * only what matters to it. The tables pin down the limits where a value of 0, an absent value or a
 * large maximum changes the outcome.
 */
import type { OSCouponDataModel, PromotionCondition } from '@/records/coupon';
import type { MenuProduct } from '@/records/menu';

import type { Coupon } from './Coupon';
import { mapOSCouponDataModelToCoupon, type CouponContext } from './mapBackEndCoupon';
import { mapCouponItemsOutOfStock } from './mapCouponItemsOutOfStock';
import { mapMenuCouponDataModelToCoupon } from './mapMenuCoupon';

const context: CouponContext = {
  imageVersion: '7',
  basketAppliedDiscountIDs: [],
  basketUnappliedDiscountIDs: [],
  basketFoodItemIDs: [],
  basketDisposition: 'delivery',
  isLoggedIn: true,
  energyUnit: 'kcal',
  // Works like the real context for a currency with 100 minor units, including the default of 0
  // for an absent amount.
  getCouponsDisplayCurrency: (amount = 0) => `$${(amount / 100).toFixed(2)}`,
};

const names = [{ code: 'HIDDEN', name: 'Secret deal' }];
/**
 * The assertion at the end holds only for visible records; tests of hidden or null ones call the
 * mapper directly.
 */
const map = (record: Partial<OSCouponDataModel>, changes: Partial<CouponContext> = {}): Coupon =>
  mapOSCouponDataModelToCoupon(
    { code: 'C', ...record },
    'cards/',
    { ...context, ...changes },
    names,
  )!;

const value = (text: string) => [{ value: text }];
const withConditions = (...conditions: PromotionCondition[]) => ({
  promotionDetails: { conditions },
});
/**
 * The parameter is passed as raw text, so that a test can also supply something that is not JSON.
 */
const services = (parameter: string) => withConditions({ name: 'ValidService', parameter });

test('hidden and missing records give no coupon', () => {
  const hidden = { code: 'H', isCouponHidden: true };
  expect(mapOSCouponDataModelToCoupon(hidden, '', context, [])).toBeUndefined();
  expect(mapOSCouponDataModelToCoupon(null, '', context, [])).toBeUndefined();
});

// Default values in destructuring replace undefined but not null, so this guards the places where
// the mappers must use optional chaining or a fallback instead.
test('a record may hold null for whatever it lacks', () => {
  const details = {
    title: null,
    image: [{ value: null }],
    conditions: null,
    customProperties: null,
  };
  // The record type does not admit these nulls, hence the double cast.
  const record = {
    doesNotGoWith: null,
    itemDetails: null,
    promotionDetails: { ...details, customAttributesCulture: null },
  } as unknown as OSCouponDataModel;
  expect(mapCouponItemsOutOfStock([map(record)], [])).toMatchObject([
    { code: 'C', image: undefined, remediations: [], allItemsNotAvailable: false },
  ]);
});

// The condition's parameter is deliberately not JSON: its message must still be listed, ahead of
// the legal text.
test('texts and picture come from the promotion', () => {
  const coupon = map({
    endDateTime: 99,
    promotionDetails: {
      title: value('Two for one'),
      image: value('two'),
      conditions: [{ name: 'Any', displayMessage: value('Once a day'), parameter: 'not JSON' }],
      customProperties: [
        { key: 'showTimer', value: 'true' },
        { key: 'header', value: 'Today' },
        { key: 'legalText', value: 'While stocks last' },
      ],
      customAttributesCulture: [{ attribute: 'header', value: value("Aujourd'hui") }],
    },
  });
  expect(coupon).toMatchObject({
    title: 'Two for one',
    image: 'cards/two.png?ver=7',
    endDate: 99,
    showTimer: true,
    bannerText: 'Today',
    bannerTextFr: "Aujourd'hui",
    conditionTextList: ['Once a day', 'While stocks last'],
  });
  // With no image value there must be no address at all, not one made of the base and the version
  // alone.
  expect(map({}).image).toBeUndefined();
});

// The first and third rows stand on either side of the limit: 100,000 less 40 leaves 99,960, while
// 100,001 is not counted. A reward has no count even with a maximum of 3.
test.each([
  [{ maxUsage: 100000, usageCount: 40 }, 99960],
  [{ maxUsage: 3 }, 3],
  [{ maxUsage: 100001, usageCount: 1 }, undefined],
  [{ usageCount: 1 }, undefined],
  [{ maxUsage: 3, isRewards: true }, undefined],
])('%j leaves %s uses', (record, usageRemaining) => {
  expect(map(record).usageRemaining).toBe(usageRemaining);
});

// Each row has the same condition naming I. Without item details the product list is still
// undefined, and with two items it holds only I, because it comes from the condition and not from
// the details.
test.each([
  [[], '/redeem/C', undefined],
  [[{ id: 'I', url: 'bun', categoryUrl: ['burgers'] }], '/pdp/I', [{ itemId: 'I' }]],
  [[{ id: 'I' }, { id: 'J' }], '/plp', [{ itemId: 'I' }]],
])('a coupon for %j leads to %s', (itemDetails, overlayActionRNA, productIds) => {
  const parameter = '{"items":[{"itemId":"I"}]}';
  const record = { itemDetails, ...withConditions({ name: 'IsItemExist', parameter }) };
  expect(map(record)).toMatchObject({ overlayActionRNA });
  expect(map(record).productIds).toEqual(productIds);
});

// The second row shows a free deal with nothing struck through. In the last row the regular price
// is 0, so the promotional 100 is not shown either.
test.each([
  [{ price: 500, promoPrice: 350 }, '$3.50', '$5.00'],
  [{ price: 500, promoPrice: 0 }, '$0.00', undefined],
  [{ price: 500 }, '$5.00', undefined],
  [{ price: 0, promoPrice: 100 }, undefined, undefined],
])('the prices %j read %s, struck through %s', (availability, price, strikethroughPrice) => {
  const coupon = map({ itemDetails: [{ id: 'I', availability: [availability] }] });
  expect([coupon.price, coupon.strikethroughPrice]).toEqual([price, strikethroughPrice]);
});

// The shared context orders delivery, so a deal for pickup alone has to offer the change.
test('a deal for one order type sends others to change theirs', () => {
  const pickup = map(services('["pickup"]'));
  expect(pickup).toMatchObject({ pickupOnly: true, deliveryOnly: false });
  expect(pickup.remediations).toEqual([
    {
      message: { translationKey: 'remediationValidService' },
      isMessageKey: true,
      action: 'changePickup',
      actionTextKey: '/modifyOrder',
      type: 'warn',
    },
  ]);
  // With two order types allowed, neither flag is set, and the delivery order already fits.
  const both = map(services('["pickup","delivery"]'));
  expect(both).toMatchObject({ pickupOnly: false, deliveryOnly: false, remediations: [] });
  // The bare word is not valid JSON, so the condition counts as allowing no particular order type
  // and asks for nothing.
  expect(map(services('pickup')).remediations).toEqual([]);
});

// The coupon's code is in both lists of the basket, to show that applied takes precedence over
// waiting.
test('what is in the basket comes before conflicts and sign-in', () => {
  const coupon = map(
    {
      doesNotGoWith: { couponCode: ['HIDDEN', 'ELSEWHERE'] },
      ...withConditions({ name: 'IsRegisterUser', displayMessage: value('Members only') }),
    },
    { basketAppliedDiscountIDs: ['C'], basketUnappliedDiscountIDs: ['C'], isLoggedIn: false },
  );
  expect(coupon).toMatchObject({ isAppliedVal: true, inCart: false });
  // The code without a known name stays as an empty string, yet the remediations below contain
  // only one conflict, the named one.
  expect(coupon.conflictingCouponNames).toEqual(['Secret deal', '']);
  expect(coupon.remediations).toMatchObject([
    { message: { translationKey: 'haveDealInCart' }, type: 'success' },
    { message: { params: { couponName: 'Secret deal' } }, type: 'warn' },
    { message: { translationKey: 'Members only' }, isMessageKey: false, actionTextKey: '/login' },
  ]);
});

// Three coupons have lists of products, the last of them empty, and a fourth has no list at all.
// With A and B excluded, only the first is sold out entirely.
test('a coupon is sold out when all its products are, and never without products', () => {
  const coupons = [['A', 'B'], ['A', 'C'], []].map((ids) =>
    map({ itemDetails: ids.map((id) => ({ id })) }),
  );
  const marked = mapCouponItemsOutOfStock(
    [...coupons, map({})],
    [{ itemId: 'A' }, { itemId: 'B' }],
  );
  expect(marked.map((coupon) => coupon.allItemsNotAvailable)).toEqual([true, false, false, false]);
  // Items are marked one by one, so a coupon that is still available can hold a product that is
  // not.
  expect(marked[1].legacyItemDetails).toMatchObject([
    { isNotAvailable: true },
    { isNotAvailable: false },
  ]);
});

test('a product of the menu becomes a coupon that leads to it', () => {
  const product: MenuProduct = {
    id: 'P',
    url: 'bun',
    dname: value('Bun'),
    content: { image: { mainImage: '//x/bun.png' } },
    items: [
      {
        id: 'I',
        availability: [{ price: 1299 }],
        content: {
          nutritionalInformation: [{ nutritionComponent: 'Energy', serveWiseValue: '950' }],
        },
      },
      { id: 'J' },
    ],
  };
  // Changes replace whole top-level fields of the product: new content, for instance, drops the
  // picture as well.
  const mapped = (changes: Partial<MenuProduct> = {}, basketFoodItemIDs: string[] = []) =>
    mapMenuCouponDataModelToCoupon(
      { ...product, ...changes },
      { url: 'burgers' },
      { ...context, basketFoodItemIDs },
    );
  // The second item has no price or energy; it matters only for the "from" price.
  expect(mapped()).toMatchObject({
    image: '//x/bun.png?h=600&w=800&fit=fill&fm=webp',
    price: '$12.99',
    fromPrice: true,
    energyValue: '950 kcal',
    cardAction: '/pdp/burgers/bun',
    cardActionRNA: '/pdp/I',
    inCart: false,
  });
  // J is the second item, so the whole product is searched and not just the item that the link
  // opens.
  expect(mapped({}, ['J'])?.inCart).toBe(true);
  // The product's own energy value has no space before the unit. Without items, the price reads as
  // zero and the link uses the product's id.
  expect(mapped({ content: { caloricValue: 1200 }, items: [] })).toMatchObject({
    energyValue: '1200kcal',
    price: '$0.00',
    cardActionRNA: '/pdp/P',
  });
});
