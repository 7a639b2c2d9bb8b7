let startSignIn: () => void = () => undefined;

/** Sign-in stands above the kit: it says here how the header's account icon starts it. */
export function registerSignIn(start: () => void): void {
  startSignIn = start;
}

export const signIn = (): void => startSignIn();
