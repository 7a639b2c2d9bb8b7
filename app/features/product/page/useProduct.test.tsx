/*
 * Tests `useProduct` through a tiny page rendered over a sample menu and a fixed clock. `open`
 * sets up the store and returns functions that read or drive the page. The request for details
 * stays unanswered until a test calls `answer`, so the state before and after the reply can both
 * be checked.
 */
import { act } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { buildMenu, menuMoment } from '@/features/menu';
import { inSydney, sampleMenu, served, ZONE } from '@/features/menu/testing/sampleMenu';
import type { Exclusion, MenuItem } from '@/records/menu';
import { DayJsUtil } from '@/utils/time/dateTime';

import type { PDPParams } from './params';
import { type Product, useProduct } from './useProduct';

// The page is rendered outside a navigator, where the real hook would throw; the rest of the
// library stays real.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const noon = inSydney(5, '12:00:00');

/** Opens the page of a dish, whose details are answered with `answer`. */
function open(itemId: string, runOut: Partial<Exclusion> = {}, deal: PDPParams = {}) {
  // The menu below is built for this same moment, so opening hours do not depend on when the tests
  // run.
  jest.spyOn(DayJsUtil, 'nowInEpoch').mockReturnValue(noon);
  const response = sampleMenu();
  const [wrap] = response.categories[0].categories![0].products![1].items;
  wrap.mdmId = '4711';
  // `runOut` is spread last: { itemId: 'dip' } moves the exclusion from the jam to the dip and
  // keeps its dates.
  const exclusions = [{ itemId: 'jam', startDateInEpoch: 0, endDateInEpoch: 4e9, ...runOut }];
  const menu = buildMenu({ status: 200, response }, exclusions, menuMoment(0, noon, ZONE));
  // Reassigned at each render, which is why `open` returns functions and not a value that would go
  // stale.
  let product = {} as Product;
  function Page() {
    product = useProduct({ itemId, ...deal });
    return null;
  }
  const { dispatched } = renderInApp(<Page />, {
    menuReducer: { ...menu, data: response.categories[0], isFetchResponseLoaded: true },
    storesReducer: { store: { id: 'S', summary: { timeZoneIANA: ZONE } } },
    cartReducer: { cartData: {}, applicableCoupons: [], allPrivateCoupons: [] },
    specialEventReducer: {},
  });
  const isGone = () => product.isGone;
  function chooseSize(id: string) {
    act(() => product.chooseSize(id));
    return product;
  }
  // Calls back the first dispatched action; leaving out the details plays a failed request.
  async function answer(details?: MenuItem) {
    const [asked] = dispatched as unknown as Record<string, (body?: MenuItem) => void>[];
    await act(async () => asked[details ? 'successCallback' : 'errorCallback'](details));
    return product;
  }
  return { isGone, chooseSize, answer };
}

test('a dish is found by the number that its card hands on, and ordered by its id', async () => {
  const { isGone, answer } = open('4711');
  expect(isGone()).toBe(false);
  expect(await answer({ id: 'wrap', mdmId: '4711' })).toMatchObject({
    itemId: 'wrap',
    isGone: false,
  });
});

// After the choice the page asks for 'wrap', but the menu still supplies '4711' as its number, so
// the deal matches and its limit of 2 holds.
test('a deal that knows only the number stays when the size is chosen again', () => {
  const productsData = { items: [{ itemId: '4711', maxQuantity: 2 }] };
  const { chooseSize } = open('4711', {}, { productsData });
  expect(chooseSize('wrap').limits.maxPromoQuantity).toBe(2);
});

// The columns are title, expected `isGone`, answered details and exclusion. Undefined details
// stand for a failed request; hours from 0500 to 1030 are over by noon.
test.each<[string, boolean, Partial<MenuItem> | undefined, Partial<Exclusion>]>([
  ['can be had', false, {}, {}],
  ['cannot after its hours', true, { availability: [served('0500', '1030')] }, {}],
  ['cannot once it has run out', true, {}, { itemId: 'dip' }],
  ['cannot once its product has', true, {}, { itemId: 'dip-prod', entityType: 'product' }],
  ['cannot if the chain does not know it either', true, undefined, {}],
])('a dish that is in no list %s', async (_, isGone, details, runOut) => {
  const page = open('dip', runOut);
  expect(page.isGone()).toBe(false);
  expect(await page.answer(details && { id: 'dip', ...details })).toMatchObject({ isGone });
});
