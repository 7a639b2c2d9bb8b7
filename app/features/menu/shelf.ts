import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual, useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { selectSpecialEvent } from '@/domain/selectors';
import type { FlatItem } from '@/records/menu';
import { selectDisposition, selectStoreZone } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { runOutAt } from '@/utils/ordering/runOut';
import { DayJsUtil } from '@/utils/time/dateTime';

import { selectOrderTime } from './orderSelectors';
import { itemsByName, type Lack, lackOf, type Shelf } from './rules/availability';
import { menuMoment } from './rules/windows';
import { selectFlatMenu, selectMenuState } from './selectors';

/** Rows ask at every change of the state, but what can be had is worked out only once a minute. */
const minute = () => Math.floor(DayJsUtil.nowInEpoch() / 60);

const selectMoment = createSelector([selectOrderTime, selectStoreZone, minute], (wanted, zone) =>
  menuMoment(wanted, DayJsUtil.nowInEpoch(), zone),
);

/** What the chosen store has run out of at the order's time: for `exclusionItemData`. */
export const selectExclusions = createSelector(
  [(state: RootState) => selectMenuState(state).exclusionsResponse, selectMoment],
  (exclusions, { epoch }) => runOutAt(exclusions, epoch),
);

/** The menu's categories, and those of the day that are out of their hours. */
const selectCategories = createSelector(
  [
    (state: RootState) => selectMenuState(state).timeSpecificResponse,
    (state: RootState) => selectFlatMenu(state).categoryMapById,
  ],
  (ofTheDay, onMenu) => ({
    ...Object.fromEntries(ofTheDay?.map((category) => [category.id, category]) ?? []),
    ...onMenu,
  }),
);

/** What decides for the order in hand whether something can be had: for `lackOf`. */
export const selectShelf: (state: RootState) => Shelf = createSelector(
  [
    selectExclusions,
    selectMoment,
    selectCategories,
    (state: RootState) =>
      selectDisposition(state) === dispositionTypeEvent
        ? selectSpecialEvent(state).specialEventItemAvailability
        : undefined,
  ],
  (runOut, moment, categories, eventStock) => ({ runOut, moment, categories, eventStock }),
);

/** The items of the menu by either of their names; see `itemsByName`. */
export const selectMenuItems = createSelector(
  [(state: RootState) => selectFlatMenu(state).items, selectShelf],
  (items, shelf) => itemsByName(items ?? [], shelf),
);

export const selectMenuItem = (state: RootState, itemId: string): FlatItem | undefined =>
  selectMenuItems(state).get(itemId);

/** Why the order in hand cannot have an item of the menu; undefined where it can. */
export const selectLack = (state: RootState, itemId: string): Lack | undefined =>
  lackOf(selectMenuItem(state, itemId), selectShelf(state));

/** The same for an item of a list, whose product and category the list knows. */
export const useLack = (item: Parameters<typeof lackOf>[0]): Lack | undefined =>
  useSelector((state: RootState) => lackOf(item, selectShelf(state)), shallowEqual);
