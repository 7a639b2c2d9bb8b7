import type { Answer } from '@/api/worker';
import type { Basket, NewBasket } from '@/records/basket';
import { READ_LAG_MS } from '@/store/lateReads';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { sharedState } from '@/utils/sharedState';

export const heldBasket = () => sharedState().cartReducer?.cartData ?? undefined;

/** Answers of an earlier run do not count: a later change may have lost its own in a reload. */
const RUN_BEGAN = Date.now();

/** The basket from the last change's answer, as long as a read could still show an older one. */
export function justAnswered(basketId: string): Basket | undefined {
  const { cartData, answeredAt = 0, isCartDirty } = sharedState().cartReducer ?? {};
  const age = Date.now() - answeredAt;
  const isRecent = age >= 0 && age < READ_LAG_MS && answeredAt >= RUN_BEGAN;
  return isRecent && cartData?.id === basketId && !isCartDirty ? (cartData as Basket) : undefined;
}

export const isBasket = ({ status, response }: Answer<Partial<Basket>>): boolean =>
  status < 400 && Boolean(response?.id);

/**
 * The body of a new basket, made when its request leaves. On the app's first start, the customer is
 * known only when the request's own token has come.
 */
export const forCustomer = (basket: Partial<NewBasket>) => () => ({
  ...basket,
  customerId: getCustomerIdFromToken(),
});

/**
 * The member whose session ended while this basket was in hand, if one did. The back end refuses it to
 * everybody else, but its food can go into a new basket.
 */
export const leftBy = () => sharedState().cartReducer?.leftBy;
