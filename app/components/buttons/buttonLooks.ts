import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, isNewBrand, newButtonStyle, newButtonTextStyle } from '@/theme/fonts';
import { getCustomStyle, scaledTypography } from '@/theme/scale';

type ViewLook = StyleProp<ViewStyle>;
type TextLook = StyleProp<TextStyle>;

export interface ButtonLooks {
  buttonStyle?: ViewLook;
  customButtonStyles?: ViewLook;
  /** Laid last, in both brand looks. */
  customNewButtonStyle?: ViewLook;
  onSelectedButtonStyle?: ViewLook;
  disabledButtonStyle?: ViewLook;
  /** Replaces the base text style; it is not laid over it. */
  textStyle?: TextLook;
  customNewButtonTextStyle?: TextLook;
  onSelectedTextStyle?: TextLook;
  disabledTextStyle?: TextLook;
}

interface State {
  isPressed: boolean;
  isGrey: boolean;
}

/** The white of most labels cannot be read on grey. */
export const greyText: TextStyle = { color: colors.GRANITE_GRAY };

/** Texts may be long, or in large type: the height that a look names is only the least. */
function growing(look: ViewLook): ViewLook {
  const { height, minHeight, paddingVertical = 4 } = StyleSheet.flatten(look);
  if (typeof height !== 'number') return look;
  const least = Math.max(height, typeof minHeight === 'number' ? minHeight : 0);
  return [look, { height: 'auto', minHeight: least, paddingVertical }];
}

/** Later entries win. */
export const buttonStyleOf = (looks: ButtonLooks, { isPressed, isGrey }: State): ViewLook =>
  growing([
    getCustomStyle<ViewStyle>(styles.button, looks.buttonStyle),
    looks.customButtonStyles,
    isPressed && looks.onSelectedButtonStyle,
    newButtonStyle,
    looks.customNewButtonStyle,
    isGrey && [styles.grey, looks.disabledButtonStyle],
  ]);

export const labelStyleOf = (looks: ButtonLooks, { isPressed, isGrey }: State): TextLook => [
  hasEntries(looks.textStyle) ? looks.textStyle : [styles.label, fontFamily()],
  isPill(looks) && [appStyles.h6, styles.pillLabel, fontFamily()],
  newButtonTextStyle,
  looks.customNewButtonTextStyle,
  isGrey && [greyText, looks.disabledTextStyle],
  isPressed && looks.onSelectedTextStyle,
];

/** Whether it is the country's usual button, told by its round ends. These share one font. */
function isPill(looks: ButtonLooks): boolean {
  const { borderRadius } = StyleSheet.flatten([looks.buttonStyle, looks.customButtonStyles]);
  return [appStyles.redButton, appStyles.whiteButton].some(
    (usual) => !isNewBrand && usual.borderRadius === borderRadius,
  );
}

function hasEntries(style: TextLook): boolean {
  if (Array.isArray(style)) return style.length > 0;
  return typeof style === 'object' && style !== null && Object.keys(style).length > 0;
}

const styles = StyleSheet.create({
  button: { maxWidth: '100%', alignItems: 'center', justifyContent: 'center' },
  grey: { backgroundColor: colors.INACTIVE_GRAY, borderColor: colors.INACTIVE_GRAY },
  // The face is bold itself, and two lines of it fit a button.
  pillLabel: { fontWeight: 'normal', letterSpacing: 0.5, lineHeight: 20 },
  label: {
    ...scaledTypography({ fontSize: 14, lineHeight: 24, letterSpacing: 0 }),
    fontWeight: '700',
    textAlign: 'center',
    ...(isNewBrand ? {} : { fontStyle: 'normal' }),
  },
});
