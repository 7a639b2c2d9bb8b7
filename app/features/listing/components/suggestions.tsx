import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { useGetRecommendedProductsUseCase } from '@/domain/recommendations/recommendedProducts';
import {
  type AddedWithOptions,
  filterItemsBasedOnId,
  getFilteredRecommendedItemsPLP,
  PDPAddOnsComponent,
  PDPUpsellComponent,
} from '@/features/product';
import type { MenuProduct } from '@/records/menu';
import { tabNavigation } from '@/routes/names';
import { selectBasket } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';

const useSuggests = () => useTenantValue('componentOptions.plp.isAddonsAndUpsellEnabled', false);

/** What goes with the dish that was just added, in a row under its card. */
export function Upsell({ product }: { product: MenuProduct }) {
  const [{ id }] = product.items;
  const lines = filterItemsBasedOnId(useSelector(selectBasket)?.foodLines, id);
  const isOn = useSuggests() && lines.length > 0;
  const data = useGetRecommendedProductsUseCase(isOn ? id : '', 'upsell').data?.recommendedItems;
  if (!isOn || !data?.length) return null;
  return (
    <PDPUpsellComponent
      isFromCustomerRecommendation={false}
      data={data}
      showCount
      isFromPdp
      isPLPUpsell
      itemId={id}
      selectedItem={product.items[0]}
    />
  );
}

/** The sheet of add-ons for the dish that was just added, if there are any that the basket lacks. */
export function AddOns({ added, onClose }: { added: AddedWithOptions; onClose: () => void }) {
  const isOn = useSuggests();
  const { data } = useGetRecommendedProductsUseCase((isOn && added.itemSelectedId) || '', 'addons');
  const recommProducts = getFilteredRecommendedItemsPLP({
    recommProducts: data?.recommendedItems ?? added.recommendedAddonsProductsData,
    cartData: useSelector(selectBasket),
  });
  const hasOffers = isOn && recommProducts.length > 0;
  const giveUp = useRef<() => void>(undefined);
  useEffect(() => {
    giveUp.current = hasOffers ? undefined : onClose;
  });
  // Who leaves the menu before the offers have come must not find them there later, after paying.
  useEffect(() => () => giveUp.current?.(), []);
  if (!hasOffers) return null;
  return (
    <PDPAddOnsComponent isPLPAddOns recommProducts={recommProducts} hideIndulgetAddOns={onClose} />
  );
}

/** The chain's own suggestions, for a search that found nothing. */
export const Recommendations = () => (
  <PDPUpsellComponent isFromCustomerRecommendation={false} route={tabNavigation.Order} />
);
