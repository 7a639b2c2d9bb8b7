/*
 * Holds the app to limits on what the bench helpers count: rounds of loading, drawn elements,
 * redrawn rows and repeated requests. Limits that leave some room print the measured figures when
 * they fail.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { longMenus, openListing } from './bench/longMenu';
import { firstVisit, oneOrder } from './bench/ordering';

/* The counts of `npm run bench`. Its times depend on the machine, so no test checks them. */

test('Home waits for the scripts, the configuration and the content, and no more', async () => {
  const { rounds } = await firstVisit();
  assert.ok(rounds.length <= 3, JSON.stringify(rounds, null, 1));
});

test('a menu of 1,000 products draws hardly more than one of 100', async () => {
  const [short, long] = await longMenus();
  const [few, many] = [await openListing(short), await openListing(long)];
  // If the short menu draws 200 elements, the long one may draw 300, not 2,000.
  assert.ok(many.elements <= 1.5 * few.elements, `${many.elements} against ${few.elements}`);
});

test('small steps redraw their own rows, and the way to checkout asks nothing twice', async () => {
  const { cartStep, option, toProduct, toCheckout } = await oneOrder();
  assert.deepEqual(cartStep, { redrawn: 1, of: 3 });
  // `of > 2` keeps the check honest: with only two rows, redrawing both would pass too.
  assert.ok(option.redrawn === 2 && option.of > 2, JSON.stringify(option));
  assert.deepEqual([...toProduct.twice, ...toCheckout.twice], []);
  assert.equal(toProduct.rounds.length, 1);
});
