import { readdirSync } from 'node:fs';

import expo from 'eslint-config-expo/flat.js';
import * as importX from 'eslint-plugin-import-x';

/**
 * The layers of the app, lowest first. A file may import from its own layer and from those before
 * it; what a lower layer needs from a higher one is registered with it at start-up.
 */
const layers = [
  'records',
  'config',
  'routes',
  'platform',
  'store',
  'api',
  'theme',
  'utils',
  'components',
  'analytics',
  'auth',
  'domain',
  'content',
  'features',
  'organisms',
  'navigation',
  'shell',
];

const layerZones = layers.slice(0, -1).map((folder, index) => ({
  target: `./app/${folder}`,
  from: layers.slice(index + 1).map((above) => `./app/${above}`),
  message: `app/${folder} stands below this layer: offer a place to register instead.`,
}));

/**
 * The floors on which features stand, lowest first. A feature may use those of the floors below and
 * those named before it on its own, so no ring can form.
 */
const floors = [
  ['maps', 'stores', 'addresses'],
  ['profile', 'menu', 'basket', 'orders'],
  ['orderType'],
  ['storeSearch', 'product', 'payments'],
  ['offers', 'listing'],
  ['cart', 'afterOrder', 'checkout'],
  ['history', 'favourites'],
  ['rewards', 'miles', 'home', 'account', 'more'],
];

const features = floors.flat();

for (const folder of readdirSync(new URL('app/features', import.meta.url))) {
  if (!features.includes(folder)) throw new Error(`app/features/${folder} stands on no floor.`);
}

/** A feature uses only those below it, and each through what `offered` names, never its inner files. */
const featureZones = (offered) =>
  features.map((feature, place) => ({
    target: `./app/features/${feature}`,
    from: './app/features',
    except: [
      `./${feature}`,
      ...features.slice(0, place).flatMap((below) => offered.map((path) => `./${below}/${path}`)),
    ],
    message:
      "Use only features that stand below this one, and through their index: '@/features/<name>'.",
  }));

const boundaries = (offered) => [
  'error',
  { basePath: import.meta.dirname, zones: [...layerZones, ...featureZones(offered)] },
];

const modalWindow = {
  name: 'react-native',
  importNames: ['Modal'],
  message: "iPhones show one at a time: use '@/components/modals/ModalWindow'.",
};

/** React calls what an effect returns when it ends, so it must not return a call's result. */
const leakyEffect = {
  selector:
    'CallExpression[callee.name=/^use(Layout|Insertion)?Effect$/] > ArrowFunctionExpression:first-child[body.type="CallExpression"]',
  message: "Put 'void' before the call, or return the way to end what it starts by name.",
};

/** React Native ignores `role` on these components, though not on plain views. */
const silentTouchables = {
  selector: 'JSXOpeningElement[name.name=/Touchable/] > JSXAttribute[name.name="role"]',
  message: 'Phones drop it: use `accessibilityRole`, or a `Pressable`.',
};

export default [
  { ignores: ['node_modules/**', 'dist/**', '.expo/**', 'e2e/output/**'] },
  ...expo,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'import-x': importX },
    settings: {
      'import-x/resolver': { typescript: { project: './tsconfig.json' } },
    },
    rules: {
      'import-x/no-restricted-paths': boundaries(['index.ts']),
      // This rule took half of the time, and the compiler checks the same.
      'import/namespace': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-empty-object-type': [
        'error',
        { allowInterfaces: 'with-single-extends' },
      ],
      'no-console': ['error', { allow: ['warn', 'error'] }],
      'no-restricted-imports': ['error', { paths: [modalWindow] }],
      'no-restricted-syntax': ['error', leakyEffect, silentTouchables],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    rules: {
      'no-restricted-properties': [
        'error',
        { property: 'toSorted', message: 'The phones’ engine lacks it: sort a copy.' },
      ],
    },
  },
  {
    // Tests may also use the inner files of features below, for real slices and workers.
    files: ['app/**/*.test.{ts,tsx}', 'app/**/testing/**'],
    rules: {
      'import-x/no-restricted-paths': boundaries(['index.ts', 'store.ts', 'testing']),
    },
  },
  {
    files: ['app/components/modals/ModalWindow*'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    files: ['scripts/**', 'backend/**', 'e2e/**', '*.config.*', 'jest.setup.js'],
    rules: { 'no-console': 'off' },
    languageOptions: { globals: { __dirname: 'readonly', process: 'readonly', jest: 'readonly' } },
  },
];
