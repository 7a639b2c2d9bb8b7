/*
 * Sends the customer into one of three ways of finding a store. Three flags go to the store first,
 * whichever way follows; then a localized customer is handed to changeYourOrder, and anyone else
 * gets a popup that a tenant option picks.
 */
import type { Dispatch } from 'redux';

import { currentState } from '@/domain/surroundings';
import { changeYourOrder } from '@/features/orderType';
import {
  setErrorMessage,
  setNavigatedFromFindAVyn,
  setSelectedDispostion,
  setShowVynPage,
} from '@/features/stores';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';
import { tenantOption } from '@/utils/sharedState';

const findVyn = 'Find A Vyn';

/** "Find a store": a customer who has one sees it first, the others begin their search. */
export async function navigateToFindAVyn(dispatch: Dispatch, isWanted = () => true): Promise<void> {
  dispatch(setShowVynPage(true));
  dispatch(setErrorMessage(false));
  dispatch(setNavigatedFromFindAVyn(true));
  const fromLink = { isNavigateFromFindVynLink: true };

  if (selectIsLocalized(currentState())) {
    // Only this way is awaited and takes isWanted; the popups below open at once.
    await changeYourOrder(dispatch, isWanted, fromLink);
  } else if (tenantOption('componentOptions.app.more.shouldUserRedirectToFindVyn', false)) {
    const search = popUpNavigation.ModalStoreSelection;
    // Pickup is set twice, in the state and in the popup's own params; keep the two alike.
    dispatch(setSelectedDispostion({ selectedDisposition: 'pickup' }));
    navigation.navigateToPopup(search, { initalRoute: search, orderType: 'pickup', findVyn });
  } else {
    navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, { findVyn, ...fromLink });
  }
}
