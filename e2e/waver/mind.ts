import { isSetback, type Move } from '../journeys/moves';
import type { Screen, Thing } from '../journeys/screen';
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

/** The app says or does something else than the customer has confirmed. */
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

/** What belongs to an order from its start. */
const basics: Fact[] = ['order type', 'store', 'address', 'flat', 'time'];

/** What is chosen at the checkout by a press. */
const picked: Fact[] = ['tip', 'hand-over'];
/** What is typed or chosen at the checkout, and stays with the order. */
const typed: Fact[] = [...picked, 'instructions', 'note', 'table', 'plate'];

/** What may be another after a press. Everything else has to stay. */
const choices: [RegExp, Fact[]][] = [
  [/^btn-(dispositionType|homeOrderType|reorder|favOrderAgain|heroOrderNow|Promos|vyn)/, basics],
  // Beside a tab for deliveries, that of the menu is for all others.
  [/^btn-tabIcon$/, ['order type']],
  [/^btn-(orderNow|useThisAddress|suggestion|startOrder|confirm)/, ['store', 'address', 'flat']],
  // The second is asked for where the kitchen cannot keep the time.
  [/^btn-(render|rescheduleOrder$)/, ['time']],
  [/^txt-additionalAddressFloor$/, ['flat']],
];

/** The last makes an order at once where the country has no page for its time. */
const STARTS = /^btn-(dispositionConfirm|orderNow)$/;
const CONFIRMS = /^btn-(placeOrder|payNow|addPaymentMethod|cartCheckout)$/;

/** These may make another order without a further question. */
const MAY_START =
  /^btn-(startOrder.*Address|useThisAddress|confirm(Location)?|reorder|favOrderAgain)$/;

/** A question that is closed has started nothing, as "Your cart will be emptied". */
const PUTS_AWAY = /^btn-(close|goBack|modalCancel|.*Close)$/;

/** Here the order in hand is shown, and no choice is open any more. */
const SHOWS_ORDER = /^\/(menu|PDP|ProductCustomization|cart|Checkout)$/;

/** Keeps in mind what was confirmed, and notices where the app does not. */
export class Mind {
  confirmed: Said = {};
  /** Confirmed, but not yet seen on a page of the order. */
  private awaited?: Said;
  /** What they have chosen anew and not confirmed. */
  private readonly open = new Set<Fact>();
  /** The confirmation may not have arrived: the next page tells how things stand. */
  private isUnsure = false;
  /** How these two stood before a store was chosen that may not have started anything. */
  private before?: { awaited?: Said; isUnsure: boolean };
  /** Chosen on the way to a store. */
  private orderType?: string;
  private flat?: string;
  /** What a turn of the world has brought about, and no press agrees to in so many words. */
  mayCostLess = false;
  mayHoldMore = false;

  /** @param hasMissedTime whether the time that their order has is over */
  constructor(private readonly hasMissedTime: () => boolean) {}

  press(thing: Thing, screen: Screen, move: Move): void {
    const { id, text } = thing;
    if (isSetback(move) || PUTS_AWAY.test(id) || move.name === 'keep the order') this.turnAway();
    if (/^btn-(dispositionType|homeOrderType)/.test(id)) this.orderType = text;
    if (id === 'btn-suggestionDescription') this.flat = '';
    if (/^btn-confirm(Location)?$/.test(id)) this.flat = read(screen).flat ?? '';
    if (MAY_START.test(id)) this.isUnsure = true;
    // Also behind a checkout that is slow to open: there they see and confirm what it came to.
    if (/^btn-cart(Item(In|De)crease|Remove|Edit)$/.test(id)) this.confirmed.lines = undefined;
    // Where the chosen time has passed, this takes another one without a further question.
    if (id === 'btn-orderAsap') this.confirmed.time = undefined;
    // Who meets the rider needs no note at the door: "Hand it to me" empties its field in plain sight.
    if (id === 'radio-button-0' && !thing.isOn) this.confirmed.instructions = undefined;
    if (/^radio-button-/.test(id)) this.confirmed['hand-over'] = undefined;
    if (id === 'btn-driverTip') this.confirmed.tip = undefined;
    if (STARTS.test(id)) this.start(thing, screen);
    if (CONFIRMS.test(id)) {
      const said = read(screen);
      this.listen(screen);
      // An answer is under way, and this is their first look at the order that they have started.
      if (this.awaited || this.isUnsure) this.confirmed = without(this.confirmed, basics);
      this.compare(said, 'when it was confirmed again, the screen said');
      this.confirmed = { ...without(this.confirmed, typed), ...said };
      // The checkout names no dishes until it is asked, but it counts them: here the cart's are out of date.
      const { lines, count } = this.confirmed;
      if (this.mayHoldMore && lines && count && !isSame('count', count, countIn(lines)))
        this.confirmed.lines = said.lines;
    }
    for (const [pressed, facts] of choices)
      if (pressed.test(id)) facts.forEach((fact) => this.open.add(fact));
  }

  /** What is typed elsewhere holds only once the order is started. */
  type({ id }: Thing, screen: Screen, text: string): void {
    const field = screen.path === CHECKOUT && factOfField(id);
    if (field) this.confirmed[field] = text;
  }

  /** They have gone back, loaded the page again or closed a message. */
  turnAway(): void {
    this.isUnsure ||= this.awaited !== undefined;
  }

  /** At a screen that has come to rest. */
  watch(screen: Screen): void {
    // Where the time is asked next, choosing a store has started nothing yet.
    if (screen.path === TIME_PAGE && this.before) {
      ({ awaited: this.awaited, isUnsure: this.isUnsure } = this.before);
      this.before = undefined;
    }
    if (!SHOWS_ORDER.test(screen.path)) return;
    this.before = undefined;
    const said = read(screen);
    // Nothing is open here any more: what was chosen and not confirmed must have left no trace.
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
    return { said: this.confirmed, mayCostLess: this.mayCostLess };
  }

  /** Whoever goes on after they were told of a change agrees to it. */
  private listen(screen: Screen) {
    for (const fact of changedOn(screen)) this.confirmed[fact] = undefined;
  }

  /** A new time leaves everything else as it was; a new place does not. */
  private follow(order: Said) {
    const isElsewhere = (['order type', 'store', 'address'] as const).some((fact) => {
      const [now, then] = [order[fact], this.confirmed[fact]];
      return now !== undefined && then !== undefined && !isSame(fact, then, now);
    });
    const kept = without(this.confirmed, isElsewhere ? [...basics, ...typed] : basics);
    this.confirmed = { ...kept, ...order };
    // It was said for this order. The next one may keep what is typed for it at the checkout.
    this.flat = undefined;
  }

  private start(thing: Thing, screen: Screen) {
    const isTimed = screen.path === TIME_PAGE;
    this.before = isTimed ? undefined : { awaited: this.awaited, isUnsure: this.isUnsure };
    this.isUnsure = false;
    if (isTimed) {
      this.awaited = read(screen);
      // Another store then offers the next one.
      if (this.hasMissedTime()) this.confirmed.time = undefined;
      this.compare(this.awaited, 'the page of its time says');
    } else {
      const card = screen.all(thing.id).indexOf(thing);
      const store = screen.all('txt-storeName')[card]?.text;
      // Of an order that is still under way and this one, either may be made.
      this.isUnsure = this.awaited !== undefined;
      this.awaited = { 'order type': this.orderType, store };
    }
    this.awaited.flat ??= this.flat;
  }

  private compare(said: Said, where: string) {
    for (const fact of [...basics, ...typed]) {
      const [now, then] = [said[fact], this.confirmed[fact]];
      if (now === undefined || then === undefined || this.open.has(fact)) continue;
      if (!isSame(fact, then, now)) throw new Difference(fact, then, now, where);
    }
  }
}

const without = (said: Said, facts: Fact[]): Said =>
  Object.fromEntries(Object.entries(said).filter(([fact]) => !facts.includes(fact as Fact)));
