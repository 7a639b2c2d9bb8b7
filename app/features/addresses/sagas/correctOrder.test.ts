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
    const actions: { type: string; errorCode?: unknown; payload?: unknown }[] = [];
    const io = { dispatch: (action: never) => actions.push(action), getState: () => state };
    const before = { id: 'A', addressLines: OLD } as SavedAddress;
    const location = { latitude, longitude: 20 };
    const corrected = { addressName: 'Work', addressLines: NEW, location };
    await runSaga(io, correctOrder, before, corrected).toPromise();
    expect(actions.map((action) => action.type)).toEqual(type ? [type] : []);
    if (type === setErrorCode().type) expect(actions[0].errorCode).toBe(ORDER_KEEPS_ADDRESS);
    // "Change" asks for the flat on a line of its own.
    if (type === STORE_SCHEDULE_DATA)
      expect(JSON.stringify(actions[0].payload)).toContain('"Level 9\\n12 Main St"');
  },
);

/** What the order's basket is told after a correction, or the error that the customer reads. */
async function correct(
  tenant: 'jp' | 'za',
  [before, after]: string[][],
  ordered: object,
  additionalAddress = '',
  formerPin?: object,
) {
  const deliveryAddress = { city: '千代田区', state: '東京都', ...ordered };
  const state = {
    tenantReducer: tenants[tenant],
    storesReducer: { disposition: 'delivery', store, additionalAddress },
    cartReducer: { cartData: { id: 'B', service: 'delivery', deliveryAddress } },
  };
  holdState(state as never);
  jest.mocked(answerTo).mockClear().mockResolvedValue({ ok: true, response: {} });
  const actions: { errorCode?: unknown }[] = [];
  const io = { dispatch: (action: never) => actions.push(action), getState: () => state };
  // Addresses by prefecture have no point.
  const location = tenant === 'za' ? store.location : undefined;
  const body = { addressName: 'Home', postalCode: '', addressLines: after, location };
  await runSaga(
    io,
    correctOrder,
    { id: 'A', addressLines: before, location: formerPin } as SavedAddress,
    body,
  ).toPromise();
  const [sent] = jest.mocked(answerTo).mock.calls as unknown as [
    unknown,
    { payload: { postBody: { deliveryAddress: object } } },
  ][];
  return sent?.[1].payload.postBody.deliveryAddress ?? actions[0]?.errorCode;
}

const AREA = ['東京都', '千代田区', '丸の内2丁目'];
const home = (street: string, room: string) => [...AREA, street, '', room, '', ''];

test('an order by prefecture follows to another room, but not to another house', async () => {
  const ordered = { addressLines: home('5-1', '703') };
  const follow = (before: string[], after: string[]) => correct('jp', [before, after], ordered);
  const moved = { city: '千代田区', state: '東京都', addressLines: home('5-1', '901') };
  expect(await follow(home('5-1', '703'), home('5-1', '901'))).toMatchObject(moved);
  // Older entries lack the last lines.
  expect(await follow(home('5-1', '703').slice(0, 6), home('5-1', '901'))).toMatchObject(moved);
  expect(await follow(home('5-1', '703'), home('6-1', '703'))).toBe(ORDER_KEEPS_ADDRESS);
  expect(await follow(home('5-1', '704'), home('5-1', '901'))).toBeUndefined();
});

test('a courier’s order keeps its address, and the member is told', async () => {
  const ordered = { addressLines: ['丸の内2丁目 5-1', ', 703'] };
  const follow = (room: string) => correct('jp', [home('5-1', room), home('5-1', '901')], ordered);
  expect(await follow('703')).toBe(ORDER_KEEPS_ADDRESS);
  expect(await follow('704')).toBeUndefined();
  const other = [home('6-16', '703'), home('6-16', '901')];
  expect(await correct('jp', other, ordered)).toBeUndefined();
});

test('a flat that was typed beside the order’s address counts as its own', async () => {
  const lines = [
    ['5A', '12 Main Rd, Melville'],
    ['9C', '12 Main Rd, Melville'],
  ];
  const ordered = { addressLines: ['', '12 Main Rd', 'Melville'] };
  expect(await correct('za', lines, ordered, '5A')).toMatchObject({ addressLines: lines[1] });
  // The customer has typed the correction for the order, too.
  expect(await correct('za', lines, ordered, '9C')).toMatchObject({ addressLines: lines[1] });
  // It may be the same flat in other words, so the customer looks.
  expect(await correct('za', lines, ordered, '7')).toBe(ORDER_KEEPS_ADDRESS);
});

test('an order follows a moved pin, but not an address that reads alike in another town', async () => {
  const lines = [OLD, OLD];
  const at = (latitude: number) => ({ latitude, longitude: 20 });
  const ordered = (latitude: number) => ({ addressLines: OLD, location: at(latitude) });
  const follow = (latitude: number, pin: number) =>
    correct('za', lines, ordered(latitude), '', at(pin));
  expect(await follow(10, 10.0005)).toMatchObject({ location: store.location });
  expect(await follow(10, 10)).toBeUndefined();
  expect(await follow(11, 10.0005)).toBeUndefined();
  // The saved address had no point before.
  const flats = [OLD, NEW];
  expect(await correct('za', flats, { addressLines: OLD, location: at(11) })).toBeUndefined();
});
