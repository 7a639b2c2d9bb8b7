/* A process with a browser or a phone, which does the walks that `lanes.ts` sends, one by one. */
import { setTimeout as pause } from 'node:timers/promises';

import beginning from '../beginning.json';
import { sameClock, setClock } from '../clock';
import { type Prepared, Stage } from '../faults/stage';
import { stepsOf } from '../journeys/steps';
import { journeys } from '../journeys/table';
import { Dice } from './dice';
import { type Outcome, walk, type Walk } from './walk';

/** The app uses random numbers too, for instance for the flags that a customer gets. */
const sameChance = (seed: number) => `{
  let last = ${Math.floor(new Dice(seed).throw('chance') * 2 ** 31)};
  Math.random = () => (last = (Math.imul(last, 1103515245) + 12345) & 0x7fffffff) / 2 ** 31;
}`;

interface Place {
  tenant: string;
  stage: Stage;
  /** The possible starts: with nothing stored, or as a member at the checkout with a meal. */
  starts: Record<Walk['from'], Prepared>;
  walks: number;
}

let place: Place | undefined;
/** After so many walks a new page is opened, because a page keeps the scripts of all its walks. */
const MOST_WALKS = 40;
/** Late answers take long, above all on a busy machine. */
const MOST_MILLIS = 10 * 60_000;
/** The way to the checkout takes less time than this, even on a slow machine. */
const MINUTES_LATER = 20 * 60_000;

/** Reuses the last walk's page if the country is the same, so that its scripts stay compiled. */
async function placeIn(tenant: string): Promise<Place> {
  if (place?.tenant === tenant && place.walks < MOST_WALKS) return place;
  await place?.stage.customer.visit.close();
  place = undefined;
  setClock(beginning);
  const usual = journeys.find((journey) => journey.tenant === tenant)!;
  const stage = await Stage.open(usual);
  const { customer } = stage;

  const start = await stage.prepare();
  await stage.restore(start);
  await customer.visit.page.reload({ waitUntil: 'commit' });
  for (const step of stepsOf({ ...usual, guestPhone: undefined })) {
    if (step.name === 'pay') break;
    await customer.take(step);
  }
  const starts = { start, checkout: await stage.prepare() };
  place = { tenant, stage, starts, walks: 0 };
  return place;
}

async function carryOut(task: Walk): Promise<Outcome> {
  const here = await placeIn(task.tenant);
  here.walks += 1;
  setClock(Date.parse(beginning) + MINUTES_LATER);
  const { customer } = here.stage;
  const { visit } = customer;
  await here.stage.restore(here.starts[task.from]);
  await visit.page.addInitScript({ content: sameClock() + sameChance(task.seed) });
  await visit.page.reload({ waitUntil: 'commit' });
  const outcome = await Promise.race([walk(customer, task), pause(MOST_MILLIS)]);
  if (!outcome) {
    // A page that is stuck does not answer, and may not even close.
    place = undefined;
    void visit.close().catch(() => {});
    throw new Error(`The page is stuck\nafter ${customer.made.join(', ')}`);
  }
  if (outcome.fault && !task.again) await visit.photograph(`waver-${task.seed}`);
  return outcome;
}

process.on('message', async (task: Walk) => {
  const failed = ({ message }: Error): Outcome => ({
    ...task,
    fault: message.split('\n')[0],
    message,
    had: [],
    story: [],
  });
  process.send?.(await carryOut(task).catch(failed));
});
// The browser ends with this process.
process.on('disconnect', () => process.exit());
