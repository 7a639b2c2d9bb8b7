/*
 * Picks, once at import, the font files for this build and names the faces wanted first. The table
 * types are derived from the font sets, so the compiler demands a file for every face that a set
 * names. `drawnFace` looks a style's face up in the chosen table, asks `boldFaceOf` for a heavier
 * one when the style wants bold, and leaves a face that is not in the table as it was.
 */
import { Barlow_100Thin } from '@expo-google-fonts/barlow/100Thin';
import { Barlow_100Thin_Italic } from '@expo-google-fonts/barlow/100Thin_Italic';
import { Barlow_300Light } from '@expo-google-fonts/barlow/300Light';
import { Barlow_300Light_Italic } from '@expo-google-fonts/barlow/300Light_Italic';
import { Barlow_400Regular } from '@expo-google-fonts/barlow/400Regular';
import { Barlow_400Regular_Italic } from '@expo-google-fonts/barlow/400Regular_Italic';
import { Barlow_500Medium } from '@expo-google-fonts/barlow/500Medium';
import { Barlow_500Medium_Italic } from '@expo-google-fonts/barlow/500Medium_Italic';
import { Barlow_700Bold } from '@expo-google-fonts/barlow/700Bold';
import { Barlow_700Bold_Italic } from '@expo-google-fonts/barlow/700Bold_Italic';
import { Barlow_800ExtraBold } from '@expo-google-fonts/barlow/800ExtraBold';
import { Barlow_800ExtraBold_Italic } from '@expo-google-fonts/barlow/800ExtraBold_Italic';
import { Barlow_900Black } from '@expo-google-fonts/barlow/900Black';
import { Barlow_900Black_Italic } from '@expo-google-fonts/barlow/900Black_Italic';
import { BarlowCondensed_500Medium } from '@expo-google-fonts/barlow-condensed/500Medium';
import { BarlowCondensed_700Bold } from '@expo-google-fonts/barlow-condensed/700Bold';
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { Fraunces_900Black_Italic } from '@expo-google-fonts/fraunces/900Black_Italic';
import { Gabarito_900Black } from '@expo-google-fonts/gabarito/900Black';
import { Kanit_100Thin } from '@expo-google-fonts/kanit/100Thin';
import { Kanit_100Thin_Italic } from '@expo-google-fonts/kanit/100Thin_Italic';
import { Kanit_300Light } from '@expo-google-fonts/kanit/300Light';
import { Kanit_300Light_Italic } from '@expo-google-fonts/kanit/300Light_Italic';
import { Kanit_400Regular } from '@expo-google-fonts/kanit/400Regular';
import { Kanit_500Medium } from '@expo-google-fonts/kanit/500Medium';
import { Kanit_500Medium_Italic } from '@expo-google-fonts/kanit/500Medium_Italic';
import { Kanit_700Bold } from '@expo-google-fonts/kanit/700Bold';
import { Kanit_700Bold_Italic } from '@expo-google-fonts/kanit/700Bold_Italic';
import { Kanit_800ExtraBold } from '@expo-google-fonts/kanit/800ExtraBold';
import { Kanit_800ExtraBold_Italic } from '@expo-google-fonts/kanit/800ExtraBold_Italic';
import { Kanit_900Black } from '@expo-google-fonts/kanit/900Black';
import { Kanit_900Black_Italic } from '@expo-google-fonts/kanit/900Black_Italic';

import { TENANT_CODE } from '@/config/build';
import { COUNTRY_CODES } from '@/config/keys';

import { isNewBrand } from './brand';
import { fontSets, newBrandFonts } from './faces';

/**
 * The distinct face names of one set. Slots that share a face collapse into one name, and the
 * entry for the platform's own face is dropped because it has no file: the 17 slots of `th` come
 * down to 13 names.
 */
type FaceName<Set extends keyof typeof fontSets> = Exclude<
  (typeof fontSets)[Set][keyof (typeof fontSets)[Set]],
  ''
>;

/**
 * Each value is the number by which the bundler identifies a font asset. With the default `string`
 * key, the type promises a number for any name at all, so test with `in` before trusting a lookup.
 */
type FontFiles<Name extends string = string> = Record<Name, number>;

/**
 * The keys must match the sets letter for letter, as in `Brand Sans` with its space. That face and
 * `BrandSans-Regular` share one file.
 */
const latin: FontFiles<FaceName<'en'>> = {
  'BrandCondensed-Bold': BarlowCondensed_700Bold,
  'BrandCondensed-Regular': BarlowCondensed_500Medium,
  'Brand Sans': Barlow_400Regular,
  'BrandSans-Thin': Barlow_100Thin,
  'BrandSans-ThinItalic': Barlow_100Thin_Italic,
  'BrandSans-Light': Barlow_300Light,
  'BrandSans-LightItalic': Barlow_300Light_Italic,
  'BrandSans-Regular': Barlow_400Regular,
  'BrandSans-RegularItalic': Barlow_400Regular_Italic,
  'BrandSans-Medium': Barlow_500Medium,
  'BrandSans-MediumItalic': Barlow_500Medium_Italic,
  'BrandSans-Bold': Barlow_700Bold,
  'BrandSans-BoldItalic': Barlow_700Bold_Italic,
  'BrandSans-Extrabold': Barlow_800ExtraBold,
  'BrandSans-ExtraboldItalic': Barlow_800ExtraBold_Italic,
  'BrandSans-Black': Barlow_900Black,
  'BrandSans-BlackItalic': Barlow_900Black_Italic,
};

/**
 * There is no slanted regular here. For `BrandThai-Regular` in italic, `drawnFace` looks for
 * `BrandThai-RegularItalic`, does not find it and keeps the upright face.
 */
const thai: FontFiles<FaceName<'th'>> = {
  'BrandThai-Thin': Kanit_100Thin,
  'BrandThai-ThinItalic': Kanit_100Thin_Italic,
  'BrandThai-Light': Kanit_300Light,
  'BrandThai-LightItalic': Kanit_300Light_Italic,
  'BrandThai-Regular': Kanit_400Regular,
  'BrandThai-Medium': Kanit_500Medium,
  'BrandThai-MediumItalic': Kanit_500Medium_Italic,
  'BrandThai-Bold': Kanit_700Bold,
  'BrandThai-BoldItalic': Kanit_700Bold_Italic,
  'BrandThai-ExtraBold': Kanit_800ExtraBold,
  'BrandThai-ExtraBoldItalic': Kanit_800ExtraBold_Italic,
  'BrandThai-Black': Kanit_900Black,
  'BrandThai-BlackItalic': Kanit_900Black_Italic,
};

// The light and the regular sans are this look's normal and bold body text, so their files are a
// step heavier than their names say. The bold face is drawn in the same family here.
const newBrand: FontFiles<FaceName<'new'>> = {
  [newBrandFonts.displayHeavy]: Gabarito_900Black,
  [newBrandFonts.serifHeavyItalic]: Fraunces_900Black_Italic,
  [newBrandFonts.sansLight]: Figtree_400Regular,
  [newBrandFonts.sansRegular]: Figtree_600SemiBold,
  'BrandSans-Bold': Figtree_700Bold,
};

/** The font files that this build draws with, by the face names of the theme. */
export const fontFiles: FontFiles = (() => {
  if (isNewBrand) return newBrand;
  // A Thai build keeps the Latin files too, so styles that name a Latin face directly still find
  // it. The prefixes differ, so neither table overwrites the other: 17 and 13 names make 30.
  return TENANT_CODE === COUNTRY_CODES.TH ? { ...latin, ...thai } : latin;
})();

/** The faces of nearly every screen; the others can arrive while the first screen shows. */
export const everydayFaces: ReadonlySet<string> = new Set<string>([
  ...Object.keys(newBrand),
  'BrandCondensed-Bold',
  'BrandCondensed-Regular',
  'Brand Sans',
  'BrandSans-Regular',
  'BrandSans-Medium',
  'BrandSans-Bold',
  'BrandThai-Regular',
  'BrandThai-Medium',
  'BrandThai-Bold',
]);

/** The bold face for a text whose style names a lighter face and asks for bold as well. */
export const boldFaceOf = (face: string): string | undefined => {
  // This test has to come before the prefixes: otherwise `BrandSans-Black` with a bold weight
  // would drop from 900 to 700. Undefined makes `drawnFace` keep the face it was given. Ignoring
  // case covers both `Extrabold` and `ExtraBold`.
  if (/bold|black|heavy|italic/i.test(face)) return undefined;
  if (face.startsWith('BrandThai')) return 'BrandThai-Bold';
  // Every remaining face ends at `BrandSans-Bold`, which the Latin and the new brand tables both
  // contain. So `MSBrenvaleSans-Regular` with weight 700 is drawn with the bold Figtree file.
  return face.startsWith('BrandCondensed') ? 'BrandCondensed-Bold' : 'BrandSans-Bold';
};
