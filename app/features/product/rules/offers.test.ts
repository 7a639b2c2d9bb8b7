/*
 * Checks the rules for what is offered around a product: limits on restricted add-ons, add-ons by
 * time and basket, promotion prices and quantities, and event stock. The cases are plain records
 * passed straight to the rules, with the time given as text, so no clock is involved.
 */
import type { BasketItem, BasketLine } from '@/records/basket';

import { soldOut } from '../testing/meal';
import { eventStockOf, promotionOf, startPriceOf, withinLimits } from './promotion';
import { addOnsOf } from './recommendations';
import { checkIfRestrictedAddOnsShouldBeDisabled } from './restrictedAddOns';

const line = (item: Partial<BasketItem>, quantity = 1) => ({ item, quantity }) as BasketLine;

describe('a restricted add-on', () => {
  const cookie = { isRestrictedAddon: true, parentId: 'meal', recommendationType: 'addons' };
  const ofCart = { isHidden: true, recommendationType: 'cart-addons' };
  const twoMeals = line({ id: 'meal' }, 2);
  const perOrder = { addOnLimitedQuantityPerOrder: true };
  // Both flags are on, so the cases also show that the limit per product wins: counted per order,
  // one cookie beside two meals would already be the last.
  const perProduct = { ...perOrder, addOnLimitedQuantityPerProduct: true };

  // Per product, the cookies taken are held against the meal's quantity: 1 of 2 leaves room, 2 of
  // 2 does not, and neither does 0 of 0 without the meal.
  it.each([
    ['without a limit', {}, [line(cookie, 5)], cookie, false],
    ['as the first of the order', perOrder, [twoMeals], cookie, false],
    ['as the second of the order', perOrder, [line(ofCart)], cookie, true],
    ['that is none', perOrder, [line(cookie)], { parentId: 'meal' }, false],
    ['for the second meal', perProduct, [twoMeals, line(cookie)], cookie, false],
    ['for a third', perProduct, [twoMeals, line(cookie, 2)], cookie, true],
    ['without its product', perProduct, [], cookie, true],
    ["as the cart's first", perProduct, [twoMeals, line(cookie)], ofCart, false],
    ["as the cart's second", perProduct, [line(ofCart)], ofCart, true],
  ])('%s', (_, tenant, foodLines, item, isOff) => {
    expect(checkIfRestrictedAddOnsShouldBeDisabled(tenant, { cartData: { foodLines } }, item)).toBe(
      isOff,
    );
  });
});

it('offers the add-ons that are on sale now and not in the basket', () => {
  const sold = (id: string, start: string, end: string) => ({
    id,
    availability: [{ availableHours: { startTime: { time: start }, endTime: { time: end } } }],
  });
  const rule = {
    recommendationType: 'addons',
    name: [{ value: 'Treats' }],
    recommendedItems: ['taken', 'out', 'cola'].map((id) => sold(id, '0000', '2359')),
    restrictedItems: [sold('muffin', '0600', '1100')],
  };
  const basket = { foodLines: [line({ id: 'taken' })] };
  const at = (now: string) =>
    addOnsOf({ id: 'meal', recommendationRules: [rule] }, basket, soldOut('out'), now);

  // The start counts and the end does not, so the muffin is there at 0600 and gone at 1100. An end
  // of 2359 is the exception and keeps cola on sale in that minute.
  expect(['0600', '1100', '2359'].map((now) => at(now).map(({ id }) => id))).toEqual([
    ['cola', 'muffin'],
    ['cola'],
    ['cola'],
  ]);
  expect(at('1200')[0]).toMatchObject({ parentId: 'meal', ruleName: 'Treats' });
});

describe('a promotion', () => {
  const worth = (value: number) => JSON.stringify({ promoBasedItems: [{ value }] });

  // Costing nothing takes a promotion price equal to 500, an item-based action and a value above
  // zero together; otherwise the lower price counts, so 700 leaves it at 500.
  it.each([
    [300, undefined, 300],
    [700, undefined, 500],
    [500, { actionName: 'GoalPrice', parameter: worth(50) }, 0],
    [500, { actionName: 'GoalPrice', parameter: worth(0) }, 500],
    [500, { actionName: 'GoalPrice', parameter: '{not json' }, 500],
    [500, { actionName: 'Other', parameter: worth(50) }, 500],
  ])('at %i with %j makes a product of 500 cost %i', (price, promotionAction, expected) => {
    // Belongs to the coupon listed first, so picking a coupon without comparing codes would make
    // the case with value 0 cost 0 instead of 500.
    const gift = { actionName: 'GoalPrice', parameter: worth(100) };
    const promotion = promotionOf(
      'meal',
      { itemPromoData: [{ id: 'meal', availability: [{ price }] }], discountCode: 'PRESSED' },
      [
        { code: 'ANOTHER', promotionDetails: { promotionAction: gift } },
        { code: 'PRESSED', promotionDetails: { promotionAction } },
      ],
    );
    expect(startPriceOf(500, promotion)).toBe(expected);
  });

  it('limits the quantity of its own product only', () => {
    const productsData = { items: [{ itemId: 'meal', maxQuantity: '3', min: 2 }] };
    const limited = (id: string) =>
      [1, 5].map((wish) => withinLimits(wish, promotionOf(id, { productsData })));
    // The minimum raises 1 to 2 and the maximum, given as text, cuts 5 to 3; cola has no entry and
    // so no bounds.
    expect([limited('meal'), limited('cola')]).toEqual([
      [2, 3],
      [1, 5],
    ]);
  });
});

it("takes an event's stock from the product itself, not from one with a longer name", () => {
  // The longer name comes first, so a match on the ending alone would give 9 instead of 2.
  const stocks = [
    { id: 'loaded-fries', stock: 9 },
    { id: 'fries', stock: 2 },
  ];
  expect([eventStockOf(stocks, 'fries-prod'), eventStockOf(stocks, 'cola-prod')]).toEqual([2, 0]);
});
