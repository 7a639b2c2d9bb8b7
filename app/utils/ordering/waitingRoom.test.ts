/*
 * Checks who is made to wait in line, for how long an admission lasts and what the screen is told.
 * Most tests replace the room's run method with a fixed result and read the admission back from
 * AsyncStorage; the last one lets the real room run against a faked fetch and clock. Storage is
 * cleared before each test, since a stored admission would keep the room from being asked.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { CHECKOUT_QUEUE, GLOBAL_QUEUE } from '@/config/appConstants';
import { nativeConfigHolder } from '@/config/reader';
import { waitingRoom, waitingRoomView, type EnqueueResult } from '@/platform/waitingRoom';

import { initializeQueueIt, isQueueItEnabled, runQueueIt } from './waitingRoom';

/**
 * JSON.stringify drops undefined values, so a key given as undefined is absent from the
 * configuration.
 */
const configure = (keys: object) =>
  nativeConfigHolder.setEnvConfigs({
    responseStr: JSON.stringify({ QUEUEIT_APP_CUSTOMER_ID: 'https://room.test', ...keys }),
  });
const inSeconds = (seconds: number) => Math.floor(Date.now() / 1000) + seconds;
/**
 * Seconds left until the stored epoch time.
 */
const stored = async (key: string) => Number(await AsyncStorage.getItem(key)) - inSeconds(0);

let run: jest.SpyInstance<Promise<EnqueueResult>>;
const onState = jest.fn();

beforeEach(async () => {
  await AsyncStorage.clear();
  onState.mockClear();
  run = jest.spyOn(waitingRoom, 'run').mockResolvedValue({ State: 'Passed', QueueITToken: 't' });
});
afterEach(() => run.mockRestore());

test.each([
  [' TRUE ', true],
  ['yes', false],
  [undefined, false],
])('with QUEUEIT_APP_ENABLED %p the gate is closed: %p', async (value, expected) => {
  configure({ QUEUEIT_APP_ENABLED: value });
  expect(isQueueItEnabled()).toBe(expected);
  const timer = await initializeQueueIt(GLOBAL_QUEUE, onState, () => false);
  expect(timer !== undefined).toBe(expected);
  expect(run).toHaveBeenCalledTimes(expected ? 1 : 0);
  // The periodic check would go on after the test; clearing undefined does nothing.
  clearInterval(timer);
});

// Thirty minutes are 1800 seconds, and the default of 20 minutes is 1200. A disabled room admits
// for 5 units, here 300 seconds, without telling the screen.
test.each<[EnqueueResult['State'], object, number | undefined, boolean[]]>([
  ['Passed', { QUEUEIT_SESSION_TIME: '30', QUEUEIT_SESSION_TIME_UNIT: 'minutes' }, 1800, [false]],
  ['Passed', {}, 1200, [false]],
  ['Disabled', { QUEUEIT_SESSION_TIME_UNIT: 'minutes' }, 300, []],
  ['Unavailable', {}, undefined, []],
])('%s with %j admits for %p seconds', async (State, keys, seconds, states) => {
  configure({ QUEUEIT_APP_ENABLED: 'true', ...keys });
  run.mockResolvedValue({ State, QueueITToken: 't' });
  await runQueueIt(CHECKOUT_QUEUE, onState, false);
  expect(onState.mock.calls.flat()).toEqual(states);
  if (seconds === undefined) {
    expect(await AsyncStorage.getAllKeys()).toEqual([]);
    return;
  }
  expect(await AsyncStorage.getItem('checkoutQueueToken')).toBe('t');
  // Some time passes between saving and reading, hence the tolerance.
  expect(Math.abs((await stored('checkoutQueueTokenExpiresAt')) - seconds)).toBeLessThan(3);

  // Admitted to one line only, and not asked again before the time is up.
  await runQueueIt(CHECKOUT_QUEUE, onState, false);
  expect(run).toHaveBeenCalledTimes(1);
  await runQueueIt(GLOBAL_QUEUE, onState, false);
  expect(run).toHaveBeenCalledTimes(2);
  // An expiry in the past makes the next check ask the room again.
  await AsyncStorage.setItem('checkoutQueueTokenExpiresAt', String(inSeconds(-5)));
  await runQueueIt(CHECKOUT_QUEUE, onState, false);
  expect(run).toHaveBeenCalledTimes(3);
});

test('the screen hears of the room from its first opening, and once more when it is left', async () => {
  run.mockRestore();
  configure({ QUEUEIT_APP_ENABLED: 'true' });
  const answers = [
    { state: 'waiting', ahead: 3 },
    { state: 'passed', token: 't' },
  ];
  globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(answers.shift())));
  jest.useFakeTimers();
  // Not awaited yet: the promise resolves after the first check, which needs the fake clock to be
  // advanced below.
  const gate = initializeQueueIt(GLOBAL_QUEUE, onState, () => false);
  await jest.advanceTimersByTimeAsync(100);
  expect(onState.mock.calls).toEqual([[true]]);
  // The line is only for those before a busy screen.
  expect(waitingRoomView.current()).toBeUndefined();
  waitingRoomView.standBefore();
  expect(waitingRoomView.current()?.ahead).toBe(3);

  // Time enough for the second answer, which lets the user pass and the gate resolve.
  await jest.advanceTimersByTimeAsync(3000);
  clearInterval(await gate);
  expect(onState.mock.calls).toEqual([[true], [false]]);
  expect(waitingRoomView.current()).toBeUndefined();
  jest.useRealTimers();
});
