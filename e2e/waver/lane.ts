/* A process with a browser, which takes the walks that `lanes.ts` hands it one after the other. */
import { setTimeout as pause } from 'node:timers/promises';

import type { CDPSession } from 'playwright-core';

import beginning from '../beginning.json';
import { sameClock, setClock } from '../clock';
import { prepare, type Prepared, restore } from '../faults/prepared';
import { begin } from '../journeys/begin';
import type { Customer } from '../journeys/customer';
import { stepsOf } from '../journeys/steps';
import { journeys } from '../journeys/table';
import { Dice } from './dice';
import { type Outcome, walk, type Walk } from './walk';

/** The app draws lots too, which flags a customer gets for instance. */
const sameChance = (seed: number) => `{
  let last = ${Math.floor(new Dice(seed).throw('chance') * 2 ** 31)};
  Math.random = () => (last = (last * 1103515245 + 12345) % 2 ** 31) / 2 ** 31;
}`;

interface Place {
  tenant: string;
  customer: Customer;
  browser: CDPSession;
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
  await place?.customer.visit.close();
  place = undefined;
  setClock(beginning);
  const usual = journeys.find((journey) => journey.tenant === tenant)!;
  const customer = await begin(usual);
  const { page, address } = customer.visit;
  const browser = await page.context().newCDPSession(page);
  await browser.send('Network.enable');
  await browser.send('Network.setBlockedURLs', { urls: ['*/pictures/*', '*/tiles/*'] });

  const start = await prepare(customer);
  await page.goto(address);
  for (const step of stepsOf({ ...usual, guestPhone: undefined })) {
    if (step.name === 'pay') break;
    await customer.take(step);
  }
  const starts = { start, checkout: await prepare(customer) };
  place = { tenant, customer, browser, starts, walks: 0 };
  return place;
}

async function carryOut(task: Walk): Promise<Outcome> {
  const here = await placeIn(task.tenant);
  here.walks += 1;
  setClock(Date.parse(beginning) + MINUTES_LATER);
  const { visit } = here.customer;
  await restore(here.customer, here.starts[task.from]);
  // The back key must not lead out of the app.
  await here.browser.send('Page.resetNavigationHistory');
  await visit.page.addInitScript({ content: sameClock() + sameChance(task.seed) });
  await visit.page.reload({ waitUntil: 'commit' });
  const outcome = await Promise.race([walk(here.customer, task), pause(MOST_MILLIS)]);
  if (!outcome) {
    // A page that is stuck answers nobody, and may not even close.
    place = undefined;
    void visit.close().catch(() => {});
    throw new Error(`The page is stuck\nafter ${here.customer.made.join(', ')}`);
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
