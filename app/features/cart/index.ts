/* What the checkout shares with the cart's own way to it. */

export { selectEventFallsShort } from './availability';
export { bringBasketAlong, eventStockIsKnown, orderRequestOfBasket } from './handOff';
export { ownBasket, selectIsChangingHands } from './ownBasket';
