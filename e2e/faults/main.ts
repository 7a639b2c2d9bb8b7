/**
 * `npm run faults`: lets every request of the journeys fail in every way (`mishaps.ts`).
 *
 *     npm run faults -- "au pay" "za store POST baskets reload"   the cases whose names begin so
 *     npm run faults -- --only answer-lost                        those whose names hold this
 *     npm run faults -- --failed                                  those that failed the last time
 *     npm run faults -- --resume                                  all but those that held the last time
 *     npm run faults -- --seed 1                                  shared requests in other countries
 *
 * `--list` only names the cases, `--to-the-end` takes each to the end of its journey, and
 * `--at-once 2` goes easier on the machine. `--phone` strikes them in the phones' own engine
 * (`e2e/phone`), `--other-manners` before services of other manners (`backend/README.md`).
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { appendFileSync, existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { stepsOf } from '../journeys/steps';
import { type Journey, journeys } from '../journeys/table';
import { type Case, casesOf, distinct, type Stop } from './cases';
import type { Report, Task } from './lane';

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    only: { type: 'string', multiple: true },
    failed: { type: 'boolean' },
    resume: { type: 'boolean' },
    list: { type: 'boolean' },
    'to-the-end': { type: 'boolean' },
    'at-once': { type: 'string', default: '4' },
    seed: { type: 'string', default: '0' },
  },
});

const folder = join(__dirname, '../output');
const log = join(folder, 'faults.log');

const before = existsSync(log) ? readFileSync(log, 'utf8') : '';
const heldBefore = options.resume ? (before.match(/^held .*\n/gm) ?? []) : [];
const hasHeld = ({ step, call, mishap }: Case) =>
  heldBefore.some((line) => line.includes(` ${step} ${call} ${mishap} (`));

const named = options.failed ? (before.match(/(?<=^FAILED ).*/gm) ?? []) : positionals;
const isNamed = options.failed || named.length > 0;
const isAsked = ({ name }: Case) =>
  (!isNamed || named.some((start) => name.startsWith(start))) &&
  (options.only?.some((part) => name.includes(part)) ?? true);

/** The last step that has to be recorded for the cases that were named. */
function lastStepOf(journey: Journey): string | undefined {
  const wanted = named.map((name) => name.split(' ')).filter(([code]) => code === journey.tenant);
  if (!isNamed || wanted.some(([, step]) => !step)) return undefined;
  return stepsOf(journey).findLast(({ name }) => wanted.some(([, step]) => step === name))?.name;
}

const failed: string[] = [];

function laneOf(journey: Journey) {
  const child = fork(join(__dirname, 'lane.ts'), { stdio: ['ignore', 'ignore', 'inherit', 'ipc'] });
  child.on('exit', () => {
    throw new Error(`The journey through ${journey.country} has broken off`);
  });

  async function ask(name: string, task: Task): Promise<Report> {
    const began = Date.now();
    child.send(task);
    const [report] = (await once(child, 'message')) as [Report];
    const told = report.failure
      ? `FAILED ${name}\n${report.failure.replace(/^/gm, '    ')}`
      : `held ${name} (${Date.now() - began} ms)`;
    appendFileSync(log, `${told}\n`);
    if (report.failure) {
      failed.push(name);
      console.log(told);
    }
    return report;
  }
  return { journey, ask, stops: [] as Stop[], tasks: [] as (() => Promise<unknown>)[] };
}

/** A lane does one task at a time. A free worker takes the next one of the fullest lane. */
async function sideBySide(lanes: ReturnType<typeof laneOf>[]) {
  const free = new Set(lanes);
  async function work() {
    for (;;) {
      const [lane] = [...free].sort((a, b) => b.tasks.length - a.tasks.length);
      const task = lane?.tasks.shift();
      if (!task) return;
      free.delete(lane);
      await task();
      free.add(lane);
    }
  }
  await Promise.all(Array.from({ length: Number(options['at-once']) }, work));
}

async function main(): Promise<boolean> {
  const began = Date.now();
  mkdirSync(folder, { recursive: true });
  writeFileSync(log, heldBefore.join(''));

  const lanes = journeys
    .filter(({ tenant }) => !isNamed || named.some((name) => name.startsWith(tenant)))
    .map(laneOf);
  for (const lane of lanes) {
    const { tenant } = lane.journey;
    const task = { record: tenant, until: lastStepOf(lane.journey) };
    lane.tasks.push(async () => (lane.stops = (await lane.ask(tenant, task)).stops ?? []));
  }
  await sideBySide(lanes);

  const names = lanes.flatMap((lane) => lane.stops.flatMap(casesOf)).map(({ name }) => name);
  const unknown = [
    ...named.filter((start) => !names.some((name) => name.startsWith(start))),
    ...(options.only ?? []).filter((part) => !names.some((name) => name.includes(part))),
  ];
  // A case that failed the last time may no longer exist. The others are still run.
  for (const name of unknown) console.log(`No case matches "${name}"; --list names them`);
  if (unknown.length > 0 && !options.failed) return false;

  const toRun = (stop: Stop) => casesOf(stop).filter((given) => isAsked(given) && !hasHeld(given));
  const stops = lanes.flatMap((lane) => lane.stops).filter((stop) => toRun(stop).length > 0);
  const cases = (isNamed ? stops : distinct(stops, Number(options.seed))).flatMap(toRun);
  if (options.list) {
    console.log(cases.map(({ name }) => name).join('\n'));
    return failed.length === 0;
  }
  const requests = new Set(cases.map(({ step, call }) => `${step} ${call}`)).size;
  console.log(`${cases.length} cases on ${requests} requests; e2e/output/faults.log follows them`);
  for (const { journey, ask, tasks } of lanes) {
    for (const run of cases.filter(({ tenant }) => tenant === journey.tenant))
      tasks.push(() => ask(run.name, { run, toTheEnd: options['to-the-end'] }));
  }
  await sideBySide(lanes);

  const minutes = Math.round((Date.now() - began) / 60_000);
  console.log([...failed, `${failed.length} of ${cases.length} failed, ${minutes} min`].join('\n'));
  return failed.length === 0 && unknown.length === 0 && cases.length > 0;
}

void main().then((isSound) => process.exit(isSound ? 0 : 1));
