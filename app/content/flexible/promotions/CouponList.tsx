/*
 * Lays the coupons out in a wrapping row whose cell width is calculated so that two cells fill a
 * line.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/fonts';

import { CARD_WIDTH } from '../../coupons/couponCardConstants';
import { CouponCell } from './CouponCell';
import { type CouponListProps, itemsOf, keyOf } from './couponItems';

const GAP = 12;
/**
 * Half the screen, less the side padding and half the gap. With a screen of 360 and a padding of
 * 16, say, a card is 158 wide: two cards, the gap and both paddings make 360. A wider card would
 * wrap into a single column.
 */
const CARD = deviceWidth / 2 - CARD_WIDTH.container - GAP / 2;

/** All coupons in two columns, row by row. */
export const CouponList = (props: CouponListProps) => (
  <View style={styles.grid}>
    {itemsOf(props).map((coupon, index) => (
      <CouponCell
        key={keyOf(coupon, index)}
        {...props}
        coupon={coupon}
        width={CARD}
        cardStyle={styles.card}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: GAP,
    rowGap: 16,
    paddingHorizontal: CARD_WIDTH.container,
    paddingBottom: 24,
  },
  card: { backgroundColor: colors.WARM_GRAY },
});
