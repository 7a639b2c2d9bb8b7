/** Restarts on the first page. The cleared history entry would open the present page again. */
export async function restartApp(): Promise<void> {
  history.replaceState(null, '');
  window.location.reload();
}
