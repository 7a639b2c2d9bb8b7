/*
 * Lays out ready-made price strings in one wrapping row: the starting price, the former price, the
 * price to pay and the energy value. Which of them are set is decided beforehand, by
 * `selectDisplayedPrice` in the rules, whose result the card spreads into the props. Nothing here
 * compares or formats amounts.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { asOldPrice } from '@/components/texts/asOldPrice';
import { translate } from '@/utils/language/translation';

import type { DisplayedPrice } from './rules';

interface Props extends Partial<DisplayedPrice> {
  parentStyle?: StyleProp<TextStyle>;
  strikethroughStyle?: StyleProp<TextStyle>;
  /** Of the word "from". */
  fromTextStyle?: StyleProp<TextStyle> | null;
  capitalizeFromWord?: boolean;
}

/** A coupon's prices in one line; what is missing is left out. */
export function CardPrice({
  price,
  startingPrice,
  strikethroughPrice,
  energyValue,
  parentStyle,
  strikethroughStyle,
  fromTextStyle,
  capitalizeFromWord = false,
}: Props) {
  // Null, undefined and an empty string all count as missing. Without this return an empty row
  // would still take up a gap in the parent's column.
  if (!price && !startingPrice && !strikethroughPrice && !energyValue) return null;
  // `styles.plain` stands after `parentStyle`, so its normal weight wins over a bold one; the
  // starting price nested inside takes `parentStyle` again and gets its weight back.
  return (
    <View style={styles.line}>
      {startingPrice && (
        <Text style={[parentStyle, styles.plain]}>
          <Text style={fromTextStyle}>
            {capitalizeFromWord ? translate('From') : translate('from')}
          </Text>{' '}
          <Text style={parentStyle}>{startingPrice}</Text>
        </Text>
      )}
      {strikethroughPrice && (
        <Text
          style={[parentStyle, strikethroughStyle, styles.struck]}
          {...asOldPrice(strikethroughPrice)}
        />
      )}
      {price && <Text style={parentStyle}>{price}</Text>}
      {energyValue && <Text style={[parentStyle, styles.plain]}>{energyValue}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  plain: { fontWeight: 'normal' },
  // Less prominent than the price to pay, on a card of any colour.
  struck: { fontSize: 14, opacity: 0.85, textDecorationLine: 'line-through' },
});
