import type { IncomingMessage } from 'node:http';

import type { FastifyInstance } from 'fastify';

import { nowInSeconds } from '../../backend/baskets/kept';
import { newLateness } from '../../backend/control/lateness';
import { areasOf } from '../../backend/places/gazetteer';
import { type TenantCode, tenantCodes } from '../../backend/shared/tenants';
import { nameOfCall } from '../faults/calls';
import { paidOrders } from '../journeys/books';
import type { Customer, Step } from '../journeys/customer';
import { isWaiting, type Move, nameOf, thingOf } from '../journeys/moves';
import type { Screen, Thing } from '../journeys/screen';
import { buildProduct, pay, serviceNames, tabs, toOrder } from '../journeys/steps';
import { type Journey, journeys, MEAL } from '../journeys/table';
import { Dice } from './dice';
import { KnownPrices } from './knownPrices';
import { LeftOrder } from './leftOrder';
import { countInCart, LeftPayment } from './leftPayment';
import { Difference, Mind } from './mind';
import { type Agreed, CHECKOUT, differenceOf } from './order';
import { addresses, areas, type Whim, whims } from './whims';
import {
  approval,
  basketInHand,
  foodOf,
  isAt,
  isSoldOut,
  type KeptBasket,
  newOutage,
  OUTAGE,
  SOLD_OUT,
  type Turn,
  turns,
} from './world';

/** A whim of the customer or a change from outside, and after which regular move it happened. */
export interface Had {
  whim?: number;
  turn?: string;
  /** Identifies the element, if several fit. */
  id?: string;
  text?: string;
  at?: number;
  types?: string;
  after: string;
}

export interface Walk {
  seed: number;
  tenant: TenantCode;
  /** Most walks begin at the checkout, with a meal in the basket. */
  from: 'start' | 'checkout';
  /** Repeats these whims instead of choosing new ones. */
  again?: Had[];
  /** Whims and turns with these words in their name do not occur. */
  without?: string;
  /** Those with these words occur far more often. */
  often?: string;
}

export interface Outcome extends Omit<Walk, 'again'> {
  /** The kind of fault, without details, so that equal faults can be grouped. */
  fault?: string;
  message?: string;
  had: Had[];
  /** All moves in order. Whims and changes from outside are in capitals. */
  story: string[];
  /** Messages of the app about the order. */
  heard?: string[];
}

const SAYS = /^txt-(newPrice|inlineAlert|rescheduleMsg)$/;

const MOST_MOVES = 150;
const MOST_TURNS = 4;
/** The share of customers for whom the phone ends the app while they are at the bank's. */
const LEAVING = 0.4;
const IN_TRAIN = 0.25;
/** How many times as often. */
const OFTEN = 30;

const COLLECTING = /^pickup-method-card/;

const DISTRICTS = '/ModalDeliveryAddressSearch';

const PAYS = /placeOrder|payNow|continueToPay|confirmTender/;

const isAfter = (name: string) => (_: Screen, made: string[]) => made.at(-1) === name;

/** Japan's addresses are chosen by postal code and district. Only the house number is typed. */
export function namingDistrict({ tenant, service, place }: Journey): Move[] {
  const [house, district] = place.split(' ');
  const area = areasOf(tenant).find(({ name }) => district?.startsWith(name.local));
  if (tenant !== 'jp' || service !== 'delivery' || !area) return [];
  const when = ({ path }: Screen) => path === DISTRICTS;
  return [
    { id: 'txt-additionalFields', text: '', types: house, when },
    { id: 'btn-renderDropdownListItem', text: district, when },
    {
      id: 'btn-showDropdownListPicker',
      at: -1,
      when: (screen) => when(screen) && !screen.has('txt-additionalFields'),
    },
    { id: 'inputfield', types: area.postcode, when },
  ];
}

/** Japan's menu tab would offer a store to collect the food from: a delivery has a tab of its own. */
const stayingWithDelivery = ({ tenant, service }: Journey, moves: Move[]): Move[] =>
  tenant !== 'jp' || service !== 'delivery'
    ? moves
    : moves.map((move) => {
        if (move.name === tabs.menu.name) return { ...tabs.delivery, when: move.when };
        if (move.id !== 'inputfield' || move.when) return move;
        return { ...move, when: ({ path }) => path !== '/ModalStoreSelection' };
      });

/** An app that has not been told of full kitchens hears only at the press that the time is taken. */
const isTimeTaken = (screen: Screen) =>
  screen.has({ id: 'txt-inlineAlert', text: /at that time|à cette heure|この時間の|ในเวลานั้น/ });

const takingAnotherTime: Move[] = [
  { id: /^btn-(changeButton|dispositionChange)$/, name: 'another time', when: isTimeTaken },
  { id: 'btn-scheduledTime', name: 'see the times', when: isAfter('another time') },
  { id: 'btn-dispositionTimeChange', name: 'another time', when: isAfter('another time') },
  { id: /^btn-render(Time|OrderCapacity)$/, at: -1, when: isAfter('see the times') },
];

const storeClosed = /^(Store closed|Restaurant fermé|営業時間外です|ร้านปิดอยู่)$/;

const isAtClosedStore = (screen: Screen) =>
  screen.has('txt-dispositionOOS') || screen.has({ id: 'btn-pdpAddToOrder', text: storeClosed });

/** Dishes that are sold out come last in the cart, and have no quantity. */
const holdsSoldOut = (screen: Screen) =>
  screen.has({ id: 'txt-inlineAlert', within: 'cart-line' }) &&
  screen.all({ id: 'txt-cartItemQuantity', within: 'cart-line' }).length <
    screen.all('cart-line').length;

/** Some stores suggest a tip. An amount of one's own has to be typed. */
const lacksTip = (screen: Screen) =>
  !screen.all('btn-driverTip').some(({ isOn, text }) => isOn && /\d|Not now/.test(text));

const isTooLittle = (screen: Screen) =>
  screen.has({
    id: 'txt-inlineAlert',
    text: /^(Your order must|The minimum|Votre commande doit|La commande min|ご注文金額の範囲|最低注文|ยอดสั่งซื้อ(ต้องอยู่|ขั้นต่ำ))/,
  });

const isRefused = (screen: Screen) =>
  screen.all('btn-dispositionConfirm').some(({ isDisabled }) => isDisabled);

const WRAP = 'garden-wrap';

/** If the meal is sold out, the customer takes a wrap. */
function buildAny(journey: Journey, isOut: () => boolean): Move[] {
  const isMeal = ({ id, within }: Move) =>
    within === `card-${MEAL}` || id === 'btn-tabItemCategoryName';
  const wrap: Move[] = [
    { id: 'btn-plpAddToCart', within: `card-${WRAP}` },
    { id: 'card', within: `card-${WRAP}` },
    { id: 'btn-tabItemCategoryName', text: /^(Wraps|ラップ|แรป)/, chooses: true },
  ];
  return [
    ...wrap.map((move) => ({ ...move, when: isOut })),
    ...buildProduct(journey)
      .moves.filter(({ id }) => id !== 'btn-pdpAddToOrder')
      .map((move) => (isMeal(move) ? { ...move, when: () => !isOut() } : move)),
  ];
}

/** The moves of a customer who simply wants to eat now. */
export const roadOf = (journey: Journey, isOut: () => boolean): Move[] => [
  // The page that says that their sign-in has expired.
  { id: journey.guestPhone ? 'btn-firstButton' : 'btn-secondButton', name: 'go on signed out' },
  { id: COLLECTING, when: (screen) => !screen.all({ id: COLLECTING }).some(({ isOn }) => isOn) },
  { id: 'input-carPlate', text: '', types: 'YGA 04K' },
  { id: 'AddressView', text: '', types: 'Flat 5' },
  ...namingDistrict(journey),
  ...takingAnotherTime,
  // The store no longer takes orders, although it may still be the first in the list.
  { id: 'btn-orderNow', at: 1, when: isAfter('btn-findRestaurant') },
  { id: 'btn-applyCoupon' },
  { id: 'btn-cartItemIncrease', when: isTooLittle },
  { id: 'btn-cartRemove', at: -1, when: holdsSoldOut },
  { id: 'btn-modalSubmit', when: ({ path }) => path === CHECKOUT, name: 'back to the cart' },
  ...pay(journey)
    .moves.filter(({ name }) => name !== 'Cart')
    .map((move) => (move.id === 'btn-driverTip' ? { ...move, when: lacksTip } : move)),
  // A promotion that the customer can't use blocks the checkout, so they remove it. Another number of
  // dishes takes gift cards off, which the cart asks about.
  {
    id: 'btn-modalSubmit',
    when: (_, made) => /^btn-(removePromo|cartRemove|cartItemIncrease)$/.test(made.at(-1) ?? ''),
    mayRepeat: true,
  },
  { id: 'btn-removePromo', when: (screen) => screen.has('txt-viewDetailsReviewCondition') },
  { ...tabs.cart, text: /^\d+\D+$/, when: ({ path }) => path !== '/cart' },
  ...stayingWithDelivery(journey, buildAny(journey, isOut)),
  { id: 'btn-pdpAddToOrder', at: -1 },
  // The kitchen asks for a time.
  { id: /^btn-(orderAsap|rescheduleOrder)$/ },
  { id: /^btn-render(Time|OrderCapacity)$/ },
  // The first may be taken.
  { id: /^btn-render(Time|OrderCapacity)$/, at: -1 },
  { id: 'btn-scheduledTime' },
  // The store has closed meanwhile.
  { id: 'btn-findRestaurant' },
  { id: 'btn-changeButton', when: isAtClosedStore },
  { id: 'btn-restaurantChange', when: isRefused },
  // Not every country has the order type that they wanted.
  { id: 'btn-dispositionType', text: serviceNames.pickup },
  { id: /^btn-.*Close$/, at: -1 },
];

/** Leaves the page of an order, to start another one. */
const leaveOrder: Move[] = [
  {
    id: /^btn-(headerCloseToHome.*|close)$/,
    name: 'close',
    when: ({ path }) => /Summary|Tracking/.test(path),
  },
];

/** The same road again. The earlier order is left alone until the next one `isPaid`. */
export const toNextOrder = (road: Move[], isPaid: () => boolean): Move[] => [
  ...leaveOrder,
  ...road.map((move) => (toOrder.includes(move) ? { ...move, when: isPaid } : move)),
];

/** The order that the customer wants at first. */
function journeyOf(dice: Dice, tenant: TenantCode): Journey {
  const usual = journeys.find((journey) => journey.tenant === tenant)!;
  const service = dice.pick(['pickup', 'delivery', 'dine-in'] as const, 'service')!;
  const places = service === 'delivery' ? addresses(tenant) : areas(tenant);
  return {
    ...usual,
    service,
    place: dice.pick(places.slice(0, 3), 'place')!,
    isScheduled: false,
    guestPhone: dice.throw('guest') < 0.5 ? usual.guestPhone : undefined,
  };
}

const isPaidFor = (server: FastifyInstance, basket?: { id: string }): boolean =>
  paidOrders(server).some(({ facts }) => facts.basketId === basket?.id);

/** Whether this order was for a later time, which has passed. */
const isOver = ({ requestedDateTime: time }: KeptBasket): boolean =>
  !time.isForNow && time.futureDateTime <= nowInSeconds();

/** Whether the time of the present order is over. An order that is paid leaves none for the next one. */
function hasMissedTime(server: FastifyInstance): boolean {
  const basket = basketInHand(server);
  return isPaidFor(server, basket) || (basket !== undefined && isOver(basket));
}

/**
 * Makes some calls slow, always the same ones. For half of them the customer does not wait. Some customers
 * sit in a train, where all answers are late.
 */
function slowDown({ visit: { server }, traffic }: Customer, dice: Dice) {
  traffic.slowCall = undefined;
  const isInTrain = dice.throw('train') < IN_TRAIN;
  if (isInTrain) server.memory.of(newLateness).seed = String(dice.seed);
  const counts = new Map<string, number>();
  const listen = (request: IncomingMessage) => {
    const call = nameOfCall(server, request.method ?? '', request.url ?? '');
    if (!call) return;
    const count = (counts.get(call) ?? 0) + 1;
    counts.set(call, count);
    if (dice.throw('slow', call, count) > 0.12) return;
    const delayMs = Math.round(250 + 1250 * dice.throw('delay', call, count));
    // A service that is down answers at once.
    const hasOutage = server.memory.of(newOutage).which !== undefined;
    if (!isInTrain && !hasOutage) request.headers['x-fault'] = JSON.stringify({ delayMs });
    if (dice.throw('hurry', call, count) < 0.5) traffic.slowCall = request.url;
  };
  server.server.prependListener('request', listen);
  return () => server.server.off('request', listen);
}

type Named = { name?: string; id?: unknown };
const isNamed = ({ name, id }: Named, words?: string) =>
  words !== undefined && (name ?? String(id)).includes(words);

export const walkOf = (seed: number, tenant = tenantCodes[seed % tenantCodes.length]): Walk => ({
  seed,
  tenant,
  from: new Dice(seed).throw('from') < 0.2 ? 'start' : 'checkout',
});

/** Plays one customer, from the app's start to the payment. */
export async function walk(customer: Customer, task: Walk): Promise<Outcome> {
  const { seed, tenant, again } = task;
  const dice = new Dice(seed);
  const journey = journeyOf(dice, tenant);
  const { visit } = customer;
  const usual = pay(journey);
  const flats = new Map<string | undefined, string>();
  const newMind = () =>
    new Mind(() => hasMissedTime(visit.server), flats, new KnownPrices(visit.server));
  let mind = newMind();
  /** What was confirmed for the orders whose pages the customer has seen. */
  const earlier: Agreed[] = [];
  let leftPayment: LeftPayment | undefined;
  let leftOrder: LeftOrder | undefined;
  const had: Had[] = [];
  const onWhim = new Set<number>();
  const heard = new Set<string>();
  const left = again && [...again];
  const isLeftOut = (one: Named) => isNamed(one, task.without);
  const oftenness = (one: Named) => (isNamed(one, task.often) ? OFTEN : 1);
  const hasOutage = dice.throw('outage') < 0.5 && !isLeftOut({ name: OUTAGE });
  if (hasOutage) visit.server.memory.of(newOutage).which = dice.throw('service');
  /** Until the app has ended. Most of these customers' whims come afterwards. */
  let isLeaving =
    dice.throw('leaves') < LEAVING && whims.some((whim) => whim.leavesPayment && !isLeftOut(whim));
  let budget = (isLeaving ? 0 : 3) + Math.floor(dice.throw('budget') * (isLeaving ? 4 : 12));
  const speedUp = slowDown(customer, dice);
  customer.made = [];

  /** The moves of earlier orders. */
  const story: string[] = [];
  const turnNow = () => story.length + customer.made.length;
  const lastOnRoad = () => customer.made.findLast((_, place) => !onWhim.has(place)) ?? '';

  const isSettled = (screen: Screen) =>
    customer.traffic.isQuiet && !isWaiting(screen) && !PAYS.test(customer.made.at(-1) ?? '');
  const fits = ({ when, aside }: Partial<Whim>, screen: Screen) =>
    when?.(screen, customer.made) !== false && (!aside || isSettled(screen));

  function whimAgain(screen: Screen): Had | undefined {
    const [next] = left!;
    if (next?.after !== lastOnRoad() || next.turn) return undefined;
    const move = moveOf(next);
    const isPossible = move.does
      ? fits(whims[next.whim!], screen)
      : thingOf(move, screen, customer.made);
    return isPossible ? next : undefined;
  }

  function newWhim(screen: Screen): Had | undefined {
    const turn = turnNow();
    const possible = whims.filter(
      (whim) =>
        (!whim.needs || whim.needs in visit.page) &&
        !isLeftOut(whim) &&
        (whim.does ? fits(whim, screen) : thingsFor(whim, screen).length > 0),
    );
    const ends = possible.filter(({ leavesPayment }) => leavesPayment && isLeaving);
    const comes = dice.throw('whim', turn) < (mind.confirmed['order type'] ? 0.75 : 0.12);
    if (ends.length === 0 && (had.length >= budget || !comes)) return undefined;
    const fitting = ends.length > 0 ? ends : possible.filter((whim) => !whim.leavesPayment);
    const whim = dice.pick(
      fitting,
      `which ${turn}`,
      (one) => oftenness(one) * ((leftPayment && one.weightLater) ?? one.weight),
    );
    if (!whim) return undefined;
    const thing = whim.does ? undefined : dice.pick(thingsFor(whim, screen), `thing ${turn}`);
    const types = whim.typesOneOf && dice.pick(whim.typesOneOf(tenant), `text ${turn}`);
    const { id } = thing ?? {};
    const text = types === undefined ? thing?.text : undefined;
    return {
      whim: whims.indexOf(whim),
      id,
      text,
      at: thing && screen.all({ id, text }).indexOf(thing),
      types,
      after: lastOnRoad(),
    };
  }

  function turnAgain(possible: Turn[]): Turn | undefined {
    const [next] = left!;
    return next?.after === lastOnRoad()
      ? possible.find(({ name }) => name === next.turn)
      : undefined;
  }

  function newTurn(possible: Turn[]): Turn | undefined {
    const place = turnNow();
    if (possible.includes(approval) && dice.throw('bank', place) < 0.25) return approval;
    const isSpent = had.filter(({ turn }) => turn).length >= MOST_TURNS;
    if (isSpent || dice.throw('world', place) > 0.2) return undefined;
    return dice.pick(possible, `turn ${place}`, (turn) => oftenness(turn) * turn.weight);
  }

  /** Lets something change while the customer looks at the order. */
  customer.onScreen = async (screen) => {
    settle();
    if (isAt(screen, {})) screen.all({ id: SAYS }).forEach(({ text }) => heard.add(text));
    const basket = basketInHand(visit.server);
    if (!customer.traffic.isQuiet || !basket) return false;
    const isChecked = isWaiting(screen) || PAYS.test(customer.made.at(-1) ?? '');
    const possible = [approval, ...turns].filter(
      (turn) =>
        (turn === approval ? !isChecked : foodOf(basket).length > 0 && isAt(screen, turn)) &&
        (!turn.needs || turn.needs in visit.page) &&
        !isLeftOut(turn) &&
        turn.isDue?.(basket, visit.server) !== false,
    );
    const turn = left ? turnAgain(possible) : newTurn(possible);
    if (!turn) return false;
    mind.watch(screen);
    had.push({ turn: turn.name, after: lastOnRoad() });
    left?.shift();
    onWhim.add(customer.made.push(turn.name) - 1);
    mind.mayCostLess ||= turn.lowers ?? false;
    if (turn.addsCode) mind.prices.forget();
    mind.mayHoldMore ||= turn.adds ?? false;
    if (turn.signsOut) mind.loseSession(!isPaidFor(visit.server, basket));
    await turn.does(basket, visit);
    hearOfBank();
    return true;
  };

  /** What was confirmed until the bank has approved is about that order, and the next one is new. */
  function hearOfBank() {
    if (leftPayment?.isNews(mind.agreed)) [mind, leftOrder] = [newMind(), undefined];
  }

  let chosen: { had: Had; place: number; screen: Screen; basket?: KeptBasket } | undefined;
  /** Customers know for when they order, also after the back end has forgotten it. */
  let remembered: KeptBasket | undefined;
  /** Records a whim after it has been carried out. */
  function settle() {
    if (!chosen || customer.made[chosen.place] !== nameOf(moveOf(chosen.had))) return;
    had.push(chosen.had);
    left?.shift();
    onWhim.add(chosen.place);
    const { does, leavesPayment, aside } = whims[chosen.had.whim!];
    if (does) mind.turnAway();
    if (aside) {
      const { basket, screen } = chosen;
      const isOpen = basket && !isPaidFor(visit.server, basket);
      // A past order that was only looked at leaves its food in a basket that the app has dropped.
      const hasFood =
        isOpen === true && foodOf(basket).length > 0 && !screen.has('txt-yourCartEmpty');
      // The next order is for the same time as one that is paid, until that time has passed.
      const isLate = remembered !== undefined && isOver(remembered);
      leftOrder = new LeftOrder(
        isOpen ? basket : undefined,
        screen,
        mind.mayHoldMore,
        // Without food, nobody has missed anything: every page shows the new time.
        hasFood && isLate,
      );
      mind.comeBack(aside === 'closed', hasFood, isLate);
    }
    if (leavesPayment) {
      isLeaving = false;
      budget = had.length + 3 + Math.floor(dice.throw('more') * 6);
      leftPayment = new LeftPayment(visit.server, mind.agreed);
      mind.startAnew();
      hearOfBank();
    }
    chosen = undefined;
  }

  customer.whim = (screen) => {
    settle();
    leftOrder?.listen(screen);
    if (customer.traffic.isQuiet) {
      mind.watch(screen);
      leftPayment?.watch(screen);
      leftOrder?.watch(screen);
    }
    if (isDone(screen)) return undefined;
    const next = left ? whimAgain(screen) : newWhim(screen);
    const basket = basketInHand(visit.server);
    remembered = basket ?? remembered;
    chosen = next && { had: next, place: customer.made.length, screen, basket };
    return next && moveOf(next);
  };
  customer.onPress = (thing, screen, move) => {
    mind.press(thing, screen, move);
    leftPayment?.press(thing);
    leftOrder?.press(thing, screen);
  };
  customer.onTyped = (thing, screen, text) => mind.type(thing, screen, text);

  const agreedNow = () => leftPayment?.paid ?? mind.agreed;
  /** The page of an earlier order does not end the next one. */
  const isPaid = () => paidOrders(visit.server).length > earlier.length;
  /** Who is no longer signed in sees the order in outline. */
  const showsOrder = (screen: Screen) => usual.isDone(screen) || screen.has('txt-outlineStatus');
  const isDone = (screen: Screen) => showsOrder(screen) && (earlier.length === 0 || isPaid());
  const order: Step = {
    name: 'a wavering order',
    moves: roadOf(
      journey,
      () => had.some(({ turn }) => turn === SOLD_OUT) && !isSoldOut(visit.server, WRAP),
    ),
    mostMoves: MOST_MOVES,
    isDone,
    watch: usual.watch,
    audit: () => {
      const found = differenceOf(visit.server, tenant, [...earlier, agreedNow()]);
      const where = leftPayment?.paid ? 'paid after a late approval was' : 'paid was';
      if (found) throw new Difference(found.fact, found.confirmed ?? '', found.is, where);
      leftOrder?.audit();
    },
  };
  const nextOrder: Step = {
    ...order,
    name: 'another order',
    moves: toNextOrder(order.moves, isPaid),
  };

  const tell = () => {
    settle();
    return customer.made.map((name, place) => (onWhim.has(place) ? name.toUpperCase() : name));
  };
  const wholeStory = () => [...(hasOutage ? [OUTAGE.toUpperCase()] : []), ...story, ...tell()];
  async function take(step: Step) {
    story.push(...tell());
    onWhim.clear();
    chosen = undefined;
    customer.made = [];
    await customer.take(step);
  }

  /** What was added after the payment must be in the cart. The customer looks without any whims. */
  async function findAdded({ added }: LeftPayment) {
    const { onScreen, whim } = customer;
    Object.assign(customer, { onScreen: undefined, whim: undefined });
    let inCart = 0;
    await take({
      name: 'the cart afterwards',
      moves: [...leaveOrder, tabs.cart],
      isDone: (screen) => {
        inCart = countInCart(screen);
        return inCart > 0 || screen.has('txt-yourCartEmpty');
      },
    });
    Object.assign(customer, { onScreen, whim });
    if (inCart < added)
      throw new Difference('added', String(added), String(inCart), 'in the cart afterwards are');
  }

  try {
    await take(order);
    while (leftPayment?.paid || (earlier.length === 0 && dice.throw('hungry') < 0.15)) {
      if (leftPayment?.paid) await findAdded(leftPayment);
      earlier.push(agreedNow());
      [leftPayment, leftOrder] = [undefined, undefined];
      mind = newMind();
      await take(nextOrder);
    }
    if (visit.problems.length > 0) throw new Error(`An error was not caught: ${visit.problems[0]}`);
    return { ...task, had, story: wholeStory(), heard: [...heard] };
  } catch (error) {
    const { message } = error as Error;
    const fault =
      error instanceof Difference
        ? `${error.fact}, ${error.where}`
        : [message.split('\n')[0], ...(/^at \S+/m.exec(message) ?? [])].join(', ');
    return { ...task, had, story: wholeStory(), heard: [...heard], fault, message };
  } finally {
    speedUp();
  }
}

function thingsFor(whim: Whim, screen: Screen): Thing[] {
  const all = screen.all(whim);
  const meant = whim.at === undefined ? all : all.slice(whim.at).slice(0, 1);
  return meant.filter(({ isDisabled, isOn }) => !isDisabled && !(isOn && whim.chooses));
}

const moveOf = ({ whim = 0, id, text, at, types }: Had): Move => {
  const { does, name, when } = whims[whim];
  if (does) return { name, does, when };
  return { id, text, at, types, name: [id, types ?? text].filter(Boolean).join(' ').slice(0, 60) };
};
