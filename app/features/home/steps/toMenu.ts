import { plpNavigationParamData } from '@/features/menu';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { dispatchPlain } from '@/utils/sharedState';
import Utils from '@/utils/Utils';

export const chooseOrderType = () =>
  navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);

/** Opens the menu, which scrolls to the category as it comes to the front. */
export function showCategory(category = ''): void {
  dispatchPlain(plpNavigationParamData(category));
  Utils.setCategoryURL(category);
  Utils.setCategoryItemId(0);
  navigation.navigate(tabNavigation.Order);
}
