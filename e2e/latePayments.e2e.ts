/*
 * Lets a customer reach the bank's page at the checkout, starts the app anew around the bank's
 * approval, and checks the server's books for one order and one successful charge. A table of rows
 * says what the customer does next, for which tenants and when the bank approves; `play` runs one
 * row and then places a second order. Tests with the same tenant and conditions share one opened
 * customer, whose state at the checkout is restored before each run, so they have to run one after
 * the other. Two tests at the end follow a lost network and a refused order.
 */
import assert from 'node:assert/strict';
import { after, describe, test } from 'node:test';

import type { FastifyInstance } from 'fastify';

import { forgetBasket } from '../backend/baskets/kept';
import { newKeyOverrides } from '../backend/configuration';
import { newFaults } from '../backend/control/faults';
import { newOrderSettings, type OrderFacts } from '../backend/orders/book';
import { newPayments } from '../backend/payments/book';
import type { TenantCode } from '../backend/shared/tenants';
import { sameClock, setClock } from './clock';
import { type Prepared, Stage } from './faults/stage';
import { visit } from './harness';
import { approvalOf, isAtBank, startAnew } from './journeys/bank';
import { paidOrders } from './journeys/books';
import type { Customer, Step } from './journeys/customer';
import { type Move, nameOf } from './journeys/moves';
import type { Screen } from './journeys/screen';
import { historyCard, pay, serviceNames, tabs, toHistory } from './journeys/steps';
import { type Journey, journeys, MEAL } from './journeys/table';
import { openCheckout, payByCard, signInAtCheckout } from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { control, shortWait } from './steps/orders';
import { shown } from './steps/sight';
import { openHomeTab } from './steps/tabs';
import { namingDistrict, roadOf, toNextOrder } from './waver/walk';
import { addresses, areas } from './waver/whims';
import { basketInHand, foodOf } from './waver/world';

/*
 * The phone ends the app while its customer is at the bank's, and the bank approves the payment when the
 * app has been started anew. However they go on, they pay once, see their order, find in the cart what
 * they have added since, and can order the same again.
 */

interface Conditions {
  /** Reads lag behind what has happened. */
  lags?: boolean;
  /** The phone's clock goes this many hours ahead. An order made so long ago looks just the same. */
  hoursAhead?: number;
  /** Also where most people order as guests. */
  isMember?: boolean;
}

interface Row extends Conditions {
  does: string;
  in: TenantCode[];
  /** What the customer does after the new start, one move after the other, unless they see the order. */
  way: (journey: Journey) => Move[];
  /** When the bank approves. */
  approved: 'before the new start' | 'during the new start' | 'before the way' | 'after the way';
  /** The store takes its time to accept the order. */
  isSlow?: boolean;
}

/**
 * One pattern for two buttons, so that `orderAgain` serves the rows that begin at Home as well as
 * the one that goes through the history.
 */
const again: Move = { id: /^btn-(reorder|favOrderAgain)$/ };
/**
 * Under `inTurn` a `when` that is false holds the turn back and does not skip the move. `toMenu`
 * therefore has to begin on another page than /menu.
 */
const [toMenu, start, agree]: Move[] = [
  { ...tabs.menu, when: ({ path }) => path !== '/menu' },
  { id: 'btn-dispositionConfirm' },
  { id: 'btn-modalSubmit' },
];

/** India asks about the full cart first, and then has a page of its own. */
const orderAgain = ({ tenant }: Journey): Move[] =>
  tenant === 'in' ? [again, agree, { id: 'btn-continueToPay' }] : [again, start, agree];

/**
 * This is the meal of the first order, on purpose: a cart that mixed up the paid basket and the
 * new one would show a wrong quantity of the same item.
 */
const addMeal: Move[] = [
  toMenu,
  { id: 'card', within: `card-${MEAL}` },
  { id: 'btn-pdpAddToOrder' },
];

const signsOut: Move[] = [
  { name: 'account', does: ({ page, address }) => page.goto(`${address}/account`) },
  { id: 'btn-accountUserStatus' },
  { id: 'btn-confirmSignOut' },
];

/**
 * The faults begin once the order is being processed, so the calls that led there have succeeded.
 * They are lifted after the customer has pressed the button, because the rest of the test needs
 * the service to find the order.
 */
const losesService: Move[] = [
  {
    name: 'the ordering service goes',
    when: (screen) => screen.has('txt-processingOrder'),
    does: async ({ server }) =>
      server.memory.of(newFaults).push({ match: '/ordering/', status: 503, times: 1000 }),
  },
  { id: 'btn-backToCart' },
  {
    name: 'it comes back',
    // The list is emptied in place, since the server's memory holds this very array.
    does: async ({ server }) => (server.memory.of(newFaults).length = 0),
  },
];

/**
 * Each row becomes one test for each tenant in `in`. No row names `au`, so Australia's group stays
 * empty.
 */
const rows: Row[] = [
  {
    does: 'only starts the app anew',
    in: ['th'],
    // With no moves, `inTurn` compares 0 made with 0 wanted and is done at the first look.
    way: () => [],
    approved: 'before the new start',
  },
  {
    does: 'adds the same dish',
    in: ['ca', 'jp'],
    way: () => addMeal,
    approved: 'before the way',
  },
  {
    does: 'adds the same dish while reads lag behind',
    in: ['ca'],
    way: () => addMeal,
    approved: 'during the new start',
    lags: true,
  },
  {
    does: 'orders again at Home',
    in: ['in', 'ca', 'jp', 'th'],
    way: orderAgain,
    approved: 'after the way',
  },
  {
    does: 'orders again with a clock that is hours ahead',
    in: ['ca', 'jp', 'th'],
    way: orderAgain,
    approved: 'before the way',
    hoursAhead: 7,
  },
  {
    does: 'signs out and in again',
    in: ['ca', 'za', 'jp'],
    way: () => signsOut,
    approved: 'after the way',
    isMember: true,
  },
  {
    does: 'orders again in the history',
    in: ['jp'],
    // The `!` relies on `toHistory` having a move with exactly this name. If that is renamed
    // there, an undefined move ends up in the list.
    way: (journey) => [
      tabs.more,
      toHistory.find(({ name }) => name === 'history')!,
      { id: historyCard },
      ...orderAgain(journey),
    ],
    approved: 'before the way',
  },
  {
    does: 'closes the page of "Order again" and orders from the menu',
    in: ['in'],
    way: () => [again, agree, { id: 'btn-reorderClose' }],
    approved: 'after the way',
  },
  {
    does: 'cannot reach the ordering service, and then presses the only button',
    in: ['ca', 'jp', 'za'],
    way: () => losesService,
    approved: 'before the new start',
    isSlow: true,
  },
  {
    does: 'scans the code on a table',
    in: ['th'],
    way: () => [
      {
        name: 'scan',
        does: ({ page, address }) =>
          page.goto(`${address}/qrhome?restaurantid=TH101&tableNumber=7`),
      },
      { id: 'btn-dispositionType', text: serviceNames['dine-in'] },
      agree,
    ],
    approved: 'after the way',
  },
  {
    does: 'goes to another store',
    in: ['ca'],
    // `place` is not the one in the table: `openPlace` has replaced it by the tenant's first area.
    way: ({ place }) => [
      { id: 'btn-changeButton' },
      { id: 'btn-restaurantChange' },
      { id: 'inputfield', types: place },
      { id: 'btn-suggestionDescription' },
      { id: 'btn-orderNow', at: 1 },
      start,
    ],
    approved: 'after the way',
  },
  {
    does: 'has it delivered instead',
    in: ['jp'],
    // The journey is copied, because the shared one must stay a pickup for the tests that follow.
    // `inTurn` plays a list from its first move to its last, so the moves of `namingDistrict` are
    // turned round to fit.
    way: (journey) => [
      tabs.delivery,
      ...namingDistrict({ ...journey, service: 'delivery', place: addresses('jp')[0] }).reverse(),
      { id: 'btn-confirmLocation' },
      { id: 'btn-scheduledTime' },
      { id: /^btn-render(Time|OrderCapacity)$/ },
      start,
    ],
    approved: 'after the way',
  },
];

/**
 * What tests with the same tenant and conditions share. `atCheckout` is the state to which
 * `goToBank` returns before each of them.
 */
interface Place {
  stage: Stage;
  journey: Journey;
  atCheckout: Prepared;
}

const roadTo = (journey: Journey) => roadOf(journey, () => false);
/**
 * It is tested against `String(id)`, since an id may be a pattern or absent. A move without an id
 * gives "undefined", which does not match, so it stays on the road.
 */
const PAYS = /placeOrder|payNow/;

/**
 * Places outlive a single test, so their visits are closed when all tests have ended.
 */
const opened: Customer[] = [];
after(async () => {
  for (const { visit } of opened) await visit.close();
});

/**
 * Makes the script that puts a page's clock ahead: 7 hours are 25,200,000 ms. The clock here is
 * moved just while the script is made and then set back. There is no `await` in between, so a test
 * of another country that runs at the same time does not meet the wrong time.
 */
function clockAhead(hours: number): string {
  const now = Date.now();
  setClock(now + hours * 60 * 60_000);
  const ahead = sameClock();
  setClock(now);
  return ahead;
}

/** Where everybody begins: at the checkout, with a meal. */
async function openPlace(tenant: TenantCode, row: Conditions): Promise<Place> {
  const { lags: otherManners = false, hoursAhead = 0, isMember } = row;
  const usual = journeys.find((one) => one.tenant === tenant)!;
  const order = { service: 'pickup', isScheduled: false, place: areas(tenant)[0] } as const;
  const journey: Journey = { ...usual, ...order, matters: [] };
  // `journey` is a fresh copy, so the table keeps its phone number.
  if (isMember) delete journey.guestPhone;
  const stage = await Stage.open(journey, { otherManners, isShared: true });
  const { customer } = stage;
  // This comes before the walk to the checkout, so that the visit is closed even if the walk
  // fails.
  opened.push(customer);
  const { page, address } = customer.visit;
  const menu = `/menu?storeid=${usual.storeId}&ordertype=pickup`;
  await page.goto(address + (otherManners ? '/' : menu));
  await customer.take({
    name: 'to the checkout',
    moves: roadTo(journey).filter(({ id }) => !PAYS.test(String(id))),
    mostMoves: 60,
    // A button that is still disabled does not count, as the state saved next must be one from
    // which the customer can pay.
    isDone: (screen) => screen.all({ id: PAYS }).some(({ isDisabled }) => !isDisabled),
  });
  // An init script runs when a page is loaded, not in the one that is open. The basket is thus
  // made by the usual clock, and the reload in `goToBank` brings the other one.
  if (hoursAhead) await page.context().addInitScript(clockAhead(hoursAhead));
  return { stage, journey, atCheckout: await stage.prepare() };
}

/** These moves, each once and in this order. */
function inTurn(name: string, moves: Move[], customer: Customer, isOver: Step['isDone']): Step {
  // The number keeps two equal moves apart. Of three moves with two made, `done()` is 2 and only
  // the third, at place 2, is on offer.
  const names = moves.map((move, place) => `${place + 1}. ${nameOf(move)}`);
  const done = () => customer.made.filter((made) => names.includes(made)).length;
  return {
    name,
    moves: moves.map((move, place) => ({
      ...move,
      name: names[place],
      when: (...seen) => done() === place && move.when?.(...seen) !== false,
    })),
    // The step also ends early when `isOver` holds, for instance when the order comes into sight
    // halfway.
    isDone: (screen) => done() === moves.length || isOver(screen),
  };
}

/** Bags and utensils come by themselves, so an order may hold more. */
function assertHolds({ foodLines }: OrderFacts, wanted: string[]) {
  // The quantity is part of the text, so "2 × I-120-1" does not stand for a wanted "1 × I-120-1".
  // A meal that was added twice is found this way.
  const held = foodLines.map(({ item, quantity }) => `${quantity} × ${item.id}`);
  const lost = wanted.filter((line) => !held.includes(line));
  assert.deepEqual(lost, [], `The order holds only ${held.join(', ')}`);
}

const chargesOf = (server: FastifyInstance) =>
  [...server.memory.of(newPayments).values()].filter(({ status }) => status === 'success');

/** From the checkout to the bank's page. Returns the way to approve the payment there. */
async function goToBank({ stage, journey, atCheckout }: Place, pace = 1) {
  const { customer } = stage;
  const { page, server } = customer.visit;
  await stage.restore(atCheckout);
  // The pace is set on each way to the bank, so a slow store of one row does not slow down the
  // next.
  server.memory.of(newOrderSettings).pace = pace;
  await page.reload({ waitUntil: 'commit' });
  // The approval is taken off the road and handed to the caller, who decides when it happens.
  await customer.take({
    name: 'to the bank',
    moves: roadTo(journey).filter(({ name }) => name !== 'approve'),
    isDone: isAtBank,
  });
  return approvalOf(customer.visit);
}

async function play(place: Place, row: Row) {
  const { stage, journey } = place;
  const { customer } = stage;
  const { visit } = customer;
  const { page, server } = visit;
  // The end of the ordinary paying step serves as the sign that the customer sees their order.
  const { isDone: isSeen, watch } = pay(journey);
  const isAtHome = (screen: Screen) => screen.has('list-home') && !screen.has('home-loading');
  const story: string[] = [];
  async function take(step: Step) {
    await customer.take(step);
    story.push(...customer.made);
  }
  // Orders and charges are counted apart, so a charge without an order fails as surely as a second
  // order does.
  const assertPaid = (times: number) =>
    assert.deepEqual(
      [paidOrders(server).length, chargesOf(server).length],
      [times, times],
      `${paidOrders(server).length} orders and ${chargesOf(server).length} charges in the place of ${times}, after ${story.join(', ')}`,
    );

  const approve = await goToBank(place, row.isSlow ? 0.1 : 1);
  story.push(...customer.made);

  // It is called at all four moments and acts at the row's own, so the bank approves once in a
  // run.
  const approveAt = async (moment: Row['approved']) => {
    if (row.approved !== moment) return;
    assert.ok((await approve()).ok);
    story.push('APPROVED');
  };
  await approveAt('before the new start');
  await startAnew(visit);
  // Home is not awaited here, in contrast to "before the way", which lets the app settle first.
  await approveAt('during the new start');
  if (row.approved === 'before the way') {
    await take({ name: 'the new start', moves: [], isDone: isAtHome });
    await approveAt('before the way');
  }
  await take(inTurn(row.does, row.way(journey), customer, isSeen));
  await approveAt('after the way');

  // The whole road is open, paying included. A customer who is not led to the order could pay
  // again here, and the count below would show 2.
  await take({
    name: 'to the order',
    moves: roadTo(journey),
    mostMoves: 60,
    isDone: isSeen,
    watch,
  });
  assertPaid(1);
  const [{ facts: paid }] = paidOrders(server);
  const meal = [`1 × ${MEAL}`];
  assertHolds(paid, meal);

  // India drops the basket of "Order again" if the customer is led away from its page.
  const stored = await page.evaluate(() => localStorage.getItem('persist:root') ?? '');
  const basket = basketInHand(server);
  // The server's basket counts as the cart's only if the app has stored its id too and it is not
  // the basket already paid for.
  const isInCart = basket && stored.includes(basket.id) && basket.id !== paid.basketId;
  const lines = isInCart ? basket.lines : [];
  const since = lines
    .filter(({ itemId }) => foodOf(basket!).includes(itemId))
    .map(({ itemId, quantity }) => `${quantity} × ${itemId}`);
  // Whoever has added nothing orders the same again.
  const next = since.length > 0 ? since : meal;
  const isPaidAgain = () => paidOrders(server).length > 1;
  await take({
    name: 'another order',
    moves: toNextOrder(roadTo(journey), isPaidAgain),
    mostMoves: 60,
    // The first order's page would satisfy `isSeen` at once, so a second order in the books is
    // needed as well.
    isDone: (screen) => isSeen(screen) && isPaidAgain(),
    watch,
  });
  assertPaid(2);
  assertHolds(paidOrders(server)[1].facts, next);
}

const places = new Map<string, Promise<Place>>();
function placeFor(tenant: TenantCode, row: Conditions): Promise<Place> {
  const { lags, hoursAhead, isMember } = row;
  // `JSON.stringify` writes a missing condition as null, so `{}` and a row without conditions
  // share a key such as ["za",null,null,null].
  const name = JSON.stringify([tenant, lags, hoursAhead, isMember]);
  const place = places.get(name) ?? openPlace(tenant, row);
  // The promise is kept, not its result, so that a second caller waits for the same opening. If it
  // fails, later tests with this key fail with the same error.
  places.set(name, place);
  return place;
}

// Two countries may run side by side, but the tests within one take turns, because they can share
// a customer.
describe('A payment that is approved late', { concurrency: 2 }, () => {
  for (const { tenant, country } of journeys) {
    describe(country, { concurrency: 1 }, () => {
      for (const row of rows.filter((one) => one.in.includes(tenant)))
        test(`${country}: who ${row.does} pays once`, async () => {
          const place = await placeFor(tenant, row);
          await play(place, row).catch(async (error: unknown) => {
            await place.stage.customer.visit.photograph(`failed-late-${tenant}`);
            throw error;
          });
        });
    });
  }
});

test('South Africa: who has closed the bank’s page without a network is led to their order from Home', async () => {
  const place = await placeFor('za', {});
  const { customer } = place.stage;
  const { page, server } = customer.visit;
  const approve = await goToBank(place);
  assert.ok((await approve()).ok);
  const faults = server.memory.of(newFaults);
  // The network goes after the approval, so the bank has the payment while the app cannot ask
  // about its order. It stays away until the list is emptied at Home.
  faults.push({ match: '/ordering/', cutOff: true, times: Infinity });
  await shown(page, 'btn-closePayment').click();
  await page.getByText("We can't tell yet").waitFor();
  await customer.take({
    name: 'to Home',
    moves: [{ id: 'btn-tabIcon', name: 'Home' }],
    isDone: ({ path }) => path === '/',
  });
  faults.length = 0;
  await shown(page, 'txt-pickupOrderId').waitFor({ timeout: 60_000 });
  assert.deepEqual([paidOrders(server).length, chargesOf(server).length], [1, 1]);
});

test('an order that the store refuses after its basket was forgotten is told of once', async () => {
  const here = await visit({
    path: menuOfStore('AU101'),
    prepare: ({ memory }) => Object.assign(memory.of(newKeyOverrides), shortWait),
  });
  const { page, server } = here;
  const failed = page.getByText('Your order did not go through').filter({ visible: true });
  await addDish(page);
  await openCheckout(page);
  await signInAtCheckout(page);
  // The order's fate has to be set before the payment that creates the order.
  await control(here, 'order-settings', { nextFate: 'never-answered' });
  await payByCard(page);
  await page.getByRole('button', { name: 'Keep shopping' }).click();
  const [{ facts }] = paidOrders(server);
  await control(here, `orders/${facts.id}`, { action: 'till-refused' });
  // With the basket gone, "Back to cart" has nothing to bring back, and the customer is told why.
  forgetBasket(server, facts.basketId);

  await openHomeTab(page);
  await failed.waitFor();
  await shown(page, 'btn-unsettledOrder').click();
  await page.getByRole('button', { name: 'Back to cart' }).click();
  await page.getByText('It was kept for too long').waitFor();
  await here.photograph('order-refused-late');
  await page.getByRole('button', { name: 'Close', exact: true }).last().click();
  await page.getByTestId('txt-yourCartEmpty').waitFor();
  await openHomeTab(page);
  // Home has to be there first: the message would also be absent from a page that is still
  // loading.
  await page.getByTestId('list-home').waitFor();
  await failed.waitFor({ state: 'detached' });
});
