/**
 * `npm run phone`: places an order in the Android bundle, or with `--iphone` in that of iPhones, in the
 * engine that runs it on a phone. In all countries, or in those that are named: `npm run phone -- au
 * jp`. Then one customer follows a link. See `README.md`.
 */
import { stepsOf } from '../journeys/steps';
import { type Journey, journeys } from '../journeys/table';
import { beginOnPhone } from './begin';
import { followLink } from './links';

const silent = new Set<string>();

/** Returns whether the order succeeded. */
async function order(journey: Journey): Promise<boolean> {
  const { customer, phone, close } = await beginOnPhone(journey);
  const { problems, notes, requests } = phone;
  const story = [`\n${journey.country}, ${journey.service}`];
  let before = '';
  customer.onScreen = async () => {
    for (const setback of customer.setbacks.splice(0))
      problems.push(`A setback: ${setback}, at: ${before}`);
    before = (await phone.texts()).slice(0, 200);
    return false;
  };
  try {
    for (const step of stepsOf(journey)) {
      const began = Date.now();
      await customer.take(step);
      const seconds = ((Date.now() - began) / 1000).toFixed(1);
      story.push(`  ${step.name.padEnd(9)}${seconds} s  ${customer.made.join(', ')}`);
    }
    for (const name of await phone.silent()) silent.add(name);
  } catch (error) {
    problems.push((error as Error).message);
    problems.push(`On the screen: ${await phone.texts().catch(() => 'nothing')}`);
  }
  problems.push(...customer.setbacks.map((setback) => `A setback: ${setback}`));
  for (const request of requests)
    if (!/^[23]/.test(request)) problems.push(`A request failed: ${request}`);

  story.push(...notes.map((note) => `  ${note}`), ...problems.map((one) => `  !! ${one}`));
  if (process.env.REQUESTS) story.push(...requests.map((request) => `  ${request}`));
  const isFine = problems.length === 0;
  console.log(story.join('\n'));
  console.log(`  ${isFine ? 'fine' : 'BROKEN'}, ${requests.length} requests`);
  await close();
  return isFine;
}

async function followsLink(journey: Journey): Promise<boolean> {
  const problem = await followLink(journey).catch((error: Error) => error.message);
  console.log(
    `\n${journey.country}, a link that adds a dish\n  ${problem ? `!! ${problem}` : 'fine'}`,
  );
  return !problem;
}

async function main(): Promise<boolean> {
  const named = process.argv.slice(2);
  const chosen = journeys.filter(({ tenant }) => named.length === 0 || named.includes(tenant));
  const outcomes = await Promise.all(chosen.map(order));
  if (chosen[0]) outcomes.push(await followsLink(chosen[0]));
  if (silent.size > 0)
    console.log(`\nPressable, but a screen reader is told no role: ${[...silent].join(', ')}`);
  return outcomes.length > 0 && outcomes.every(Boolean);
}

void main().then((isFine) => process.exit(isFine ? 0 : 1));
