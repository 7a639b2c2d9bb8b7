let startSignIn: () => void = () => undefined;

/** Sign-in is a higher layer: it registers here what the header's account icon does. */
export function registerSignIn(start: () => void): void {
  startSignIn = start;
}

export const signIn = (): void => startSignIn();
