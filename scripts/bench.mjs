/**
 * `npm run bench`: how fast the app is, as ratios and counts of one run. It bundles the app first;
 * `npm run bench -- --no-bundle` takes what is in `dist`.
 */
import { findBrowser, installPackages, run, tool } from './tasks.mjs';

installPackages();

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
const hasBundle =
  process.argv.includes('--no-bundle') ||
  run(tool('expo'), ['export', '--output-dir', 'dist', '--platform', 'web'], {
    env: { ...env, TENANT_CODE: 'au' },
  });
const browser = await findBrowser();
if (!browser) console.error('No browser: set CHROMIUM_PATH to a Chromium.');

const hasRun =
  hasBundle &&
  browser &&
  run(process.execPath, ['--import', 'tsx', '--test-reporter=dot', 'e2e/bench/index.ts'], {
    env: { ...env, CHROMIUM_PATH: browser },
  });
process.exit(hasRun ? 0 : 1);
