import assert from 'node:assert/strict';

import type { FastifyInstance } from 'fastify';

import { storeTime } from '../../backend/availability/clock';
import { newBaskets, nowInSeconds } from '../../backend/baskets/kept';
import { priceBasket } from '../../backend/baskets/pricing';
import { allOrders, type OrderFacts } from '../../backend/orders/book';
import { withHold } from '../../backend/orders/clock';
import { currentStep, stepsOf } from '../../backend/orders/life';
import { goToStep, takeNextStep } from '../../backend/orders/steering';
import { stateOfPayment } from '../../backend/orders/payment';
import { validatedTotal } from '../../backend/otherManners/prices';
import { newPayments } from '../../backend/payments/book';
import type { Basket } from '../../app/records/basket';
import type { Customer } from './customer';
import { type Journey, MEAL, OPTION, QUANTITY } from './table';

/* Checks of the back end's data, and the store's part in a journey. */

/** Members also have past orders, but those were not paid here. */
export const paidOrders = (server: FastifyInstance) =>
  allOrders(server).filter((kept) => stateOfPayment(kept) === 'paid' && kept.paidAt);

/** Lets the store accept paid orders at once. After that, only `handOver` moves them on. */
export function acceptOrders(server: FastifyInstance): void {
  for (const kept of paidOrders(server)) {
    if (currentStep(kept).name === 'accepted') goToStep(kept, 'placed');
    kept.clock = withHold(kept.clock, true);
  }
}

/** At these steps the customer gets time to look at the screen. */
const MILESTONES = ['outForDelivery', 'ready', 'checkedIn'];
const LOOK_MILLIS = 1500;
/** How long the app may take to ask again and show the news. */
const NEWS_MILLIS = 10_000;

/** Moves the order on by one step. Returns false if it is over, or waits for the customer. */
export function handOver(server: FastifyInstance): boolean {
  const [kept] = paidOrders(server);
  const goesOn = () => stepsOf(kept).some(({ at }) => at > kept.clock.age);
  const sinceLast = Date.now() - kept.clock.since;
  if (!goesOn()) return sinceLast < NEWS_MILLIS;
  if (sinceLast < LOOK_MILLIS) return true;
  do takeNextStep(kept);
  while (goesOn() && !MILESTONES.includes(currentStep(kept).name));
  return true;
}

type Wish = Basket | OrderFacts;

function assertPlace({ service, store, deliveryAddress }: Wish, journey: Journey) {
  assert.deepEqual([service, store?.storeId], [journey.service, journey.storeId], 'Another store');
  if (service !== 'delivery') return;
  const lines = deliveryAddress?.addressLines?.join(' ') ?? '';
  const isChosen = journey.place.split(' ').every((word) => lines.includes(word));
  assert.ok(isChosen, `Another address: ${lines}`);
}

function assertTime({ requestedDateTime }: Wish, journey: Journey, { notes }: Customer) {
  assert.equal(!requestedDateTime?.isForNow, Boolean(journey.isScheduled), 'Another time');
  if (!journey.isScheduled) return;
  const time = storeTime(requestedDateTime?.futureDateTime ?? 0, journey.tenant);
  const tomorrow = storeTime(nowInSeconds() + 24 * 60 * 60, journey.tenant);
  const [slot = ''] = notes.pressed.slot.match(/\d+:\d\d/) ?? [];
  const isChosen = [time.format('HH:mm'), time.format('h:mm')].includes(slot);
  assert.ok(
    isChosen && time.date() === tomorrow.date(),
    `${time.format()} is not ${slot} tomorrow`,
  );
}

/** Bags and forks are added by themselves and are not counted as food. */
function assertFood({ foodLines = [] }: Pick<Basket, 'foodLines'>, quantity: number) {
  const meals = foodLines.filter(({ item }) => item.id === MEAL);
  assert.deepEqual(
    meals.map((line) => [line.quantity, JSON.stringify(line.item.modGrps).includes(`"${OPTION}"`)]),
    [[quantity, true]],
    `A line is lost or doubled: ${meals.map((line) => line.quantity)} for ${quantity}`,
  );
}

/** The cart shows the basket as it was read or validated last. */
function assertCart({ visit: { server } }: Customer, total: number, shown = NaN) {
  const totals = [total, validatedTotal(server, server.settings.tenantCode, total)];
  assert.ok(totals.includes(shown), `The cart said ${shown}, the basket costs ${total}`);
}

function basketInHand({ visit: { server } }: Customer) {
  const kept = [...server.memory.of(newBaskets).values()].at(-1);
  assert.ok(kept, 'There is no basket');
  return priceBasket(server, kept);
}

export function auditWish(customer: Customer, journey: Journey): void {
  const basket = basketInHand(customer);
  assertPlace(basket, journey);
  assertTime(basket, journey, customer);
}

export function auditBasket(customer: Customer, journey: Journey, quantity: number): void {
  auditWish(customer, journey);
  const basket = basketInHand(customer);
  assertFood(basket, quantity);
  if (quantity < QUANTITY) return;
  const { product = NaN, line, cart } = customer.notes.amounts;
  assert.equal(line, product * quantity, `The button said ${product}, the cart’s line ${line}`);
  assertCart(customer, basket.total, cart);
}

/** Checks that there is one order and one charge, as chosen, for the amount on all screens. */
export function auditOrder(customer: Customer, journey: Journey): void {
  const { server } = customer.visit;
  const orders = paidOrders(server);
  assert.equal(orders.length, 1, `${orders.length} orders are paid`);
  const [{ facts }] = orders;
  assertPlace(facts, journey);
  assertTime(facts, journey, customer);
  assertFood(facts, QUANTITY);

  const payments = [...server.memory.of(newPayments).values()];
  const charges = payments.filter(({ status }) => status === 'success').map(({ amount }) => amount);
  assert.deepEqual(charges, [facts.total], `Charged ${charges} for ${facts.total}`);
  const { told, amounts } = customer.notes;
  const { product, line, cart = facts.basketTotal, ...totals } = amounts;
  // The order may cost more or less than its basket.
  assertCart(customer, facts.basketTotal, cart);
  // Where it is made by the last press, nobody is told that it is cheaper.
  const isCheaper = facts.total < facts.basketTotal && totals.checkout === facts.basketTotal;
  if (isCheaper) delete totals.checkout;
  // A press may have told another price since.
  for (const [place, amount = facts.total] of Object.entries(totals))
    assert.ok(
      [amount, told].includes(facts.total),
      `The ${place} said ${amount}, the charge is ${facts.total}`,
    );
}

export function auditBasketAgain(customer: Customer, journey: Journey): void {
  const basket = basketInHand(customer);
  const [{ facts }] = paidOrders(customer.visit.server);
  assert.notEqual(basket.id, facts.basketId, 'The paid basket is in the cart');
  assertPlace(basket, journey);
  assertFood(basket, QUANTITY);
}
