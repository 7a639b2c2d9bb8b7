/*
 * Past orders: the member's history, the lookup, and ordering again. The state of a reorder stands in
 * `reorderReducer`; the lists of orders are those of `orders`.
 */

export { OrderAgainButtons, ReorderButton, ReviewOrderButton } from './components/ReorderButtons';
export { canBeRepeated } from './reorder/start';

// ---- What the favourites draw too
export { Card, cardButton, OrderLine } from './components/Card';
export { ItemHeart } from './components/ItemHeart';
export { isFood } from './rules/lines';
