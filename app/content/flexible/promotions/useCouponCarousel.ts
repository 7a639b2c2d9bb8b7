import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { deviceWidth as screenWidth } from '@/theme/fonts';

/** Which card of a carousel is in view, and the way to another one. */
export function useCouponCarousel() {
  const couponWrapper = useRef<ScrollView>(null);
  const [activeIndicatorNumber, setActive] = useState(0);

  return {
    updateIndicatorStatus: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setActive(Math.round(nativeEvent.contentOffset.x / screenWidth)),
    goToBanner: (page: number) =>
      couponWrapper.current?.scrollTo({ x: Math.trunc(page * screenWidth) }),
    couponWrapper,
    activeIndicatorNumber,
  };
}
