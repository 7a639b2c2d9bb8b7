import type { Coupon } from '@/domain/coupons/Coupon';
import type { PromotionListModule } from '@/domain/flexibleContent/models';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { PDP, REWARDS_OVERLAY } from '../../coupons/couponCardConstants';

/** Opens the product or the deal behind a coupon. */
export function openCoupon(
  coupon: Partial<Coupon>,
  { productBackgroundImage, backgroundStyle }: Partial<PromotionListModule>,
): void {
  const { code = '', cardActionRNA: action = '' } = coupon;
  if (action.includes(PDP)) {
    navigation.navigate(stackNavigation.PDP, {
      isTileClicked: true,
      isNavigatedFromDeepLink: false,
      itemId: action.split('/')[2],
      productId: code,
    });
  } else if (action.includes(REWARDS_OVERLAY)) {
    navigation.navigateToPopup(popUpNavigation.RewardsActionModal, {
      // Plain records only: a browser must find the page again after signing in from it.
      coupon: {
        ...coupon,
        code,
        remediations: coupon.remediations?.map((one) => ({ ...one })),
      },
      productBackgroundImage: productBackgroundImage && { ...productBackgroundImage },
      backgroundStyle,
    });
  }
}
