import assert from 'node:assert/strict';
import { test } from 'node:test';

import { newMenuChanges } from '../backend/catalogue/changes';
import { newPayments } from '../backend/payments/book';
import type { MannerName } from '../backend/otherManners';
import { visit } from './harness';
import { look } from './journeys/screen';
import {
  addPaymentMethod,
  openCheckout,
  pressPlaceOrder,
  progressPage,
  signInAtCheckout,
} from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { newPricesOn } from './steps/newPrice';
import { answerGateway } from './steps/payments';
import { shown } from './steps/sight';

/*
 * A dish gets dearer just before the order is placed, and the services make the order cost more or less
 * than its basket. The first press tells the new price, and the second one pays.
 */

const rows: MannerName[][] = [
  ['cheaperOrders'],
  // It takes off more than the tea's new price adds.
  ['orderDiscounts'],
  ['surcharges', 'turningLines', 'estimatedTimes'],
  ['dearerValidations'],
];

for (const otherManners of rows) {
  test(`a dish that gets dearer is told once, with ${otherManners.join(', ')}`, async () => {
    const path = menuOfStore('AU101');
    const { page, server } = await visit({ pressesAgain: true, path, otherManners });
    for (const dish of ['classic-burger', 'iced-tea']) await addDish(page, dish);
    await openCheckout(page);
    await signInAtCheckout(page);
    await addPaymentMethod(page);
    await answerGateway(page);
    await shown(page, 'btn-placeOrder').waitFor();
    assert.deepEqual(newPricesOn(await look(page)), []);

    server.memory.of(newMenuChanges).dearer.add('iced-tea');
    await pressPlaceOrder(page);
    await shown(page, 'txt-newPrice').waitFor();
    const [{ price }] = newPricesOn(await look(page));
    await pressPlaceOrder(page);
    await progressPage(page).waitFor();
    const paid = [...server.memory.of(newPayments).values()].filter(
      (one) => one.status === 'success',
    );
    assert.deepEqual(
      paid.map(({ amount }) => amount),
      [price],
    );
  });
}
