import type { Answer } from '@/api/worker';
import type { Basket } from '@/records/basket';
import { READ_LAG_MS } from '@/store/lateReads';
import { sharedState } from '@/utils/sharedState';

export const heldBasket = () => sharedState().cartReducer?.cartData ?? undefined;

/** What was answered before may be older than a change that a reload has cut off. */
const RUN_BEGAN = Date.now();

/** The basket that a change was answered with, while a read may still be older than that. */
export function justAnswered(basketId: string): Basket | undefined {
  const { cartData, answeredAt = 0, isCartDirty } = sharedState().cartReducer ?? {};
  const age = Date.now() - answeredAt;
  const isRecent = age >= 0 && age < READ_LAG_MS && answeredAt >= RUN_BEGAN;
  return isRecent && cartData?.id === basketId && !isCartDirty ? (cartData as Basket) : undefined;
}

export const isBasket = ({ status, response }: Answer<Partial<Basket>>): boolean =>
  status < 400 && Boolean(response?.id);

/**
 * The member whose session ended over the basket, if one did. The back end keeps it from everybody else,
 * but the food is the customer's all the same.
 */
export const leftBy = () => sharedState().cartReducer?.leftBy;
