export const MARGIN = 16;

/* The programme's cards are small: sizes beside those of the app's texts. */
export const large = { fontSize: 32, lineHeight: 38, letterSpacing: 0 };
export const narrow = { fontSize: 18, lineHeight: 24, letterSpacing: 0 };
export const compact = { fontSize: 14, lineHeight: 20 };
export const tiny = { fontSize: 12, lineHeight: 16 };
