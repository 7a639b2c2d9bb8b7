/*
 * Holds the layout styles that the order components share, such as rows, sheets, boxes and the
 * order bar.
 */
import { StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';

/**
 * In the bar, flexWrap and the 120 basis of barTexts work together to push the button onto a
 * second line, and minHeight instead of a fixed height lets the bar grow for it.
 */
export const looks = StyleSheet.create({
  fills: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  page: { flex: 1, backgroundColor: colors.WHITE },
  sheet: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  box: {
    alignSelf: 'stretch',
    gap: 4,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.WARM_GRAY,
  },
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    gap: 12,
    rowGap: 4,
    minHeight: 61,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: colors.WHITISH_GRAY,
    backgroundColor: colors.WHITE,
  },
  /** Below this width the button stands under the texts. */
  barTexts: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  barButton: { width: 'auto', height: 44, minHeight: 44, paddingHorizontal: 16 },
});
