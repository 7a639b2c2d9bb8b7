/*
 * Shows a pickup or delivery tag, either as a plain row or as an outlined box, with an optional
 * icon. It draws something whatever its flags are, so the parent must first check that the deal is
 * limited at all, as the flexible card does with `shouldShowDispositionOnly`.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  isPickupOnly?: boolean;
  isDeliveryOnly?: boolean;
  displayIcon?: boolean;
  /** An outlined tag, for cards in a strong colour. */
  invertStyle?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  dynamicCardTextColor?: string;
}

/** Says that a deal holds for one kind of order only. */
export function DispositionStatusComponent({
  isPickupOnly = false,
  isDeliveryOnly = false,
  displayIcon = true,
  invertStyle = false,
  containerStyle,
  dynamicCardTextColor,
}: Props) {
  // A colour given by the card wins in both styles. `||` also sends an empty string to the
  // default, which is white for the outlined tag and black for the plain one. The outline takes
  // the same colour as the words.
  const color = dynamicCardTextColor || (invertStyle ? colors.WHITE : colors.BLACK);
  return (
    <View
      style={[styles.row, invertStyle && [styles.outline, { borderColor: color }], containerStyle]}
    >
      {displayIcon && (
        <VynImage
          source={isPickupOnly ? Images.pickupOnlyIcon : Images.deliveryOnlyIcon}
          isSvgImage
          svgWidth={16}
          svgHeight={16}
          {...hiddenFromReaders}
        />
      )}
      <Text style={[styles.label, invertStyle && styles.outlinedLabel, { color }, fontFamily()]}>
        {isDeliveryOnly ? translate('dispositionTagDelivery') : translate('dispositionTagPickup')}
      </Text>
    </View>
  );
}

/**
 * `alignSelf` keeps the outline close around its words; in a column it would otherwise stretch to
 * the full width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  outline: { alignSelf: 'flex-start', borderWidth: 1, borderRadius: 4, paddingHorizontal: 6 },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20 },
  outlinedLabel: { letterSpacing: 0.5, textTransform: 'uppercase' },
});
