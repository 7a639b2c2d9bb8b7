/*
 * Checks the listing's pure rules in tables of cases: which sections a menu yields, when a store's
 * status needs a sheet, where a link leads and which hours stand under a category. No store or
 * screen is needed, as each rule gets all it depends on as arguments.
 */
import type { Availability, MenuCategory, MenuProduct } from '@/records/menu';

import { closureOf } from './closure';
import { type MenuLink, type Situation, wayOfLink } from './links';
import { newPLP, productsOf } from './sections';
import { getCurrentActiveTimeSlot } from './timeSlot';

describe('the sections of a menu', () => {
  const dish = (id: string, isHidden = false): MenuProduct => ({ id, isHidden, items: [{ id }] });
  const category = (id: string, more: Partial<MenuCategory> = {}): MenuCategory => ({
    id,
    url: id,
    products: [dish(`${id}-1`)],
    ...more,
  });
  // Each entry stands for one rule: a hidden dish goes, a category with sub-categories gives way
  // to the visible ones, and hidden or empty categories vanish.
  const menu = [
    category('burgers', { products: [dish('plain'), dish('staff', true)] }),
    category('drinks', { categories: [category('cold'), category('bar', { isHidden: true })] }),
    category('extras', { isHidden: true }),
    category('empty', { products: [] }),
    category('secret'),
  ];

  // Each section that is left has one dish, so the ids show the order too. Without a secret
  // address, "secret" is an ordinary category and keeps its place at the end; with one, it is
  // either dropped or put first.
  test.each([
    [{ url: 'secret', isUnlocked: false }, ['plain', 'cold-1']],
    [{ url: 'secret', isUnlocked: true }, ['secret-1', 'plain', 'cold-1']],
    [{ url: null, isUnlocked: false }, ['plain', 'cold-1', 'secret-1']],
  ])('with %j', (secretMenu, dishes) => {
    // The menu is shared by the cases, so newPLP must filter and sort copies.
    const before = JSON.stringify(menu);
    const sections = newPLP(menu, secretMenu);
    expect(sections.map((one) => productsOf(one).map(({ id }) => id))).toEqual(
      dishes.map((id) => [id]),
    );
    expect(JSON.stringify(menu)).toBe(before);
  });
});

// A reason is enough by itself, even if orders can be placed; a third part is ignored. Without a
// reason it takes a listed code, a store that takes no orders and the country's flag. An empty
// reason still gives an object, which is not the same as undefined.
test.each([
  ['SHUTDOWN || Tills are down || x', true, false, { reason: 'Tills are down' }],
  ['SHUTDOWN ||', false, true, { reason: '' }],
  ['SHUTDOWN', true, true, undefined],
  ['SHUTDOWN', false, false, undefined],
  ['OUT_OF_HOURS', false, true, undefined],
  [undefined, false, true, undefined],
])('status %s, can order: %s, emergencies told: %s', (message, canPlaceOrder, tells, closure) => {
  const circumstances = {
    canPlaceOrder,
    storeCloseStatusMessages: ['SHUTDOWN'],
    checkIsProductAvailableMeridiFlag: tells,
  };
  expect(closureOf(message, circumstances)).toEqual(closure);
});

// The order types are written out here, while wayOfLink compares with constants from the config,
// so the two have to agree.
describe('what a link asks for', () => {
  const settled: Situation = {
    localized: true,
    storeId: 'a',
    orderType: 'pickup',
    hasFood: true,
    mayBrowse: false,
    showDeeplinkPDPForNonLocalizedUsers: false,
    mayChangeStore: true,
  };
  const newcomer = { localized: false, storeId: '', orderType: '', hasFood: false };

  // Each case changes the settled customer only where its second entry says so. A link to store
  // "a" without an order type counts as the customer's own order, even for delivery; with
  // "dine-in" it is a different order, although the store is the same.
  test.each<[MenuLink, Partial<Situation>, string]>([
    [{ storeid: 'b', ordertype: 'pickup' }, {}, 'toLinkedStore'],
    [{ storeid: 'a', ordertype: 'dine-in' }, {}, 'toLinkedStore'],
    [{ storeid: 'a', ordertype: 'pickup' }, {}, 'inThisMenu'],
    [{ storeid: 'b', ordertype: 'pickup' }, { mayChangeStore: false }, 'nowhere'],
    [{ storeid: 'b', ordertype: 'delivery' }, {}, 'nowhere'],
    [{ storeid: 'b' }, newcomer, 'chooseOrderTypeThere'],
    [{ storeid: 'b' }, {}, 'chooseOrderTypeThere'],
    [{ storeid: 'a' }, { orderType: 'delivery' }, 'inThisMenu'],
    [{ ordertype: 'event' }, {}, 'askToSwitchToEvent'],
    [{ ordertype: 'event' }, { hasFood: false }, 'chooseOrderType'],
    [{ categoryName: 'wraps' }, newcomer, 'chooseOrderType'],
    [{ categoryName: 'wraps' }, { ...newcomer, mayBrowse: true }, 'lookOnly'],
  ])('%j of %j', (link, situation, way) => {
    expect(wayOfLink(link, { ...settled, ...situation })).toBe(way);
  });
});

describe("a category's hours", () => {
  const slot = (day: string, start: string, end: string): Availability => ({
    dayOfWeek: { day },
    availableHours: { startTime: { time: start }, endTime: { time: end } },
  });
  const slots = [
    slot('MONDAY', '1030', '1400'),
    slot('EVERYDAY', '0600', '1100'),
    slot('FRIDAY', '2200', '0200'),
  ];

  // At 10.75 on Monday, minute 645, both the daily slot (360 to 660) and Monday's (630 to 840) are
  // running, and the day's own wins. Friday's slot ends before it starts, so minute 60 falls
  // within it, being no later than 120. At 21:00 on Monday nothing runs or follows, which leaves
  // the earliest start.
  test.each([
    ["the day's own before the daily", 1, 10.75, '1030'],
    ["never another day's", 2, 12, '0600'],
    ['over midnight', 5, 1, '2200'],
    ['the next to come', 5, 12, '2200'],
    ['the first, when all are over', 1, 21, '0600'],
  ])('%s', (_, weekday, hour, start) => {
    expect(getCurrentActiveTimeSlot(slots, weekday, hour * 60)?.startTime).toBe(start);
  });
});
