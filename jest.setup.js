jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// The native module is a stub under Jest and would answer nothing.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: () => require('node:crypto').randomUUID(),
}));

// On iOS a window that has just closed would delay the next test's window.
jest.mock('@/components/modals/ModalWindow', () => ({
  get ModalWindow() {
    return require('react-native').Modal;
  },
}));

// Importing the real module fails, because it needs its native part at once.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// Takes away what a test has drawn as soon as it ends. The library alone would first let waiting work
// run, which then changes a tree that nobody looks at any more: "not wrapped in act(...)".
jest.mock('@testing-library/react-native', () => {
  const { cleanupAsync } = jest.requireActual('@testing-library/react-native/pure');
  globalThis.afterEach(cleanupAsync);
  return jest.requireActual('@testing-library/react-native');
});
