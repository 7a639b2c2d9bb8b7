/*
 * Supplies the text styles for body, strong and headline text, each put together anew at every
 * call.
 */
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, brandSansMedium, fontFamily, newHeadingMD } from '@/theme/fonts';

/* Functions, because the faces follow the language. */

const body = { fontSize: 14, lineHeight: 21, color: colors.BLACK, textAlign: 'left' } as const;

/**
 * Later entries win in a style list, so `body` settles size and colour whatever the face brings.
 */
export const bodyText = () => [BrandSansRegular(), body];
export const strongText = () => [brandSansMedium(), body];
export const headlineText = () => [
  appStyles.h3,
  fontFamily(),
  newHeadingMD,
  { color: colors.BLACK, textTransform: 'uppercase' } as const,
];
