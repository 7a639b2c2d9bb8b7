import assert from 'node:assert/strict';

import { newBaskets } from '../../backend/baskets/kept';
import type { Screen } from '../journeys/screen';
import type { Journey } from '../journeys/table';
import { beginOnPhone } from './begin';

const DISH = 'classic-burger';

/**
 * A link in a message adds a dish. It may come once for each press, however often the system ends the app and
 * builds it anew: Android hands over the link with which the app was started each time.
 */
export async function followLink(journey: Journey): Promise<void> {
  const { customer, phone, close } = await beginOnPhone(journey);
  const { server } = customer.visit;
  // Nobody presses a link again in the moment in which the first one has led to its page.
  customer.lingerMillis = 1500;
  const link = `vyn://menu/burgers/${DISH}?storeid=${journey.storeId}&ordertype=pickup&action=addtocart`;
  const arrive = (name: string, isDone: (screen: Screen) => boolean) =>
    customer.take({ name, moves: [], isDone });
  const portions = () =>
    [...server.memory.of(newBaskets).values()]
      .flatMap(({ lines }) => lines)
      .filter(({ itemId }) => itemId === DISH)
      .reduce((total, { quantity }) => total + quantity, 0);
  const hasFood = (count: number) => (screen: Screen) =>
    screen.has('btn-goToCart') && portions() === count;
  try {
    await phone.follow(link, false);
    await arrive('the link', hasFood(1));
    for (const time of ['first', 'second']) {
      await phone.reload();
      const page = phone.isIPhone ? 'list-home' : 'btn-pdpAddToOrder';
      await arrive(`the ${time} return`, (screen) => screen.has(page));
    }
    assert.equal(portions(), 1, 'A link that was followed before has added its dish');
    await phone.follow(link);
    await arrive('the same link in the running app', hasFood(2));
    assert.deepEqual(phone.problems, []);
  } finally {
    await close();
  }
}
