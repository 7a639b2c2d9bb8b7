import type { ExpoConfig } from 'expo/config';

import buildKeys from './app/config/buildKeys.json';

const production = process.env.ENVIRONMENT === 'PROD';

/** Build keys come from the environment; what manages the update server stays out of the shops. */
const build = Object.fromEntries(
  Object.keys(buildKeys)
    .filter((name) => process.env[name] && !(production && name === 'REVOPUSH_API_KEY'))
    .map((name) => [name, process.env[name]]),
);

const config: ExpoConfig = {
  name: 'Vyn',
  slug: 'vyn',
  scheme: 'vyn',
  version: '5.10.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  ios: { bundleIdentifier: 'app.vyn.ordering', supportsTablet: false },
  android: { package: 'app.vyn.ordering', version: '2608.0.1' } as ExpoConfig['android'],
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: { build },
};

export default config;
