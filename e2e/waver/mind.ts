import { isSetback, type Move } from '../journeys/moves';
import type { Screen, Thing } from '../journeys/screen';
import type { KnownPrices } from './knownPrices';
import {
  type Agreed,
  changedOn,
  CHECKOUT,
  countIn,
  type Fact,
  factOfField,
  isSame,
  read,
  type Said,
  TIME_PAGE,
} from './order';

/** The app shows or does something else than the customer has confirmed. */
export class Difference extends Error {
  constructor(
    readonly fact: string,
    readonly confirmed: string,
    readonly is: string,
    readonly where: string,
  ) {
    super(`${fact}: "${confirmed}" was confirmed, ${where} "${is}"`);
  }
}

/** Facts that an order has from its start. */
const basics: Fact[] = ['order type', 'store', 'address', 'flat', 'time'];

/** Facts that are chosen at the checkout with a press. */
const picked: Fact[] = ['tip', 'hand-over'];
/** Facts that are typed or chosen at the checkout, and stay with the order. */
const typed: Fact[] = [...picked, 'instructions', 'note', 'table', 'plate'];

/** Which facts may change after a press on which button. All others must stay. */
const choices: [RegExp, Fact[]][] = [
  [/^btn-(dispositionType|homeOrderType|reorder|favOrderAgain|heroOrderNow|Promos|vyn)/, basics],
  // If there is a tab for deliveries, the menu's tab is for all other orders.
  [/^btn-tabIcon$/, ['order type']],
  [/^btn-(orderNow|useThisAddress|suggestion|startOrder|confirm)/, ['store', 'address', 'flat']],
  // The second button appears where the kitchen can't keep the chosen time.
  [/^btn-(render|rescheduleOrder$)/, ['time']],
  [/^txt-additionalAddressFloor$/, ['flat']],
];

/** Buttons that start an order; the last one only in countries that don't ask for a time. */
const STARTS = /^btn-(dispositionConfirm|orderNow)$/;
export const CONFIRMS = /^btn-(placeOrder|payNow|addPaymentMethod|cartCheckout)$/;

/** Buttons that may start another order without asking again. */
const MAY_START =
  /^btn-(startOrder.*Address|useThisAddress|confirm(Location)?|reorder|favOrderAgain)$/;

/** Closing a question such as "Your cart will be emptied" starts nothing. */
const PUTS_AWAY = /^btn-(close|goBack|modalCancel|.*Close)$/;

const timePassed = {
  id: 'txt-orderTypeErrorMsg',
  text: /time has passed|heure est passée|時間は過ぎました|เวลานั้นผ่านไปแล้ว/,
};

/** Pages that show the present order, without a choice that is still open. */
const SHOWS_ORDER = /^\/(menu|PDP|ProductCustomization|cart|Checkout)$/;

/** Remembers what was confirmed, and throws a `Difference` if the app shows something else. */
export class Mind {
  confirmed: Said = {};
  /** An order that was confirmed, but not yet seen on one of its pages. */
  private awaited?: Said;
  /** Facts that were chosen anew, but not confirmed. */
  private readonly open = new Set<Fact>();
  /** It is unknown whether the last confirmation arrived. The next page shows it. */
  private isUnsure = false;
  /** "As soon as possible" was asked for. A lost answer lets the app show it only later. */
  private mayBeNow = false;
  /** These two before a store was chosen. They count again if that did not start an order. */
  private before?: { awaited?: Said; isUnsure: boolean };
  /** The order type that was chosen on the way to a store. */
  private orderType?: string;
  private flat?: string;
  /** Changes from outside that the customer need not confirm: lower prices, more dishes. */
  mayCostLess = false;
  mayHoldMore = false;
  /** Nobody but the customer takes the food out of the cart. */
  private isSureOfFood = false;

  /** So it was when the phone was taken up again. The basket may no longer tell. */
  private isTimeOver = false;

  /**
   * @param hasMissedTime whether the order's time is over
   * @param flats what was typed at the checkout for each address. The next order to it has the same.
   */
  constructor(
    private readonly hasMissedTime: () => boolean,
    private readonly flats: Map<string | undefined, string>,
    readonly prices: KnownPrices,
  ) {}

  press(thing: Thing, screen: Screen, move: Move): void {
    const { id, text } = thing;
    if (isSetback(move) || PUTS_AWAY.test(id) || move.name === 'keep the order') this.turnAway();
    if (/^btn-(dispositionType|homeOrderType)/.test(id)) this.orderType = text;
    // A past order has its own.
    if (/^btn-(reorder|favOrderAgain)$/.test(id)) this.orderType = undefined;
    if (id === 'btn-suggestionDescription') this.flat = '';
    if (/^btn-confirm(Location)?$/.test(id)) this.flat = read(screen).flat ?? '';
    if (MAY_START.test(id)) this.isUnsure = true;
    // The cart can also be changed while the checkout is opening, which then shows the result.
    if (/^btn-cart(Item(In|De)crease|Remove|Edit)$/.test(id)) this.confirmed.lines = undefined;
    // If the chosen time has passed, this button chooses another one without asking.
    if (id === 'btn-orderAsap') {
      this.confirmed.time = undefined;
      this.mayBeNow = true;
      this.isTimeOver = false;
    }
    if (/^radio-button-/.test(id)) this.confirmed['hand-over'] = undefined;
    if (id === 'btn-driverTip') this.confirmed.tip = undefined;
    if (
      STARTS.test(id) ||
      /^btn-(cart(ItemDecrease|Remove)|reorder|accountUserStatus|confirmSignOut)/.test(id)
    )
      this.isSureOfFood = false;
    if (STARTS.test(id)) {
      this.mayBeNow = false;
      this.start(thing, screen);
      // On the way to another store, the page of its time offers "as soon as possible" first.
      if (screen.path === TIME_PAGE) this.isTimeOver = false;
    }
    if (CONFIRMS.test(id)) {
      const untold = this.prices.press(screen);
      if (untold) throw new Difference('price', untold.knows, untold.is, 'without a word, it was');
      const said = read(screen);
      this.listen(screen);
      // The order has just been started, and this is the first time that the customer sees it.
      if (this.awaited || this.isUnsure) this.confirmed = without(this.confirmed, basics);
      this.compare(said, 'when it was confirmed again, the screen said');
      this.confirmed = { ...without(this.confirmed, typed), ...said };
      // The checkout only counts the dishes. If its number differs, the cart's list is outdated.
      const { lines, count } = this.confirmed;
      if (this.mayHoldMore && lines && count && !isSame('count', count, countIn(lines)))
        this.confirmed.lines = said.lines;
    }
    for (const [pressed, facts] of choices)
      if (pressed.test(id)) facts.forEach((fact) => this.open.add(fact));
  }

  /** Texts that are typed on other pages count only when the order is started. */
  type({ id }: Thing, screen: Screen, text: string): void {
    const field = screen.path === CHECKOUT && factOfField(id);
    if (field) this.confirmed[field] = text;
    if (field === 'flat') this.flats.set(read(screen).address, text);
  }

  /** Called when the customer goes back, reloads the page or closes a message. */
  turnAway(): void {
    this.isUnsure ||= this.awaited !== undefined;
  }

  /** The app has ended, and with it what was typed. */
  startAnew(): void {
    this.confirmed = without(this.confirmed, [...typed, 'flat']);
  }

  /** The phone has lain aside. What was typed for an order is gone if the app was closed. */
  comeBack(isClosed: boolean, hasFood: boolean, hasMissedTime: boolean): void {
    if (isClosed) this.startAnew();
    this.prices.comeBack();
    this.isSureOfFood = hasFood;
    this.isTimeOver ||= hasMissedTime;
    // Other hours have other prices.
    this.mayCostLess = true;
  }

  /** The session has ended by itself: what was typed is gone, and for a delivery the address. */
  loseSession(hasFood: boolean): void {
    this.confirmed = without(this.confirmed, [...typed, ...basics]);
    this.isSureOfFood = hasFood;
  }

  /** Called for each screen that no longer changes. */
  watch(screen: Screen): void {
    if (this.isSureOfFood && screen.has('txt-yourCartEmpty'))
      throw new Difference('lines', 'a cart with food', 'empty', `${screen.path} is`);
    // If the app asks for the time next, choosing the store has not started an order yet.
    if (screen.path === TIME_PAGE && this.before) {
      ({ awaited: this.awaited, isUnsure: this.isUnsure } = this.before);
      this.before = undefined;
    }
    // Whoever then chooses no other time orders for now.
    if (screen.path === TIME_PAGE && screen.has(timePassed)) this.mayBeNow = true;
    if (!SHOWS_ORDER.test(screen.path)) return;
    this.prices.watch(screen);
    this.before = undefined;
    const said = read(screen);
    // No choice is open on these pages: choices without a confirmation must have changed nothing.
    this.open.clear();
    this.listen(screen);
    if (this.awaited) this.follow(this.awaited);
    if (this.isUnsure) this.confirmed = without(this.confirmed, basics);
    else this.compare(said, `${screen.path} says`);
    for (const fact of [...basics, ...picked]) this.confirmed[fact] ??= said[fact];
    this.awaited = undefined;
    this.isUnsure = false;
  }

  get agreed(): Agreed {
    return { said: { ...this.confirmed }, mayCostLess: this.mayCostLess };
  }

  /** A customer who is told of a change and goes on agrees to it. */
  private listen(screen: Screen) {
    for (const fact of changedOn(screen)) this.confirmed[fact] = undefined;
  }

  /** Another time leaves everything else unchanged. Another place does not. */
  private follow(order: Said) {
    const isElsewhere = (['order type', 'store', 'address'] as const).some((fact) => {
      const [now, then] = [order[fact], this.confirmed[fact]];
      return now !== undefined && then !== undefined && !isSame(fact, then, now);
    });
    const kept = without(this.confirmed, isElsewhere ? [...basics, ...typed] : basics);
    this.confirmed = { ...kept, ...order };
    // This was for one order only. The next one may keep what is typed at the checkout.
    this.flat = undefined;
  }

  private start(thing: Thing, screen: Screen) {
    const isTimed = screen.path === TIME_PAGE;
    this.before = isTimed ? undefined : { awaited: this.awaited, isUnsure: this.isUnsure };
    this.isUnsure = false;
    if (isTimed) {
      this.awaited = read(screen);
      // If the time was missed, or the store can't keep it, the page proposes another one.
      this.listen(screen);
      if (this.hasMissedTime()) this.confirmed.time = undefined;
      this.compare(this.awaited, 'the page of its time says');
    } else {
      const card = screen.all(thing.id).indexOf(thing);
      const store = screen.all('txt-storeName')[card]?.text;
      // Another order may still be starting, so it is unknown which of the two will be made.
      this.isUnsure = this.awaited !== undefined;
      this.awaited = { 'order type': this.orderType, store };
    }
    this.awaited.flat ??= this.flat;
  }

  private compare(said: Said, where: string) {
    for (const fact of [...basics, ...typed]) {
      const [now, then] = [said[fact], this.confirmed[fact]];
      if (now === undefined || then === undefined || this.open.has(fact)) continue;
      if (fact === 'flat' && then === '' && this.flats.get(said.address) === now) {
        this.confirmed.flat = now;
        continue;
      }
      // Until somebody asks for another time, pages show the one that has passed, or none.
      if (fact === 'time' && (this.isTimeOver || (this.mayBeNow && isSame(fact, now, 'ASAP')))) {
        this.confirmed.time = now;
        continue;
      }
      if (!isSame(fact, then, now)) throw new Difference(fact, then, now, where);
    }
  }
}

const without = (said: Said, facts: Fact[]): Said =>
  Object.fromEntries(Object.entries(said).filter(([fact]) => !facts.includes(fact as Fact)));

/** Without what is chosen for one order only, at its checkout. */
export const withoutTyped = (said: Said): Said => without(said, typed);
