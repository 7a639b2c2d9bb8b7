import type { Answer } from '@/api/worker';
import type { Basket } from '@/records/basket';
import { sharedState } from '@/utils/sharedState';

export const heldBasket = () => sharedState().cartReducer?.cartData ?? undefined;

export const isBasket = ({ status, response }: Answer<Partial<Basket>>): boolean =>
  status < 400 && Boolean(response?.id);

/**
 * The member whose session ended over the basket, if one did. The back end keeps it from everybody else,
 * but the food is the customer's all the same.
 */
export const leftBy = () => sharedState().cartReducer?.leftBy;
