import { StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';

export const MARGIN = 20;

export const shared = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  body: { padding: MARGIN, paddingBottom: 40, gap: 32 },
  block: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  rule: { height: 1, backgroundColor: colors.LIGHT_GRAY },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 56,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 18,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.BRAND_BLACK,
  },
  pressed: { opacity: 0.55 },
  grow: { flex: 1 },
  shrink: { flexShrink: 1 },
  underlined: { textDecorationLine: 'underline' },
});
