/** The faces of the new brand look, for screens that set one directly. */
export const newBrandFonts = {
  displayHeavy: 'MSBrenvaleDisplay-Heavy',
  sansLight: 'MSBrenvaleSans-Light',
  sansRegular: 'MSBrenvaleSans-Regular',
  serifHeavyItalic: 'MSBrenvaleSerif-HeavyItalic',
} as const;

/**
 * The face of each font slot in each set. These are the names under which `loadFonts` registers the
 * font files, spaces and odd capitals included.
 */
export const fontSets = {
  th: {
    BrandCondensedBold: 'BrandThai-Bold',
    BrandSansBold: 'BrandThai-Bold',
    BrandSansMedium: 'BrandThai-Medium',
    BrandSansBlack: 'BrandThai-Black',
    BrandSansBlackItalic: 'BrandThai-BlackItalic',
    BrandSansBoldItalic: 'BrandThai-BoldItalic',
    BrandSansExtrabold: 'BrandThai-ExtraBold',
    BrandSansExtraboldItalic: 'BrandThai-ExtraBoldItalic',
    BrandSansLight: 'BrandThai-Light',
    BrandSansLightItalic: 'BrandThai-LightItalic',
    BrandSansMediumItalic: 'BrandThai-MediumItalic',
    BrandSansRegular: 'BrandThai-Regular',
    BrandSansRegularItalic: '', // the platform's own face
    BrandSansThin: 'BrandThai-Thin',
    BrandSansThinItalic: 'BrandThai-ThinItalic',
    BrandSans: 'BrandThai-Regular',
    BrandCondensedRegular: 'BrandThai-Regular',
  },
  en: {
    BrandCondensedBold: 'BrandCondensed-Bold',
    BrandSansBold: 'BrandSans-Bold',
    BrandSansMedium: 'BrandSans-Medium',
    BrandSansBlack: 'BrandSans-Black',
    BrandSansBlackItalic: 'BrandSans-BlackItalic',
    BrandSansBoldItalic: 'BrandSans-BoldItalic',
    BrandSansExtrabold: 'BrandSans-Extrabold',
    BrandSansExtraboldItalic: 'BrandSans-ExtraboldItalic',
    BrandSansLight: 'BrandSans-Light',
    BrandSansLightItalic: 'BrandSans-LightItalic',
    BrandSansMediumItalic: 'BrandSans-MediumItalic',
    BrandSansRegular: 'BrandSans-Regular',
    BrandSansRegularItalic: 'BrandSans-RegularItalic',
    BrandSansThin: 'BrandSans-Thin',
    BrandSansThinItalic: 'BrandSans-ThinItalic',
    BrandSans: 'Brand Sans',
    BrandCondensedRegular: 'BrandCondensed-Regular',
  },
  new: {
    BrandCondensedBold: newBrandFonts.displayHeavy,
    BrandSansBold: 'BrandSans-Bold',
    BrandSansMedium: newBrandFonts.sansRegular,
    BrandSansBlack: newBrandFonts.sansRegular,
    BrandSansBlackItalic: newBrandFonts.sansRegular,
    BrandSansBoldItalic: newBrandFonts.sansRegular,
    BrandSansExtrabold: newBrandFonts.sansRegular,
    BrandSansExtraboldItalic: newBrandFonts.sansRegular,
    BrandSansLight: newBrandFonts.sansLight,
    BrandSansLightItalic: newBrandFonts.sansLight,
    BrandSansMediumItalic: newBrandFonts.serifHeavyItalic,
    BrandSansRegular: newBrandFonts.sansLight,
    BrandSansRegularItalic: newBrandFonts.sansRegular,
    BrandSansThin: newBrandFonts.sansRegular,
    BrandSansThinItalic: newBrandFonts.sansRegular,
    BrandSans: newBrandFonts.sansRegular,
    BrandCondensedRegular: newBrandFonts.sansRegular,
  },
} as const;

/**
 * Taken from the `en` set, though all three sets list the same 17 slots; a new slot must go into
 * each of them, or looking it up by this type fails for the set that lacks it. A slot is a role,
 * not a file: `BrandSansMedium` gives `BrandSans-Medium` in `en`, `BrandThai-Medium` in `th` and
 * `MSBrenvaleSans-Regular` in `new`. Several slots may share a face. Because the sets are `as
 * const`, their values are literal types, from which the font file tables derive their required
 * keys, so a face renamed here must be renamed there as well.
 */
export type FontSlot = keyof typeof fontSets.en;
