/*
 * Draws predicted places as a bordered list of rows that scrolls once it outgrows its height.
 * Pressing a row hands the whole prediction to `onPlaceSelected`; fetching and clearing the list
 * are left to the caller. A row carries a pin, or a clock if its description is among those chosen
 * before.
 */
import { ScrollView, StyleSheet, TouchableHighlight, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { PlacePrediction } from '@/records/place';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';

interface Props {
  /**
   * Rows are keyed by `place_id`, or by their position if that is empty. An empty array still
   * draws the bordered box, so callers have to decide beforehand whether to show the list.
   */
  suggestions: PlacePrediction[];
  onPlaceSelected: (place: PlacePrediction) => void;
  /** Descriptions of places that the customer has chosen before: they get a clock. */
  chosenBefore?: string[];
  /** Called as a finger touches a row. */
  onPressIn?: () => void;
  /**
   * Shared by all rows, so a test that looks for it finds as many matches as there are places.
   */
  testID?: string;
}

/** The places that a customer may mean who has typed a few letters. */
export function SuggetionsComponent({
  suggestions,
  onPlaceSelected,
  chosenBefore,
  onPressIn,
  testID = 'btn-placeSuggestion',
}: Props) {
  // With "handled" a row takes the first tap even while the keyboard is open; otherwise that tap
  // would only close the keyboard. Nested scrolling lets the list move inside a scrolling form on
  // Android.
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
          underlayColor={colors.WARM_GRAY}
          accessibilityRole="button"
          accessibilityLabel={place.description}
          onPressIn={onPressIn}
          testID={testID}
        >
          <View style={[styles.row, index > 0 && styles.divided]}>
            <VynImage
              source={
                chosenBefore?.includes(place.description)
                  ? Images.timeLineGrey
                  : Images.autocompletePlacePin
              }
              isSvgImage
              {...hiddenFromReaders}
            />
            <Txt look="label" isPersonal style={styles.text} numberOfLines={2}>
              {place.description}
            </Txt>
          </View>
        </TouchableHighlight>
      ))}
    </ScrollView>
  );
}

/**
 * Every row but the first draws its own top border, so no line doubles the frame at the upper
 * edge.
 */
const styles = StyleSheet.create({
  list: {
    maxHeight: scaledHeight(270),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 14,
    paddingVertical: 10,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.LIGHT_GRAY },
  text: { flexShrink: 1, lineHeight: 20 },
});
