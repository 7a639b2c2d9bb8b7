/*
 * Saves, merges and clears values through AsyncStorage and checks what reads back, also when the
 * device fails. The storage is emptied before each test, so all of them can use the same key.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { clearDataInAsyncStorage, getDataFromAsync, mergeObject, saveDataToAsync } from './storage';

beforeEach(() => AsyncStorage.clear());
afterEach(() => jest.restoreAllMocks());

test.each([
  ['a text', 'en-US', 'en-US'],
  ['a text of digits', '42', 42],
  ['a number', 42, 42],
  ['nothing', null, null],
  ['an undefined value', undefined, null],
  ['a record', { id: 'a', lines: [1] }, { id: 'a', lines: [1] }],
])('%s reads back under its key', async (_, value, read) => {
  await saveDataToAsync('key', value);
  expect(await getDataFromAsync('key')).toEqual({ key: read });
});

test('a merge keeps the other entries, and starts a record where none is', async () => {
  await mergeObject('key', { a: 1, b: 1 });
  await mergeObject('key', { b: 2 });
  expect(await getDataFromAsync('key')).toEqual({ key: { a: 1, b: 2 } });
});

test('what cannot be stored holds for this run; only clearing reports a failure', async () => {
  jest.spyOn(AsyncStorage, 'getItem').mockRejectedValueOnce(new Error('disk'));
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('disk'));
  jest.spyOn(AsyncStorage, 'getAllKeys').mockRejectedValueOnce(new Error('disk'));

  expect(await getDataFromAsync('key')).toEqual({});
  await saveDataToAsync('key', 1);
  // The refused write kept its text in memory, where a read looks before it asks the device.
  expect(await getDataFromAsync('key')).toEqual({ key: 1 });
  // Clearing empties that memory before it asks for the keys, so the value is gone although the
  // call rejects.
  await expect(clearDataInAsyncStorage()).rejects.toThrow(
    'handleEnvironmentChange exception Error: disk',
  );
});
