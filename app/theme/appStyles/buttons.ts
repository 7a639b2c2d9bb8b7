import type { ViewStyle } from 'react-native';

import { colors } from '../colors';
import { scaledHeight, scaledWidth } from '../scale';

/** A thumb needs 44 points on a small phone too. */
const HEIGHT = Math.max(44, scaledHeight(44));

const row: ViewStyle = {
  flexDirection: 'row',
  justifyContent: 'center',
  alignItems: 'center',
  // Keeps a long label clear of the round ends.
  paddingHorizontal: 12,
};

/** Buttons of fixed width. The width follows the screen's height, so that the shape stays. */
const fixedWidth: ViewStyle = {
  width: scaledHeight(296),
  height: HEIGHT,
  justifyContent: 'center',
  alignItems: 'center',
  alignSelf: 'center',
};

const whiteFill: ViewStyle = {
  backgroundColor: colors.WHITE,
  borderColor: colors.BLACK,
  borderWidth: 0.5,
};

/** The standard buttons, which differ between the looks in their corners alone. */
export const buttonStyles = (corners: { filled: number; outlined: number }) => {
  const filled: ViewStyle = { borderRadius: corners.filled };
  const outlined: ViewStyle = { borderRadius: corners.outlined };

  return {
    redButton: { ...row, ...filled, height: HEIGHT, backgroundColor: colors.RED },
    /** Grows with longer labels. */
    redButtonFrench: {
      ...row,
      ...filled,
      minHeight: HEIGHT,
      paddingVertical: 6,
      backgroundColor: colors.RED,
    },
    redButtonSchedule: {
      ...fixedWidth,
      ...filled,
      marginTop: scaledHeight(10),
      marginBottom: scaledHeight(15),
      backgroundColor: colors.RED,
    },
    redButtonScheduleFav: {
      ...fixedWidth,
      ...filled,
      marginBottom: scaledHeight(15),
      backgroundColor: colors.RED,
    },
    buttonBgRedBottom: {
      ...outlined,
      marginTop: scaledWidth(20),
      backgroundColor: colors.RED,
      borderColor: colors.RED,
      borderWidth: 1,
    },
    whiteButton: { ...row, ...outlined, ...whiteFill, height: HEIGHT },
    whiteButtonSchedule: {
      ...fixedWidth,
      ...outlined,
      ...whiteFill,
      marginTop: scaledWidth(15),
    },
    blackButton: {
      ...row,
      ...outlined,
      height: HEIGHT,
      backgroundColor: colors.BLACK,
      borderWidth: 0.5,
    },
    grayButton: {
      ...row,
      ...outlined,
      height: 44,
      backgroundColor: colors.LIGHT_GRAY,
      borderWidth: 0.5,
    },
    inactiveButton: { ...row, ...filled, height: HEIGHT, backgroundColor: colors.INACTIVE_GRAY },
    inactiveButtonSchedule: { ...fixedWidth, ...filled, backgroundColor: colors.INACTIVE_GRAY },
  } satisfies Record<string, ViewStyle>;
};
