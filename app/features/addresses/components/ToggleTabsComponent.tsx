/*
 * Draws a row of equally wide tabs, of which the one at `selectedIndex` is dark. The selection
 * belongs to the caller: a press reports an index, and the look changes only when the new index
 * comes back as a prop.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

interface Props {
  /** `title` is the key of a text. */
  tabsList: { id: string; title: string }[];
  /**
   * A position in `tabsList`, not an id. An index outside the list leaves all tabs unselected and
   * pressable.
   */
  selectedIndex: number;
  /**
   * Not called for the tab that is already selected, so a repeated press cannot restart what the
   * caller does on a change.
   */
  onTabSelection: (index: number) => void;
}

/** Two or more ways to fill in one form. */
export function ToggleTabsComponent({ tabsList, selectedIndex, onTabSelection }: Props) {
  return (
    <View style={styles.row}>
      {tabsList.map(({ id, title }, index) => {
        const isSelected = index === selectedIndex;
        return (
          <TouchableOpacity
            key={id}
            style={[styles.tab, isSelected && styles.selected]}
            onPress={() => !isSelected && onTabSelection(index)}
            accessibilityRole="switch"
            accessibilityLabel={translate(title)}
            {...stateForReaders({ checked: isSelected })}
            testID="btn-changeDeliveryAddressSearchType"
          >
            <Txt look="label" tone={isSelected ? 'white' : 'grey'}>
              {translate(title)}
            </Txt>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Hiding the overflow clips the tabs' square backgrounds to the rounded upper corners of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    height: Math.max(44, scaledHeight(45)),
    borderWidth: 1,
    borderColor: colors.BRAND_BLACK,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    overflow: 'hidden',
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.WHITE },
  selected: { backgroundColor: colors.BRAND_BLACK },
});
