import { type StyleProp, StyleSheet } from 'react-native';

import { deviceHeight, deviceWidth } from './window';

/** The phone that the designs are drawn on. */
const DESIGN_WIDTH = 375;
const DESIGN_HEIGHT = 812;

const between = (lowest: number, value: number, highest: number) =>
  Math.min(Math.max(value, lowest), highest);

// Text and touch areas are measured by these two. On a small phone a strictly proportional factor
// would make them too small to read and to hit, so both follow the screen only part of the way.
const heightFactor = between(0.92, deviceHeight / DESIGN_HEIGHT, 1.2);
const textFactor = between(0.96, 1 + (deviceWidth / DESIGN_WIDTH - 1) / 2, 1.2);

/** No phone is so narrow: a browser's page has been enlarged. */
export const NARROW = 280;
export const isEnlarged = deviceWidth < NARROW;

/** A horizontal design measure on this screen: 375 spans the window. */
export const scaledWidth = (size: number): number => (size * deviceWidth) / DESIGN_WIDTH;

/** A vertical design measure on this screen. */
export const scaledHeight = (size: number): number => size * heightFactor;

interface Typography {
  fontSize: number;
  lineHeight: number;
  letterSpacing: number;
}

/** Font size, line height and letter spacing scaled together, so that a text keeps its look. */
export const scaledTypography = ({ fontSize, lineHeight, letterSpacing }: Typography) => ({
  fontSize: fontSize * textFactor,
  lineHeight: lineHeight * textFactor,
  letterSpacing: letterSpacing * textFactor,
});

/** A style with another laid over it, as one record. */
export const getCustomStyle = <Style extends object>(
  base: StyleProp<Style>,
  override?: StyleProp<Style>,
): Style => StyleSheet.flatten([base, override]) as Style;
