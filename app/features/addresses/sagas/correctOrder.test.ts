import { runSaga } from 'redux-saga';

import { initialState as tenants } from '@/config/tenants';
import type { SavedAddress } from '@/records/place';
import { STORE_SCHEDULE_DATA } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS, setErrorCode } from '@/store/errors';
import { holdState } from '@/store/testing/holdState';

import { correctOrder } from './correctOrder';

jest.mock('@/store/answerTo');

const OLD = ['Level 4', '12 Main St'];
const NEW = ['Level 9', '12 Main St'];
const store = {
  location: { latitude: 10, longitude: 20 },
  availableServicesPerChannel: [{ channel: 'app', services: ['delivery'] }],
  additionalAttributes: [],
};
const order = (addressLines: string[]) => ({
  tenantReducer: tenants.au,
  storesReducer: { disposition: 'delivery', store },
  cartReducer: { cartData: { id: 'B', service: 'delivery', deliveryAddress: { addressLines } } },
});

test.each<[string, string[], boolean, string | undefined, number?]>([
  ['goes there, and follows', OLD, true, STORE_SCHEDULE_DATA],
  ['goes there, and cannot follow', OLD, false, setErrorCode(ORDER_KEEPS_ADDRESS).type],
  ['goes elsewhere', ['', '3 Elm St'], true, undefined],
  ['is made too far away', OLD, true, setErrorCode(ORDER_KEEPS_ADDRESS).type, 11],
])(
  'a saved address is corrected while the order %s',
  async (_, ordered, ok, type, latitude = 10) => {
    const state = order(ordered);
    holdState(state as never);
    jest.mocked(answerTo).mockResolvedValue({ ok, response: {} });
    const actions: { type: string; errorCode?: unknown }[] = [];
    const io = { dispatch: (action: never) => actions.push(action), getState: () => state };
    const before = { id: 'A', addressLines: OLD } as SavedAddress;
    const location = { latitude, longitude: 20 };
    const corrected = { addressName: 'Work', addressLines: NEW, location };
    await runSaga(io, correctOrder, before, corrected).toPromise();
    expect(actions.map((action) => action.type)).toEqual(type ? [type] : []);
    if (type === setErrorCode().type) expect(actions[0].errorCode).toBe(ORDER_KEEPS_ADDRESS);
  },
);
