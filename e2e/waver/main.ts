/**
 * `npm run waver`: customers who keep changing their minds, and whether they get what they have
 * confirmed.
 *
 *     npm run waver                                   60 orders over the six countries
 *     npm run waver -- --seed 17                      one again; several can be named
 *     npm run waver -- --count 3000 --from 1000       many others
 *     npm run waver -- --country za --lanes 4
 *     npm run waver -- --without 'the bank'           leaves out whims and turns with these words
 *     npm run waver -- --often forgotten              lets those with these words occur far more often
 *     npm run waver -- --phone --lanes 3              in the phones' own engine (`e2e/phone`)
 *     npm run waver -- --other-manners                before services of other manners (`backend/README.md`)
 *
 * For each kind of fault, the moves of the first walk are reduced to the fewest that still fail.
 */
import { appendFileSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';

import { type TenantCode, tenantCodes } from '../../backend/shared/tenants';
import { openLanes } from './lanes';
import { type Had, type Outcome, walkOf } from './walk';

const { values: options } = parseArgs({
  options: {
    seed: { type: 'string', multiple: true },
    from: { type: 'string', default: '1' },
    count: { type: 'string', default: '60' },
    country: { type: 'string' },
    lanes: { type: 'string', default: '6' },
    without: { type: 'string' },
    often: { type: 'string' },
  },
});

const seeds =
  options.seed?.map(Number) ??
  Array.from({ length: Number(options.count) }, (_, place) => Number(options.from) + place);
const countryOf = (seed: number) =>
  (options.country as TenantCode | undefined) ?? tenantCodes[seed % tenantCodes.length];

const folder = join(__dirname, '../output');
const log = join(folder, 'waver.log');
function say(text: string) {
  console.log(text);
  appendFileSync(log, `${text}\n`);
}

const lanes = openLanes(Number(options.lanes));

/** Leaves out whims one by one, as long as the same fault appears. */
async function cutDown(found: Outcome): Promise<Outcome> {
  const { seed, tenant, from, without: leftOut, fault } = found;
  let fewest = found;
  const without = (start: number, size: number) => fewest.had.toSpliced(start, size);
  for (let size = Math.ceil(fewest.had.length / 2); size > 0;) {
    const shorter: Had[][] = [];
    for (let start = 0; start < fewest.had.length; start += size)
      shorter.push(without(start, size));
    const outcomes = await Promise.all(
      shorter.map((again) => lanes.walk({ seed, tenant, from, without: leftOut, again })),
    );
    const failing = outcomes.filter((outcome) => outcome.fault === fault);
    failing.sort((one, other) => one.had.length - other.had.length);
    if (failing[0] && failing[0].had.length < fewest.had.length) [fewest] = failing;
    else size = size > 1 ? Math.ceil(size / 2) : 0;
  }
  return fewest;
}

async function main(): Promise<boolean> {
  mkdirSync(folder, { recursive: true });
  writeFileSync(log, '');
  const kinds = new Map<string, Outcome[]>();
  let done = 0;

  async function walk(seed: number) {
    const outcome = await lanes.walk({
      ...walkOf(seed, countryOf(seed)),
      without: options.without,
      often: options.often,
    });
    done += 1;
    const { tenant, fault, message, story, heard = [] } = outcome;
    const told = heard.map((text) => ` "${text}"`).join('');
    appendFileSync(
      log,
      `${fault ? 'FAILED' : 'held'} ${seed} ${tenant} ${story.join(', ')}${told}\n`,
    );
    if (!fault) return;
    const alike = kinds.get(fault);
    if (alike) alike.push(outcome);
    else kinds.set(fault, [outcome]);
    if (!alike) say(`seed ${seed} (${tenant}), after ${done}: ${message?.split('\n')[0]}`);
  }
  await Promise.all(seeds.map(walk));

  const cutting = [...kinds].map(async ([fault, alike]) => {
    const fewest = await cutDown(alike[0]);
    const others = alike.slice(1).map(({ seed, tenant }) => `${seed} ${tenant}`);
    say(
      `\n${fault}\n  seed ${fewest.seed} (${fewest.tenant}): ${fewest.message}\n` +
        `  moves, whims in capitals: ${fewest.story.join(', ')}\n` +
        `  ${others.length} more: ${others.join(', ')}`,
    );
  });
  await Promise.all(cutting);
  const failed = [...kinds.values()].flat().length;
  say(`\n${failed} of ${seeds.length} orders went wrong, in ${kinds.size} ways`);
  return failed === 0;
}

void main().then((isSound) => process.exit(isSound ? 0 : 1));
