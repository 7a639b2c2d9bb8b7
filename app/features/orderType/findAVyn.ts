/*
 * Leads a customer who looks for a store to one of three places, after noting in the store where
 * they came from. With a localized order that is changing the order; otherwise a tenant option
 * chooses between the pickup search and the choice of order type.
 */
import type { Dispatch } from 'redux';

import { sharedConstants } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { setErrorMessage, setNavigatedFromFindAVyn, setShowVynPage } from '@/features/stores';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectDisposition, selectIsLocalized } from '@/store/selectors';
import { tenantOption } from '@/utils/sharedState';

import { changeYourOrder } from './changeOrder';

const { delivery, pickup, findVynLink } = sharedConstants;

/**
 * `params` is spread last, so a caller can add to the defaults or override them.
 */
export const openPickupSearch = (params: { isNavigateFromFindVynLink?: boolean } = {}): void =>
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, {
    initalRoute: popUpNavigation.ModalStoreSelection,
    orderType: pickup,
    findVyn: findVynLink,
    ...params,
  });

/** "Find a Vyn": opens the order in hand to change it or, without one, the way to a first store. */
export async function findAVynNavigation(
  dispatch: Dispatch,
  isWanted?: () => boolean,
  showsVynPage = selectDisposition(currentState()) === delivery,
) {
  const state = currentState();
  const fromLink = { isNavigateFromFindVynLink: true };
  dispatch(setErrorMessage(false));
  dispatch(setNavigatedFromFindAVyn(true));
  dispatch(setShowVynPage(showsVynPage));

  // Only this way waits for something, so only here is `isWanted` passed on.
  if (selectIsLocalized(state)) await changeYourOrder(dispatch, isWanted, fromLink);
  else if (tenantOption('componentOptions.app.more.shouldUserRedirectToFindVyn', false)) {
    openPickupSearch();
  } else {
    const params = { findVyn: findVynLink, ...fromLink };
    navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, params);
  }
}
