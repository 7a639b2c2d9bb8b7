import { roundAmount } from '../baskets/terms';
import type { Shop } from './stores';

const DELIVERY_CENTS = 400;

/** What a store asks for a delivery: its card says so, and its baskets charge it. */
export const deliveryFeeOf = ({ tenantCode, plan }: Shop): number =>
  plan.deliversFree ? 0 : roundAmount(tenantCode, DELIVERY_CENTS);
