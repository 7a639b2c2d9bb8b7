/*
 * Draws a small green pill with a checkmark that tells the customer a deal is in use. It keeps no
 * state and does not check the coupon: the parent decides whether to show it and passes the one
 * flag that picks the wording.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';
import { BrandSansBold } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  /** The deal already lowers the price. Otherwise it is only in the basket. */
  isDiscountApplied?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The checkmark is hidden from screen readers because the label beside it already says the same.
 */
export const DealRedeemedStatusComponent = ({
  isDiscountApplied = false,
  containerStyle,
}: Props) => (
  <View style={[styles.pill, containerStyle]} testID="dealAppliedView">
    <VynImage
      source={Images.greenFilledCheckmark}
      isSvgImage
      svgWidth={16}
      svgHeight={16}
      {...hiddenFromReaders}
    />
    <Text style={[styles.label, BrandSansBold()]}>
      {isDiscountApplied ? translate('discountApplied') : translate('dealInCart')}
    </Text>
  </View>
);

/**
 * `maxWidth` together with the label's `flexShrink` makes long words wrap inside the pill, and
 * `minHeight` rather than a fixed height lets it grow for the second line.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 4,
    maxWidth: '100%',
    minHeight: 24,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: colors.GREEN_VIEW_BACKGROUND,
  },
  // On a small phone some languages need two lines.
  label: { flexShrink: 1, fontSize: 14, lineHeight: 18, color: colors.BLACK },
});
