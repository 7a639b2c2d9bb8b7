/*
 * Checks the rules for orders that have been placed: check-in, collection methods, delivery
 * standing and polling, the courier's page, tax registration and the order of bill rows. The cases
 * build partial orders through one helper and measure time from one fixed moment, so results do
 * not depend on the day they run. Delivery and bill cases run against the real tenant settings,
 * which means a change in those settings can fail them too.
 */
import { initialState as tenants } from '@/config/tenants';
import { type Bill, billRows } from '@/features/basket';
import { partnerDeliveryStates } from '@/config/tenants/deliveryStates';
import type { Order } from '@/records/order';

import { courierAddress, deliveryState, pollPaceOf, stepBarOf } from './delivery';
import { registrationNumberOf } from './details';
import { checkInVerdict, isCheckInOpen, methodsAt, PLACED } from './pickup';
import { inPlace } from './priceRows';

/**
 * Months count from zero in Date.UTC, so this is noon on 7 March 2027. The day cases below lean on
 * noon: 11 hours later is still the 7th, 13 hours later is the 8th.
 */
const NOW = Date.UTC(2027, 2, 7, 12);
/**
 * The cast lets a case name only the fields its rule reads. Fields in `more` replace the defaults,
 * the status included.
 */
const order = (more: Partial<Order>) => ({ id: 'A', status: PLACED, ...more }) as Order;

describe('checking in', () => {
  // With the store on UTC, its calendar day changes at the same midnight as that of NOW.
  const store = { storeId: 'S', location: { latitude: 10, longitude: 20 }, timeZoneIANA: 'UTC' };
  // One degree of latitude is about 111,195 metres, and the longitude stays equal, so 295 and 305
  // land on either side of the 300 metre limit.
  const north = (metres: number) => ({ latitude: 10 + metres / 111_195, longitude: 20 });

  // Several rows pin the order of the checks: an earlier check-in wins over a closed store, a
  // closed store over standing at the door, and a wrong status over a confirmed position.
  test.each([
    [PLACED, false, north(295), 'go'],
    [PLACED, false, north(305), 'far'],
    [PLACED, false, undefined, 'far'],
    [PLACED, false, 'confirmed', 'go'],
    [PLACED, true, north(0), 'storeClosed'],
    ['Sent-To-Pos-Completed', false, 'confirmed', 'go'],
    ['CheckedIn-Cooking', true, north(0), 'alreadyCheckedIn'],
    ['accepted', false, 'confirmed', 'notPossible'],
  ] as const)('%s, closed: %s, at %j: %s', (status, isClosed, position, expected) => {
    expect(checkInVerdict(order({ status, store }), isClosed, position)).toBe(expected);
  });

  // The row 31 days ahead falls on 7 April, the same day of the month as NOW, so it would pass if
  // only that number were compared. The last three rows show that the window includes its limit
  // and also closes after the due time.
  test.each([
    [11 * 60, 0, true],
    [13 * 60, 0, false],
    [31 * 24 * 60, 0, false],
    [15, 15, true],
    [16, 15, false],
    [-16, 15, false],
  ])('an order due in %i minutes, with a window of %i: %s', (ahead, minutes, expected) => {
    // The order's time is in epoch seconds while NOW is in milliseconds, hence the division.
    const due = order({ store, fulfillmentDateTime: NOW / 1000 + ahead * 60 });
    // With a window other than 0, the minutes alone decide and waitsForItsDay is not consulted.
    expect(isCheckInOpen(due, { waitsForItsDay: true, minutes }, NOW)).toBe(expected);
  });
});

// The second case lists the points in reverse and names them through different fields. The result
// follows the key order of collectionMethods, not the store's order.
test.each([
  ['pickup', undefined, ['in-store']],
  [
    'pickup',
    [{ name: 'drive-thru' }, { collectionPointName: 'in-store' }],
    ['in-store', 'drive-thru'],
  ],
  ['dine-in', undefined, []],
])('a %s at a store with the collection points %j: %j', (service, points, methods) => {
  expect(methodsAt(order({ service }), { availableCollectionPoints: points })).toEqual(methods);
  // Having no summary differs from a summary without points: even a pickup then gets no method,
  // not the counter.
  expect(methodsAt(order({ service }), undefined)).toEqual([]);
});

describe('a delivery', () => {
  // The wait ended one millisecond before NOW, so a placed order without a courier is already past
  // it.
  const tracking = {
    table: partnerDeliveryStates,
    statusPath: 'deliveryDetails.riderStatus',
    now: NOW,
    waitEnd: NOW - 1,
  };
  const at = (riderStatus: string, more: Partial<Order> = {}) =>
    deliveryState(order({ deliveryDetails: { riderStatus }, ...more }), tracking);

  // The rider's status would put these orders on the road, but the order's own status is tested
  // first and outranks it.
  test.each(['cancelled', 'refund-pending', 'refund-progress', 'payment-failed'])(
    'that is %s shows as cancelled, whatever its rider does',
    (status) => {
      const state = at('dasher_picked_up', { status });
      expect(state.entry.showCancelledScreen).toBe(true);
      expect(pollPaceOf(state)).toBeUndefined();
    },
  );

  test('is read faster on the road, and no more once it is there or no courier has heard of it', () => {
    expect(pollPaceOf(at('dasher_dropped_off'))).toBeUndefined();
    expect(pollPaceOf(at('dasher_confirmed'))).toBe('usual');
    // Upper case on purpose: statuses are lower-cased before they are looked up in the table.
    expect(pollPaceOf(at('DASHER_ENROUTE_TO_DROPOFF'))).toBe('map');
    // Without a delivery record the status falls back to the order's own, and with the wait over
    // the order is forgotten: no further reading and no step bar.
    const forgotten = deliveryState(order({}), tracking);
    expect([pollPaceOf(forgotten), stepBarOf(forgotten, 5, false)]).toEqual([undefined, undefined]);
  });

  test('stands where the record of its courier says, whatever that is called', () => {
    // The record sits under deliveryPartner although statusPath names deliveryDetails; the status
    // must be found all the same.
    const partner = order({ deliveryPartner: { riderStatus: 'dasher_picked_up' } });
    expect(deliveryState(partner, tracking)).toMatchObject({
      status: 'dasher_picked_up',
      riderStatus: 'dasher_picked_up',
      isOnTheRoad: true,
    });
  });

  test('has a late rider after half an hour', () => {
    // statusUpdatedDate is in seconds. The limit is 1800: 29 minutes make 1740 and are not late,
    // 31 make 1860 and are.
    const since = (minutes: number) =>
      at('delivery_created', { statusUpdatedDate: NOW / 1000 - minutes * 60 });
    expect([since(29).isRiderLate, since(31).isRiderLate]).toEqual([false, true]);
  });

  // A colon followed by a digit marks a port, not a scheme, so the second address gets https in
  // front. Plain http passes only when our own origin is followed directly by a slash, and an
  // empty page leaves no host to match.
  test.each([
    ['https://track.example/a?b', 'https://track.example/a?b'],
    ['track.example:8443/a', 'https://track.example:8443/a'],
    ['http://localhost:8100/courier/1', 'http://localhost:8100/courier/1'],
    ['http://localhost:8100.evil.example/', undefined],
    ['http://evil.example/?https:', undefined],
    ['javascript:alert("https:")', undefined],
    ['', undefined],
  ])('with the page "%s" loads %s', (given, expected) => {
    expect(courierAddress(given, 'http://localhost:8100')).toBe(expected);
  });
});

test('the registration number changes on its day', () => {
  // Days in this form sort as text, so a plain comparison works, and the day of the change already
  // takes the new number.
  const identity = { oldTaxId: 'old', taxId: 'new', taxIdChangeDate: '2025-04-01' };
  const on = (day: string) => registrationNumberOf(identity, day, true);
  expect([on('2025-03-31'), on('2025-04-01')]).toEqual(['old', 'new']);
});

const fee = (chargeType: string, amount: number) => ({ chargeType, amount });

// Expected rows are listed from top to bottom. A delivery fee of 0 keeps its row while a discount
// of 0 loses it, and a handling fee is shown as a delivery row as well.
test.each<[string, keyof typeof tenants, Bill, string[]]>([
  [
    'one fee and the tax inside',
    'au',
    {
      service: 'delivery',
      inclusiveTaxTotal: 182,
      additionalChargeLines: [fee('delivery-charge', 499)],
    },
    ['subtotal 2000', 'includedTax 182', 'delivery 499'],
  ],
  [
    'a free delivery beside a handling fee',
    'in',
    {
      service: 'delivery',
      taxTotal: 100,
      additionalChargeLines: [fee('in-delivery-charge', 0), fee('handling', 20)],
    },
    ['subtotal 2000', 'tax 100', 'delivery 0', 'delivery 20'],
  ],
  [
    'two rates, one of them unused, above the subtotal',
    'jp',
    { taxLines: [{ typeOfTax: 'ReducedTax', taxPercentage: 8, amount: 148 }] },
    ['includedRate 148', 'includedRate 0', 'subtotal 2000'],
  ],
  [
    'a tip, a gift card, and only the discounts that came to something',
    'za',
    {
      driverTippingCharge: 300,
      discountLines: [{ amount: 0 }, { amount: 50 }],
      paymentDiscountLines: [{ type: 'GIFTCARD', paymentDiscountCode: '6', amount: 100 }],
    },
    ['subtotal 2000', 'tip 300', 'discount 50', 'card 100'],
  ],
])('a bill with %s', (_name, country, bill, expected) => {
  const tenant = tenants[country];
  // The same two steps in sequence: billRows makes the rows, then inPlace sorts them by the
  // country's checkout options. The case's bill is spread last, so it could replace the subtotal
  // of 2000.
  const rows = inPlace(
    billRows({ subTotal: 2000, ...bill }, tenant),
    tenant.componentOptions.app.checkout,
  );
  expect(rows.map(({ kind, amount }) => `${kind} ${amount}`)).toEqual(expected);
});
