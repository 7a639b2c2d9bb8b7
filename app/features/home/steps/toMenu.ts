import { plpNavigationParamData } from '@/features/menu';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { dispatchPlain } from '@/utils/sharedState';
import Utils from '@/utils/Utils';

import type { Target } from '../rules/targets';

export const chooseOrderType = () =>
  navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);

/** Remembers a category, to which the menu scrolls when it next comes to the front. */
export function rememberCategory(category = ''): void {
  dispatchPlain(plpNavigationParamData(category));
  Utils.setCategoryURL(category);
  Utils.setCategoryItemId(0);
}

export function navigateFromBanner({ category, item }: NonNullable<Target['menu']>): void {
  if (!item) rememberCategory(category);
  const product = { categoryName: category, itemName: item, isFromMarketingHero: true };
  navigation.navigate(tabNavigation.Order, item ? product : undefined);
}
