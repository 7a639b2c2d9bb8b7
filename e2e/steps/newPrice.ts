import type { FastifyInstance } from 'fastify';

import en from '../../app/utils/language/ownTexts/en.json';
import fr from '../../app/utils/language/ownTexts/fr.json';
import ja from '../../app/utils/language/ownTexts/ja.json';
import th from '../../app/utils/language/ownTexts/th.json';
import { priceBasket } from '../../backend/baskets/pricing';
import type { KeptBasket } from '../../backend/baskets/kept';
import { newMenuChanges } from '../../backend/catalogue/changes';
import type { Screen } from '../journeys/screen';

/** Amounts in minor units. */
interface NewPrice {
  price: number;
  /** What the customer knew. */
  former: number;
}

/** "Now $12.95 instead of $10.95.", in any language, and among other sentences. */
const sentences = [en, fr, ja, th].map(
  ({ orderHasPrice }) =>
    new RegExp(
      orderHasPrice.replace(/\{\{(\w+)\}\}/g, String.raw`\D{0,3}(?<$1>\d[\d.,]*)\D{0,3}?`),
    ),
);

export const amountIn = (text: string) => Number(text.replace(/\D/g, ''));

const OWN_PLACE = 'txt-newPrice';

function newPriceIn(text: string): NewPrice[] {
  const { price, former } = sentences.map((one) => one.exec(text)?.groups).find(Boolean) ?? {};
  return price ? [{ price: amountIn(price), former: amountIn(former) }] : [];
}

/** The new prices that a screen tells of. There should never be two. */
export const newPricesOn = (screen: Screen): NewPrice[] =>
  screen
    .all({ id: /^txt-(newPrice|inlineAlert)$/ })
    .filter(({ within }) => !within.includes(OWN_PLACE))
    .flatMap(({ text }) => newPriceIn(text));

export const totalOn = (screen: Screen): string =>
  screen.text({ id: 'txt-checkoutTotalValue', within: 'view-orderSummary' }) ||
  screen.text('txt-cartTotal');

/** What a basket would cost if these dishes were the dearer ones. */
export function costWith(
  server: FastifyInstance,
  basket: KeptBasket,
  dearer: Iterable<string>,
): number {
  const menu = server.memory.of(newMenuChanges);
  const present = menu.dearer;
  menu.dearer = new Set(dearer);
  // Pricing keeps in each line how it was last sold.
  const lines = basket.lines.map((line) => ({ ...line }));
  const { total } = priceBasket(server, { ...basket, lines });
  menu.dearer = present;
  return total;
}
