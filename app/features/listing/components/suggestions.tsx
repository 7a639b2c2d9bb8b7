import { useSelector } from 'react-redux';

import { useGetRecommendedProductsUseCase } from '@/domain/recommendations/recommendedProducts';
import {
  type AddedWithOptions,
  getFilteredRecommendedItemsPLP,
  PDPAddOnsComponent,
  PDPUpsellComponent,
  selectQuantity,
} from '@/features/product';
import type { MenuProduct } from '@/records/menu';
import { tabNavigation } from '@/routes/names';
import { selectBasket } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { useOnceCalm } from '../hooks/useOnceCalm';

/** What the catalogue suggests with an item, as long as its card counts any. */
function useSuggested(itemId: string, type: 'addons' | 'upsell') {
  const isOffered = useTenantValue('componentOptions.plp.isAddonsAndUpsellEnabled', false);
  const isOn = useSelector((state: RootState) => selectQuantity(state, itemId) > 0) && isOffered;
  const { data } = useGetRecommendedProductsUseCase(isOn ? itemId : '', type);
  return { isOn, suggested: isOn ? data?.recommendedItems : undefined };
}

/** What goes with the dish that was just added, in a row under its card. */
export function Upsell({ product }: { product: MenuProduct }) {
  const [{ id }] = product.items;
  const data = useOnceCalm(useSuggested(id, 'upsell').suggested);
  if (!data?.length) return null;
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
  const { isOn, suggested } = useSuggested(added.itemSelectedId ?? '', 'addons');
  const recommProducts = getFilteredRecommendedItemsPLP({
    recommProducts: suggested ?? added.recommendedAddonsProductsData,
    cartData: useSelector(selectBasket),
  });
  const hasOffers = isOn && recommProducts.length > 0;
  const isCalm = useOnceCalm(hasOffers);
  if (!hasOffers || !isCalm) return null;
  return (
    <PDPAddOnsComponent isPLPAddOns recommProducts={recommProducts} hideIndulgetAddOns={onClose} />
  );
}

/** The chain's own suggestions, for a search that found nothing. */
export const Recommendations = () => (
  <PDPUpsellComponent isFromCustomerRecommendation={false} route={tabNavigation.Order} />
);
