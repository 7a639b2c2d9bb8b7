/* What the checkout shares with the cart's own way to it. */

export { OrderNews } from './components/OrderNews';
export { lookAgain, orderRequestOfBasket, type Stop } from './handOff';
export { priceMessage, selectHasNews } from './news';
