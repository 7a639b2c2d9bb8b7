/** Signing out needs no network, so a browser must have the page that follows it beforehand. */
export function fetchSignedOutPage(): void {
  import('./SignedOutComponent').catch(() => undefined);
}
