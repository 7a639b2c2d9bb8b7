/* What the checkout shares with the cart's own way to it. */

export {
  currentTerms,
  lookAgain,
  orderRequestOfBasket,
  priceMessage,
  selectNews,
  type Stop,
} from './handOff';
export type { Terms } from './rules/terms';
