/* What the checkout shares with the cart's own way to it. */

export { lookAgain, orderRequestOfBasket, priceMessage, type Stop } from './handOff';
export { ownBasket, selectIsChangingHands } from './ownBasket';
