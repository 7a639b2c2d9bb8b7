/** Tells screen readers, and the browser's own translation, which language the page speaks. */
export function announceLanguage(language: string): void {
  document.documentElement.lang = language;
}
