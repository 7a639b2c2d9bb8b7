jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// The native module is a stub under Jest and would answer nothing.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: () => require('node:crypto').randomUUID(),
}));

// A window that has just closed would keep the next test's waiting.
jest.mock('@/components/modals/ModalWindow', () => ({
  get ModalWindow() {
    return require('react-native').Modal;
  },
}));

// Its native half is asked for as soon as it is imported.
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
