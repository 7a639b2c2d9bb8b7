/*
 * Holds the looks of a tout's buttons at rest, pressed and disabled. ToutCta reads the tables for
 * the first two states with one key made of scheme and type, and those for the disabled state with
 * the scheme alone. A missing entry is allowed and adds nothing to the base style. A new button
 * type therefore needs its entries under both schemes, spelled the same in each table that should
 * affect it.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import type { Scheme } from './toutColors';

/** Looks of a call to action: by the card's scheme and the button's type, as "DarkSecondary". */

const text = (color: string): TextStyle => ({
  color,
  fontSize: 16,
  lineHeight: 24,
  textAlign: 'center',
});
const link = (color: string): TextStyle => ({ ...text(color), textDecorationLine: 'underline' });
/**
 * Sets the border alone, so a fill has to be added separately, as DarkTertiary does.
 */
const outline = (borderColor: string): ViewStyle => ({
  borderWidth: scaledWidth(1.5),
  borderColor,
});

/**
 * Text links have no entry, so they get neither a fill nor a border from here. The undefined in
 * the type makes callers reckon with missing keys.
 */
export const ctaStyles: Record<string, ViewStyle | undefined> = {
  LightPrimary: { backgroundColor: colors.RED },
  DarkPrimary: { backgroundColor: colors.RED },
  LightSecondary: { backgroundColor: colors.BRAND_BLACK },
  DarkSecondary: { backgroundColor: colors.WHITE },
  LightTertiary: outline(colors.BRAND_BLACK),
  DarkTertiary: { ...outline(colors.WHITE), backgroundColor: colors.WHITE },
};

/**
 * These colours belong to the fills above and must change with them: DarkTertiary is filled white,
 * so its label is black although the card is dark.
 */
export const ctaTextStyles: Record<string, TextStyle | undefined> = {
  LightPrimary: text(colors.WHITE),
  DarkPrimary: text(colors.WHITE),
  LightSecondary: text(colors.WHITE),
  DarkSecondary: text(colors.BRAND_BLACK),
  LightTertiary: text(colors.BRAND_BLACK),
  DarkTertiary: text(colors.BRAND_BLACK),
  LightTextLink: link(colors.BRAND_BLACK),
  DarkTextLink: link(colors.WHITE),
};

/**
 * Text links do have entries here, unlike in ctaStyles.
 */
export const ctaOnPressColors: Record<string, string | undefined> = {
  LightPrimary: colors.PRIMARY_DARK,
  DarkPrimary: colors.PRIMARY_DARK,
  LightSecondary: colors.GREY_DEFAULT,
  DarkSecondary: colors.DISABLED_BUTTON,
  LightTertiary: colors.GREY_DEFAULT,
  DarkTertiary: colors.WHITE_PRESSED_OPACITY,
  LightTextLink: colors.DISABLED_BUTTON,
  DarkTextLink: colors.GREY_DEFAULT,
};

/**
 * Only the tertiary looks have a border at rest. When pressed, it takes the same colour that
 * ctaOnPressColors gives for that key.
 */
export const ctaOnPressButtonStyles: Record<string, ViewStyle | undefined> = {
  LightTertiary: { borderColor: colors.GREY_DEFAULT },
  DarkTertiary: { borderColor: colors.WHITE_PRESSED_OPACITY },
};

/**
 * Only this label changes its colour: it is black at rest and turns white on the grey of the
 * pressed state.
 */
export const ctaOnPressTextStyles: Record<string, TextStyle | undefined> = {
  LightTertiary: { color: colors.WHITE },
};

/**
 * The border is set too, since a tertiary button has one in a colour of its own.
 */
const filled = (color: string): ViewStyle => ({ backgroundColor: color, borderColor: color });

/**
 * Record<Scheme, …> without undefined makes the type checker demand an entry for each scheme.
 */
export const ctaDisabledBtnStyles: Record<Scheme, ViewStyle> = {
  Light: filled(colors.WHITE_PRESSED_OPACITY),
  Dark: filled(colors.SECONDARY_DARK_FLOATING_PRESSED),
};

export const ctaDisabledTextStyles: Record<Scheme, TextStyle> = {
  Light: { color: colors.SHUTTLE_GREY },
  Dark: { color: colors.DISABLED_BUTTON },
};

/**
 * Stands first in ToutCta's style arrays, so the tables and the caller's style can override it.
 */
export const ctaBase = StyleSheet.create({
  // Long labels break into lines: the button grows with them.
  button: {
    maxWidth: '100%',
    minHeight: scaledHeight(44),
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderRadius: scaledWidth(66),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // In a browser, a word that is wider than the button would leave it.
  label: { minWidth: 0 },
});
