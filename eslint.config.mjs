import { readdirSync } from 'node:fs';

import expo from 'eslint-config-expo/flat.js';
import * as importX from 'eslint-plugin-import-x';

/**
 * The layers of the app, lowest first. A file may import from its own layer and from those before
 * it; what a lower layer needs from a higher one is registered with it at start-up.
 */
const layers = [
  ['records'],
  ['config'],
  ['routes'],
  ['platform'],
  ['store', 'api'],
  ['theme', 'utils'],
  ['components'],
  ['analytics', 'auth', 'content', 'domain'],
  ['features'],
  ['organisms'],
  ['navigation'],
  ['shell'],
];

const layerZones = layers.flatMap((folders, index) => {
  const above = layers.slice(index + 1).flat();
  return above.length === 0
    ? []
    : folders.map((folder) => ({
        target: `./app/${folder}`,
        from: above.map((name) => `./app/${name}`),
        message: `app/${folder} stands below this layer: offer a place to register instead.`,
      }));
});

const features = readdirSync(new URL('app/features', import.meta.url));

/** A feature is used through its index, never through its inner files. */
const featureZones = features.map((feature) => ({
  target: `./app/features/${feature}`,
  from: './app/features',
  except: features.map((other) => (other === feature ? `./${other}` : `./${other}/index.ts`)),
  message: "Use another feature through its index: '@/features/<name>'.",
}));

const modalWindow = {
  name: 'react-native',
  importNames: ['Modal'],
  message: "iPhones show one at a time: use '@/components/ModalWindow'.",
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
      'import-x/no-restricted-paths': [
        'error',
        { basePath: import.meta.dirname, zones: [...layerZones, ...featureZones] },
      ],
      '@typescript-eslint/no-explicit-any': 'error',
      'no-console': ['error', { allow: ['warn', 'error'] }],
      'no-restricted-imports': ['error', { paths: [modalWindow] }],
    },
  },
  {
    files: ['app/components/ModalWindow*'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    files: ['scripts/**', 'backend/**', 'e2e/**', '*.config.*', 'jest.setup.js'],
    rules: { 'no-console': 'off' },
    languageOptions: { globals: { __dirname: 'readonly', process: 'readonly', jest: 'readonly' } },
  },
];
