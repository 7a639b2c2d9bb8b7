/*
 * Holds the layout and card styles that the payment components share, so that they keep the same
 * spacing and borders.
 */
import { StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';

/**
 * A change here reaches each component that uses the entry; `card`, for one, is the frame of
 * `ChoiceRow`, which overrides only its border colour.
 */
export const looks = StyleSheet.create({
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: 20, gap: 16 },
  stack: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  columns: { flexDirection: 'row', gap: 16 },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  card: {
    borderRadius: 10,
    borderWidth: 1.5,
    borderColor: colors.INACTIVE_GRAY,
    backgroundColor: colors.WHITE,
  },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  button: { width: '100%', marginTop: 0, marginHorizontal: 0 },
  middle: { alignItems: 'center', justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
