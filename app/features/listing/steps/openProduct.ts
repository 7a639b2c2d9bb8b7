import { modalUpsellLocation } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { selectMenuItem } from '@/features/menu';
import { checkAndShowProductExpiredModal } from '@/features/product';
import type { MenuProduct } from '@/records/menu';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

interface Place {
  /** The title of its category, as the customer reads it. */
  categoryName: string;
  itemIndex: number;
  isFromMarketingHero?: boolean;
}

/** Opens a product's page, unless its hours are over. */
export function navigateToPDP(product: MenuProduct, place: Place): void {
  const { categoryName, itemIndex, isFromMarketingHero = false } = place;
  const [item] = product.items;
  const categoryId = item.categoryId ?? selectMenuItem(currentState(), item.id)?.categoryId ?? '';
  if (checkAndShowProductExpiredModal(categoryId, item.id)) return;
  navigation.navigate(stackNavigation.PDP, {
    isTileClicked: true,
    isNavigatedFromDeepLink: !isFromMarketingHero,
    categoryName,
    screenNames: categoryName,
    itemId: item.mdmId ?? item.id,
    itemIndex,
    productId: product.id,
    categoryId,
    isFromPLP: true,
  });
}

/** The press on a card. Some countries first ask which of a product's items is meant. */
export function goToPDP(product: MenuProduct, place: Place): void {
  const state = currentState();
  const asksFirst = state.tenantReducer.upsellModalEnabledSetting === modalUpsellLocation.plp;
  if (!asksFirst || product.items.length < 2) return navigateToPDP(product, place);
  navigation.navigateToPopup(popUpNavigation.productListModal, {
    disableBackButton: true,
    itemDetails: product.items,
    isFromPLP: true,
    title: translate('upsellModalTitle'),
  });
}
