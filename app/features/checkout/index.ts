/* Placing an order: the screen after the cart, and the one attempt that quick reorder makes too. */

export { CheckoutStop } from './components/CheckoutStop';
export { placeOrder } from './steps/placeOrder';
export { messageOfStop, type Stop } from './steps/stop';
export { whoOrdered } from './selectors';
