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
  tab: { flex: 1, paddingVertical: 8, paddingHorizontal: 2 },
  activeTextColor: { color: colors.RED },
  inActiveTextColor: { color: colors.BRAND_BLACK },
  labelFontweight: { color: colors.BRAND_BLACK },
  tabAlignment: {
    alignItems: 'center',
    justifyContent: 'center',
    // Brings the number of dishes into the middle of the cart.
    paddingTop: isNewBrand ? 0 : scaledHeight(2),
  },
  iconTabAlignment: { alignItems: 'center', justifyContent: 'center' },
  hiddenIcon: { display: 'none' },
  blurCartNumber: {
    position: 'absolute',
    fontWeight: '500',
    // Digits need none of the room that lines of Thai leave above the letters.
    ...(isNewBrand ? { top: 0 } : { top: scaledHeight(8), lineHeight: scaledHeight(12) }),
  },
  imageBlurCartNumber: { position: 'absolute', top: scaledHeight(5) },
  headerDark: {
    backgroundColor: colors.BRAND_BLACK,
    color: colors.WHITE,
    elevation: 0,
    shadowOpacity: 0,
  },
});
