/*
 * Holds the sizes and styles that the offer cards share, so that separate card components draw
 * alike. The page and strip sizes go through the scale helpers, while the menu's picture and text
 * head are a fixed 88.
 */
import { StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';

/** The sizes of a card on a page, in the home page's strip, and in the menu's, which stands before the dishes. */
export const cardSizes = {
  page: { width: scaledWidth(310), picture: scaledHeight(233), textHead: scaledHeight(147) },
  strip: { width: scaledWidth(250), picture: scaledHeight(189), textHead: scaledHeight(130) },
  menu: { width: scaledWidth(290), picture: 88, textHead: 88 },
};
/**
 * Taken from `page`, yet `strip` and `menu` fit it too: without `as const` the numbers widen to
 * `number`.
 */
export type CardSize = (typeof cardSizes)['page'];

export const offersStyles = StyleSheet.create({
  card: {
    borderRadius: 8,
    backgroundColor: colors.WARM_GRAY,
    boxShadow: `0 2px 6px ${colors.CARD_SHADOW}`,
  },
  picture: {
    width: '100%',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: colors.PLATE,
  },
  words: { flexGrow: 1, paddingHorizontal: 20, paddingTop: 12, gap: 4 },
  actions: { paddingHorizontal: 20, paddingBottom: 20, gap: 10 },
  column: { alignItems: 'center', gap: 20 },
  inset: { alignSelf: 'stretch', paddingHorizontal: 20, gap: 12 },
  page: { flex: 1, backgroundColor: colors.WHITE },
  capitals: { textTransform: 'uppercase' },
});
