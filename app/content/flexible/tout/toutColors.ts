import { templateColors } from '@/config/appConstants/content';
import { colors } from '@/theme/colors';

const palette: Record<string, string | undefined> = {
  [templateColors.black]: colors.BRAND_BLACK,
  [templateColors.dark]: colors.BRAND_BLACK,
  [templateColors.gray]: colors.WARM_GRAY,
  [templateColors.light]: colors.WARM_GRAY,
  [templateColors.red]: colors.RED,
  [templateColors.white]: colors.WHITE,
};

/** The colour for one of the CMS's names; undefined for an unknown name. */
export const getSelectedColor = (name?: string): string | undefined => palette[name ?? ''];

export type Scheme = 'Light' | 'Dark';

/** Whether a card of this colour carries dark words or light ones. */
export const schemeOn = (foregroundColor?: string): Scheme => {
  const color = getSelectedColor(foregroundColor);
  return color === colors.BRAND_BLACK || color === colors.RED ? 'Dark' : 'Light';
};

export const textColorOn = (foregroundColor?: string): string =>
  schemeOn(foregroundColor) === 'Dark' ? colors.WHITE : colors.BRAND_BLACK;
