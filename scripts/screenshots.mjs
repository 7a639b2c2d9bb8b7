/** `npm run screenshots`: exports the browser version and photographs an order in it for the README. */
import { bundle, env, installPackages, needBrowser, run } from './tasks.mjs';

installPackages();

const own = { CHROMIUM_PATH: await needBrowser() };
const isDone =
  bundle() &&
  run(process.execPath, ['--import', 'tsx', 'e2e/screenshots.ts'], { env: { ...env, ...own } });
process.exit(isDone ? 0 : 1);
