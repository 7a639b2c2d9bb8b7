/* A process with a browser, which takes the walks that `lanes.ts` hands it one after the other. */
import beginning from '../beginning.json';
import { setClock } from '../clock';
import { begin } from '../journeys/begin';
import { journeys } from '../journeys/table';
import { Dice } from './dice';
import { type Outcome, walk, type Walk } from './walk';

/** The app draws lots too, which flags a customer gets for instance. */
const sameChance = (seed: number) => `{
  let last = ${Math.floor(new Dice(seed).throw('chance') * 2 ** 31)};
  Math.random = () => (last = (last * 1103515245 + 12345) % 2 ** 31) / 2 ** 31;
}`;

async function carryOut(task: Walk): Promise<Outcome> {
  setClock(beginning);
  const journey = journeys.find(({ tenant }) => tenant === task.tenant)!;
  const { visit } = await begin(journey);
  const { page, address } = visit;
  try {
    const browser = await page.context().newCDPSession(page);
    await browser.send('Network.enable');
    await browser.send('Network.setBlockedURLs', { urls: ['*/pictures/*', '*/tiles/*'] });
    await page.addInitScript({ content: sameChance(task.seed) });
    await page.goto(address);
    // The back key must not lead out of the app.
    await browser.send('Page.resetNavigationHistory');
    const outcome = await walk(visit, task);
    if (outcome.fault && !task.again) await visit.photograph(`waver-${task.seed}`);
    return outcome;
  } finally {
    await visit.close();
  }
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
