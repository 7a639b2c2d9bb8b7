/** What the app is called and the version that each platform's build was made as. */
export const appIdentity = {
  name: 'Vyn',
  displayName: 'Vyn',
  androidVersion: '2608.0.1',
  iosVersion: '5.10.0',
} as const;
