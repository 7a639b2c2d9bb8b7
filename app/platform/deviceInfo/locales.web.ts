/** The kit would also work out how each language writes numbers, before the first screen. */
export const preferredLocales = (): string[] => [...navigator.languages];
