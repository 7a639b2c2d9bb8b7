import assert from 'node:assert/strict';
import { test } from 'node:test';

import { accessibilityOf } from './journeys/accessibility';
import { begin } from './journeys/begin';
import { stepsOf } from './journeys/steps';
import { journeys } from './journeys/table';

for (const journey of journeys) {
  const { country, guestPhone, service, isScheduled } = journey;
  const order = `${guestPhone ? 'a guest' : 'a member'}’s ${service} for ${isScheduled ? 'tomorrow' : 'now'}`;

  test(`${country}: ${order}, from the first start to ordering it again`, async () => {
    const customer = await begin(journey, {
      otherManners: process.env.OTHER_MANNERS ? undefined : true,
    });
    const accessibility = accessibilityOf(customer.visit.page);
    customer.onScreen = accessibility.check;
    await customer.visit.page.goto(customer.visit.address);
    for (const step of stepsOf(journey)) await customer.take(step);

    // The steps compare these amounts with the charge. This makes sure that each was read.
    const { product, line, cart, checkout, sheet, receipt } = customer.notes.amounts;
    for (const [place, amount] of Object.entries({ product, line, cart, checkout, sheet, receipt }))
      assert.ok(amount, `No amount was seen at the ${place}`);
    assert.deepEqual(customer.setbacks, []);
    assert.deepEqual(customer.visit.problems, []);
    assert.deepEqual(accessibility.findings(), []);
  });
}
