/** `npm run waver`: bundles the app for a browser, and sends wavering customers (`e2e/waver/main.ts`). */
import { findBrowser, installPackages, run, tool } from './tasks.mjs';

installPackages();

const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
const browser = await findBrowser();
if (!browser) console.error('No browser: set CHROMIUM_PATH to a Chromium.');

const hasHeld =
  browser &&
  run(tool('expo'), ['export', '--output-dir', 'dist', '--platform', 'web'], {
    env: { ...env, TENANT_CODE: 'au' },
  }) &&
  run(process.execPath, ['--import', 'tsx', 'e2e/waver/main.ts', ...process.argv.slice(2)], {
    env: { ...env, CHROMIUM_PATH: browser },
  });
process.exit(hasHeld ? 0 : 1);
