/** A page cannot close the tab that the user opened. */
export const canExitApp = false;

export function exitApp(): void {}

export async function restartApp(): Promise<void> {
  window.location.reload();
}
