import type { FastifyInstance } from 'fastify';

import { newMenuChanges } from '../../backend/catalogue/changes';
import type { Screen } from '../journeys/screen';
import { amountIn, costWith, newPricesOn, totalOn } from '../steps/newPrice';
import { read, tellsPrice } from './order';
import { basketInHand, foodOf, type KeptBasket } from './world';

/** Of which dishes a customer has read the dearer price, and of which the usual one. */
interface Prices {
  /** The store and the order type: each has prices of its own. */
  place: string;
  isDear: Map<string, boolean>;
}

const placeOf = ({ shop, service }: KeptBasket): string => `${shop.id} ${service}`;

const saysNewPrice = (screen: Screen): boolean =>
  screen.all({ id: /^txt-(newPrice|inlineAlert)$/ }).some(({ text }) => tellsPrice(text));

const tipOn = (screen: Screen) => amountIn((read(screen).tip ?? '').replace(/^\d+%/, ''));

/**
 * The prices that a customer knows: those on the screen when they last pressed towards paying or put the phone
 * aside. What they change themselves they buy at these prices.
 */
export class KnownPrices {
  private known?: Prices;
  private seen?: Prices;
  private isNews = false;

  constructor(private readonly server: FastifyInstance) {}

  /** Called for each screen that no longer changes. */
  watch(screen: Screen): void {
    const now = this.now();
    for (const { isDear } of [this.known, this.seen].filter((prices) => prices !== undefined))
      for (const id of isDear.keys()) if (!now?.isDear.has(id)) isDear.delete(id);
    if (!totalOn(screen)) return;
    this.isNews = saysNewPrice(screen);
    if (this.isShown(screen, now)) this.seen = now;
  }

  /** What the press pays without having been told, if it costs more than they know. */
  press(screen: Screen): { knows: string; is: string } | undefined {
    this.watch(screen);
    const total = totalOn(screen);
    if (!total) return undefined;
    const wrong = newPricesOn(screen).find(({ price }) => price !== amountIn(total));
    if (wrong) return { knows: `now ${wrong.price}`, is: total };

    const now = this.now();
    const [known, cost] = [this.costAt(this.known), this.costAt(now)];
    const isTold = this.isNews || !this.isShown(screen, now);
    if (known !== undefined && cost !== undefined && cost > known && !isTold)
      return { knows: String(known), is: total };
    this.known = [now, this.seen].find((prices) => this.isShown(screen, prices));
    return undefined;
  }

  /** The phone was put aside. What nobody has agreed to yet stays news. */
  comeBack(): void {
    if (!this.isNews) this.known = this.seen;
  }

  /** Somebody else has made the order cheaper: whatever it costs now, the customer knew a higher price. */
  forget(): void {
    [this.known, this.seen] = [undefined, undefined];
  }

  private now(): Prices | undefined {
    const basket = basketInHand(this.server);
    const { dearer } = this.server.memory.of(newMenuChanges);
    return (
      basket && {
        place: placeOf(basket),
        isDear: new Map(foodOf(basket).map((id) => [id, dearer.has(id)])),
      }
    );
  }

  /** What is in the cart. Dishes that are new there have their present price. */
  private costAt(prices: Prices | undefined): number | undefined {
    const basket = basketInHand(this.server);
    // Whoever has chosen another store or order type has chosen its prices.
    if (!basket || prices?.place !== placeOf(basket)) return undefined;
    const { dearer } = this.server.memory.of(newMenuChanges);
    const known = foodOf(basket).filter((id) => prices.isDear.get(id) ?? dearer.has(id));
    return costWith(this.server, basket, known);
  }

  private isShown(screen: Screen, prices: Prices | undefined): boolean {
    const cost = this.costAt(prices);
    return cost !== undefined && cost + tipOn(screen) === amountIn(totalOn(screen));
  }
}
