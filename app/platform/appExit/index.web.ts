/** On its first page: what the browser's entry holds would lead back to the one that is open now. */
export async function restartApp(): Promise<void> {
  history.replaceState(null, '');
  window.location.reload();
}
