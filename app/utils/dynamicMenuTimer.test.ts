/*
 * Runs the menu timer on a fake clock and records which dialogs it shows, and how many minutes
 * after the start. The helpers that answer for the menu and the basket are connected once, and the
 * store's time zone comes from the held state. Storage, answers and state are set anew before each
 * test, since an entry left in storage can keep a timer from starting.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { setStoreHandle } from '@/store/handle';
import { holdState } from '@/store/testing/holdState';

import { initiateTimer } from './dynamicMenuTimer';
import { connectHelpers } from './ports';
import { getDataFromAsync } from './storage';

const KEY = 'dynamicMenuTimer';
const renderPopUpModal = jest.fn();
/**
 * The connected helpers read this and the next value at each call, so a test can change them
 * without connecting again.
 */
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

/** Starts at a time of the store, which stands in Bangkok, and tells what is shown, and when. */
async function shownFrom(clock: string, hours: number) {
  const start = Date.parse(`2024-05-01T${clock}+07:00`);
  jest.useFakeTimers({ now: start });
  const shown: string[] = [];
  renderPopUpModal.mockImplementation((content, category) =>
    shown.push(`${(Date.now() - start) / 60_000} ${content} ${category}`),
  );
  // Two starts at once must arm one timer, or each dialog would be listed twice.
  await Promise.all([initiateTimer(), initiateTimer()]);
  await jest.advanceTimersByTimeAsync(hours * 3_600_000);
  return shown;
}

beforeEach(async () => {
  await AsyncStorage.clear();
  endTime = '1100';
  hasItemInCart = true;
  const state = {
    appStateReducer: { userStatus: { localized: true }, screenName: 'Order' },
    storesReducer: { store: { summary: { timeZoneIANA: 'Asia/Bangkok' } } },
  };
  holdState(state);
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

test('a late start only tells of the end; a window past midnight ends too', async () => {
  // The warning was due at 10:45, five minutes before this start.
  expect(await shownFrom('10:50:00', 2)).toEqual(['10 ReviewOrderModel Lunch']);
  endTime = '0130';
  // From 23:00 to 01:30 is 150 minutes, and the warning comes 15 earlier.
  expect(await shownFrom('23:00:00', 3)).toEqual([
    '135 MenuChangeWarningModal Breakfast',
    '150 ReviewOrderModel Lunch',
  ]);
});

test('without such an item only the menu itself is told to have changed', async () => {
  hasItemInCart = false;
  expect(await shownFrom('10:30:00', 2)).toEqual(['30 MenuChangeModal Breakfast']);
});

test('no timer once the end has passed, or while one is armed', async () => {
  expect(await shownFrom('11:05:00', 24)).toEqual([]);
  // A number stored here stands for a timer that is still armed.
  await AsyncStorage.setItem(KEY, '17');
  expect(await shownFrom('10:30:00', 2)).toEqual([]);
});
