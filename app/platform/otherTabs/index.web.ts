/** Tells all tabs to sign out. A tab that still knows the member would store their data again. */
const signingOut = new BroadcastChannel('vyn.signedOut');

export function tellSignedOut(): void {
  signingOut.postMessage(null);
}

export function whenSignedOutElsewhere(signOut: () => void): void {
  signingOut.addEventListener('message', signOut);
}

const leading = new BroadcastChannel('vyn.leadingTab');
let isLeading = false;

function lead(): void {
  if (isLeading) return;
  isLeading = true;
  leading.postMessage(null);
}

/**
 * Keeps all tabs in step. The tab that was touched last leads; the others take over what it stores
 * under a key, at once or when they are shown again.
 */
export function followLeadingTab(key: string, takeOver: (stored: string) => void): void {
  lead();
  leading.addEventListener('message', () => (isLeading = false));
  addEventListener('pointerdown', lead, { capture: true });
  addEventListener('keydown', lead, { capture: true });

  const hear = (stored: string | null) => {
    if (stored && !isLeading) takeOver(stored);
  };
  addEventListener('storage', (change) => change.key === key && hear(change.newValue));
  // The browser may have suspended the hidden tab, so that it missed changes.
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'visible' && !isLeading) hear(localStorage.getItem(key));
  });
}
