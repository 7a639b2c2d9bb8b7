import { ScrollView, StyleSheet, Text, TouchableHighlight, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { replayPrivacy } from '@/components/sessionReplay';
import { VynImage } from '@/components/VynImage';
import type { PlacePrediction } from '@/records/place';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';

interface Props {
  suggestions: PlacePrediction[];
  onPlaceSelected: (place: PlacePrediction) => void;
}

/** The places that a customer may mean who has typed a few letters. */
export function SuggetionsComponent({ suggestions, onPlaceSelected }: Props) {
  return (
    <ScrollView
      style={styles.list}
      keyboardShouldPersistTaps="handled"
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
    >
      {suggestions.map((place, index) => (
        <TouchableHighlight
          key={place.place_id || index}
          onPress={() => onPlaceSelected(place)}
          underlayColor={colors.BLACK_PRESSED_OPACITY}
          accessibilityRole="button"
          accessibilityLabel={place.description}
          testID="btn-placeSuggestion"
        >
          <View style={styles.row}>
            <VynImage source={Images.autocompletePlacePin} isSvgImage {...hiddenFromReaders} />
            <Text
              numberOfLines={2}
              style={[appStyles.body_regular_m, brandSansMedium(), styles.text]}
              {...replayPrivacy('fs-mask')}
            >
              {place.description}
            </Text>
          </View>
        </TouchableHighlight>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: {
    maxHeight: scaledHeight(270),
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: colors.BRAND_BLACK,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 6,
  },
  text: { flexShrink: 1, textAlign: 'left', color: colors.WHITE },
});
