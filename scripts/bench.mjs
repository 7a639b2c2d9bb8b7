/**
 * `npm run bench`: how fast the app is, as ratios and counts of one run. It bundles the app first;
 * `npm run bench -- --no-bundle` takes what is in `dist`.
 */
import { bundle, env, installPackages, needBrowser, run } from './tasks.mjs';

installPackages();

const browser = await needBrowser();
const hasBundle = process.argv.includes('--no-bundle') || bundle();

const hasRun =
  hasBundle &&
  run(process.execPath, ['--import', 'tsx', '--test-reporter=dot', 'e2e/bench/index.ts'], {
    env: { ...env, CHROMIUM_PATH: browser },
  });
process.exit(hasRun ? 0 : 1);
