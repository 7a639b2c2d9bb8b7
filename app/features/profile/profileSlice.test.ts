/*
 * Checks how the profile reducer merges what it reads from the service with changes made in the
 * meantime. The cases start from a read of `before`, apply some changes and often read the same
 * old data again as `late`. The last table checks which orders count as history.
 */
import { getCustomerInfoSuccess, memberListChanged } from '@/auth/memberActions';
import type { Customer } from '@/records/profile';
import * as types from '@/store/actionTypes';

import { profileReducer } from './profileSlice';

const home = { id: 'A', name: 'Home', addressLines: ['', '12 Main St'], pinCode: '3000' };
const work = { ...home, id: 'B', name: 'Work' };
const before = {
  basic: { id: 'C', firstName: 'Mia', marketingPreferences: ['vyn-news'] },
  savedAddresses: [home],
  favouriteStores: [{ storeBasic: { id: '101' } }],
} as Customer;

const readAs = (customer: object) => getCustomerInfoSuccess({ customer: customer as Customer });
const after = (...actions: { type: string }[]) =>
  actions.reduce(profileReducer, profileReducer(undefined, readAs(before)));

const preferences = (marketingPreferences: string[]) => ({
  type: types.MARKETING_PREFERENCE_SUCCESS,
  response: { marketingPreferences },
});
/**
 * Without an id the entry matches none in the list, so it is appended.
 */
const added = memberListChanged({ list: 'savedAddresses', entry: { ...work, id: undefined } });
/**
 * Only the id and the new name are given; the other fields stay as they were in the list.
 */
const renamed = memberListChanged({ list: 'savedAddresses', entry: { id: 'A', name: 'Flat' } });
const removed = memberListChanged({ list: 'savedAddresses', gone: 'A' });
const late = readAs(before);

const shown = ({ basic, savedAddresses }: ReturnType<typeof profileReducer>) => [
  basic.marketingPreferences?.join(),
  savedAddresses.map(({ name }) => name).join(),
];

// In the case of two changes, the late read matches the state before the first one, not the one in
// between. The changed address meets two late reads, as the first must not use up the protection.
test.each([
  ['preferences', [preferences(['receive-sms']), late], ['receive-sms', 'Home']],
  ['two changes', [preferences([]), preferences(['do-not-sell']), late], ['do-not-sell', 'Home']],
  ['a new address', [added, late], ['vyn-news', 'Home,Work']],
  ['a changed address', [renamed, late, late], ['vyn-news', 'Flat']],
  ['a deleted address', [removed, late], ['vyn-news', '']],
])('a read that lags behind does not undo %s', (_, actions, expected) => {
  expect(shown(after(...actions))).toEqual(expected);
});

test('a read that has the change wins, and so does one with news', () => {
  const read = readAs({ ...before, savedAddresses: [home, work] });
  const state = after(added, read);
  expect(state.savedAddresses[1].id).toBe('B');
  expect(state.outdated).toEqual({});
  // With Home taken out, a list of Home and Work is neither the old state nor the changed one, so
  // it counts as news and is taken over.
  expect(shown(after(removed, read))).toEqual(['vyn-news', 'Home,Work']);
});

test('a change that was taken back elsewhere does not stay for good', () => {
  const now = jest.spyOn(Date, 'now');
  const state = after(removed);
  // The inner `Date.now()` runs before the mock has a value, so it still gives the real time. The
  // clock then stands 61 seconds later, when the old read is believed again.
  now.mockReturnValue(Date.now() + 61_000);
  expect(shown(profileReducer(state, late))).toEqual(['vyn-news', 'Home']);
  now.mockRestore();
});

// A tracking number saves a cancelled order, but not one that the till refused. Without a number
// the status decides, and with neither the order is dropped.
test.each([
  ['ready-for-pos-injection', undefined, true],
  ['in-preparation', undefined, true],
  ['CheckedIn-Closed', undefined, true],
  ['cancelled', '7', true],
  ['cancelled', undefined, false],
  ['staged', undefined, false],
  ['payment-pending', undefined, false],
  ['payment-failed', undefined, false],
  ['Sent-To-Pos-Failed', '7', false],
  [undefined, undefined, false],
])(
  'whether an order reached a store: %s, with the number %s',
  (status, orderTrackingNo, isKept) => {
    const orders = [{ id: 'O', status, orderTrackingNo }];
    const { pastOrders } = profileReducer(undefined, readAs({ pastOrders: orders }));
    expect(pastOrders.length === 1).toBe(isKept);
  },
);
