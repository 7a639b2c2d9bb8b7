import { StyleSheet } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular } from '@/theme/fonts';

const styles = StyleSheet.create({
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
  centred: { textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
  dark: { color: colors.BRAND_BLACK },
  grey: { color: colors.DARK_GRAY },
});

/** The faces are the country's, so the texts' looks are asked for when they are drawn. */
export const looks = {
  ...styles,
  text: () => [appStyles.body_medium_r, brandSansMedium(), styles.dark],
  small: () => [appStyles.body_small_r, BrandSansRegular(), styles.grey],
};
