import { useRef, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { Coupon } from '@/domain/coupons/Coupon';
import { deviceWidth as screenWidth } from '@/theme/fonts';

/** Which card of a carousel is in view, and the way to another one. */
export function useCouponCarousel() {
  const couponWrapper = useRef<FlatList<Partial<Coupon>>>(null);
  const [activeIndicatorNumber, setActive] = useState(0);

  return {
    updateIndicatorStatus: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setActive(Math.round(nativeEvent.contentOffset.x / screenWidth)),
    goToBanner: (page: number) =>
      couponWrapper.current?.scrollToOffset({ offset: Math.trunc(page * screenWidth) }),
    couponWrapper,
    activeIndicatorNumber,
  };
}
