/*
 * Draws a header icon as a button with one accessible name and a touch zone larger than the
 * picture. The label sits on the pressable element and the picture is hidden from screen readers,
 * so they meet one button. The styles are exported for other parts of the header.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { accessibilityRoles } from '@/config/appConstants';
import type { Drawing } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { GestureOpacity } from '../buttons/touchables';
import { VynImage } from '../pictures/VynImage';

interface Props {
  icon: Drawing;
  /**
   * A translation key, not the text itself; it is translated on each render.
   */
  labelKey: string;
  testID: string;
  onPress: () => void;
  disabled?: boolean;
  /**
   * Applied after the touch zone's own style, so a width or height given here overrides the
   * minimum of 44.
   */
  zoneStyle?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
}

/** An icon of the header in a touch zone that a thumb can hit. */
export function HeaderIconButton({
  icon,
  labelKey,
  testID,
  onPress,
  disabled,
  zoneStyle,
  ref,
}: Props) {
  return (
    <GestureOpacity
      ref={ref}
      onPress={onPress}
      disabled={disabled}
      accessible
      accessibilityRole={accessibilityRoles.button}
      accessibilityLabel={translate(labelKey)}
      testID={testID}
    >
      <View style={[headerStyles.touchZone, zoneStyle]}>
        <VynImage source={icon} isSvgImage {...hiddenFromReaders} />
      </View>
    </GestureOpacity>
  );
}

export const headerStyles = StyleSheet.create({
  touchZone: {
    // Not less than a thumb needs, also on a small phone.
    width: Math.max(44, scaledWidth(44)),
    height: Math.max(44, scaledHeight(44)),
    alignItems: 'center',
    justifyContent: 'center',
  },
  iconContainer: { marginRight: 6 },
});
