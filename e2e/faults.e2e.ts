/*
 * Records a journey up to paying, then repeats the step of its payment call with one mishap at a
 * time. The cases of a row share one rehearsal, with its page and back end, so they must run in
 * turn.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { casesOf } from './faults/cases';
import type { MishapName } from './faults/mishaps';
import { Rehearsal } from './faults/rehearsal';
import { journeys } from './journeys/table';

/* The cases in which money is taken and the app is not told. `npm run faults` runs all cases. */

const aroundPaying: [tenant: string, call: RegExp, mishaps: MishapName[]][] = [
  ['au', /^POST payment-service/, ['answer-lost', 'reload', 'double-tap', 'wrong-shape']],
  ['ca', /^POST payments\/answers/, ['answer-lost', 'reload']],
];

for (const [tenant, call, mishaps] of aroundPaying) {
  const journey = journeys.find((each) => each.tenant === tenant)!;

  test(`${journey.country}: the order is paid once and shown, after ${mishaps.join(', ')}`, async () => {
    const rehearsal = await Rehearsal.record(journey, 'pay');
    const charge = rehearsal.stops.findLast((stop) => call.test(stop.call));
    assert.ok(charge);
    for (const given of casesOf(charge)) {
      // The `mishaps` table sets the order: `wrong-shape` runs first for `au`, though its row
      // names it last.
      if (!mishaps.includes(given.mishap)) continue;
      await assert.doesNotReject(() => rehearsal.run(given), given.name);
    }
  });
}
