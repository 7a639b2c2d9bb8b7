import { newFaults } from '../../backend/control/faults';
import { insidesOf } from '../insides';
import type { Customer } from '../journeys/customer';
import { isWaiting } from '../journeys/moves';

/** Tries a change of the basket and one of what members keep, and closes what is said about their failure. */
async function changeElse({ page }: Customer['visit']): Promise<void> {
  const app = await insidesOf(page);
  await app.evaluate(async ({ store }) => {
    const { tenantReducer, cartReducer } = store.getState();
    const { tenantId } = tenantReducer;
    const params = { basketId: cartReducer.cartData?.id };
    const postBody = [{ Id: 'fries', quantity: 1 }];
    const changes = [
      { type: 'ADD_ITEM_TO_CART', payload: { tenantId, params }, postBody },
      { type: 'DELETE_OFFLINE_COUPONS', payload: { couponId: 'none' } },
    ];
    const outcomes = changes.map(
      (change) =>
        new Promise((errorCallback) => store.dispatch({ ...change, errorCallback } as never)),
    );
    await Promise.all(outcomes);
    store.dispatch({ type: 'ERROR_CODE' } as never);
  });
}

/** Until the app has given up, and so has another change that the customer tries. */
export function loseNetwork(customer: Customer): void {
  const { visit } = customer;
  const faults = visit.server.memory.of(newFaults);
  for (const match of ['/ordering/', '/api/'])
    faults.push({ match, cutOff: true, times: Infinity });
  customer.onScreen = async (screen) => {
    if (isWaiting(screen)) return false;
    customer.onScreen = undefined;
    await changeElse(visit);
    faults.length = 0;
    return true;
  };
}
