import assert from 'node:assert/strict';
import { after, describe, test } from 'node:test';

import { openLanes } from './waver/lanes';
import { walkOf } from './waver/walk';

/*
 * Some of the customers of `npm run waver`, from all countries. Meanwhile prices rise and fall,
 * dishes appear and sell out, slots fill up, menus end, and answers are lost.
 */

const seeds = [5, 6, 7, 8, 9, 11, 12, 5001, 5002, 5006, 5008];

const lanes = openLanes(6);
after(lanes.close);

describe('Customers who waver get what they confirmed', { concurrency: true }, () => {
  for (const seed of seeds) {
    test(`seed ${seed}`, async () => {
      const { story, message } = await lanes.walk(walkOf(seed));
      assert.equal(message, undefined, `${message}\n${story.join(', ')}`);
    });
  }
});
