import { StyleSheet, View } from 'react-native';

import { AMENITIES } from '@/components/pictures/iconTables';
import { VynImage } from '@/components/pictures/VynImage';

/** What a store has beside its food, as far as the app has a picture for it. */
export const knownAmenities = (amenities: string[] = []) =>
  AMENITIES().filter(({ key }) => amenities.includes(key));

/** The same in pictures only, for a card. */
export function AmenityIcons({ amenities }: { amenities?: string[] }) {
  const known = knownAmenities(amenities);
  if (known.length === 0) return null;
  return (
    <View style={styles.row}>
      {known.map(({ key, image, label }) => (
        <VynImage
          key={key}
          source={image}
          isSvgImage
          svgWidth={20}
          svgHeight={20}
          accessibilityRole="image"
          accessibilityLabel={label}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
