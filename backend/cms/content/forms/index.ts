/*
 * Lists a market's two forms; only the guest checkout receives the market.
 */
import type { Content } from '../../authoring';
import { guestCheckout } from './guestCheckout';
import { saveAddress } from './saveAddress';

export const forms: Content = (market) => [guestCheckout(market), saveAddress()];
