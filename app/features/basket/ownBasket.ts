import { currentState } from '@/domain/selectors';
import type { BasketRefusal } from '@/records/basket';
import { answerTo, type Outcome } from '@/store/answerTo';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';

import { updateCustomerID } from './actions';
import { selectCart } from './selectors';

type Dispatcher = (action: never) => unknown;

function selectIsAnothersBasket(state: RootState): boolean {
  const owner = selectCart(state).cartData.customer?.id;
  return owner !== undefined && owner !== getCustomerIdFromToken();
}

export const selectIsChangingHands = (state: RootState): boolean =>
  selectIsAnothersBasket(state) && !state.cartReducer.hasOwnerChangeFailed;

/**
 * Makes sure that the basket is the present customer's: no order can be made of another's, and it takes
 * no coupon that is theirs alone. A sign-in hands it over by itself, but that may be slow or may have
 * failed.
 */
export async function takeOverBasket(
  dispatch: Dispatcher,
): Promise<Outcome<unknown, BasketRefusal>> {
  if (!selectIsAnothersBasket(currentState())) return { ok: true, response: null };
  const customerId = getCustomerIdFromToken();
  // Between two sessions, while somebody signs in over the checkout, there is nobody to hand it to.
  if (!customerId) return { ok: false, response: null };
  const { tenantReducer, cartReducer } = currentState();
  const basketId = cartReducer.cartData.id ?? '';
  const { tenantId } = tenantReducer;
  return answerTo(dispatch, updateCustomerID({ tenantId, basketId, customerId }));
}

export const ownBasket = async (dispatch: Dispatcher): Promise<boolean> =>
  (await takeOverBasket(dispatch)).ok;
