/**
 * `npm test`: everything that tells whether the app is sound. Steps can be named to run only
 * those: `npm test -- types unit`.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { findBrowser, installPackages, root, run, tool } from './tasks.mjs';

installPackages();

const scratch = mkdtempSync(join(tmpdir(), 'vyn-test-'));
const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
let passed = 0;
let failed = 0;

function unitTests() {
  const report = join(scratch, 'unit.json');
  // Timers of an app that a test has started must not keep the run from ending.
  const ok = run(tool('jest'), ['--forceExit', '--json', `--outputFile=${report}`], {
    env,
    stdio: ['inherit', 'ignore', 'inherit'],
  });
  const { numPassedTests, numFailedTests, numFailedTestSuites } = JSON.parse(
    readFileSync(report, 'utf8'),
  );
  passed += numPassedTests;
  failed += numFailedTests || numFailedTestSuites;
  return ok;
}

/** One call for all three, so that the platforms share what they have in common. */
function bundles() {
  return run(
    tool('expo'),
    [
      'export',
      '--output-dir',
      'dist',
      '--platform',
      'web',
      '--platform',
      'android',
      '--platform',
      'ios',
    ],
    { env: { ...env, TENANT_CODE: 'au' } },
  );
}

async function browserTests() {
  const browser = await findBrowser();
  if (!browser) {
    console.error('No browser: set CHROMIUM_PATH to a Chromium.');
    return false;
  }
  const files = readdirSync(join(root, 'e2e')).filter((name) => name.endsWith('.e2e.ts'));
  return run(
    process.execPath,
    ['--import', 'tsx', '--test', '--test-concurrency=4', ...files.map((name) => `e2e/${name}`)],
    { env: { ...env, CHROMIUM_PATH: browser } },
  );
}

const steps = {
  types: () => run(tool('tsc'), ['--noEmit']),
  lint: () => run(tool('eslint'), ['.', '--max-warnings', '0']),
  unit: unitTests,
  bundles,
  browser: browserTests,
};

const asked = process.argv.slice(2);
const chosen = Object.entries(steps).filter(([name]) => !asked.length || asked.includes(name));
const broken = [];
for (const [name, step] of chosen) {
  console.log(`\n── ${name}`);
  if (name === 'browser' && broken.includes('bundles')) {
    console.log('── browser: left out, for there is no bundle to open');
    continue;
  }
  const began = Date.now();
  const ok = await step();
  if (!ok) broken.push(name);
  console.log(
    `── ${name}: ${ok ? 'fine' : 'BROKEN'} after ${Math.round((Date.now() - began) / 1000)} s`,
  );
}

rmSync(scratch, { recursive: true, force: true });
console.log(broken.length ? `\nBroken: ${broken.join(', ')}` : '\nAll fine.');
console.log(`unit: ${passed} passed, ${failed} failed`);
process.exit(broken.length ? 1 : 0);
