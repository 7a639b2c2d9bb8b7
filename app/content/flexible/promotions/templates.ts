import { templateColors } from '@/config/appConstants/content';
import { colors } from '@/theme/colors';

/** The colours of a promotion list: dark when marketing says so, else light. */
export const isDarkTemplate = (backgroundStyle?: string | null): boolean =>
  backgroundStyle === templateColors.dark;

export const moduleColors = (backgroundStyle?: string | null) =>
  isDarkTemplate(backgroundStyle)
    ? { background: colors.BRAND_BLACK, text: colors.WHITE }
    : { background: colors.WHITE, text: colors.BRAND_BLACK };
