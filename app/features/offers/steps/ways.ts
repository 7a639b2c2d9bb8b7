/*
 * Leads the customer from an offer to the order type popup, the cart, the promos, the menu or a
 * dish. It uses the shared `navigation` object and no hooks, so steps outside a component can call
 * it too. What the target has to know travels in the route's params or is dispatched first.
 */
import { setStringAsync } from 'expo-clipboard';

import { currentState } from '@/domain/selectors';
import { couponCopyAction, redeemCouponCopyAction, setPromos } from '@/features/basket';
import { menuPayloadOf } from '@/features/menu';
import type { PDPParams } from '@/features/product';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenParams } from '@/routes/params';
import { showPromos } from '@/routes/tabPages';
import { selectIsLocalized } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { dispatchPlain } from '@/utils/sharedState';

import { type Deal, productsDataOf } from '../rules/deals';

/* Where the offers lead. */

export const chooseOrderType = (params?: ScreenParams['ModalSelectOrderType']) =>
  navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, params);

export const goToCart = () => navigation.navigate(tabNavigation.Cart);

export const goToPromos = showPromos;

/** Opens the menu at its first dish, below the strip of deals. */
export function navigateToPLP(): void {
  // Dispatched before navigating, so the flag is already set when the tab opens.
  dispatchPlain(setPromos(true));
  navigation.navigate(tabNavigation.Order);
}

export function navigateToPDP(
  itemId: string,
  deal: Pick<Deal, 'code' | 'items' | 'conditions'> & { isAutoApply?: boolean },
  more: PDPParams = {},
): void {
  // `more` is spread last, so a param in it replaces the one of the same name above.
  navigation.navigate(stackNavigation.PDP, {
    screenNames: translate('promosRewards'),
    catalog: menuPayloadOf(currentState()).catalogName,
    itemId,
    discountCode: deal.code,
    isFromPromos: true,
    itemPromoData: deal.items,
    productsData: productsDataOf(deal),
    isAutoApply: deal.isAutoApply,
    ...more,
  });
}

/** Copies the code, which the customer can paste in the cart, and leads on to the menu. */
export async function redeemButtonOnPress(code: string): Promise<void> {
  // A rejected copy counts as not copied. The customer is led on either way, and the action
  // dispatched next carries the result.
  const isCopied = await setStringAsync(code).catch(() => false);
  if (selectIsLocalized(currentState())) {
    dispatchPlain(redeemCouponCopyAction(isCopied));
    navigation.navigate(tabNavigation.Order);
  } else {
    dispatchPlain(couponCopyAction(isCopied));
    chooseOrderType();
  }
}
