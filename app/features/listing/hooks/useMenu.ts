/*
 * Loads the menu and tells whether it is loading, failed or ready for the current order. Two
 * effects start a load, one for coming to the front or a new order key, the other for a menu that
 * was reset. Each answer is kept with the order key it was fetched for, and the status follows
 * from comparing that key with the current one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { currentState } from '@/domain/selectors';
import {
  clearSearchResultsAction,
  loadCurrentMenu,
  resetMenu,
  selectMenuCategories,
  selectMenuState,
} from '@/features/menu';
import type { RootState } from '@/store/types';
import { initiateTimer } from '@/utils/time/dynamicMenuTimer';

import { sectionsOnSale, selectOrderKey } from '../selectors';

/**
 * The menu of the order in hand, fetched whenever the listing comes to the front or the order
 * changes. While the same order's menu is fetched again, the one in hand stays, and so does the
 * customer's place in it.
 */
export function useMenu(isInFront: boolean) {
  const dispatch = useDispatch();
  const orderKey = useSelector(selectOrderKey);
  const categories = useSelector(selectMenuCategories);
  const isReset = useSelector((state: RootState) => selectMenuState(state).isMenuReset);
  const url = useSelector((state: RootState) => state.tenantReducer.mobilesecretmenuname);
  const isUnlocked = useSelector((state: RootState) => state.SecretMenuReducer.unlockedSecretMenu);
  const [answer, setAnswer] = useState<{ orderKey: string; hasCome: boolean }>();

  const load = () =>
    loadCurrentMenu({ hasOwnNotice: true }).then((hasCome) => {
      // The order may change while the menu is on its way; an answer for the earlier order is then
      // dropped.
      if (selectOrderKey(currentState()) !== orderKey) return;
      // A failed reload does not undo an earlier success for the same order: true followed by
      // false stays true.
      setAnswer((last) => ({
        orderKey,
        hasCome: hasCome || (last?.orderKey === orderKey && last.hasCome),
      }));
      if (hasCome) void initiateTimer();
    });

  const refresh = useEffectEvent(() => {
    // Only a changed order empties the old results and menu; on the first run there is no answer
    // yet, so nothing is cleared. With the same order, a search in progress is left alone.
    if (answer && answer.orderKey !== orderKey) {
      dispatch(clearSearchResultsAction());
      dispatch(resetMenu());
    } else if (answer && selectMenuState(currentState()).isSearching) return;
    void load();
  });
  useEffect(() => {
    if (isInFront) refresh();
  }, [isInFront, orderKey]);

  const refill = useEffectEvent(() => {
    // A load that is already running will fill the menu, so a second one is not started.
    if (!selectMenuState(currentState()).isLoading) void load();
  });
  useEffect(() => {
    if (isInFront && isReset) refill();
  }, [isInFront, isReset]);

  const hasFailed = useSelector((state: RootState) => selectMenuState(state).error);
  const isLoading = answer?.orderKey !== orderKey || isReset;
  // An error counts as a loss only when no categories are in hand; otherwise the menu stays
  // usable.
  const isLost = !answer?.hasCome || (hasFailed && categories.length === 0);
  return {
    status: isLoading ? 'loading' : isLost ? 'failed' : 'ready',
    sections: sectionsOnSale(categories, { url, isUnlocked }),
    load,
    retry: () => {
      // Without an answer the status is "loading" at once, until the new load settles.
      setAnswer(undefined);
      void load();
    },
  } as const;
}
