import { StyleSheet, Text, View } from 'react-native';

import { Switch } from '@/components/choices/Switch';
import { appStyles } from '@/theme/appStyles';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

export const ON = 1;
export const OFF = 2;

interface ToggleSwitchProps {
  name: string;
  /** `ON` or `OFF`. */
  selected?: number;
  handleToggle: (position: number) => void;
}

/** One setting with its two positions. */
export function ToggleSwitch({ name, selected = OFF, handleToggle }: ToggleSwitchProps) {
  return (
    <View style={styles.row}>
      <Text style={[appStyles.h4, fontFamily(), styles.name]}>{name}</Text>
      <Switch
        selectionMode={selected}
        toogleTextOn={translate('on')}
        toogleTextOff={translate('off')}
        onSelectSwitch={handleToggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  // Three of these rows fit where one heading of a page would.
  name: { flexShrink: 1, fontSize: 18, lineHeight: 24, textAlign: 'left' },
});
