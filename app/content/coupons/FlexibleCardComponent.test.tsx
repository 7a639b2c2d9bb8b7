/*
 * Renders the flexible card inside the app's test providers and checks which of its lines appear
 * for each state of a coupon. `linesOf` does the rendering and turns the screen into a list of
 * short names, which the tests compare with the expected list. Texts are found by their
 * translation keys.
 */
import { renderInApp, tenantOf } from '@/components/testing/renderInApp';
import type { Coupon } from '@/domain/coupons/Coupon';

import FlexibleCardComponent from './FlexibleCardComponent';

const appStateReducer = { userStatus: { localized: true } };
/**
 * The single item makes the price count as the price to pay, not as a starting price. An end date
 * of now is zero days away and so gives `endsToday`.
 */
const deal: Partial<Coupon> = {
  title: 'Picnic',
  cardActionRNA: 'rewardsOverlay/PICNIC',
  price: '$9.00',
  legacyItemDetails: [{ id: 'a' }],
  endDate: Date.now() / 1000,
};

const linesOf = (coupon: Partial<Coupon>, slices = {}, props = {}) => {
  const { queryByText } = renderInApp(<FlexibleCardComponent cardData={coupon} {...props} />, {
    country: 'th',
    appStateReducer,
    ...slices,
  });
  const lines = {
    price: '$9.00',
    service: 'dispositionTagPickup',
    end: 'endsToday',
    inCart: 'dealInCart',
    applied: 'discountApplied',
    soldOut: 'productUnavailable',
  };
  // The names come out in the order of `lines`, not in their order on the screen, so expected
  // lists must follow that order.
  return Object.entries(lines)
    .filter(([, text]) => queryByText(text))
    .map(([name]) => name);
};

test.each<[string, Partial<Coupon>, string[]]>([
  ['available', {}, ['price', 'end']],
  ['for pickup only', { pickupOnly: true }, ['price', 'service', 'end']],
  ['in the cart', { inCart: true, pickupOnly: true }, ['price', 'inCart']],
  ['applied', { isAppliedVal: true }, ['price', 'applied']],
  ['sold out', { allItemsNotAvailable: true }, ['soldOut']],
])('a coupon that is %s', (_state, rest, lines) => {
  expect(linesOf({ ...deal, ...rest })).toEqual(lines);
});

test('nothing is sold out before there is a store, and a country may hide end dates', () => {
  // The options are dropped from a copy, so that each case below holds only the coupon options it
  // names.
  const tenantReducer = structuredClone({ ...tenantOf('th'), componentOptions: undefined });
  const withCoupons = (coupons: object) => ({
    tenantReducer: { ...tenantReducer, componentOptions: { coupons } },
    appStateReducer: { userStatus: { localized: false } },
  });
  const soldOut = { ...deal, allItemsNotAvailable: true };
  expect(linesOf(soldOut, withCoupons({ showOnlineCouponsNonLocalizedUsers: true }))).toEqual([
    'price',
  ]);
  // The same user without a store sees the coupon as sold out once the country's option is
  // missing.
  expect(linesOf(soldOut, withCoupons({}))).toEqual(['soldOut']);
});
