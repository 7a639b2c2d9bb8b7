/*
 * Draws a pill that its parent controls: the selected state comes in as a prop, and a press only
 * reports back. Colour shows the state on screen, and the same flag goes to screen readers as
 * `checked`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { TouchReach } from '@/components/buttons/TouchReach';
import { Txt } from '@/components/texts/Txt';
import { accessibilityRoles } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';

interface Props {
  isSelected?: boolean;
  toggleText?: string;
  /** Called only while it is not selected. */
  onToggleButton?: () => void;
}

/** One of several choices in a row. */
export function ToggleButton({ isSelected = false, toggleText = '', onToggleButton }: Props) {
  return (
    <TouchableOpacity
      activeOpacity={1}
      onPress={() => {
        // A press on the selected pill does nothing, so the choice can be moved to another pill
        // but not cleared from here.
        if (!isSelected) onToggleButton?.();
      }}
      accessible
      accessibilityRole={accessibilityRoles.switch}
      accessibilityLabel={toggleText}
      {...stateForReaders({ checked: isSelected })}
      testID="toggle-button"
    >
      <View style={[styles.pill, isSelected && styles.selected]}>
        <Txt look="detail" tone={isSelected ? 'white' : 'grey'}>
          {toggleText}
        </Txt>
      </View>
      <TouchReach height={HEIGHT} />
    </TouchableOpacity>
  );
}

/**
 * Has to stand above `styles`, which reads it as the module loads. The component may stand earlier
 * because it reads it only when rendering.
 */
const HEIGHT = scaledHeight(30);

const styles = StyleSheet.create({
  pill: {
    width: scaledWidth(85),
    height: HEIGHT,
    marginHorizontal: scaledWidth(5),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: scaledWidth(25),
    borderColor: colors.INACTIVE_GRAY,
    backgroundColor: colors.WHITE,
  },
  selected: { backgroundColor: colors.BRAND_RED },
});
