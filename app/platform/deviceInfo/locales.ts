import { getLocales } from 'expo-localization';

/** Language tags as the user ranks them, such as "en-AU". */
export const preferredLocales = (): string[] => getLocales().map((locale) => locale.languageTag);
