/* A process with a browser or a phone, which takes the walks that `lanes.ts` hands it one after the other. */
import { setTimeout as pause } from 'node:timers/promises';

import beginning from '../beginning.json';
import { sameClock, setClock } from '../clock';
import { type Prepared, Stage } from '../faults/stage';
import { stepsOf } from '../journeys/steps';
import { journeys } from '../journeys/table';
import { Dice } from './dice';
import { type Outcome, walk, type Walk } from './walk';

/** The app draws lots too, which flags a customer gets for instance. */
const sameChance = (seed: number) => `{
  let last = ${Math.floor(new Dice(seed).throw('chance') * 2 ** 31)};
  Math.random = () => (last = (Math.imul(last, 1103515245) + 12345) & 0x7fffffff) / 2 ** 31;
}`;

interface Place {
  tenant: string;
  stage: Stage;
  /** Nothing stored, and a member who stands at the checkout with a meal. */
  starts: Record<Walk['from'], Prepared>;
  walks: number;
}

let place: Place | undefined;
/** A page keeps every script that a walk has given it. */
const MOST_WALKS = 40;
const MOST_MILLIS = 4 * 60_000;
/** The way to the checkout takes less, however slow the machine. */
const MINUTES_LATER = 20 * 60_000;

/** The page of the last walk, if it was in the same country: its scripts need not be compiled again. */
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
    // A page that is stuck answers nobody, and may not even close.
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
// The browser goes with it.
process.on('disconnect', () => process.exit());
