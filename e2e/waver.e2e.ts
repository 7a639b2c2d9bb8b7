import assert from 'node:assert/strict';
import { after, describe, test } from 'node:test';

import { openLanes } from './waver/lanes';
import { walkOf } from './waver/walk';

/*
 * Some of the customers of `npm run waver`, from all countries. Meanwhile prices rise and fall,
 * dishes appear and sell out, slots fill up, menus end, phones lie aside, and answers are lost.
 */

const seeds = [20004, 20007, 20013, 20021, 20022, 20026, 20038, 20045, 20102, 20113, 20114];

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
