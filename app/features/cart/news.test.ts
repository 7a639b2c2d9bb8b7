/*
 * Checks which changes of an order are told to the customer as news and which count as known.
 * Baskets reach a test store as actions: `read` brings one as fetched, `change` one after the
 * customer's own edit, and `move` one with another store, time or service. The cart's state holds
 * the basket beside `agreed`, the terms that the customer knows, and selectNews words the
 * difference between the two. Most cases therefore check both the text and the agreed total. Later
 * tests add addresses, stored state, gift cards and the amount asked for at the checkout.
 */
import { memberSessionEnded } from '@/auth/actions';
import { agreeToBasket, priceShown, tipChosen, wantedTimeOf } from '@/features/basket';
import { basketSubsystem } from '@/features/basket/store';
import { storeScheduleOrderInfoInStore } from '@/features/stores';
import { storesSubsystem } from '@/features/stores/store';
import type { Basket } from '@/records/basket';
import * as types from '@/store/actionTypes';
import { getTenantConfig } from '@/store/tenant/actions';
import { testStore } from '@/store/testing/testStore';

import { selectNews } from './news';

/**
 * The line's id differs from the dish's, so a mix-up of the two would show.
 */
const lineOf = (id: string, unitPrice: number, quantity = 1) => ({
  id: `L ${id}`,
  quantity,
  unitPrice,
  item: { id, name: id },
});
const now = { isForNow: true, futureDateTime: 0 };
/**
 * Far enough ahead that the clock of a test run does not pass it.
 */
const later = { isForNow: false, futureDateTime: 4_000_000_000 };

type Food = Record<string, number | [unitPrice: number, quantity: number]>;
type Price = [unitPrice: number, quantity?: number];

/** A basket of these dishes with their prices, whose total a coupon or a charge may change. */
function basketOf(food: Food, others: number | object = 0) {
  // flat() lets one spread serve both forms: 900 becomes [900], and [1100, 2] stays a pair. A
  // missing quantity falls to 1 in lineOf.
  const foodLines = Object.entries(food).map(([id, price]) =>
    lineOf(id, ...([price].flat() as Price)),
  );
  const sum = foodLines.reduce((total, line) => total + line.unitPrice * line.quantity, 0);
  const basket = { id: 'B', requestedDateTime: now, foodLines, total: sum };
  // A number is added to the sum, so 900 with -200 gives 700. An object is spread last and can
  // replace the total itself.
  return typeof others === 'number' ? { ...basket, total: sum + others } : { ...basket, ...others };
}

/** Canada's taxes come on top. */
function taxedBasketOf(food: Food) {
  // The two taxes are rounded apart. For 899 they are 45 and 72, which makes a total of 1016.
  const { total: subtotal, ...basket } = basketOf(food);
  const taxTotal = Math.round(subtotal * 0.05) + Math.round(subtotal * 0.08);
  return { ...basket, subtotal, taxTotal, total: subtotal + taxTotal };
}

async function customer(beforeUpdate?: object) {
  const { store, rehydrated } = testStore([storesSubsystem, basketSubsystem]);
  // The stored state has to be in place before the first action, or it could overwrite what the
  // test puts in.
  await rehydrated;
  store.dispatch(getTenantConfig('au'));
  // Makes a sender for one type of action. The basket goes under the field which that action uses,
  // and `more` adds further fields, such as isNew.
  const put = (type: string, field: string) => (basket: object, more?: object) =>
    store.dispatch({ type, [field]: basket, ...more } as never);
  const read = put(types.BASKET_DETAILS_SUCCESS, 'basketDetailsResponse');
  if (beforeUpdate) read(beforeUpdate);
  return {
    store,
    read,
    change: put(types.ADD_ITEM_TO_CART_SUCCESS, 'response'),
    move: put(types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_SUCCESS, 'response'),
    /** The order is moved before that. */
    confirm() {
      // Stores the order just as the state has it, so confirming changes no value and the test
      // sees the effect of the confirmation alone.
      const { disposition, store: chosen, fulfillment } = store.getState().storesReducer;
      const places = { geolocationResult: [] };
      const order = [{ disposition }, { store: chosen }, { fulfillment }, places] as const;
      store.dispatch(storeScheduleOrderInfoInStore([...order], {}));
    },
    press: (toPay?: number) => store.dispatch(agreeToBasket(toPay)),
    news: (toPay?: number) => selectNews(store.getState(), toPay),
    agreed: () => store.getState().cartReducer.agreed,
  };
}

type Customer = Awaited<ReturnType<typeof customer>>;

/** The texts are not loaded here: a new price is told by its key, and by what was agreed to. */
const PRICE = 'orderHasPrice';

// A row has its title, the steps, the text expected and the total that counts as agreed
// afterwards. The steps start from one wrap at 900.
test.each<[string, (our: Customer) => void, string, number]>([
  ['a rise', ({ read }) => read(basketOf({ wrap: 1100 })), PRICE, 900],
  ['a lower price', ({ read }) => read(basketOf({ wrap: 800 })), '', 800],
  [
    'a price that has fallen and risen again',
    ({ read }) => {
      // The fall to 800 becomes what the customer knows. So 850 is a rise, although it is below
      // the 900 of the start.
      read(basketOf({ wrap: 800 }));
      read(basketOf({ wrap: 850 }));
    },
    PRICE,
    800,
  ],
  [
    'a lower price whose gift card pays less',
    ({ change, read }) => {
      // The total is what is left to pay after the card: 900 less 500 is 400.
      const paid = (total: number, amount: number) => ({
        total,
        paymentDiscountLines: [{ type: 'GIFTCARD', paymentDiscountCode: '6001', amount }],
      });
      change(basketOf({ wrap: 900 }, paid(400, 500)));
      // The dish got cheaper, but 800 less 300 leaves 500 to pay where 400 was known.
      read(basketOf({ wrap: 800 }, paid(500, 300)));
    },
    PRICE,
    400,
  ],
  [
    'a gift card of another phone that comes along with a lower price',
    ({ read }) => {
      // Nothing is left to pay, yet the card is told, as the customer has not agreed to use it.
      const card = { type: 'GIFTCARD', paymentDiscountCode: '6001', amount: 800 };
      read(basketOf({ wrap: 800 }, { total: 0, paymentDiscountLines: [card] }));
    },
    'orderHasCard',
    900,
  ],
  [
    'a rise that the next press has agreed to',
    ({ read, press }) => {
      read(basketOf({ wrap: 1100 }));
      press();
    },
    '',
    1100,
  ],
  [
    'two rises, however often they were read',
    ({ read }) => {
      read(basketOf({ wrap: 1000 }));
      // Reading the same rise again, even as a new basket, must not turn it into a known price:
      // 900 stays the measure.
      read(basketOf({ wrap: 1000 }), { isNew: true });
      read(basketOf({ wrap: 1100 }));
    },
    PRICE,
    900,
  ],
  ['a dish of their own', ({ change }) => change(basketOf({ wrap: 900, cola: 300 })), '', 1200],
  [
    'a rise, and a dish of their own',
    ({ read, change }) => {
      read(basketOf({ wrap: 1100 }));
      // Their own cola adds its 300 to what is known, 900 + 300 = 1200. The basket costs 1400, so
      // the rise is still told.
      change(basketOf({ wrap: 1100, cola: 300 }));
    },
    PRICE,
    1200,
  ],
  [
    'a rise of a dish of which they take two',
    ({ read, change }) => {
      read(basketOf({ wrap: 1100 }));
      // The second wrap counts at the price they knew: twice 900 is 1800, against 2200 in the
      // basket.
      change(basketOf({ wrap: [1100, 2] }));
    },
    PRICE,
    1800,
  ],
  [
    'a rise of a dish that they take out again',
    ({ change, read }) => {
      change(basketOf({ wrap: 900, cola: 300 }));
      read(basketOf({ wrap: 900, cola: 400 }));
      // The cola leaves with the 300 it was known at, not with the 400 it had risen to. That
      // brings the known total back to 900, the same as the basket's.
      change(basketOf({ wrap: 900 }));
    },
    '',
    900,
  ],
  [
    'a rise before taxes of a dish that they take out again',
    ({ change, read }) => {
      change(taxedBasketOf({ bowl: 899, cola: 349 }));
      read(taxedBasketOf({ bowl: 899, cola: 399 }));
      change(taxedBasketOf({ bowl: 899, cola: 399, pie: 249 }));
      // The known total has to come out at 1016 to the cent, with the taxes counted anew for the
      // bowl alone.
      change(taxedBasketOf({ bowl: 899 }));
    },
    '',
    1016,
  ],
  [
    'a rise before taxes of a dish of which they take two',
    ({ change, read }) => {
      change(taxedBasketOf({ bowl: 800 }));
      read(taxedBasketOf({ bowl: 900 }));
      // Two bowls at the known 800 make 1600, and taxes of 80 and 128 bring that to 1808. The
      // basket has 1800 and 234, so 2034.
      change(taxedBasketOf({ bowl: [900, 2] }));
    },
    PRICE,
    1808,
  ],
  [
    'another piece of a dish of which they have a free one, too',
    ({ change }) => {
      // The gift has the same ids as the paid wrap and a price of 0. The added piece must be
      // measured against the paid line, or its 900 would look like a rise.
      const gift = lineOf('wrap', 0);
      change({ ...basketOf({}), foodLines: [lineOf('wrap', 900), gift], total: 900 });
      change({ ...basketOf({}), foodLines: [lineOf('wrap', 900, 2), gift], total: 1800 });
    },
    '',
    1800,
  ],
  [
    'a coupon that has ended, and a dish of their own',
    ({ change, read }) => {
      change(basketOf({ wrap: 900 }, -200));
      read(basketOf({ wrap: 900 }));
      // 700 was known with the coupon, and the cola makes it 1000. The basket costs 1200, so the
      // lost 200 is still told.
      change(basketOf({ wrap: 900, cola: 300 }));
    },
    PRICE,
    1000,
  ],
  [
    'a coupon of their own after a rise',
    ({ change, read }) => {
      read(basketOf({ wrap: 1100 }));
      // Their own coupon lowers both sides by 500: the known 900 to 400, the basket to 600. The
      // rise of 200 remains.
      change(basketOf({ wrap: 1100 }, -500));
    },
    PRICE,
    400,
  ],
  [
    'the prices of a store that they chose',
    ({ move }) => move(basketOf({ wrap: 1300 }, { store: { storeId: 'S2' }, total: 1300 })),
    '',
    1300,
  ],
  [
    'the prices of a delivery that they chose',
    ({ move }) => move(basketOf({ wrap: 1000 }, { service: 'delivery', total: 1000 })),
    '',
    1000,
  ],
  [
    'a rise, and the same time and place confirmed anew',
    ({ read, move, confirm }) => {
      read(basketOf({ wrap: 1100 }));
      // This move brings neither another store nor another service, so it agrees to no new price,
      // and neither does the confirmation.
      move(basketOf({ wrap: 1100 }));
      confirm();
    },
    PRICE,
    900,
  ],
  [
    'a time of their own',
    ({ move, confirm }) => {
      move(basketOf({ wrap: 900 }, { requestedDateTime: later, total: 900 }));
      // Without this step the new time would be told, as the next case shows.
      confirm();
    },
    '',
    900,
  ],
  [
    'another time, because the basket had to follow its order',
    ({ move }) => move(basketOf({ wrap: 900 }, { requestedDateTime: later, total: 900 })),
    'orderHasTime',
    900,
  ],
  [
    'another time, chosen on another phone, and a dish of their own',
    ({ read, change }) => {
      read(basketOf({ wrap: 900 }, { requestedDateTime: later }));
      // The dish is theirs and is agreed to, but the time beside it is not.
      change(basketOf({ wrap: 900, cola: 300 }, { requestedDateTime: later }));
    },
    'orderHasTime',
    900 + 300,
  ],
  [
    'a rise that a member meets who signs in with a guest’s cart',
    ({ store }) =>
      store.dispatch({
        type: types.UPDATE_CUSTOMER_ID_SUCCESS,
        response: basketOf({ wrap: 1100 }, { customer: { id: 'M' }, total: 1100 }),
      } as never),
    PRICE,
    900,
  ],
  [
    'a rise that a guest meets who goes on with the food of a member, at another address',
    ({ store, read }) => {
      const service = 'delivery';
      const at = (street: string) => ({
        ...{ service, deliveryAddress: { addressLines: ['', street] } },
      });
      read(basketOf({ wrap: 900 }, at('1 City Walk')));
      store.dispatch(memberSessionEnded('M1'));
      // The street differs as well, but the price alone is told: with the member's session the
      // address has gone from what is known.
      read(basketOf({ wrap: 1100 }, at('2 City Walk')), { isNew: true });
    },
    PRICE,
    900,
  ],
])('%s is told as %s', async (_, happens, told, known) => {
  const our = await customer();
  // The first basket comes as the customer's own change, so its 900 is agreed to without a press.
  our.change(basketOf({ wrap: 900 }));
  happens(our);
  expect([our.news(), our.agreed()?.total]).toEqual([told, known]);
});

test.each([
  ['in capitals', { addressLines: ['', '48 COMMISSIONER ST'] }, ''],
  ['left out', undefined, ''],
  ['of the next house', { addressLines: ['', '50 Commissioner Street'] }, 'orderHasAddress'],
  [
    'of this number in another suburb',
    { addressLines: ['', '48 Commissioner Street'], location: { latitude: -26.3, longitude: 28 } },
    'orderHasAddress',
  ],
])('an address that is read %s is told as "%s"', async (_, read, told) => {
  const our = await customer();
  const location = { latitude: -26.20412, longitude: 28.04731 };
  const at = (deliveryAddress?: object) =>
    basketOf({ wrap: 900 }, { service: 'delivery', total: 900, deliveryAddress });
  const home = { addressLines: ['', '48 Commissioner Street'], location };
  our.change(at(home));
  our.press();
  // An undefined row leaves the address out altogether. Otherwise the home's location is filled
  // in, unless the row brings its own.
  our.read(at(read && { location, ...read }));
  expect(our.news()).toBe(told);
  // Nothing but a press towards paying takes it away.
  const { foodLines, total } = basketOf({ wrap: 900, cola: 300 });
  // The cart is sent back as it is held, with one more dish, so the address in it is the one that
  // came from the read.
  our.change({ ...our.store.getState().cartReducer.cartData, foodLines, total });
  expect(our.news()).toBe(told);
  // When the address counts as the same, the cart keeps the customer's spelling and not the one
  // that was read.
  if (!told) expect(our.store.getState().cartReducer.cartData.deliveryAddress).toEqual(home);
});

test('another flat, chosen on another phone, is the one that the app shows', async () => {
  const our = await customer();
  const at = (flat: string) => ({
    ...basketOf({ wrap: 900 }, { service: 'delivery', total: 900 }),
    deliveryAddress: { addressLines: [flat, '48 Commissioner Street'] },
  });
  our.change(at('Flat 5'));
  // The street is the same and just the flat differs, which must not be taken for another spelling
  // of the old address.
  our.read(at('Flat 7'));
  const { deliveryAddress } = our.store.getState().cartReducer.cartData;
  expect(deliveryAddress?.addressLines?.[0]).toBe('Flat 7');
});

test('a time that has passed is wanted until the customer has confirmed another', async () => {
  const our = await customer();
  // A moment that has already passed, so the basket can no longer be ordered for it.
  const missed = { isForNow: false, futureDateTime: 1_700_000_000 };
  our.change({ ...basketOf({ wrap: 900 }), requestedDateTime: missed });
  our.press();
  // A press brings the basket to its order, and a corrected address moves it: both are for now by then.
  our.move(basketOf({ wrap: 900 }));
  // Asked of a basket that is for now, so the missed time can come from nowhere but the agreed
  // terms.
  const wanted = () => wantedTimeOf(basketOf({ wrap: 900 }), our.agreed());
  expect(wanted()).toEqual(missed);
  our.confirm();
  expect(wanted()).toEqual(now);
});

test('what an older version has stored is what the customer knows', async () => {
  const our = await customer();
  our.change(basketOf({ wrap: 900 }));
  const { cartReducer, ...others } = our.store.getState();
  // Drops `agreed` from the cart, which gives a stored state without that field. There is then
  // nothing to compare with, and so no news.
  const { agreed: _, ...older } = cartReducer;
  our.store.dispatch({
    type: types.TAKE_OVER_STATE,
    slices: { ...others, cartReducer: older },
  } as never);
  expect(our.news()).toBe('');
  // The press records the terms at 900. From here on a rise can be noticed again.
  our.press();
  our.read(basketOf({ wrap: 1100 }));
  expect(our.news()).toBe(PRICE);
});

describe('with a gift card that pays for all', () => {
  const paid = (amount: number): Partial<Basket> => ({
    total: 0,
    paymentDiscountLines: [{ type: 'GIFTCARD', paymentDiscountCode: '6001', amount }],
  });

  test('a rise is told by the card, also after a dish of their own', async () => {
    const our = await customer();
    our.change(basketOf({ wrap: 900 }, paid(900)));
    our.read(basketOf({ wrap: 1100 }, paid(1100)));
    expect(our.news()).toBe('orderHasCard');
    our.change(basketOf({ wrap: 1100, cola: 300 }, paid(1400)));
    expect(our.news()).toBe('orderHasCard');
    // The card was known to pay 900, and their own cola adds 300, so 1200. It now pays 1400, and
    // those 200 are the news.
    expect(our.agreed()?.paymentDiscountLines).toMatchObject([{ amount: 1200 }]);
  });
});

/** What the checkout asks for, which counts as known where nothing is new. */
function showIn(our: Customer, toPay: number): string {
  const news = our.news(toPay);
  // An amount with news is not marked as shown. It stays new until a press agrees to it.
  if (!news) our.store.dispatch(priceShown(toPay));
  return news;
}

test('the checkout counts the tip, which rises with the order', async () => {
  const our = await customer();
  our.change(basketOf({ wrap: 1000 }));
  expect(showIn(our, 1100)).toBe('');
  // Another tip of their own.
  our.store.dispatch(tipChosen());
  // Once a tip has been chosen, the next amount is taken as their own doing, so 1200 after 1100 is
  // no rise.
  expect(showIn(our, 1200)).toBe('');
  our.read(basketOf({ wrap: 1200 }));
  // The basket went from 1000 to 1200, and the tip grew with it from 200 to 240.
  expect(showIn(our, 1440)).toBe(PRICE);
  our.press(1440);
  expect(showIn(our, 1440)).toBe('');
});

/** `beside` is what the order costs more than its basket, or less. */
test.each([
  ['a discount on the order is no news', -100, [900, -100], ''],
  ['a dish that gets dearer is told under such a discount', -100, [950, -100], PRICE],
  ['it is told although the discount rises, too', -100, [950, -200], PRICE],
  ['a charge on the order that rises is told', 50, [900, 80], PRICE],
  ['a share that falls less than its dish is no news', -90, [800, -80], ''],
  ['a cent of rounding is no news, neither of the basket nor of the order', -1, [901, -1], ''],
] as const)('at the checkout, %s', async (_, before, [wrap, beside], told) => {
  const our = await customer();
  our.change(basketOf({ wrap: 900 }));
  expect(showIn(our, 900 + before)).toBe('');
  our.press(900 + before);
  our.read(basketOf({ wrap }));
  // With [950, -200] only 750 is asked for where 800 was known, and still the dish's rise from 900
  // to 950 is told. With [901, -1] it is 900 against 899, a single cent, which is let pass.
  expect(showIn(our, wrap + beside)).toBe(told);
  our.press(wrap + beside);
  // After the press neither the cart nor the checkout has anything left to tell.
  expect([our.news(), showIn(our, wrap + beside)]).toEqual(['', '']);
});
