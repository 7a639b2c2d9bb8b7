import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { currentState } from '@/domain/selectors';
import { checkStoreStatus } from '@/features/basket';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectBasket, selectLookedAt } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { alternativesTo } from '../rules/recommendations';
import { analyticsSelectedItem } from './events';
import { disableAddToCartCTA } from './firstBasket';
import type { PDPParams } from './params';
import type { Product } from './useProduct';

/** Some countries first let the customer choose between the product and its alternatives. */
function offerAlternatives({ item, exclusions, promotion }: Product, params: PDPParams): void {
  if (!item || tenantOption('upsellModalEnabledSetting', '') !== 'pdp') return;
  if (params.edit || params.isFromPDP || params.addonFlow || promotion.isFromPromos) return;
  const state = currentState();
  const alternatives = alternativesTo(item, selectBasket(state), exclusions);
  if (alternatives.length === 0) return;
  navigation.navigate(tabNavigation.Order);
  navigation.navigateToPopup(popUpNavigation.productListModal, {
    disableBackButton: true,
    itemDetails: [item, ...alternatives],
    isFromPDP: true,
    title: translate('upsellModalTitle'),
  });
}

/** What happens once, when the page's first details are here. */
export function useArrival(product: Product, params: PDPParams): void {
  const dispatch = useDispatch();
  const wasHere = useRef(false);
  const arrive = useEffectEvent(() => {
    wasHere.current = true;
    analyticsSelectedItem(product, params);
    offerAlternatives(product, params);
    const state = currentState();
    // What is known of the store may be from yesterday. Beside a menu that is only looked at, nothing can be added.
    if (!selectLookedAt(state) && disableAddToCartCTA(state)) void checkStoreStatus(dispatch);
  });
  useEffect(() => {
    if (product.details && !wasHere.current) arrive();
  }, [product.details]);
}
