/*
 * Prints five groups of figures about the app's speed, with the aim beside most of them and no
 * check against it. The measuring is done by the helpers in `longMenu` and `ordering`; this code
 * runs them one after another and turns their results into lines of text.
 */
import { test } from 'node:test';

import { flatteningRatio, longMenus, openListing } from './longMenu';
import { firstVisit, oneOrder } from './ordering';
import { median, type Rounds } from './probes';

/* `npm run bench`. It is a test only to use the harness, and fails only if it can't measure. */

const PAIRS = 5;

const times = (ratio: number) => `${ratio.toFixed(2)} times`;

function printRounds(title: string, { rounds, meanwhile, twice }: Rounds) {
  // Rounds hold lists of names, so `[[a, b], [c]]` prints as 3 requests in 2 rounds. Those in
  // `meanwhile` are listed below but not counted.
  const count = rounds.flat().length;
  console.log(`${title}: ${count} requests in ${rounds.length} rounds, ${twice.length} twice`);
  const print = (label: string, names: string[]) =>
    names.forEach((name) => console.log(`    ${label}  ${name.slice(0, 130)}`));
  rounds.forEach((names, place) => print(`${place + 1}`, names));
  print('not waited for', meanwhile);
}

test('bench', async () => {
  const start = await firstVisit();
  console.log(`1. First visit until Home can be used: ${start.bytes} bytes of script`);
  printRounds('   On the way', start);
  // `firstVisit` leaves its page open for the caller, so it is closed before anything is timed.
  await start.page.close();

  const [short, long] = await longMenus();
  console.log(`2. Filtering and flattening 1,000 products, against parsing (aim: 3)`);
  console.log(`   ${times(flatteningRatio(long))}`);

  const pairs = [];
  // The short and the long menu take turns, so a machine that slows down during the run affects
  // both sides of a ratio.
  for (let run = 0; run < PAIRS; run++)
    pairs.push([await openListing(short), await openListing(long)]);
  // Element counts come from the first pair alone, while the time is the median over the five.
  const [few, many] = pairs[0].map(({ elements }) => elements);
  console.log('3. Opening the listing with 1,000 products, against 100 (aim: 1.5)');
  console.log(`   Time: ${times(median(pairs.map(([one, other]) => other.millis / one.millis)))}`);
  console.log(`   Elements: ${times(many / few)} (${many} against ${few})`);

  const { cartStep, option, toProduct, toCheckout } = await oneOrder();
  console.log('4. Redraws (aim: only the rows that change)');
  console.log(`   A step in the cart: ${cartStep.redrawn} of ${cartStep.of} lines`);
  console.log(`   One option in place of another: ${option.redrawn} of ${option.of} rows`);
  console.log('5. Requests (aim: none twice, none waits for one that it does not need)');
  printRounds('   From a product to its page', toProduct);
  printRounds('   From "Checkout" to the form', toCheckout);
});
