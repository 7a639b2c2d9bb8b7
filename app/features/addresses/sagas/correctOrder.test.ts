import { runSaga } from 'redux-saga';

import type { SavedAddress } from '@/records/place';
import { STORE_SCHEDULE_DATA } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS, setErrorCode } from '@/store/errors';
import { holdState } from '@/store/testing/holdState';

import { correctOrder } from './correctOrder';

jest.mock('@/store/answerTo');

const OLD = ['Level 4', '12 Main St'];
const NEW = ['Level 9', '12 Main St'];
const order = (addressLines: string[]) => ({
  tenantReducer: { tenantId: 'T' },
  storesReducer: { disposition: 'delivery' },
  cartReducer: { cartData: { id: 'B', service: 'delivery', deliveryAddress: { addressLines } } },
});

test.each([
  ['goes there, and follows', OLD, true, STORE_SCHEDULE_DATA],
  ['goes there, and cannot follow', OLD, false, setErrorCode(ORDER_KEEPS_ADDRESS).type],
  ['goes elsewhere', ['', '3 Elm St'], true, undefined],
])('a saved address is corrected while the order %s', async (_, ordered, ok, type) => {
  const state = order(ordered);
  holdState(state as never);
  jest.mocked(answerTo).mockResolvedValue({ ok, response: {} });
  const actions: { type: string; errorCode?: unknown }[] = [];
  const io = { dispatch: (action: never) => actions.push(action), getState: () => state };
  const before = { id: 'A', addressLines: OLD } as SavedAddress;
  await runSaga(io, correctOrder, before, { addressName: 'Work', addressLines: NEW }).toPromise();
  expect(actions.map((action) => action.type)).toEqual(type ? [type] : []);
  if (!ok) expect(actions[0].errorCode).toBe(ORDER_KEEPS_ADDRESS);
});
