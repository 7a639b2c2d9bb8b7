/*
 * Builds the text styles of the new brand look and, from them, the variants that screens may add
 * freely. `text` scales the measures and `whenNewBrand` swaps a style for an empty one outside
 * that look. All of it is worked out while the module loads, so the brand and the window size are
 * fixed from then on.
 */
import type { TextStyle, ViewStyle } from 'react-native';

import { isNewBrand } from './brand';
import { newBrandFonts } from './faces';
import { scaledTypography, scaledWidth } from './scale';

const { sansLight, sansRegular, serifHeavyItalic } = newBrandFonts;

/**
 * `rest` is spread last, so a size given there would replace the scaled one. In a window 450 wide
 * the text factor is 1 + (1.2 - 1) / 2 = 1.1, which turns 18/24 into 19.8/26.4.
 */
const text = (
  fontSize: number,
  lineHeight: number,
  letterSpacing: number,
  rest?: TextStyle,
): TextStyle => ({ ...scaledTypography({ fontSize, lineHeight, letterSpacing }), ...rest });

const upper: TextStyle = { textTransform: 'uppercase' };

// The text styles of the new brand look. The ones without a face get theirs from a font operation.

export const headingXXL = text(52, 50, 0, upper);
export const headingXL = text(44, 42, 0, upper);
export const headingH1 = text(36, 36, 0, upper);
export const headingMD = text(28, 30, 0.25, { fontFamily: serifHeavyItalic, ...upper });
export const headingSM = text(18, 20, 0, { fontFamily: serifHeavyItalic, ...upper });
export const headingXS = text(16, 18, 0, upper);
export const body1LG = text(18, 24, 0, { fontFamily: sansLight });
const body1LGBold = text(18, 24, 0, { fontFamily: sansRegular });
export const body1MD = text(16, 24, 0, { fontFamily: sansLight });
export const body1MDBold = text(16, 24, 0, { fontFamily: sansRegular });
export const body1SM = text(14, 21, 0, { fontFamily: sansLight });
export const body1SMBold = text(14, 21, 0, { fontFamily: sansRegular });
export const body2Overline = text(14, 21, 0, { fontFamily: sansRegular });
export const body1XS = text(12, 18, 0, { fontFamily: sansLight });
const body1XSBold = text(12, 18, 0, { fontFamily: sansRegular });
const buttonLabelSM = text(14, 16, 0, { fontFamily: serifHeavyItalic, ...upper });
const newButtonTextStyleProps = text(16, 18, 0, { fontFamily: serifHeavyItalic, ...upper });

/**
 * Follows the window's width without the limits that text has: 4 at a width of 375, 4.8 at 450.
 */
const newButtonStyleProps: ViewStyle = { borderRadius: scaledWidth(4) };
/**
 * Leaves 10 on either side, and unlike the radius above this is not scaled.
 */
const noHorizontalPadding: ViewStyle = { paddingLeft: 10, paddingRight: 10 };

// The same styles for screens: empty outside the new brand look, so that a screen may always add
// them to its style list.
const whenNewBrand = <Style extends TextStyle>(style: Style): Partial<Style> =>
  isNewBrand ? style : ({} as Partial<Style>);

/**
 * The names do not run in parallel: the large heading for screens is `headingH1`.
 */
export const newHeadingLG = whenNewBrand(headingH1);
export const newHeadingMD = whenNewBrand(headingMD);
export const newHeadingSM = whenNewBrand(headingSM);
export const newBody1LG = whenNewBrand(body1LG);
export const newBody1LGBold = whenNewBrand(body1LGBold);
export const newBody1MD = whenNewBrand(body1MD);
export const newBody1MDBold = whenNewBrand(body1MDBold);
export const newBody1SM = whenNewBrand(body1SM);
export const newBody1SMBold = whenNewBrand(body1SMBold);
export const newBody1XS = whenNewBrand(body1XS);
export const newBody1XSBold = whenNewBrand(body1XSBold);
export const newBody2Overline = whenNewBrand(body2Overline);
export const newBody2OverlineLight = whenNewBrand({ ...body2Overline, fontFamily: sansLight });
/**
 * The sizes are laid over the scaled ones, so this text stays 12/18 on every screen, while
 * `newBody1XSBold` grows and shrinks with the window.
 */
export const newBody1VerySmall = whenNewBrand({ ...body1SMBold, fontSize: 12, lineHeight: 18 });
export const newBody1VerySmallLight = whenNewBrand({ ...body1SM, fontSize: 12, lineHeight: 18 });
export const newButtonLabelSM = whenNewBrand(buttonLabelSM);
export const newButtonStyle = whenNewBrand(newButtonStyleProps);
export const newButtonTextStyle = whenNewBrand(newButtonTextStyleProps);
export const newNoHorizontalPadding = whenNewBrand(noHorizontalPadding);
export const textCapitalize = whenNewBrand({ textTransform: 'capitalize' });
export const newTextAlignLeft = whenNewBrand({ textAlign: 'left' });
