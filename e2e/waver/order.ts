import type { FastifyInstance } from 'fastify';

import type { BasketLine } from '../../app/records/basket';
import en from '../../app/utils/language/ownTexts/en.json';
import fr from '../../app/utils/language/ownTexts/fr.json';
import ja from '../../app/utils/language/ownTexts/ja.json';
import th from '../../app/utils/language/ownTexts/th.json';
import { storeTime } from '../../backend/availability/clock';
import type { OrderFacts } from '../../backend/orders/book';
import { newPayments } from '../../backend/payments/book';
import type { TenantCode } from '../../backend/shared/tenants';
import { paidOrders } from '../journeys/books';
import type { Screen, Target } from '../journeys/screen';
import { serviceNames } from '../journeys/steps';

/* What a screen shows about an order, and whether the paid order is the same. */

export type Fact =
  | 'order type'
  | 'store'
  | 'address'
  | 'flat'
  | 'time'
  | 'instructions'
  | 'note'
  | 'hand-over'
  | 'tip'
  | 'table'
  | 'plate'
  | 'lines'
  | 'count'
  | 'gift cards'
  | 'total';

/** The screen's texts. Facts that it does not show are missing; an empty field is "". */
export type Said = Partial<Record<Fact, string>>;

const fields: Partial<Record<Fact, RegExp>> = {
  flat: /^(txt-additionalAddressFloor|AddressView)$/,
  instructions: /^txt-deliveryInstructionsOptional$/,
  note: /^input-deliveryNote$/,
  table: /^tableNumberInput$/,
  plate: /^input-carPlate$/,
};

/** The fact for which a field stands. */
export const factOfField = (id: string) =>
  (Object.keys(fields) as Fact[]).find((fact) => fields[fact]?.test(id));

const written: [Fact, Target][] = [
  ...Object.entries(fields).map(([fact, id]): [Fact, Target] => [fact as Fact, { id }]),
  ['order type', { id: /^txt-(localisationDisposition|dispositionName|dispositionInfo)$/ }],
  ['store', { id: /^txt-(restaurantName|checkoutstoreName)$/ }],
  ['address', { id: /^txt-(deliveryAddress|checkoutAddress)$/ }],
  [
    'time',
    {
      id: /^txt-(dispositionSchedulingTime|disposition(ASAP|TimeFormat|DateFormat)|checkoutdispalyTime)$/,
    },
  ],
  ['time', { id: 'btn-scheduledTime' }],
  ['count', { id: /^(btn-checkoutitem|txt-cartItemsCount)$/, within: 'view-orderSummary' }],
  ['total', { id: 'txt-checkoutTotalValue', within: 'view-orderSummary' }],
  ['total', { id: 'amount' }],
];

const paidService: Record<string, string> = {
  pickup: 'Pickup',
  delivery: 'Delivery',
  'dine-in': 'Dine in',
};

const serviceIn = (text: string) =>
  (Object.keys(serviceNames) as (keyof typeof serviceNames)[]).find((name) =>
    serviceNames[name].test(text),
  );

/** The number and the name of each line. */
function linesOf(screen: Screen): string | undefined {
  const names = screen.all({ id: 'txt-cartProductName', within: 'cart-line' });
  const counts = screen.all({ id: 'txt-cartItemQuantity', within: 'cart-line' });
  if (names.length === 0 || names.length !== counts.length) return undefined;
  return names.map(({ text }, place) => `${counts[place].text} × ${text}`).join(' + ');
}

export const CHECKOUT = '/Checkout';
export const TIME_PAGE = '/ModalScheduledDelivery';

export function read(screen: Screen): Said {
  const said: Said = {};
  for (const [fact, target] of written) {
    const [thing] = screen.all(target);
    if (thing) said[fact] = thing.text;
  }
  // For deliveries, the bar of the menu shows the address in place of the store.
  const [place] = screen.all('txt-dispositionRestaurantName');
  if (place)
    said[serviceIn(said['order type'] ?? '') === 'delivery' ? 'address' : 'store'] = place.text;
  const lines = linesOf(screen);
  if (lines) said.lines = lines;
  if (screen.path === CHECKOUT) {
    const [tip] = screen.all('btn-driverTip').filter(({ isOn }) => isOn);
    if (tip) said.tip = tip.text;
    const [handOver] = screen.all({ id: /^radio-button-\d$/ }).filter(({ isOn }) => isOn);
    if (handOver) said['hand-over'] = handOver.id;
    const cards = screen.all({ id: 'txt-appliedDiscount', within: 'view-orderSummary' });
    if (said.total) said['gift cards'] = String(sumOf(cards.map(({ text }) => digits(text))));
  }
  return said;
}

/** The number of dishes in the lines of a cart. */
export const countIn = (lines: string) =>
  String(lines.split(' + ').reduce((sum, line) => sum + parseInt(line, 10), 0));

const digits = (text: string) => text.replace(/\D/g, '');
const sumOf = (numbers: string[]) => numbers.reduce((sum, number) => sum + Number(number), 0);
/** Japanese has no spaces, so each character counts as a word. */
const words = (text: string): string[] =>
  text
    .toLowerCase()
    .replace(/\p{Script=Han}/gu, ' $& ')
    .match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/** Services may write either in an address. */
const shortWords = { street: 'st', road: 'rd', avenue: 'ave', ถนน: 'ถ.' };
const wordsOfPlace = (address: string): string[] =>
  words(
    Object.entries(shortWords).reduce(
      (text, [word, short]) => text.replaceAll(word, short),
      address.toLowerCase(),
    ),
  );
const holdsAll = (address: string, part: string) => {
  const all = wordsOfPlace(address);
  return wordsOfPlace(part).every((word) => all.includes(word));
};

/** Minutes since midnight or noon, because a range may have "pm" only at its end. */
function minutesIn(text: string): number | undefined {
  const [, hours, minutes] = /(\d+):(\d\d)/.exec(text) ?? [];
  return hours === undefined ? undefined : (Number(hours) * 60 + Number(minutes)) % 720;
}

/** A percentage stays the same while its amount changes with the food. "Not now" means no tip. */
function isSameTip(one: string, other: string): boolean {
  const shares = [one, other].map((text) => /^\d+(?=%)/.exec(text)?.[0]);
  if (shares[0] && shares[1]) return shares[0] === shares[1];
  const [amount, paid] = [one, other].map((text) => Number(digits(text.replace(/^\d+%/, ''))));
  return amount === paid;
}

/** The number and name of each dish, whatever their order. */
const dishesIn = (lines: string) =>
  lines
    .split(' + ')
    .map((line) => words(line).join())
    .sort()
    .join(' ');

/** Whether two texts mean the same. Some screens shorten addresses and names. */
export function isSame(fact: Fact, one: string, other: string): boolean {
  if (fact === 'order type') return serviceIn(one) === serviceIn(other);
  if (fact === 'time') return minutesIn(one) === minutesIn(other);
  if (fact === 'tip') return isSameTip(one, other);
  if (fact === 'total' || fact === 'count') return digits(one) === digits(other);
  // The app takes the blanks out as they are typed.
  if (fact === 'plate') return one.replaceAll(' ', '') === other.replaceAll(' ', '');
  if (fact === 'address') return holdsAll(one, other) || holdsAll(other, one);
  if (fact === 'lines') return dishesIn(one) === dishesIn(other);
  return words(one).join() === words(other).join();
}

export const nameOfDish = ({ item }: Pick<BasketLine, 'item'>): string =>
  item.dname?.[0]?.value ?? item.name;

const NO_FOOD = /utensil|bag|donation|lumen/i;

/** The paid order in the words that the screens use. */
function paidAs(facts: OrderFacts, tenant: TenantCode): Said {
  const { deliveryAddress: place, requestedDateTime: time, service } = facts;
  const lines = place?.addressLines ?? [];
  // In Japan the first line is the prefecture.
  const [flat, street] = tenant === 'jp' ? [undefined, lines] : [lines[0] ?? '', lines.slice(1)];
  const food = facts.foodLines.filter(
    ({ item }) => !item.isPaperBag && !item.utensilType && !NO_FOOD.test(`${item.id} ${item.name}`),
  );
  const isDelivery = service === 'delivery';
  return {
    'order type': paidService[String(service)],
    store: facts.store?.name,
    ...(isDelivery && { address: street.join(' '), flat }),
    time: time?.isForNow
      ? 'ASAP'
      : storeTime(time?.futureDateTime ?? 0, tenant).format('HH:mm (D MMMM)'),
    instructions: facts.instruction ?? '',
    ...(isDelivery && {
      note: facts.checkInSummary ?? '',
      'hand-over': `radio-button-${facts.isContactless ? 1 : 0}`,
    }),
    tip: String(facts.driverTippingCharge ?? 0),
    table: String(facts.tableNumber ?? ''),
    plate: facts.collectionPoint?.carNumber ?? '',
    lines: food.map((line) => `${line.quantity} × ${nameOfDish(line)}`).join(' + '),
    count: String(food.reduce((sum, { quantity }) => sum + quantity, 0)),
    'gift cards': String(facts.paymentDiscountTotal ?? 0),
    total: String(facts.total),
  };
}

/** Whether the app says this, in whichever language and about whatever. */
const isSentence = (text: string, key: keyof typeof en): boolean =>
  [en, fr, ja, th].some((texts) =>
    texts[key].split(/\{\{\w+\}\}/).every((part) => text.includes(part)),
  );

/** Whether the app tells of a higher price. */
export const tellsPrice = (text: string): boolean =>
  isSentence(text, 'orderHasPrice') || isSentence(text, 'orderHasCard');

/** Whether the app tells that not everything could be put into a new basket. */
export const tellsLoss = (text: string): boolean => isSentence(text, 'cartRenewedDescription');

/** Sentences with which the app reports changes of an order, and the facts that they are about. */
const sentences: Partial<Record<keyof typeof en, Fact>> = {
  cartRenewedDescription: 'lines',
  orderLacksDish: 'lines',
  orderHasDish: 'lines',
  orderHasTime: 'time',
  timeNotKept: 'time',
  orderHasAddress: 'address',
};
const changes = Object.entries(sentences).map(([key, fact]) => ({
  fact,
  isIn: (text: string) => isSentence(text, key as keyof typeof en),
}));

/** The facts that have changed, according to the sentences on a screen. */
export const changedOn = (screen: Screen): Fact[] =>
  screen
    .all({ id: /^txt-(newPrice|inlineAlert|errorDescription)$/ })
    .flatMap(({ text }) => changes.filter(({ isIn }) => isIn(text)).map(({ fact }) => fact));

/** What a customer has confirmed with their last press. */
export interface Agreed {
  said: Said;
  /** The order may cost less: a lower price is not confirmed again. */
  mayCostLess: boolean;
  /** What was changed later, but perhaps in time. The order may follow it. */
  since?: Said;
}

const numbersIn = (text: string): string[] => text.match(/\d+/g) ?? [];

/** Whether all numbers of an address are in the other one: those of the house, and of a room in Japan. */
const isDoorAt = (address: string, place: string): boolean =>
  numbersIn(address).every((number) => numbersIn(place).includes(number));

function isPaid(
  fact: Fact,
  text: string,
  { basketTotal, driverTippingCharge: tip = 0, deliveryAddress: place }: OrderFacts,
  paid: string,
  { mayCostLess }: Agreed,
): boolean {
  if (fact === 'address') {
    const whole = [...(place?.addressLines ?? []), place?.pinCode].join(' ');
    return isSame(fact, text, paid) && isDoorAt(paid, text) && isDoorAt(text, whole);
  }
  const isLess = Number(digits(paid)) <= Number(digits(text));
  if ((fact === 'total' || fact === 'gift cards') && mayCostLess) return isLess;
  // The service itself may ask for less than the basket, whose price was confirmed.
  const isPriceOfBasket = fact === 'total' && Number(digits(text)) === basketTotal + tip;
  return isSame(fact, text, paid) || (isPriceOfBasket && isLess);
}

/** The first difference between the paid orders and the confirmed ones, compared in their order. */
export function differenceOf(server: FastifyInstance, tenant: TenantCode, agreed: Agreed[]) {
  const orders = paidOrders(server);
  const payments = [...server.memory.of(newPayments).values()];
  const charges = payments.filter(({ status }) => status === 'success');
  // Gift cards may pay for all.
  const charged = orders.filter(({ facts }) => facts.total > 0);
  if (orders.length !== agreed.length || charges.length !== charged.length)
    return {
      fact: 'orders',
      confirmed: `${agreed.length} orders, each with a charge`,
      is: `${orders.length} orders, charges for ${charges.map(({ orderId }) => orderId).join(', ')}`,
    };
  for (const [place, { facts }] of orders.entries()) {
    const paid = paidAs(facts, tenant);
    if (paid.address !== undefined && !/\d/.test(`${paid.flat} ${paid.address}`))
      return { fact: 'house', confirmed: 'a delivery', is: paid.address };
    const { said, since = {} } = agreed[place];
    for (const [fact, text] of Object.entries(said) as [Fact, string | undefined][]) {
      const is = paid[fact];
      if (text === undefined || is === undefined) continue;
      if (![text, since[fact]].some((one = text) => isPaid(fact, one, facts, is, agreed[place])))
        return { fact, confirmed: text, is };
    }
    const charge = charges.find(({ orderId }) => orderId === facts.id);
    if ((charge?.amount ?? 0) !== facts.total)
      return { fact: 'charge', confirmed: paid.total, is: String(charge?.amount) };
  }
  return undefined;
}
