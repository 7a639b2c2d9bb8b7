import assert from 'node:assert/strict';
import { test } from 'node:test';

import { newMenuChanges } from '../backend/catalogue/changes';
import { newTokenLifetimes } from '../backend/identity/tokens';
import { accessibilityOf } from './journeys/accessibility';
import { begin } from './journeys/begin';
import { stepsOf } from './journeys/steps';
import { journeys, MEAL } from './journeys/table';
import { newPricesOn } from './steps/newPrice';

/** Their dish gets dearer when they are about to pay. */
const getsDearer = process.env.DEARER_DISH === 'yes';

for (const journey of journeys) {
  const { tenant, country, guestPhone, service, isScheduled } = journey;
  const order = `${guestPhone ? 'a guest' : 'a member'}’s ${service} for ${isScheduled ? 'tomorrow' : 'now'}`;

  test(`${country}: ${order}, from the first start to ordering it again`, async () => {
    const otherManners = process.env.OTHER_MANNERS ? undefined : true;
    const customer = await begin(journey, { otherManners });
    const { page, server, address, problems } = customer.visit;
    const accessibility = accessibilityOf(page);
    customer.onScreen = async (screen) => {
      customer.notes.told = newPricesOn(screen)[0]?.price ?? customer.notes.told;
      return accessibility.check(screen);
    };
    await page.goto(address);
    for (const step of stepsOf(journey)) {
      // Members' tokens are renewed all the time. Canada's payment page is opened with one, which must last,
      // and South Africa's rewards ask for a member with one that may be in its last second.
      if (step.name === 'checkout' && !['ca', 'za'].includes(tenant))
        server.memory.of(newTokenLifetimes).accessSeconds = 5;
      if (step.name === 'pay' && getsDearer) {
        server.memory.of(newMenuChanges).dearer.add(MEAL);
        // They may not see the cart again.
        customer.notes.amounts.cart = undefined;
      }
      await customer.take(step);

      if (step.name !== 'pay') continue;
      const { made, notes } = customer;
      const isTold = notes.told !== undefined;
      // Hasty fingers tick a box and clear it again. Their next press puts that right.
      const hasCleared = (name: string, place: number) =>
        process.env.TAPS_TWICE && name === 'checkbox' && place === made.indexOf(name);
      const presses = made.filter((name, place) => !hasCleared(name, place));
      assert.ok(isTold || !getsDearer, 'They were told no new price');
      assert.ok(
        isTold || new Set(presses).size === presses.length,
        `They had to press again: ${made}`,
      );
    }

    // The steps compare these amounts with the charge. This makes sure that each was read.
    const { product, line, cart, checkout, sheet, receipt } = customer.notes.amounts;
    const seen = { product, line, checkout, receipt, sheet, ...(!getsDearer && { cart }) };
    for (const [place, amount] of Object.entries(seen))
      assert.ok(amount, `No amount was seen at the ${place}`);
    assert.deepEqual(customer.setbacks, []);
    assert.deepEqual(problems, []);
    assert.deepEqual(accessibility.findings(), []);
  });
}
