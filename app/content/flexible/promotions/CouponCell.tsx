/*
 * Makes the shared coupon card pressable for lists such as CouponList, which set its width and
 * look. A press hands the coupon to the list's callback; while loading, presses are disabled and
 * readers hear a loading label instead of card texts.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { Coupon } from '@/domain/coupons/Coupon';
import { BrandSansRegular } from '@/theme/fonts';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import FlexibleCardComponent from '../../coupons/FlexibleCardComponent';
import { isRewardCard } from '../../coupons/rules';
import type { CouponListProps } from './couponItems';

/**
 * Takes all props of a list, so that the list can spread its own into each cell.
 */
interface Props extends CouponListProps {
  coupon: Partial<Coupon>;
  /**
   * Used as width and as maximum, so that long texts wrap instead of widening the card.
   */
  width: number;
  style?: StyleProp<ViewStyle>;
  /**
   * Applied after the card's own style, so it can override the minimum sizes.
   */
  cardStyle: StyleProp<ViewStyle>;
}

/** A coupon card that can be pressed. Only deals say there that they are in the basket. */
export const CouponCell = ({ coupon, width, style, cardStyle, ...list }: Props) => (
  <Pressable
    style={({ pressed }) => [style, pressed && styles.pressed]}
    disabled={list.isLoading}
    onPress={() => list.navigationCallback?.(coupon)}
    accessibilityRole="button"
    accessibilityLabel={list.isLoading ? translate('loading') : undefined}
  >
    <FlexibleCardComponent
      cardData={coupon}
      isLoading={list.isLoading}
      productBackgroundImage={list.productBackgroundImage}
      containerStyle={[styles.column, { width, maxWidth: width }]}
      customStyle={[styles.card, cardStyle]}
      fromTextStyle={BrandSansRegular()}
      capitalizeFromWord
      hiddenDealRedeemedStatus={!isRewardCard(coupon)}
    />
  </Pressable>
);

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  column: { flexGrow: 1, marginBottom: 0 },
  card: { minWidth: scaledWidth(150), minHeight: scaledHeight(170) },
});
