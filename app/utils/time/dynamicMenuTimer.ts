import { asyncStorageKeys } from '@/config/appConstants/deviceStorage';

import { getDataFromAsync, saveDataToAsync } from '../device/storage';
import { dynamicMenu } from '../ports';
import { selectedStoreZone, sharedState } from '../sharedState';
import { dateAndTimeEpoch } from './dateHelpers';
import { DayJsUtil } from './dateTime';

/*
 * Some categories are on sale only for part of the day. One timer for the whole app warns a customer
 * whose basket holds such an item before the window ends, and acts when it does. Its id is kept on
 * the device, where it is found to cancel it.
 */

const WARNING_LEAD = 900;
/** An end that lies further back than this is the one that comes after midnight. */
const LONG_PAST = 6 * 60 * 60;

const TIMER_KEY = asyncStorageKeys.DYNAMIC_MENU_TIMER;

/** Epoch seconds. */
let endOfWindow = 0;
let isWarning = false;
let arming: Promise<void> = Promise.resolve();

/** Arms the timer after a menu has loaded, unless it is armed already. */
export function initiateTimer(): Promise<void> {
  // One after the other: two menus that arrive together must not arm two timers.
  arming = arming.then(arm);
  return arming;
}

async function arm(): Promise<void> {
  const menu = dynamicMenu();
  const { [TIMER_KEY]: armed } = await getDataFromAsync(TIMER_KEY);
  const isLocalized = sharedState().appStateReducer?.userStatus?.localized;
  if (armed || !isLocalized || !menu?.checkIfInTimeSpecificWindow()) return;

  const { endTime, categoryName = '' } = menu.getTimeSpecificCategoryEndTime();
  if (!endTime) return;
  endOfWindow = nextMoment(endTime);
  const left = secondsLeft();
  if (!(left >= 0)) return;
  isWarning = left >= WARNING_LEAD;
  await startTimer(categoryName, isWarning ? left - WARNING_LEAD : left);
}

/** When the store's clock shows "HHmm", today or in the coming night. */
function nextMoment(clock: string): number {
  const zone = selectedStoreZone();
  const today = DayJsUtil.tz(undefined, zone);
  const [on, tomorrow] = [today, today.add(1, 'day')].map((day) =>
    Number(dateAndTimeEpoch(day.format('YYYY-MM-DD'), clock.replace(/^(..)(..).*/, '$1:$2'), zone)),
  );
  return on < today.unix() - LONG_PAST ? tomorrow : on;
}

const secondsLeft = () => endOfWindow - DayJsUtil.nowInEpoch();

async function startTimer(categoryName: string, seconds: number): Promise<void> {
  const timer = setTimeout(() => void timeDiff(categoryName), seconds * 1000);
  await saveDataToAsync(TIMER_KEY, Number(timer));
}

/** Stops the warning, when the customer or the app goes. */
export async function cancelDynamicMenuTimer(): Promise<void> {
  const { [TIMER_KEY]: timer } = await getDataFromAsync<number | null>(TIMER_KEY);
  if (timer) clearTimeout(timer);
  await forgetTimer();
}

async function forgetTimer(): Promise<void> {
  await saveDataToAsync(TIMER_KEY, null);
}

/** What happens when the timer fires: first the warning, then the end. */
export async function timeDiff(categoryName: string): Promise<void> {
  const menu = dynamicMenu();
  if (!menu) return forgetTimer();
  const hasItemInCart = menu.isTimeSpecificItemInCart();

  // A phone that slept past the end has nothing to warn of any more.
  if (isWarning && secondsLeft() > 0) {
    isWarning = false;
    if (hasItemInCart) menu.renderPopUpModal('MenuChangeWarningModal', categoryName);
    return startTimer(categoryName, secondsLeft());
  }

  const saved = forgetTimer();
  if (hasItemInCart) {
    menu.renderPopUpModal('ReviewOrderModel', menu.getTimeSpecificCategoryNameWithStoreTime());
  } else if (sharedState().appStateReducer?.screenName?.toLowerCase() === 'order') {
    menu.renderPopUpModal('MenuChangeModal', categoryName);
  }
  return saved;
}
