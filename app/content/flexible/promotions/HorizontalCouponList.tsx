/*
 * Lays coupons side by side in a scrolling row and, when there are more than two, draws a bar
 * below that follows the scrolling. The scroll view reports its content width, its own width and
 * its offset to useScrollIndicator, and the track reports its width; from these the hook works out
 * the bar's length and shift. While the coupons load, itemsOf supplies four placeholders, so the
 * row then takes its long form.
 */
import { Animated, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/fonts';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import { CouponCell } from './CouponCell';
import { type CouponListProps, itemsOf, keyOf } from './couponItems';
import { isDarkTemplate } from './templates';
import { useScrollIndicator } from './useScrollIndicator';

const GAP = 16;
/**
 * The 48 is the row's two side paddings of 16 plus one GAP, so two cards fill the width exactly.
 * With a deviceWidth of 390 a card is 171 wide: 16 + 171 + 16 + 171 + 16 = 390. Change it together
 * with styles.row.
 */
const WIDEST_CARD = (deviceWidth - 48) / 2;
/** Narrower, so that the next card shows its edge. */
const CARD_IN_LONG_ROW = WIDEST_CARD * 0.92;

/** All coupons in one row, with a bar below it that tells how much there is to scroll. */
export function HorizontalCouponList(props: CouponListProps) {
  const items = itemsOf(props);
  const indicator = useScrollIndicator();
  // Two cards just fit, so scrolling, the narrower cards and the bar all start with the third
  // coupon.
  const isLong = items.length > 2;
  const isDark = isDarkTemplate(props.backgroundStyle);
  return (
    <>
      <ScrollView
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        scrollEnabled={isLong}
        contentContainerStyle={styles.row}
        onContentSizeChange={indicator.onContentSizeChange}
        onLayout={indicator.onLayout}
        onScroll={indicator.onScroll}
        scrollEventThrottle={16}
      >
        {items.map((coupon, index) => (
          <CouponCell
            key={keyOf(coupon, index)}
            {...props}
            coupon={coupon}
            width={isLong ? CARD_IN_LONG_ROW : WIDEST_CARD}
            cardStyle={styles.card}
          />
        ))}
      </ScrollView>
      {isLong && (
        <View style={styles.below}>
          <View
            style={[styles.bar, { backgroundColor: isDark ? colors.DARK_GRAY : colors.LIGHT_GRAY }]}
            onLayout={indicator.onWrapperLayout}
          >
            <Animated.View
              style={[
                styles.bar,
                { backgroundColor: isDark ? colors.WHITE : colors.BRAND_BLACK },
                indicator.scrollIndicatorStyle,
              ]}
            />
          </View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { gap: GAP, paddingHorizontal: 16, paddingBottom: 24 },
  card: { backgroundColor: colors.GREY_LIGHT },
  below: { paddingHorizontal: scaledWidth(24), paddingBottom: scaledHeight(32) },
  bar: { height: scaledHeight(3), borderRadius: scaledHeight(3) },
});
