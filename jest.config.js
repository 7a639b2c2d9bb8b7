/** Two kinds of tests: the app under React Native's preset, the back end under plain Node. */

// The app's configuration needs the environment for which it is built.
process.env.ENVIRONMENT ??= 'DEV';

const alias = { '^@/(.*)$': '<rootDir>/app/$1' };
/** The icon set's plain files: the ones that the app bundles are ES modules, which Jest can't read. */
const icons = {
  '^lucide-react-native/icons/(.*)$':
    '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
};

/** All tests run at the same fixed time. */
const clock = '<rootDir>/e2e/clock.ts';
const fakeTimers = { now: Date.parse(require('./e2e/beginning.json')) };

/** As on an iPhone. The tests that start the whole app also run as on Android. */
const app = {
  displayName: 'app',
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/jest.environment.js',
  testMatch: ['<rootDir>/app/**/*.test.{ts,tsx}'],
  moduleNameMapper: { ...alias, ...icons },
  setupFiles: [clock, '<rootDir>/jest.engine.js'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
  fakeTimers,
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native|@react-native(-community)?|expo(nent)?|@expo(nent)?/.*|@expo-google-fonts/.*|react-navigation|@react-navigation/.*|@sentry/react-native|lucide-react-native|react-redux|@reduxjs/toolkit|immer|redux-saga|uuid|@noble/.*|contentful.*)/?)',
  ],
};

module.exports = {
  // The first test of a file also waits for what it imports, long on a busy machine.
  testTimeout: 30_000,
  projects: [
    app,
    {
      ...app,
      displayName: 'android',
      preset: 'jest-expo/android',
      testMatch: ['<rootDir>/app/shell/phone*.test.tsx'],
    },
    {
      displayName: 'backend',
      preset: 'jest-expo/node',
      testEnvironment: '<rootDir>/jest.worker.js',
      testMatch: ['<rootDir>/backend/**/*.test.ts'],
      moduleNameMapper: alias,
      setupFiles: [clock],
      fakeTimers,
      transformIgnorePatterns: ['node_modules/(?!(jose|cookie|contentful.*|expo.*|@expo.*)/?)'],
    },
  ],
};
