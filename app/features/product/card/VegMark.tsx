/*
 * Draws a small icon with a word beside it for vegetarian or non-vegetarian food. Both follow from
 * one `isVeg` result, so they cannot disagree, and the icon is hidden from screen readers because
 * the word already says it.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { KeyValue } from '@/records/shared';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { isVeg } from './rules/cardLines';

/** Says whether a dish is vegetarian. */
export function VegMark({ additionalProperties }: { additionalProperties?: KeyValue[] }) {
  // There is no third state: without an entry that reads exactly `True`, the dish is marked
  // non-vegetarian.
  const veg = isVeg(additionalProperties);
  return (
    <View style={styles.mark}>
      <VynImage
        source={veg ? Images.vegIcon : Images.nonVegIcon}
        svgWidth={scaledWidth(12)}
        svgHeight={scaledWidth(12)}
        {...hiddenFromReaders}
      />
      <Txt look="small" tone="grey">
        {veg ? translate('veg') : translate('nonveg')}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
