/*
 * Draws two labelled parts on one rounded track and marks the one whose number equals
 * `selectionMode`. A press hands that part's number to `onSelectSwitch`; nothing changes on screen
 * until the caller passes the new mode back.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { accessibilityRoles } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import { stateForReaders } from '../accessibility';
import { TouchReach } from '../buttons/TouchReach';
import { Txt } from '../texts/Txt';

interface Props {
  /** 1 selects the first part, 2 the second, anything else neither. */
  selectionMode?: number;
  toogleTextOn?: string;
  toogleTextOff?: string;
  onSelectSwitch?: (mode: number) => void;
}

/** Two parts side by side. The caller keeps the mode: a press only asks for the other one. */
export function Switch({
  selectionMode = 1,
  toogleTextOn = '',
  toogleTextOff = '',
  onSelectSwitch,
}: Props) {
  // Called as a plain function and not used as a component. A component defined in here would be a
  // new type on each render, and React would mount both parts anew.
  const part = (mode: number, text: string, testID: string) => {
    // With a mode of 2 the first part is grey and the second is dark with white text. A press on
    // the selected part reports its own number again, so the caller must accept a mode it already
    // has.
    const isSelected = selectionMode === mode;
    return (
      <TouchableOpacity
        activeOpacity={1}
        onPress={() => onSelectSwitch?.(mode)}
        accessible
        accessibilityRole={accessibilityRoles.switch}
        accessibilityLabel={text}
        {...stateForReaders({ checked: isSelected })}
        testID={testID}
      >
        <View style={[styles.part, isSelected && styles.selected]}>
          <Txt look="label" tone={isSelected ? 'white' : 'grey'}>
            {text}
          </Txt>
        </View>
        <TouchReach height={HEIGHT} />
      </TouchableOpacity>
    );
  };
  return (
    <View style={styles.track}>
      {part(1, toogleTextOn, 'btn-switchON')}
      {part(2, toogleTextOff, 'btn-switchOFF')}
    </View>
  );
}

/**
 * Track, parts and touch reach share this height, so the dark part fills the track from top to
 * bottom.
 */
const HEIGHT = scaledHeight(24);
const RADIUS = scaledWidth(25);

const styles = StyleSheet.create({
  track: {
    flexDirection: 'row',
    justifyContent: 'center',
    height: HEIGHT,
    borderRadius: RADIUS,
    backgroundColor: colors.INACTIVE_GRAY,
  },
  part: {
    height: HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: scaledWidth(10),
    borderRadius: RADIUS,
    backgroundColor: colors.INACTIVE_GRAY,
  },
  selected: { backgroundColor: colors.BRAND_BLACK },
});
