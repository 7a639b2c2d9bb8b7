/*
 * Runs the history rules as plain functions, with a fixed clock and the tenant records of the
 * backend, so the expectations follow the settings of two countries. The first tests sort, mark
 * and track single orders. The later ones build a past line and a small menu, and compare the
 * verdicts and the new basket with sums that can be done by hand.
 */
import type { TenantRecord } from '@/config/tenants';
import { menuMoment } from '@/features/menu';
import type { BasketLine } from '@/records/basket';
import type { Order, OrderedItem } from '@/records/order';

import { tenantRecord } from '../../../../backend/shared/tenants';
import {
  checkIsCancelledOrder,
  displayButtonForActiveOrders,
  divideOrders,
  lastTwelveMonths,
} from './history';
import { linePrice, linesOfCard } from './lines';
import { validateEmail, validatePhoneNumber } from './lookup';
import { checkProductPriceAndAvail, judgeLines, type Shelf } from './reorder';

/**
 * In seconds, like all the times here: 10_800 further down is three hours.
 */
const NOW = 1_800_000_000;
const [india, australia] = [tenantRecord('in'), tenantRecord('au')];
/**
 * The given fields come last and so replace the pickup and the accepted status. The cast allows an
 * order with nothing else in it.
 */
const order = (fields: object) => ({ service: 'pickup', status: 'accepted', ...fields }) as Order;

test('the 31st still names twelve months', () => {
  // Month 2 is March. Stepping back from the 31st by month alone would ask for 31 February, which
  // a Date turns into a day in March, and one month would appear twice. The set's size shows that.
  // The list runs from the newest month to the oldest.
  const months = lastTwelveMonths(new Date(2026, 2, 31)).map(({ yearMonth }) => yearMonth);
  expect([new Set(months).size, months[1], months[11]]).toEqual([12, '2026-02', '2025-04']);
});

// The spelling of a status differs from row to row on purpose. The two catering rows lie on either
// side of a limit, somewhere between 1000 and 3700 seconds after the order's time.
test.each([
  [{ status: 'CHECKEDIN' }, australia, false],
  [{ status: 'checkedIn' }, india, true],
  [{ service: 'delivery', status: 'Delivered' }, india, false],
  [{ service: 'delivery', status: 'in-preparation' }, india, true],
  [{ status: 'CHECKEDIN-CLOSED' }, india, false],
  [{ service: 'delivery' }, australia, true],
  [{ service: 'catering', fulfillmentDateTime: NOW - 1000 }, india, true],
  [{ service: 'catering', fulfillmentDateTime: NOW - 3700 }, india, false],
])('is %j current?', (fields, tenant, isCurrent) => {
  const { trackOrderItems } = divideOrders([order(fields)], tenant, {
    now: NOW,
    // Gives the same answer for each order, so only the fields of the row can decide.
    isWithinADay: () => true,
  });
  expect(trackOrderItems.length === 1).toBe(isCurrent);
});

// The mark is not the status itself: 'cancelled' comes back as 'canceled', and an order that is
// merely accepted has no mark.
test.each([
  [{ service: 'dine-in', status: 'refund-success' }, 'refunded'],
  [{ service: 'delivery', status: 'cancelled' }, 'canceled'],
  [{ service: 'delivery' }, undefined],
])('%j is marked %s', (fields, mark) => {
  expect(checkIsCancelledOrder(order(fields), australia)).toBe(mark);
});

test('India stops tracking a pickup after three hours', () => {
  const after = (seconds: number) =>
    displayButtonForActiveOrders(order({ fulfillmentDateTime: NOW - seconds }), india, NOW);
  // The limit itself still counts: exactly 10,800 seconds give the button, one more gives nothing.
  expect([after(10_800), after(10_801)]).toEqual([{ key: 'trackOrder' }, undefined]);
});

test('utensils are one line without a price, and the bag is none', () => {
  const item = (name: string, quantity = 1): OrderedItem => ({
    id: name,
    name,
    dname: [{ lang: 'en', value: name }],
    quantity,
    amount: 100,
  });
  // Ketchup 2 and napkins 1 make the 3 utensils, while the declined forks add nothing. The fries
  // have ketchup in their name but stay food; their menu price reaches the grouping as a unit
  // price of 100, against 0 for the ketchup.
  const lines = linesOfCard(
    [
      item('Ketchup', 2),
      item('Carry Bag'),
      item('Wrap'),
      item('No Forks'),
      item('Napkins'),
      { ...item('Fries with Ketchup'), availability: [{ price: 100 }] },
    ],
    australia,
  );
  // Food lines come back as the very objects passed in, with their amount of 100. The utensils
  // line is built anew without an amount, hence undefined.
  expect(lines.map((line) => [line.name, line.quantity, linePrice(line, false)])).toEqual([
    ['Wrap', 1, 100],
    ['Fries with Ketchup', 1, 100],
    ['Utensils', 3, undefined],
  ]);
});

describe('a past line', () => {
  const beforeTax = (value: string) => [{ key: 'pricewithouttax', value }];
  const modGrps = [
    {
      id: 'extras',
      modifiers: [
        { id: 'cheese', isAdded: true, quantity: 2, customProperties: beforeTax('50') },
        { id: 'onion', isAdded: false },
      ],
    },
  ];
  // The prices fit together: before tax, 500 for the dish and twice 50 for the cheese make 600.
  // With tax, the line's 630 less the base price of 525 leaves 105 for the choices.
  const item = {
    id: 'wrap',
    name: 'Wrap',
    unitPrice: 600,
    basePrice: 525,
    customProperties: beforeTax('500'),
    modGrps,
  };
  const line: BasketLine = { id: '1', quantity: 2, unitPrice: 630, item };
  // Fields of the entry replace the defaults, and null leaves the menu without the dish. The
  // cheese is listed first under another dish, at 99: if options were not narrowed by path, that
  // one would be found and the price would rise by 98. The sold-out period starts and ends at NOW,
  // so both ends have to count.
  const shelf = (tenant: TenantRecord, entry: object | null, soldOut = '', cheese = '50') =>
    ({
      tenant,
      moment: menuMoment(NOW, NOW),
      menu: {
        flatResponse: {
          modifiers: ['items[1]', 'items[0]'].map((path) => ({
            id: 'cheese',
            parentID: 'extras',
            path: `${path}.modgrps[0].modifiers[0]`,
            additionalProperties: beforeTax(path === 'items[0]' ? cheese : '99'),
          })),
          itemMapById: entry
            ? {
                wrap: {
                  path: 'items[0]',
                  availability: [{ price: 525, dayOfWeek: { day: 'EVERYDAY' } }],
                  additionalProperties: beforeTax('500'),
                  ...entry,
                },
              }
            : {},
        },
        exclusionsResponse: [
          { itemId: soldOut, startDateInEpoch: NOW, endDateInEpoch: NOW },
          // Sold out only later today.
          { itemId: 'wrap', startDateInEpoch: NOW + 1, endDateInEpoch: NOW + 9 },
        ],
      },
    }) as unknown as Shelf;

  // Each price is today's dish plus the past choices plus their rise, for one piece, whatever the
  // line's quantity. The dearer dish gives 560 + 100 = 660, and the dearer extra 500 + 100 + 2 ×
  // (60 - 50) = 620. A missing price makes the sum NaN, which leaves the line available as 'true'.
  test.each([
    ['unchanged, before tax', shelf(india, {}), 600],
    ['unchanged, with tax', shelf(australia, {}), 630],
    ['dearer', shelf(india, { additionalProperties: beforeTax('560') }), 660],
    ['with a dearer extra, taken twice', shelf(india, {}, '', '60'), 620],
    ['without a price', shelf(india, { additionalProperties: [] }), 'true'],
    ['vanished', shelf(india, null), 'false'],
    ['hidden', shelf(india, { isHidden: true }), 'false'],
    ['with its extra sold out', shelf(india, {}, 'cheese'), 'false'],
    ['with what it leaves out sold out', shelf(india, {}, 'onion'), 600],
  ])('%s', (_, today, verdict) => expect(checkProductPriceAndAvail(line, today)).toBe(verdict));

  test('what cannot be had is named, and a declined fork is nothing', () => {
    const named = (id: string, name: string) => ({
      ...line,
      item: { ...item, id, name, dname: [{ lang: 'en', value: name }] },
    });
    const past = [named('wrap', 'Wrap'), named('trial', 'Trial Burger'), named('no', 'No Forks')];
    // Neither the burger nor the forks are on this menu. The burger gets 'false', and is counted
    // and named; the forks get 'hidden', which keeps them out of the basket without counting them.
    const { missing, cartItems, unAvailableItem } = judgeLines(past, shelf(india, {}));
    expect([missing, cartItems.map((line) => 'id' in line && line.id), unAvailableItem]).toEqual([
      ['Trial Burger'],
      ['wrap'],
      1,
    ]);
  });

  test('keeps the choices that the service has not marked', () => {
    // The cheese has no isAdded at all and still counts as chosen; only an explicit false drops
    // the onion.
    const modifiers = [{ id: 'cheese' }, { id: 'onion', isAdded: false }];
    const past = { ...line, item: { ...item, modGrps: [{ id: 'extras', modifiers }] } };
    const [again] = judgeLines([past], shelf(australia, {})).cartItems;
    expect(again.modGrps).toEqual([{ id: 'extras', modifiers: [{ id: 'cheese' }] }]);
  });

  test('the donation is repeated in India alone, and never without food', () => {
    const lines = [line, { ...line, item: { id: 'gift', name: 'Add Lumen' } }];
    // The third shelf lacks the wrap, so no food is taken. The donation is never looked up in the
    // menu and would pass by itself, yet it goes too.
    const counts = [shelf(india, {}), shelf(australia, {}), shelf(india, null)].map(
      (today) => judgeLines(lines, today).cartItems.length,
    );
    expect(counts).toEqual([2, 1, 0]);
  });
});

test('the lookup takes Indian numbers in their three forms, and any address', () => {
  // A validator returns nothing for a good text, hence the negation.
  const takes = (text: string) =>
    !validatePhoneNumber(text, india.componentOptions.phoneNumberConstants);
  expect(['9012345678', '09012345678', '919012345678'].filter(takes)).toHaveLength(3);
  // Each fails for its own reason: the dialling code within ten digits, a first digit that is too
  // low, the same after the 0, the same after 91, and one digit too few.
  expect(
    ['9112345678', '5012345678', '01012345678', '915012345678', '901234567'].filter(takes),
  ).toEqual([]);
  expect(validateEmail('a.very.long.name+orders@some-long-domain.example')).toBeUndefined();
});
