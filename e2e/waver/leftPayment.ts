import type { FastifyInstance } from 'fastify';

import { isPaidLate } from '../journeys/bank';
import type { Screen, Thing } from '../journeys/screen';
import { withoutTyped } from './mind';
import { type Agreed, changedOn, countIn } from './order';
import { dishesIn } from './world';

const ADDS = /^btn-(pdpAddToOrder|plpAddToCart|.*(UpsellAddToCart|AddToOrder)|cartItemIncrease)$/;
/** After these presses fewer dishes in the cart are no surprise. */
const TAKES_AWAY =
  /^btn-(cart(ItemDecrease|Remove|Edit)|decraseQuantity|reorder|favOrderAgain|modalSubmit)$/;

/** What has sold out has no quantity. */
export function countInCart(screen: Screen): number {
  const counts = screen.all({ id: 'txt-cartItemQuantity', within: 'cart-line' });
  const others = screen.all('cart-line').length - counts.length;
  return counts.reduce((sum, { text }) => sum + Number(text), others);
}

/** A payment that was open when the app ended, and what its customer has added to the cart since. */
export class LeftPayment {
  /** What was confirmed for it, once the bank has approved it. */
  paid?: Agreed;
  private sum = 0;
  /** What is put back after that may have been paid for. */
  private hasTakenAway = false;
  /** The dishes in all baskets before the last press, if that may add one. */
  private before = Infinity;
  /** The cart has made the order anew, without what was chosen at the checkout. */
  private isMadeAnew = false;

  constructor(
    private readonly server: FastifyInstance,
    private readonly confirmed: Agreed,
  ) {}

  /** Whether the bank has approved it since the last look. `agreed` was confirmed in the meantime. */
  isNews(agreed: Agreed): boolean {
    if (this.paid || !isPaidLate(this.server)) return false;
    const { said } = this.confirmed;
    const { lines } = agreed.said;
    this.paid = {
      ...this.confirmed,
      said: this.isMadeAnew ? withoutTyped(said) : said,
      // The cart does not count its dishes.
      since: { ...agreed.said, ...(lines && { count: countIn(lines) }) },
    };
    return true;
  }

  /** How many dishes the customer has added. */
  get added(): number {
    if (this.hasTakenAway) return 0;
    return this.sum + (dishesIn(this.server) > this.before ? 1 : 0);
  }

  press({ id }: Thing): void {
    this.isMadeAnew ||= id === 'btn-cartCheckout';
    this.hasTakenAway ||= TAKES_AWAY.test(id);
    this.sum = this.added;
    this.before = ADDS.test(id) ? dishesIn(this.server) : Infinity;
  }

  /** Customers are told what a store lacks. */
  watch(screen: Screen): void {
    if (!changedOn(screen).includes('lines')) return;
    this.sum = 0;
    this.before = Infinity;
  }
}
