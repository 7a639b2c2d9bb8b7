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

/** @public */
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

/** @public */
export const BrandCondensedBold = face('BrandCondensedBold');
/** @public */
export const BrandCondensedRegular = face('BrandCondensedRegular');
/** @public */
export const BrandSans = face('BrandSans');
/** @public */
export const BrandSansBlack = face('BrandSansBlack');
/** @public */
export const BrandSansBlackItalic = face('BrandSansBlackItalic');
export const BrandSansBold = face('BrandSansBold');
/** @public */
export const BrandSansBoldItalic = face('BrandSansBoldItalic');
/** @public */
export const BrandSansExtrabold = face('BrandSansExtrabold');
/** @public */
export const BrandSansExtraboldItalic = face('BrandSansExtraboldItalic');
/** @public */
export const BrandSansLight = face('BrandSansLight');
/** @public */
export const BrandSansLightItalic = face('BrandSansLightItalic');
/** @public */
export const BrandSansMediumItalic = face('BrandSansMediumItalic');
export const BrandSansRegular = face('BrandSansRegular');
/** @public */
export const BrandSansRegularItalic = face('BrandSansRegularItalic');
/** @public */
export const BrandSansThin = face('BrandSansThin');
/** @public */
export const BrandSansThinItalic = face('BrandSansThinItalic');
