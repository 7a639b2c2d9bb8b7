/*
 * Holds the side margin and the small layout styles meant for sharing between product screens, so
 * that rows, fills and dividing lines look alike on them.
 */
import { StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';

/** The room at the sides of the product screens. */
export const MARGIN = 20;

export const looks = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  lineBelow: { borderBottomWidth: 1, borderBottomColor: colors.LIGHT_GRAY },
  lineAbove: { borderTopWidth: 1, borderTopColor: colors.LIGHT_GRAY },
});
