/*
 * Draws the suggested dishes as a scrolling list of buttons under a heading. It keeps no state:
 * the parent passes the items and a callback, and a press hands the whole item back, so the parent
 * decides what is searched and logged.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import type { FlatItem } from '@/records/menu';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

/**
 * The ids must differ within the list, since they serve as the React keys of the rows.
 */
interface Props {
  items: FlatItem[];
  onChoose: (item: FlatItem) => void;
}

/**
 * Taps persist in the scroll view because the keyboard is usually still up while suggestions show:
 * without that setting the first tap would only close the keyboard, and the row would need a
 * second one. A long name is cut to one line on screen, but the label gives it in full to screen
 * readers.
 */
export const Suggestions = ({ items, onChoose }: Props) => (
  <View style={styles.panel} {...replayPrivacy('fs-mask')}>
    <Txt
      look="label"
      tone="grey"
      style={styles.header}
      role="heading"
      aria-level={2}
      testID="txt-searchSuggestionHeader"
    >
      {translate('suggestedSearchTerms')}{' '}
    </Txt>
    <ScrollView keyboardShouldPersistTaps="always" automaticallyAdjustKeyboardInsets>
      {items.map((item) => (
        <Pressable
          key={item.id}
          onPress={() => onChoose(item)}
          role="button"
          aria-label={displayNameOf(item)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          testID="btn-searchedItems"
        >
          <VynImage
            source={Images.searchIcon}
            isSvgImage
            svgWidth={16}
            svgHeight={16}
            {...hiddenFromReaders}
          />
          <Txt style={styles.name} numberOfLines={1}>
            {displayNameOf(item)}
          </Txt>
        </Pressable>
      ))}
    </ScrollView>
  </View>
);

/**
 * The panel may shrink, so a long list scrolls inside the space left on the page; a short list
 * keeps its own height.
 */
const styles = StyleSheet.create({
  panel: { flexShrink: 1, paddingBottom: 8, borderRadius: 8, backgroundColor: colors.WHITE },
  header: { padding: 16, paddingBottom: 4, fontSize: 13, lineHeight: 18 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  pressed: { backgroundColor: colors.MEDIUM_GRAY },
  name: { flex: 1 },
});
