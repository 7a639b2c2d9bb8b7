/*
 * Checks the rules of the tab bar as plain functions, without drawing it. The tables lay a few
 * changes over a usual situation, so a row shows just what matters to it. The later tests cover
 * the cart's count, the tray built from CMS data and the words for screen readers.
 */
import type { Basket } from '@/records/basket';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';

import { accessibilityLabelFunForTabs } from './TabIcon';
import { isItemActive, tapOutcome, type TapSituation } from './tapRules';
import { trayFromCms } from './tray';

const usual: TapSituation = {
  localized: false,
  disposition: '',
  isDeliveryIconPresent: false,
  isOrderIconPresent: true,
  enableDeliveryMenuOption: false,
  showGenericMenu: true,
  showGenericMenuForNonLocalizedUsers: false,
};
/** Countries whose tray has an item for delivery beside the one for the menu. */
const shared = { enableDeliveryMenuOption: true, isDeliveryIconPresent: true };
const delivery = { localized: true, disposition: 'delivery' };
const pickup = { localized: true, disposition: 'pickup' };
const storeOnly = { showGenericMenu: false };

const menu = { tab: 'order', params: { selectFirstTab: true } };
const otherStore = {
  popUp: 'ModalStoreSelection',
  params: { orderType: 'pickup' },
  changesOrder: true,
};
const address = { popUp: 'ModalDeliveryAddressSearch', changesOrder: true };

// A delivery customer who taps order is sent to the store choice only while the bar has a delivery
// item; without it the shared rules give no answer and the generic menu decides. endsPromos
// appears only where neither generic menu flag is on.
test.each<[string, Partial<TapSituation>, object]>([
  ['order', {}, menu],
  ['order', delivery, menu],
  ['order', storeOnly, { popUp: 'ModalSelectOrderType' }],
  ['order', { ...storeOnly, ...pickup }, { ...menu, endsPromos: true }],
  ['order', { ...storeOnly, showGenericMenuForNonLocalizedUsers: true }, menu],
  ['order', { ...shared, ...pickup }, menu],
  ['order', { ...shared, ...delivery }, otherStore],
  ['order', { ...shared, ...delivery, isDeliveryIconPresent: false }, menu],
  ['order', { ...shared, ...storeOnly }, { popUp: 'ModalSelectOrderType' }],
  ['delivery', { ...shared, ...delivery }, { tab: 'order' }],
  ['delivery', { ...shared, ...pickup }, address],
  ['delivery', shared, address],
  ['rewards', {}, { tab: 'promos' }],
  ['more', {}, { tab: 'more' }],
])('a tap on %s with %j', (itemId, situation, outcome) => {
  expect(tapOutcome(itemId, { ...usual, ...situation })).toEqual(outcome);
});

// A delivery marks the delivery item only once an address or store is chosen: with localized
// false, the order item is marked instead.
test.each<[string, Partial<TapSituation>, string[]]>([
  ['home', {}, ['home']],
  ['promos', {}, ['rewards']],
  ['order', {}, ['order']],
  ['order', { ...shared, ...delivery }, ['delivery']],
  ['order', { ...shared, ...pickup }, ['order']],
  ['order', { ...shared, localized: true, disposition: 'dine-in' }, ['order']],
  ['order', { ...shared, disposition: 'delivery' }, ['order']],
])('on the tab %s with %j, %j is marked', (tab, situation, marked) => {
  const items = ['home', 'order', 'delivery', 'rewards', 'cart'];
  expect(items.filter((item) => isItemActive(item, tab, { ...usual, ...situation }))).toEqual(
    marked,
  );
});

test('the cart counts what is eaten', () => {
  const line = (name: string, quantity: number) => ({ quantity, item: { name } });
  // The expected 2 comes from the burgers alone: a quantity of 0 adds nothing, and the bag,
  // donation, wish and fork lines are not food.
  const foodLines = [
    line('Burger', 2),
    line('Fries', 0),
    line('Paper bag', 1),
    line('Add Lumen', 1),
    line('*No Ketchups', 1),
    { quantity: 3, item: { name: 'Forks', utensilType: 'fork' } },
  ];
  expect(getCountFromCartItems({ foodLines } as Partial<Basket>, 'Add Lumen', 'Paper bag')).toBe(2);
  expect(getCountFromCartItems(undefined)).toBe(0);
});

test('the tray shows each tab once, and counts only when it has one', () => {
  const tray = (...ids: (string | undefined)[]) =>
    trayFromCms({ icons: ids.map((itemId) => ({ fields: { itemId } })) })?.items.map(
      ({ itemId }) => itemId,
    );
  // The item rewards opens the same tab as promos, so the later one is dropped; an item without an
  // id is skipped.
  expect(tray('home', 'delivery', 'promos', 'home', 'rewards', undefined)).toEqual([
    'home',
    'delivery',
    'promos',
  ]);
  expect(tray('Cart', 'CART', 'Delivery', 'GiftCards')).toEqual(['cart', 'delivery', 'GiftCards']);
  // Delivery has no tab of its own, so this tray counts as none.
  expect(tray('delivery')).toBeUndefined();
  expect(tray()).toBeUndefined();
});

test('an item without a label or icons gets the app’s own', () => {
  const url = '//cms.test/cart.svg';
  // The cart gives only its default picture, which then serves as the active one too. It is also
  // the tray's single tab, without which there would be no items to compare.
  const [cart, other] =
    trayFromCms({
      icons: [
        { fields: { itemId: 'cart', defaultIcon: { fields: { file: { url } } } } },
        { fields: { itemId: 'countdown' } },
      ],
    })?.items ?? [];
  expect(cart).toMatchObject({
    label: 'cartTitle',
    activeIcon: { uri: expect.stringContaining(url) },
  });
  expect(other).toMatchObject({ label: '', activeIcon: {} });
});

test('a screen reader hears where in the bar an item is', () => {
  const item = { label: 'Menu', itemId: 'order' };
  // The text must end with the position and the total, with a single word between the numbers.
  expect(accessibilityLabelFunForTabs(true, item, 2, 5)).toMatch(/^Menu .*\b2 \w+ 5$/);
});
