/** Phones know the app's language from the texts themselves. */
export function announceLanguage(_language: string): void {}
