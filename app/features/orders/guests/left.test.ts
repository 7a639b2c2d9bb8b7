/*
 * Plays a session change on one device: a member's order is noted, a guest takes over, and the
 * order is read again and kept. It then checks both the request that was sent and what remains in
 * storage.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { noteOwnOrder } from '@/auth/ownOrders';
import { initialState } from '@/config/tenants';
import type { Order } from '@/records/order';
import { setStoreHandle } from '@/store/handle';
import { defineSubsystem } from '@/store/subsystem';
import { testStore } from '@/store/testing/testStore';
import { connectHelpers } from '@/utils/ports';

import { ordersSubsystem } from '../store';
import { keepOrdersLeftByMember } from './refresh';
import { getGuestOrders } from './store';

/**
 * Without an email the session passes for a guest's, which `keep` demands before it saves
 * anything.
 */
const use = (customerId: string, email = '') =>
  connectHelpers({ authentication: () => ({ customerId, accessToken: 'token', email }) });

const order = {
  ...{ id: 'A', status: 'sent-to-pos-completed', service: 'delivery', referenceNumber: '40117' },
  customer: { id: 'M', firstName: 'Mia', phoneNumber: '0412345678', email: 'mia@example.com' },
  deliveryAddress: { addressLines: ['48 Northbourne Avenue'] },
  deliveryDetails: { riderStatus: 'created', otp: '4711', riderName: 'Ben' },
  store: { storeId: 'S', name: 'Civic' },
  otu: 'https://x/?PhoneNo=0412345678',
  instruction: 'Ring at Wilson’s',
} as unknown as Order;

test('whoever follows a member whose session has ended learns only how far the order is', async () => {
  await AsyncStorage.clear();
  configureApi();
  const sent = fakeBackend(() => ({ body: order }));
  // The tenant must be one whose options let the device keep guest orders, or the list would end
  // up empty.
  const tenantReducer = () => initialState.in;
  const { store } = testStore([
    ordersSubsystem,
    defineSubsystem({ name: 'test', slices: { tenantReducer } }),
  ]);
  setStoreHandle(store);
  use('M', 'mia@example.com');
  await noteOwnOrder(order, true);

  use('G');
  await keepOrdersLeftByMember('T', store.dispatch);
  // `keepOrdersLeftByMember` passes no phone number itself, yet the request must carry the
  // member's.
  expect(sent.map(({ url }) => url)).toEqual([expect.stringContaining('/A/0412345678/')]);
  expect(await getGuestOrders()).toMatchObject([
    { id: 'A', referenceNumber: '40117', deliveryDetails: { riderStatus: 'created' } },
  ]);
  // `toMatchObject` ignores extra fields, so the raw stored text is searched for personal details.
  const kept = JSON.stringify(await AsyncStorage.getItem('guest_orders'));
  expect(kept).not.toMatch(/Mia|0412345678|mia@|Northbourne|4711|Ben|Wilson/);
});
