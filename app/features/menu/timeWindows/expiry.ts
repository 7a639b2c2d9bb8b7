import { currentState } from '@/domain/selectors';
import type { Availability, MenuCategory } from '@/records/menu';
import { selectStoreZone } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';
import { DayJsUtil } from '@/utils/time/dateTime';

import { selectFoodLines, selectOrderTime } from '../orderSelectors';
import {
  END_OF_DAY,
  endOf,
  menuMoment,
  runningWindow,
  type HasHours,
  type MenuMoment,
} from '../rules/windows';
import { selectFlatMenu, selectMenuState } from '../selectors';
import { selectMenuItem } from '../shelf';

/* Menus of the day, judged at the order's time. Each call reads the state and the clock anew. */

const momentAt = (wanted: number): MenuMoment =>
  menuMoment(wanted, DayJsUtil.nowInEpoch(), selectStoreZone(currentState()));

/** The order's time, or the present, on the chosen store's clock: for `isOnSale`. */
export const currentMenuMoment = (): MenuMoment => momentAt(selectOrderTime(currentState()));

const checkItemAvailabilityWithTime = (
  node: HasHours | null | undefined,
): Availability | undefined => runningWindow(node, currentMenuMoment());

export const validateIfTimeSpecificCategoryAvailable = (
  node: HasHours | null | undefined,
): boolean => checkItemAvailabilityWithTime(node) !== undefined;

function hasExpired(field: 'id' | 'url', category?: string, item?: string): boolean {
  const { timeSpecificResponse, timeSpecificItemResponse } = selectMenuState(currentState());
  const node = item
    ? timeSpecificItemResponse?.find((one) => one[field] === item)
    : timeSpecificResponse?.find((one) => one[field] === category);
  return node !== undefined && !validateIfTimeSpecificCategoryAvailable(node);
}

/** The item, if one is named, or else the category is time-specific and out of its hours. */
export const validateCategoryExpiry = (categoryId?: string, itemId?: string): boolean =>
  hasExpired('id', categoryId, itemId);

export const validateCategoryExpiryWithUrl = (categoryUrl?: string, itemUrl?: string): boolean =>
  hasExpired('url', categoryUrl, itemUrl);

/**
 * Whether a dish is out of its hours. It was taken from one category, and another may still have it: the
 * menu knows.
 */
export function hasDishExpired(itemId: string, categoryId?: string): boolean {
  const onMenu = selectMenuItem(currentState(), itemId);
  if (!onMenu) return hasExpired('id', categoryId) || hasExpired('id', undefined, itemId);
  const isForHours = onMenu.isTimeSpecific && !validateIfTimeSpecificCategoryAvailable(onMenu);
  return isForHours || hasExpired('id', onMenu.categoryId);
}

// ---- The basket

export const validateTimeSpecificItemInCartExpired = (): boolean =>
  selectFoodLines(currentState()).some(({ item }) => hasDishExpired(item?.id, item?.categoryId));

/** @public */
export function isTimeSpecificItemInCart(): boolean {
  const state = currentState();
  const ids = selectMenuState(state).timeSpecificResponse?.map(({ id }) => id) ?? [];
  return selectFoodLines(state).some(({ item }) =>
    ids.includes((selectMenuItem(state, item?.id) ?? item)?.categoryId ?? ''),
  );
}

// ---- The window that is running

const runningCategory = (): MenuCategory | undefined =>
  selectFlatMenu(currentState()).categories?.find(
    (category) => category.isTimeSpecific && validateIfTimeSpecificCategoryAvailable(category),
  );

/** @public */
export const checkIfInTimeSpecificWindow = (): boolean => runningCategory() !== undefined;

/** A night is written as two entries: the one that runs to midnight ends with the next one. */
function endOfWindow(category: MenuCategory, moment: MenuMoment): string | undefined {
  const end = endOf(runningWindow(category, moment));
  if (end !== END_OF_DAY) return end;
  const zone = selectStoreZone(currentState());
  const midnight = DayJsUtil.tz(moment.epoch * 1000, zone)
    .add(1, 'day')
    .startOf('day');
  const later = runningWindow(category, momentAt(midnight.unix()));
  if (!later) return end;
  return endOf(later) === END_OF_DAY ? undefined : endOf(later);
}

/** When the running window ends ("HHmm"). Today's end means nothing to an order for another day. */
export function getTimeSpecificCategoryEndTime(): { endTime?: string; categoryName?: string } {
  const category = runningCategory();
  if (!category) return {};
  const moment = currentMenuMoment();
  const zone = selectStoreZone(currentState());
  const dateOf = (millis?: number) => DayJsUtil.tz(millis, zone).format('YYYYMMDD');
  const isToday = dateOf(moment.epoch * 1000) === dateOf();
  return {
    endTime: isToday ? endOfWindow(category, moment) : undefined,
    categoryName: displayNameOf(category),
  };
}

/** The name of the menu that has begun. The loaded menu may be older: all of the day are searched. */
export const getTimeSpecificCategoryNameWithStoreTime = (): string =>
  displayNameOf(
    selectMenuState(currentState()).timeSpecificResponse?.find(
      validateIfTimeSpecificCategoryAvailable,
    ),
  ) || translate('new');
