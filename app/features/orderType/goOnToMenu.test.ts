/*
 * Checks where `goOnToMenu` leads when a dish or a coupon was waiting for an order. Each case puts
 * a cart into a faked state, runs the real function with a mocked `dispatch`, and looks at the
 * last route opened and the actions sent. The state stays the same throughout a run, because the
 * mocked `dispatch` changes nothing.
 */
import { initialState } from '@/config/tenants';
import { currentState } from '@/domain/selectors';
import { addItemToCartAction, resetFlagNonLocalizedAddCartAction } from '@/features/basket';
import { loadCurrentMenu, selectLack, selectMenuItem } from '@/features/menu';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { goOnToMenu } from './goOnToMenu';

const { au: australia } = initialState;

jest.mock('@/domain/selectors');
// The item details always arrive, so a dish with options gets as far as its customization screen.
jest.mock('@/store/answerTo', () => ({ answerTo: async () => ({ ok: true }) }));
// The action creators stay real, while loading and looking up the menu are left to each case.
jest.mock('@/features/menu', () => ({
  ...jest.requireActual('@/features/menu'),
  loadCurrentMenu: jest.fn(),
  selectLack: jest.fn(),
  selectMenuItem: jest.fn(),
  menuPayloadOf: () => ({}),
}));

/**
 * Taken from the real creators, so the test follows if a type string changes.
 */
const ADD = addItemToCartAction({ tenantId: '', params: { basketId: '' } }, []).type;
const FORGET = resetFlagNonLocalizedAddCartAction().type;

/** Calls `goOnToMenu` with this cart. Returns the route that it opened last and the actions' types. */
async function goOn(cart: object, step: 'create' | 'retime' = 'create') {
  jest.mocked(currentState).mockReturnValue({
    tenantReducer: australia,
    storesReducer: { disposition: 'pickup', store: {} },
    cartReducer: { cartData: { id: 'B1' }, hiddenCouponDetails: [], ...cart },
  } as never);
  // Each navigation overwrites the one before. A dish with options opens the menu first and then
  // `ProductCustomization`, and only the latter is left to compare.
  let [route, params]: unknown[] = [];
  const open = (...to: unknown[]) => void ([route, params] = to);
  jest.spyOn(navigation, 'navigate').mockImplementation(open);
  jest.spyOn(navigation, 'navigateToPopup').mockImplementation(open);
  const dispatch = jest.fn();
  await goOnToMenu(dispatch, { ok: true, step });
  return { route, params, types: dispatch.mock.calls.map(([{ type }]) => type) };
}

// Each row gives a name, the dish as the store has it, the last route, and the forget and add
// actions in order. The cart's price is 500 throughout, so 600 stands for a changed price and no
// price for a dish that is not on the menu.
test.each([
  ['at its price', { price: 500 }, tabNavigation.Order, [FORGET, ADD]],
  ['with options', { price: 500, options: true }, stackNavigation.ProductCustomization, [FORGET]],
  ['at another price', { price: 600 }, popUpNavigation.ModalPriceChangeConfirm, []],
  ['not sold there', {}, popUpNavigation.ModalProductNotAvailabeComponent, [FORGET]],
  [
    'sold out there',
    { price: 600, isOut: true },
    popUpNavigation.ModalProductNotAvailabeComponent,
    [FORGET],
  ],
  ['whose menu fails', { price: 500, fails: true }, tabNavigation.Order, [FORGET]],
])('a dish that waited for a store, %s', async (_, dish, end, actions) => {
  const { price, options, fails, isOut } = dish as Partial<
    Record<'options' | 'fails' | 'isOut', true> & { price: number }
  >;
  // The sold-out row also has another price, which shows that the lack is looked at before the
  // price: otherwise the price prompt would open.
  jest.mocked(selectLack).mockReturnValue(isOut && { why: 'soldOut' });
  jest.mocked(loadCurrentMenu).mockResolvedValue(!fails);
  jest
    .mocked(selectMenuItem)
    .mockReturnValue((price && { id: 'fries', availability: [{ price }] }) as never);
  const { route, types } = await goOn({
    addCartFlag: true,
    addCartItemId: 'fries',
    addCartItemPrice: '500',
    addCartCustomizable: options,
  });
  expect(route).toBe(end);
  // Other actions, such as the one for recommended products, are left out; the order of these two
  // still counts.
  expect(types.filter((type) => type === ADD || type === FORGET)).toEqual(actions);
});

test('a coupon that waited for its order type opens its dish, with the limits of the deal', async () => {
  const productsData = { items: [{ itemId: 'fries', maxQuantity: 2 }] };
  const conditions = [
    { name: 'ValidService', parameter: '["pickup"]' },
    { name: 'IsItemExist', parameter: JSON.stringify(productsData) },
  ];
  const coupon = {
    code: 'SECRET',
    itemDetails: [{ id: 'fries' }],
    promotionDetails: { conditions },
  };
  const waiting = { isHiddenCouponDisposition: true, hiddenCouponDetails: [coupon] };
  // The step is `retime` because a hidden coupon is passed over after `create`. The cart has no
  // `addCartFlag`, which would come first.
  const { route, params } = await goOn(waiting, 'retime');
  expect(route).toBe(stackNavigation.PDP);
  expect(params).toMatchObject({ productsData });
});
