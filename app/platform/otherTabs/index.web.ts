/** All tabs share what is stored: one that still knows a member would store them again. */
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
 * Several tabs are one person, and the one that they touched last knows best. The others hear what it
 * stores under a key, at once or when they are shown again.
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
  // A browser may have had the tab asleep.
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'visible' && !isLeading) hear(localStorage.getItem(key));
  });
}
