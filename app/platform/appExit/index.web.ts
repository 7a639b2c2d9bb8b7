/** A page cannot close the tab that the user opened. */
export const canExitApp = false;

export function exitApp(): void {}

/** On its first page: what the browser's entry holds would lead back to the one that is open now. */
export async function restartApp(): Promise<void> {
  history.replaceState(null, '');
  window.location.reload();
}
