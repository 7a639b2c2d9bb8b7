/**
 * `npm run phone`: bundles the app for Android, and orders with it in the phones' own engine
 * (`e2e/phone/main.ts`).
 */
import { androidBundleIn, findBrowser, installPackages, run, tool } from './tasks.mjs';

installPackages();

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
const engine = process.env.PHONE_ENGINE;
const browser = await findBrowser();
if (!engine)
  console.error('No engine: set PHONE_ENGINE. e2e/phone/README.md says how to build one.');
if (!browser) console.error('No browser: set CHROMIUM_PATH to a Chromium.');

// Apart from `dist`, which others may be using.
const folder = '.expo/phone';
const isFine =
  engine &&
  browser &&
  run(tool('expo'), ['export', '--output-dir', folder, '--platform', 'android'], { env }) &&
  run(process.execPath, ['--import', 'tsx', 'e2e/phone/main.ts', ...process.argv.slice(2)], {
    env: {
      ...env,
      CHROMIUM_PATH: browser,
      PHONE_BUNDLE: androidBundleIn(folder),
    },
  });
process.exit(isFine ? 0 : 1);
