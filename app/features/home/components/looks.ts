/*
 * Keeps the spacing, corner radius and styles that the home components share, so a change here
 * shows in several of them at once.
 */
import { StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';

export const MARGIN = 16;
export const RADIUS = 12;

export const looks = StyleSheet.create({
  shrinks: { flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  block: { gap: 12, padding: MARGIN },
  card: { margin: MARGIN, borderRadius: RADIUS, overflow: 'hidden' },
  cardBody: { gap: 8, padding: 20 },
  /** As wide as its text. */
  button: { alignSelf: 'flex-start', width: 'auto', marginTop: 8, paddingHorizontal: 24 },
  pressed: { opacity: 0.8 },
});

/**
 * Returns the colour of the text, not of the background. A missing colour counts as black, and a
 * name other than 'Black' or 'Red' falls through to white.
 */
export function getBackgroundTextColor(background?: string, textColor?: string): string {
  if (background === 'Dark' || !textColor || textColor === 'Black') return colors.BLACK;
  return textColor === 'Red' ? colors.RED : colors.WHITE;
}
