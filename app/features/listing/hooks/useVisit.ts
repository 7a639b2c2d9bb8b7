import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { useIsHere } from '@/components/hooks/useIsHere';
import { useWaitingRoom } from '@/components/hooks/useWaitingRoom';
import { dispositionTypeEvent, GLOBAL_QUEUE } from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import { getContentCall } from '@/content/home/actions';
import { currentState } from '@/domain/selectors';
import { askForEventStock, resetFlagNonLocalizedAddCartAction } from '@/features/basket';
import {
  clearSearchResultsAction,
  selectMenuState,
  validateIfTimeSpecificCategoryAvailable,
} from '@/features/menu';
import { ensureBasket } from '@/features/product';
import { lookAtMenu } from '@/features/stores';
import { tabNavigation } from '@/routes/names';
import { tabInFront } from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';
import {
  selectDisposition,
  selectIsLocalized,
  selectIsLoggedIn,
  selectStoreId,
} from '@/store/selectors';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { captalizeParams } from '@/utils/ordering/dispositions';

import { askForDisclaimer, askForUIFlags } from '../contentRequests';
import { selectOrderTime, selectUIFlags } from '../selectors';
import { getAppClosedTime } from '../steps/storeStatus';

function useContent(isFocused: boolean) {
  const dispatch = useDispatch();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  // The bar with the order's type and store is a block of the home page.
  useEffect(() => {
    const contentFull = {
      content_type: sharedConstants.landingPage,
      'fields.channel': 'app',
      include: '5',
    };
    const userParams = { loggedIn, localized };
    dispatch(getContentCall({ object: getContentFulObject(), contentFull, userParams }));
  }, [dispatch, loggedIn, localized]);

  useEffect(() => {
    if (!isFocused) return;
    dispatch(askForDisclaimer({ loggedIn, localized }));
    if (!selectUIFlags(currentState())) dispatch(askForUIFlags());
  }, [dispatch, isFocused, loggedIn, localized]);
}

/** An event order needs its basket early, and to know what is left for its time. */
function useEventOrder(isFocused: boolean) {
  const dispatch = useDispatch();
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  const storeId = useSelector(selectStoreId);
  const time = useSelector(selectOrderTime);
  useEffect(() => {
    if (!isFocused || !isEvent || !storeId) return;
    void ensureBasket();
    if (time) askForEventStock(dispatch);
  }, [dispatch, isFocused, isEvent, storeId, time]);
}

function useReturnToApp(isFocused: boolean, loadMenu: () => unknown) {
  const dispatch = useDispatch();
  const isHere = useIsHere();
  const onReturn = useEffectEvent(() => {
    if (isFocused) void getAppClosedTime(dispatch, () => isHere.current);
    const { timeSpecificResponse } = selectMenuState(currentState());
    if (timeSpecificResponse.some((one) => !validateIfTimeSpecificCategoryAvailable(one))) {
      loadMenu();
    }
  });
  useEffect(() => {
    let wasAway = false;
    const listener = AppState.addEventListener('change', (appState) => {
      if (wasAway && appState === 'active') onReturn();
      wasAway = appState !== 'active';
    });
    return () => listener.remove();
  }, []);
}

/** What has to happen at each visit to the menu: requests, events, and tidying up at its end. */
export function useVisit(isFocused: boolean, loadMenu: () => unknown): void {
  const dispatch = useDispatch();
  useContent(isFocused);
  useWaitingRoom(GLOBAL_QUEUE, isFocused);
  useEventOrder(isFocused);
  useReturnToApp(isFocused, loadMenu);
  useEffect(() => {
    if (!isFocused) return;
    logEvent('plpView', {
      '%eventType%': EventType.Other,
      '%disposition%': captalizeParams(selectDisposition(currentState())),
    });
    dispatch(setNavigateToAction(tabNavigation.Order));
    // The dish of a link is kept until the customer has a store. One that was pressed here is not.
    const { addCartItemId } = currentState().cartReducer;
    if (addCartItemId || selectIsLocalized(currentState())) {
      dispatch(resetFlagNonLocalizedAddCartAction());
    }
    return () => {
      dispatch(clearSearchResultsAction());
      // The look at another store's menu ends when the customer leaves the tab, not when a page opens
      // above it.
      if (tabInFront() !== tabNavigation.Order) dispatch(lookAtMenu());
    };
  }, [dispatch, isFocused]);
}
