/**
 * `npm test`: everything that tells whether the app is sound. Steps can be named to run only
 * those: `npm test -- types unit`.
 *
 * The steps run side by side. Each says one line when it ends, and all that it wrote if it broke.
 */
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { availableParallelism, totalmem } from 'node:os';
import { join } from 'node:path';

import { capture, env, installPackages, needBrowser, phoneBundleIn, root, tool } from './tasks.mjs';

installPackages();

const output = join(root, 'e2e', 'output');
mkdirSync(output, { recursive: true });

/** How many cores can be used: each worker or browser takes up to 2 GB of memory. */
const cores = Math.min(availableParallelism(), Math.floor(totalmem() / 2 ** 31));
const share = (part) => Math.max(1, Math.round(cores * part));

const totals = { unit: { passed: 0, failed: 0 }, browser: { passed: 0, failed: 0 } };
const readJson = (file) => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : {});

async function reported(name, work) {
  const began = Date.now();
  const { ok, text = '' } = await work();
  const seconds = Math.round((Date.now() - began) / 1000);
  if (!ok && text) console.log(`\n${text.trimEnd()}\n`);
  console.log(`${name}: ${ok ? 'fine' : 'BROKEN'} after ${seconds} s`);
  return { ok, seconds };
}

async function unit() {
  const report = join(output, 'unit.json');
  rmSync(report, { force: true });
  const flags = [`--maxWorkers=${share(0.4)}`, '--json', `--outputFile=${report}`];
  const { ok, text } = await capture(tool('jest'), flags, { env });
  const { numPassedTests = 0, numFailedTests, numFailedTestSuites = 0 } = readJson(report);
  totals.unit = { passed: numPassedTests, failed: numFailedTests || numFailedTestSuites };
  return { ok, text: text.replace(/^PASS .*\n/gm, '') };
}

/** One call for all three platforms, so that they share the work. */
function bundles() {
  const platforms = ['web', 'android', 'ios'].flatMap((name) => ['--platform', name]);
  const flags = ['--output-dir', 'dist', '--max-workers', String(share(0.6)), ...platforms];
  return capture(tool('expo'), ['export', ...flags], { env: { ...env, TENANT_CODE: 'au' } });
}

async function browserFile(name) {
  const result = await capture(
    process.execPath,
    ['--import', 'tsx', '--test', '--test-reporter=spec', `e2e/${name}`],
    { env: { ...env, CHROMIUM_PATH: chromium } },
  );
  const count = (word) => Number(new RegExp(`^ℹ ${word} (\\d+)`, 'm').exec(result.text)?.[1] ?? 0);
  totals.browser.passed += count('pass');
  totals.browser.failed += count('fail') + count('cancelled');
  return result;
}

/** The longest files run first, so that none is left to run alone at the end. */
async function browser() {
  const record = join(output, 'seconds.json');
  const seconds = readJson(record);
  // A file that has not run yet is judged by its size; that of the journeys is short and takes longest.
  seconds['journeys.e2e.ts'] ??= 600;
  const lengthOf = (name) => seconds[name] ?? statSync(join(root, 'e2e', name)).size / 100;
  const waiting = readdirSync(join(root, 'e2e'))
    .filter((name) => name.endsWith('.e2e.ts'))
    .sort((one, other) => lengthOf(other) - lengthOf(one));

  const failed = [];
  async function takeFiles() {
    for (let name = waiting.shift(); name; name = waiting.shift()) {
      const result = await reported(`     e2e/${name}`, () => browserFile(name));
      seconds[name] = result.seconds;
      if (!result.ok) failed.push(name);
    }
  }
  await Promise.all(Array.from({ length: share(0.6) }, takeFiles));
  writeFileSync(record, JSON.stringify(seconds));
  return { ok: failed.length === 0, text: `Broken in the browser: ${failed.join(', ')}` };
}

/** A whole order in each country, from both bundles for phones, in the phones' own engine. */
async function phone() {
  if (!process.env.PHONE_ENGINE) {
    console.log('── phone: left out, for PHONE_ENGINE names no engine (see e2e/phone/README.md)');
    return { ok: true };
  }
  const orderOn = (platform) => {
    const own = {
      CHROMIUM_PATH: chromium,
      PHONE_BUNDLE: phoneBundleIn('dist', platform),
      // An iPhone has both kinds of buttons: those that hear touches, and those that hear gestures.
      ...(platform === 'ios' && { TAPS_TWICE: 'yes' }),
    };
    const flags = ['--import', 'tsx', 'e2e/phone/main.ts'];
    return capture(process.execPath, flags, { env: { ...env, ...own } });
  };
  const outcomes = [];
  for (const platform of ['android', 'ios'])
    outcomes.push(await reported(`     ${platform}`, () => orderOn(platform)));
  return { ok: outcomes.every(({ ok }) => ok) };
}

/** Lanes run side by side, and the steps of one lane in turn. */
const lanes = [
  { bundles, browser, phone },
  {
    unit,
    types: () => capture(tool('tsc'), ['--noEmit']),
    lint: () => capture('npm', ['run', '--silent', 'lint']),
  },
];

const names = lanes.flatMap(Object.keys);
const asked = process.argv.length > 2 ? process.argv.slice(2) : names;
if (asked.some((name) => !names.includes(name))) {
  console.error(`The steps are: ${names.join(', ')}.`);
  process.exit(1);
}

const needsBrowser = asked.some((name) => ['browser', 'phone'].includes(name));
const chromium = needsBrowser ? await needBrowser() : undefined;

const broken = [];
async function runLane(lane) {
  for (const [name, step] of Object.entries(lane)) {
    if (!asked.includes(name)) continue;
    if (['browser', 'phone'].includes(name) && broken.includes('bundles')) {
      console.log(`── ${name}: left out, for there is no bundle to open`);
      continue;
    }
    console.log(`── ${name} …`);
    const { ok } = await reported(`── ${name}`, step);
    if (!ok) broken.push(name);
  }
}

if (cores >= 4) await Promise.all(lanes.map(runLane));
else for (const lane of lanes) await runLane(lane);

console.log(broken.length ? `\nBroken: ${broken.join(', ')}` : '\nAll fine.');
for (const name of ['browser', 'unit'].filter((step) => asked.includes(step))) {
  console.log(`${name}: ${totals[name].passed} passed, ${totals[name].failed} failed`);
}
process.exitCode = broken.length ? 1 : 0;
