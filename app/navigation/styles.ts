import { Platform, StyleSheet } from 'react-native';

import { headerSides } from '@/components/header/sideElements';
import { colors } from '@/theme/colors';
import { isNewBrand } from '@/theme/fonts';
import { scaledHeight } from '@/theme/scale';

/** What the tab bar, the root stack and the headers share. */
export const styles = StyleSheet.create({
  ...headerSides,
  container: { flex: 1 },
  parentContainer: {
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.WHITE,
    ...Platform.select({
      android: { width: '100%', elevation: 3 },
      default: {
        shadowColor: colors.SHADOW,
        shadowOpacity: 0.2,
        shadowOffset: { width: 0, height: -1 },
        shadowRadius: 8,
      },
    }),
  },
  innerContainer: { flexDirection: 'row', justifyContent: 'space-around' },
  tab: { flex: 1 },
  tabButton: { flexGrow: 1, paddingVertical: 8, paddingHorizontal: 2 },
  activeTextColor: { color: colors.RED },
  inActiveTextColor: { color: colors.BRAND_BLACK },
  // Whole words in a narrow bar; the browser shows them larger.
  enlargedLabel: { fontSize: 7 },
  labelFontweight: { color: colors.BRAND_BLACK },
  tabAlignment: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: isNewBrand ? 0 : scaledHeight(2),
  },
  iconTabAlignment: { alignItems: 'center', justifyContent: 'center' },
  hiddenIcon: { display: 'none' },
  cartBadge: {
    position: 'absolute',
    pointerEvents: 'none',
    top: 3,
    left: '50%',
    minWidth: 20,
    height: 20,
    marginLeft: 3,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: colors.WHITE,
    backgroundColor: colors.RED,
  },
  cartNumber: { fontSize: 12, lineHeight: 16, color: colors.WHITE },
  headerDark: {
    backgroundColor: colors.BRAND_BLACK,
    color: colors.WHITE,
    elevation: 0,
    shadowOpacity: 0,
  },
});
