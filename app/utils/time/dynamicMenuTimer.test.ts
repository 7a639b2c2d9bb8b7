/*
 * Plays the menu timer through on a fake clock and records each pop-up with the minutes since the
 * start. The menu helpers are stubs that read `endTime` and `hasItemInCart` when called, so a test
 * sets these before it starts the clock. The timer's id goes through device storage, which is
 * cleared before each test because a leftover id would keep the timer from being armed.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { setStoreHandle } from '@/store/handle';
import { holdState } from '@/store/testing/holdState';

import { getDataFromAsync } from '../device/storage';
import { connectHelpers } from '../ports';
import { initiateTimer } from './dynamicMenuTimer';

const KEY = 'dynamicMenuTimer';
const renderPopUpModal = jest.fn();
let endTime = '1100';
let hasItemInCart = true;

connectHelpers({
  dynamicMenu: {
    checkIfInTimeSpecificWindow: () => true,
    getTimeSpecificCategoryEndTime: () => ({ endTime, categoryName: 'Breakfast' }),
    isTimeSpecificItemInCart: () => hasItemInCart,
    getTimeSpecificCategoryNameWithStoreTime: () => 'Lunch',
    renderPopUpModal,
  },
});

const holdStoreIn = (timeZoneIANA: string) =>
  holdState({
    appStateReducer: { userStatus: { localized: true }, screenName: 'Order' },
    storesReducer: { store: { summary: { timeZoneIANA } } },
  });

/** Starts at a time of the store, which stands in Bangkok, and tells what is shown, and when. */
const shownFrom = (clock: string, hours: number) => shownSince(`2024-05-01T${clock}+07:00`, hours);

/** `sleep` hours pass first without any timer running, as on a phone in a pocket. */
async function shownSince(moment: string, hours: number, sleep = 0) {
  const start = Date.parse(moment);
  jest.useFakeTimers({ now: start });
  const shown: string[] = [];
  renderPopUpModal.mockImplementation((content, category) =>
    shown.push(`${(Date.now() - start) / 60_000} ${content} ${category}`),
  );
  // The second call waits for the first and finds its id; with two timers each pop-up would be
  // listed twice.
  await Promise.all([initiateTimer(), initiateTimer()]);
  jest.setSystemTime(start + sleep * 3_600_000);
  await jest.advanceTimersByTimeAsync(hours * 3_600_000);
  return shown;
}

beforeEach(async () => {
  await AsyncStorage.clear();
  endTime = '1100';
  hasItemInCart = true;
  holdStoreIn('Asia/Bangkok');
});
afterEach(() => {
  jest.useRealTimers();
  setStoreHandle(null);
});

test('a basket with such an item is warned a quarter of an hour before the end', async () => {
  expect(await shownFrom('10:30:00', 2)).toEqual([
    '15 MenuChangeWarningModal Breakfast',
    '30 ReviewOrderModel Lunch',
  ]);
  expect(await getDataFromAsync(KEY)).toEqual({ [KEY]: null });
});

// At 10:50 only 600 seconds are left, fewer than the 900 of the warning. At 23:00, 01:30 of the
// same date lies more than six hours back, so the next day's is taken: 150 minutes, less 15 for
// the warning.
test('a late start only tells of the end; a window past midnight ends too', async () => {
  expect(await shownFrom('10:50:00', 2)).toEqual(['10 ReviewOrderModel Lunch']);
  endTime = '0130';
  expect(await shownFrom('23:00:00', 3)).toEqual([
    '135 MenuChangeWarningModal Breakfast',
    '150 ReviewOrderModel Lunch',
  ]);
});

// From 22:00 to 04:00 the clocks move on by six hours, but only five pass: 300 minutes.
test('a night that puts the clocks forward is an hour shorter', async () => {
  holdStoreIn('Australia/Sydney');
  endTime = '0400';
  expect(await shownSince('2024-10-05T22:00:00+10:00', 6)).toEqual([
    '285 MenuChangeWarningModal Breakfast',
    '300 ReviewOrderModel Lunch',
  ]);
});

// Moving the date fires nothing, so the 15 minutes of waiting follow the eight hours: 480 + 15. By
// then no seconds are left to warn of.
test('a phone that slept past the end tells of the end alone', async () => {
  expect(await shownSince('2024-05-01T10:30:00+07:00', 1, 8)).toEqual([
    '495 ReviewOrderModel Lunch',
  ]);
});

test('without such an item only the menu itself is told to have changed', async () => {
  hasItemInCart = false;
  expect(await shownFrom('10:30:00', 2)).toEqual(['30 MenuChangeModal Breakfast']);
});

// At 11:05 the end lies 300 seconds back, within the six hours that still count as today, so the
// time left is negative.
test('no timer once the end has passed, or while one is armed', async () => {
  expect(await shownFrom('11:05:00', 24)).toEqual([]);
  await AsyncStorage.setItem(KEY, '17');
  expect(await shownFrom('10:30:00', 2)).toEqual([]);
});
