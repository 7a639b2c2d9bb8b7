/*
 * Picks the list of deals to ask for and makes the basket where one is due, by feeding the current
 * state and the tenant's options to `listToAsk` and `needsBasket`. A request for a list is
 * dispatched without waiting for its answer, and then the basket is provided. The result therefore
 * tells about the token and the basket, not about the list.
 */
import { AuthManager } from '@/auth/AuthManager';
import { currentState } from '@/domain/selectors';
import {
  getApplicableCouponsAction,
  getLoggedinNonLocalizedCoupon,
  getNonLocalisedCouponsAction,
  removeEmployeePromoCodeAction,
  removePromoCodeAction,
  selectCart,
} from '@/features/basket';
import { ensureBasket } from '@/features/product';
import {
  selectBasket,
  selectDisposition,
  selectIsLocalized,
  selectIsLoggedIn,
  selectStore,
} from '@/store/selectors';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';

import { listToAsk, needsBasket } from '../rules/lists';

/** Makes the basket that the store's deals need, where that is due. False when it could not be made. */
export async function provideBasket(): Promise<boolean> {
  const state = currentState();
  // Only the exact status 'OPEN' counts as open, so a store without a summary is taken as closed.
  // A missing fulfillment likewise counts as not asap.
  const isDue = needsBasket({
    localized: selectIsLocalized(state),
    disposition: selectDisposition(state),
    hasBasket: Boolean(selectBasket(state)?.id),
    isStoreOpen: selectStore(state)?.summary?.status?.currentStatus === 'OPEN',
    asap: state.storesReducer.fulfillment?.asap ?? false,
    navigateToOrderModeAsap: tenantOption(
      'componentOptions.app.pdp.navigateToOrderModeAsap',
      false,
    ),
    navigateToOrderModeAsapDelivery: tenantOption(
      'componentOptions.app.pdp.navigateToOrderModeAsapDelivery',
      false,
    ),
  });
  return !isDue || (await ensureBasket()).ok;
}

/** Asks for this customer's list. False when there is no token or no basket to ask with. */
export async function getOffersDeals(): Promise<boolean> {
  // A rejected token check is caught and ends like a missing token: false, with nothing
  // dispatched.
  const token = await AuthManager.getInstance()
    .checkAndGetAuthToken()
    .catch(() => '');
  if (!token) return false;
  const state = currentState();
  const { cartData, isCustomerIdUpdated } = selectCart(state);
  // True although nothing was asked and no basket made, because false is kept for a missing token
  // or basket.
  if (!isCustomerIdUpdated) return true;

  const { tenantId } = state.tenantReducer;
  const userId = AuthManager.getInstance().customerId ?? '';
  const list = listToAsk({
    localized: selectIsLocalized(state),
    loggedIn: selectIsLoggedIn(state),
    customerId: userId,
    basket: { id: cartData.id, customerId: cartData.customer?.id },
    listsWithoutStore:
      tenantOption('componentOptions.coupons.showOnlineCouponsNonLocalizedUsers', false) ||
      !tenantOption('componentOptions.app.coupons.shouldCheckLocalization', false),
  });
  if (list === 'basket')
    dispatchPlain(getApplicableCouponsAction({ tenantId, basketId: cartData.id ?? '' }));
  if (list === 'public') dispatchPlain(getNonLocalisedCouponsAction({ tenantId }));
  if (list === 'member') dispatchPlain(getLoggedinNonLocalizedCoupon({ tenantId, userId }));
  return provideBasket();
}

/** Forgets the remembered codes that are offered no longer. */
export function removeNotAvailableCoupon(): void {
  // An unset code is never gone. With A and B applicable, a remembered C is removed and a
  // remembered A stays. An empty list makes each remembered code gone, so the list has to be there
  // first.
  const { applicableCoupons, discountCode, employeeDiscountCode } = selectCart(currentState());
  const isGone = (code: string) => code && !applicableCoupons.some((one) => one.code === code);
  if (isGone(discountCode)) dispatchPlain(removePromoCodeAction());
  if (isGone(employeeDiscountCode)) dispatchPlain(removeEmployeePromoCodeAction());
}
