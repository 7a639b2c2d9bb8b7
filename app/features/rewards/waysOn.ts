import { currentState } from '@/domain/selectors';
import { menuPayloadOf } from '@/features/menu';
import type { RewardItem } from '@/records/coupon';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

import { promotionParamsOf } from './rules/coupons';

/** Opens the product of a deal or voucher; its page applies the code after the add. */
export function openProduct(code: string | undefined, items: RewardItem[]): void {
  const params = promotionParamsOf(code, items);
  if (!params) return;
  navigation.navigate(stackNavigation.PDP, {
    ...params,
    screenNames: translate('myDeals'),
    catalog: menuPayloadOf(currentState()).catalogName,
  });
}

export const chooseStore = () => navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);

let isRewardWanted = false;

/** Opens the promotions tab at the member's rewards, one of which has just been unlocked. */
export function showReward(): void {
  isRewardWanted = true;
  navigation.navigate(tabNavigation.Promos);
}

/** Whether `showReward` has opened the tab; true only once. */
export function takeRewardWish(): boolean {
  const isWanted = isRewardWanted;
  isRewardWanted = false;
  return isWanted;
}

/** From another tab: the page opens with the tab's first page beneath it. */
export const openInRewardsTab = (screen: string) =>
  navigation.navigate(tabNavigation.Promos, { screen, initial: false, pop: true });
