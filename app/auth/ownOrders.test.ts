/*
 * Plays several customers on one device and checks which orders pass from one to the next, whose
 * phone number is still found, and which order the way back leads to. A customer is set by
 * connecting the helpers with another identity, and the back end is a mock that agrees to a
 * hand-over unless told otherwise. Storage is emptied before each test and the clock is fake, so
 * hours can pass at once.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { holdState } from '@/store/testing/holdState';
import { connectHelpers } from '@/utils/ports';

import {
  newestOwnOrder,
  noteFoundOrder,
  noteOwnOrder,
  ordersLeftByMember,
  phoneNumberFor,
  takeOrdersOver,
} from './ownOrders';

jest.mock('@/store/answerTo');

type Action = { payload: object };

const HOUR = 60 * 60_000;
/**
 * Changes who uses the device. A member is told from a guest by the email address, and the token
 * names its owner so that a test can see whose was handed on.
 */
const use = (customerId: string, isMember = false) =>
  connectHelpers({
    authentication: () => ({
      customerId,
      accessToken: `token of ${customerId}`,
      email: isMember ? 'a@b' : '',
    }),
  });
const order = (id: string, customerId: string) =>
  ({ id, customer: { id: customerId, phoneNumber: '0412345678' } }) as Order;

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  holdState({ tenantReducer: { tenantId: 'T' } });
  // The reset also drops answers and calls left from the test before, on which the counting of
  // calls depends.
  jest.mocked(answerTo).mockReset().mockResolvedValue({ ok: true, response: [] });
});

test('a guest’s orders go to whoever uses the device now, once', async () => {
  use('G1');
  await noteOwnOrder(order('A', 'G1'), true);
  // G1 is using the device, so an order of G9 is not noted as their own and never turns up in the
  // hand-over.
  await noteOwnOrder(order('of another', 'G9'), true);
  expect(await takeOrdersOver()).toEqual([]);

  use('M1', true);
  // Two calls at the same time share one hand-over: both get the order, but the back end is asked
  // once. A later call finds nothing left.
  expect(await Promise.all([takeOrdersOver(), takeOrdersOver()])).toEqual([['A'], ['A']]);
  expect(await takeOrdersOver()).toEqual([]);
  expect(answerTo).toHaveBeenCalledTimes(1);
  const [, { payload }] = jest.mocked(answerTo).mock.calls[0] as unknown as [0, Action];
  expect(payload).toMatchObject({ orderId: 'A', customerId: 'M1', formerToken: 'token of G1' });
});

test('one that could not be handed over is tried again, until it is over', async () => {
  use('G1');
  await noteOwnOrder(order('A', 'G1'), true);
  use('G2');
  // Refuses a single time. The order must survive that, so the second call can hand it over.
  jest.mocked(answerTo).mockResolvedValueOnce({ ok: false, response: null });
  expect(await takeOrdersOver()).toEqual([]);
  expect(await takeOrdersOver()).toEqual(['A']);

  use('G3');
  // Four hours after it was placed the order is no longer passed on, although G3 is new to the
  // device.
  jest.advanceTimersByTime(4 * HOUR);
  expect(await takeOrdersOver()).toEqual([]);
});

test('a member’s order is nobody else’s, but a session that ended still finds it', async () => {
  use('M1', true);
  await noteOwnOrder(order('A', 'M1'), true);
  // No number is given out while the member is still signed in. It is found once a guest session
  // has taken the member's place.
  expect(await phoneNumberFor('A')).toBe('');
  // Neither the phone number nor a token may be readable in the stored list.
  expect(JSON.stringify(await AsyncStorage.getItem('ownOrders'))).not.toMatch(
    /0412345678|token of/,
  );

  use('G1');
  expect(await takeOrdersOver()).toEqual([]);
  expect(await phoneNumberFor('A')).toBe('0412345678');
  expect(await ordersLeftByMember()).toEqual(['A']);

  // When another member signs in and the hand-over has run, the number left by the first is gone.
  use('M2', true);
  await takeOrdersOver();
  expect(await phoneNumberFor('A')).toBe('');
});

test('a member whose session has ended needs no sign-in for an order that they have looked up', async () => {
  use('M1', true);
  const own = { ...order('A', 'M1'), customer: { id: 'M1', phoneNumber: '0412', email: 'a@b' } };
  await noteOwnOrder(own, true);
  use('G1');
  // Once the order has been looked up in the guest session, its number is no longer needed, so
  // none is returned.
  await noteFoundOrder(own);
  expect(await phoneNumberFor('A')).toBe('');
  use('M2', true);
  jest.mocked(answerTo).mockResolvedValue({ ok: false, response: null });
  expect(await takeOrdersOver()).toEqual([]);
});

test('an order that was looked up goes along with the customer whose address it has', async () => {
  use('G1');
  const found = order('A', 'G0');
  // The address differs from the member's in its capital letter and still has to match.
  await noteFoundOrder({ ...found, customer: { id: 'G0', email: 'A@b' } });
  await noteFoundOrder({ ...found, id: 'of another', customer: { id: 'G9', email: 'c@d' } });
  // A guest has no address to compare, so the order stays where it is until a member with the
  // right one comes.
  use('G2');
  expect(await takeOrdersOver()).toEqual([]);
  use('M1', true);
  expect(await takeOrdersOver()).toEqual(['A']);
  const [, { payload }] = jest.mocked(answerTo).mock.calls[0] as unknown as [0, Action];
  // The order was placed as G0, whose token this device never had, so the former token is empty.
  expect(payload).toMatchObject({ orderId: 'A', customerId: 'M1', formerToken: '' });
});

test('so does one that was placed here the day before', async () => {
  use('G1');
  const [own, ofAnother] = ['a@b', 'c@d'].map((email, place) => {
    const { id, customer } = order(['A', 'of another'][place], 'G1');
    return { id, customer: { ...customer, email } } as Order;
  });
  await noteOwnOrder(own, true);
  await noteOwnOrder(ofAnother, true);
  // A day is well past the time in which an order is passed on by itself. Looking it up makes it
  // available again, but just to the member whose address it has.
  jest.advanceTimersByTime(24 * HOUR);
  await noteFoundOrder(own);
  await noteFoundOrder(ofAnother);
  use('M1', true);
  expect(await takeOrdersOver()).toEqual(['A']);
});

test('the way back leads to the order that was placed last, as long as it is under way', async () => {
  use('G1');
  const placed = (id: string, customerId = 'G1') => ({
    ...order(id, customerId),
    service: 'pickup',
  });
  // The flag says whether the order is under way. Neither the unpaid order nor the one of G9 may
  // take the place of A, though both are noted later.
  await noteOwnOrder(placed('A'), true);
  await noteOwnOrder(placed('unpaid'), false);
  await noteOwnOrder(placed('of another', 'G9'), true);
  expect(await newestOwnOrder()).toMatchObject({ id: 'A', service: 'pickup' });
  // Noting the same order again without the flag ends it, and no way back is left.
  await noteOwnOrder(placed('A'), false);
  expect(await newestOwnOrder()).toBeUndefined();
});
