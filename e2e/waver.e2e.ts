import assert from 'node:assert/strict';
import { after, describe, test } from 'node:test';

import { openLanes } from './waver/lanes';
import { walkOf } from './waver/walk';

/* A dozen of the customers of `npm run waver`, who have hundreds more. */

const seeds = [200, 201, 202, 203, 204, 206, 207, 210, 211, 216, 217];

const lanes = openLanes(4);
after(lanes.close);

describe('Customers who waver get what they confirmed', { concurrency: 4 }, () => {
  for (const seed of seeds) {
    test(`seed ${seed}`, async () => {
      const { story, message } = await lanes.walk(walkOf(seed));
      assert.equal(message, undefined, story.join(', '));
    });
  }
});
