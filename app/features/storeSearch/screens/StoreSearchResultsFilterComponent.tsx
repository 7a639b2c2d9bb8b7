/*
 * Renders a fixed page without props or state: a scrolling column of labels above a button.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import { Txt } from '@/components/texts/Txt';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';

/**
 * Each label is also the React key of its row, so no two may be the same.
 */
const amenities = ['Open Now', 'Wi-Fi'];

/** The store search has no filters: this page holds their route, and nothing opens it. */
export default function StoreSearchResultsFilterComponent() {
  return (
    <View style={styles.container}>
      <ScrollView>
        {amenities.map((amenity) => (
          <Txt key={amenity} look="strong" style={styles.amenity}>
            {amenity}
          </Txt>
        ))}
      </ScrollView>
      <VynButton
        buttonText="Apply"
        customButtonStyles={appStyles.blackButton}
        textStyle={[appStyles.h6, fontFamily(), appStyles.white_font]}
      />
    </View>
  );
}

/**
 * The container fills the screen and so bounds the height of the list, which scrolls while the
 * button keeps its place.
 */
const styles = StyleSheet.create({
  container: { flex: 1, padding: 16, backgroundColor: colors.WHITE },
  amenity: { paddingVertical: 12 },
});
