/** `npm run screenshots`: exports the browser version and photographs an order in it for the README. */
import { findBrowser, installPackages, run, tool } from './tasks.mjs';

installPackages();

const env = {
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
  TENANT_CODE: 'au',
  CHROMIUM_PATH: await findBrowser(),
};
const isDone =
  run(tool('expo'), ['export', '--output-dir', 'dist', '--platform', 'web'], { env }) &&
  run(process.execPath, ['--import', 'tsx', 'e2e/screenshots.ts'], { env });
process.exit(isDone ? 0 : 1);
