/** All tabs share what is stored: one that still knows a member would store them again. */
const channel = new BroadcastChannel('vyn.signedOut');

export function tellSignedOut(): void {
  channel.postMessage(null);
}

export function whenSignedOutElsewhere(signOut: () => void): void {
  channel.addEventListener('message', signOut);
}
