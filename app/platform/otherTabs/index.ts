/** Only a browser can show the app more than once. */
export function tellSignedOut(): void {}

export function whenSignedOutElsewhere(_signOut: () => void): void {}

export function followLeadingTab(_key: string, _takeOver: (stored: string) => void): void {}
