/*
 * Checks which of the two callbacks `findLocation` calls, and with what, for each mix of system
 * and permission answers. The position and permission modules are mocked; `find` sets their
 * answers, runs the search and waits until the callbacks have had their turn.
 */
import { Platform } from 'react-native';

import { currentPosition } from '@/platform/position';
import * as permissions from '@/utils/device/devicePermissions';

import findLocation from './findLocation';

jest.mock('@/platform/position');
jest.mock('@/utils/device/devicePermissions');

const position = { coords: { latitude: 1, longitude: 2, accuracy: 5 }, timestamp: 0 };
const successCallback = jest.fn();
const errorCallback = jest.fn();

/** `looks`: the permission when the app checks it; `asks`: the answer when it asks the customer. */
async function find(system: typeof Platform.OS, looks: string, asks = looks) {
  Platform.OS = system;
  jest.mocked(permissions.recheckLocationPermission).mockResolvedValue(looks as never);
  jest.mocked(permissions.requestLocationPermission).mockResolvedValue(asks as never);
  // On iOS the check only looks, and a separate request asks the customer. On Android the check
  // itself gives the customer's answer, and `looks` is what the recheck then finds.
  jest
    .mocked(permissions.checkLocationPermission)
    .mockResolvedValue((system === 'ios' ? looks : asks) as never);
  await findLocation({ successCallback, errorCallback });
  // `findLocation` does not wait for the reading of the position, so its promise settles too
  // early. One timer turn lets the pending promises finish first.
  await new Promise((resolve) => setTimeout(resolve));
}

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps answers, so the rejection set in one test would
  // otherwise last into the next.
  jest.mocked(currentPosition).mockResolvedValue(position);
});

test.each([
  ['ios', 'granted', 'granted'],
  ['ios', 'denied', 'granted'],
  ['android', 'granted', 'granted'],
] as const)('%s: %s, then %s leads to the position', async (system, looks, asks) => {
  await find(system, looks, asks);
  expect(successCallback).toHaveBeenCalledWith(position);
  expect(errorCallback).not.toHaveBeenCalled();
});

// The last column is the reason passed on. On iOS a refused request still reports the first
// answer, so "denied" followed by "blocked" gives "denied".
test.each([
  ['ios', 'blocked', 'blocked', 'blocked'],
  ['ios', 'denied', 'blocked', 'denied'],
  ['android', 'denied', 'denied', 'denied'],
  // The customer allows it each time, but the system goes on refusing.
  ['android', 'denied', 'granted', 'denied'],
] as const)('%s: %s, then %s ends without a position', async (system, looks, asks, reason) => {
  await find(system, looks, asks);
  expect(errorCallback.mock.calls).toEqual([[reason]]);
  expect(currentPosition).not.toHaveBeenCalled();
});

test('a position that cannot be had is told with its code', async () => {
  jest.mocked(currentPosition).mockRejectedValue({ code: 3 });
  await find('ios', 'granted');
  expect(errorCallback.mock.calls).toEqual([[{ code: 3 }]]);
});

// `readPosition` calls the success callback after its `try`, so an error thrown there does not
// reach the `catch` that reports reasons.
test('what goes wrong in the success callback is not a missing position', async () => {
  successCallback.mockImplementationOnce(() => {
    throw new Error('screen');
  });
  await find('ios', 'granted');
  expect(errorCallback).not.toHaveBeenCalled();
});
