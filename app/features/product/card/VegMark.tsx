import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import type { KeyValue } from '@/records/shared';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { isVeg } from './rules/cardLines';

/** Says whether a dish is vegetarian. */
export function VegMark({ additionalProperties }: { additionalProperties?: KeyValue[] }) {
  const veg = isVeg(additionalProperties);
  return (
    <View style={styles.mark}>
      <VynImage
        source={veg ? Images.vegIcon : Images.nonVegIcon}
        svgWidth={scaledWidth(12)}
        svgHeight={scaledWidth(12)}
        {...hiddenFromReaders}
      />
      <Text style={[styles.text, BrandSansRegular()]}>
        {veg ? translate('veg') : translate('nonveg')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  text: { fontSize: 12, lineHeight: 20, color: colors.DARK_GRAY },
});
