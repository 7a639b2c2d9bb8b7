import { Pressable, StyleSheet, Text, View } from 'react-native';

import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/translation';

export const ON = 1;
export const OFF = 2;
export type Position = typeof ON | typeof OFF;

interface ToggleSwitchProps {
  name: string;
  selected?: Position;
  handleToggle: (position: Position) => void;
}

/** One setting with its two positions. */
export function ToggleSwitch({ name, selected = OFF, handleToggle }: ToggleSwitchProps) {
  const segment = (position: Position, label: string) => {
    const isSelected = selected === position;
    return (
      <Pressable
        onPress={() => handleToggle(position)}
        style={[styles.segment, isSelected && styles.selected]}
        accessibilityRole="radio"
        accessibilityState={{ checked: isSelected }}
        accessibilityLabel={`${name}: ${label}`}
      >
        <Text style={[styles.label, brandSansMedium(), isSelected && styles.selectedLabel]}>
          {label}
        </Text>
      </Pressable>
    );
  };
  return (
    <View style={styles.row}>
      <Text style={[styles.name, fontFamily()]}>{name}</Text>
      <View style={styles.segments}>
        {segment(ON, translate('on'))}
        {segment(OFF, translate('off'))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  name: { flexShrink: 1, color: colors.BLACK, fontSize: 20, lineHeight: 26 },
  segments: {
    flexDirection: 'row',
    padding: 3,
    borderRadius: 22,
    backgroundColor: colors.LIGHT_GRAY,
  },
  segment: {
    minWidth: 60,
    minHeight: 38,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 19,
  },
  selected: { backgroundColor: colors.BLACK },
  label: { color: colors.BLACK, fontSize: 14 },
  selectedLabel: { color: colors.WHITE },
});
