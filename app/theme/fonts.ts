import { isNewBrand } from './brand';
import { type FontSlot, fontSets } from './faces';

export { isNewBrand } from './brand';
export * from './textStyles';
export { deviceWidth } from './window';

let language = 'en-US';

/**
 * Chooses the faces for a language tag. Texts take them when they are drawn next; nothing is
 * redrawn here.
 */
export const setLang = (languageTag: string): void => {
  language = languageTag;
};

const activeFontSet = () => {
  if (isNewBrand) return fontSets.new;
  return language === 'th-TH' ? fontSets.th : fontSets.en;
};

export const isNewBrandFontActive = (): boolean => activeFontSet() === fontSets.new;

export interface FontFace {
  fontFamily: string;
}

// Screens ask anew whenever they draw, so that a change of language reaches every text.
const face = (slot: FontSlot) => (): FontFace => ({ fontFamily: activeFontSet()[slot] });

/** Titles, headings and prices. */
export const fontFamily = face('BrandCondensedBold');
/** Bold labels. */
export const fontFamilyBody = face('BrandSansBold');
/** Most body texts. */
export const brandSansMedium = face('BrandSansMedium');

export const BrandCondensedBold = face('BrandCondensedBold');
export const BrandCondensedRegular = face('BrandCondensedRegular');
export const BrandSans = face('BrandSans');
export const BrandSansBlack = face('BrandSansBlack');
export const BrandSansBlackItalic = face('BrandSansBlackItalic');
export const BrandSansBold = face('BrandSansBold');
export const BrandSansBoldItalic = face('BrandSansBoldItalic');
export const BrandSansExtrabold = face('BrandSansExtrabold');
export const BrandSansExtraboldItalic = face('BrandSansExtraboldItalic');
export const BrandSansLight = face('BrandSansLight');
export const BrandSansLightItalic = face('BrandSansLightItalic');
export const BrandSansMediumItalic = face('BrandSansMediumItalic');
export const BrandSansRegular = face('BrandSansRegular');
export const BrandSansRegularItalic = face('BrandSansRegularItalic');
export const BrandSansThin = face('BrandSansThin');
export const BrandSansThinItalic = face('BrandSansThinItalic');
