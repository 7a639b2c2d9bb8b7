/*
 * Draws a titled list of pictures with labels for those amenities that `knownAmenities`
 * recognises. The pictures are kept from screen readers, since the label beside each already says
 * the same.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { translate } from '@/utils/language/translation';

import { knownAmenities } from '../AmenityIcons';

/** What the store has beside its food, in pictures and words. */
export function StoreAmenities({ amenities }: { amenities?: string[] }) {
  const known = knownAmenities(amenities);
  // Without this, a store with no known amenities would show a heading over an empty list.
  if (known.length === 0) return null;
  return (
    <View style={styles.section}>
      <SectionHeading title={translate('amenities')} testID="txt-modalAmenities" />
      <View style={styles.list}>
        {known.map(({ key, image, label }) => (
          <View key={key} style={styles.row}>
            <VynImage
              source={image}
              isSvgImage
              svgWidth={24}
              svgHeight={24}
              {...hiddenFromReaders}
            />
            <Txt look="firm" style={styles.text} testID="txt-modalAmenitiesTopics">
              {label}
            </Txt>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Each row is half as wide as the list, so two fit on a line. The space between the columns is
 * padding inside the row: a `columnGap` would bring two rows above 100% and wrap them to one a
 * line.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, width: '50%', paddingRight: 8 },
  text: { flexShrink: 1 },
});
