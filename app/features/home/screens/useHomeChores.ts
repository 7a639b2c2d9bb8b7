/*
 * Keeps shared state current while the home tab is mounted, through effects with different
 * triggers: mounting, focus, a change of order key, and the moment a customer gets a store. Most
 * values are read with `currentState()` inside the effects, not by subscription, so a change in
 * them does not run an effect again.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getCustomerInfoIfLoggedIn } from '@/auth/refreshCustomer';
import { currentState } from '@/domain/selectors';
import { checkStoreStatus, resetFlagNonLocalizedAddCartAction } from '@/features/basket';
import { getSecretMenuShow, selectOrderKey } from '@/features/listing';
import { loadCurrentMenu, menuPayloadOf } from '@/features/menu';
import { addWaitingLines, ensureBasket } from '@/features/product';
import { setDispositionAction, setOnPre45MinPOPUP } from '@/features/stores';
import { tabNavigation } from '@/routes/names';
import { resetNavigateToAction, setNavigateToAction } from '@/store/appState';
import { selectDisposition, selectIsLocalized, selectStoreId } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getDispositionType } from '@/utils/ordering/dispositions';
import { initiateTimer } from '@/utils/time/dynamicMenuTimer';

import { askForSupportContent } from '../steps/requests';

/** The right code of the order type, if the name that customers read was stored instead of it. */
function mendedDisposition(state: RootState): string | undefined {
  const { basic, checkForDataInContentful = true } = state.tenantReducer;
  const stored = selectDisposition(state);
  // No stored type and `event` both count as known. Without a list of allowed services, any other
  // value counts as unknown and is converted.
  const isKnown =
    !stored || stored === 'event' || basic?.allowedServices?.some((one) => one === stored);
  // Undefined means that nothing has to be mended. A name for which no code is found becomes
  // `pickup`, so an unknown value is not kept.
  return checkForDataInContentful && !isKnown ? getDispositionType(stored) || 'pickup' : undefined;
}

/** What is brought up to date behind the page: basket, store, menu and the member's profile. */
export function useHomeChores(isFocused: boolean): void {
  const dispatch = useDispatch();
  const localized = useSelector(selectIsLocalized);
  const orderKey = useSelector(selectOrderKey);
  const callFetchMenu = useTenantValue('componentOptions.app.home.callFetchMenu', true);

  useEffect(() => {
    // One snapshot serves the checks below, taken on mount. The basket is requested only with a
    // store and an order type, and not while it is already loading.
    const state = currentState();
    const { isBasketLoading, addCartItemId } = state.cartReducer;
    if (selectStoreId(state) && selectDisposition(state) && !isBasketLoading) void ensureBasket();
    if (addCartItemId) dispatch(resetFlagNonLocalizedAddCartAction());
    dispatch(getSecretMenuShow(false));
    dispatch(setNavigateToAction(tabNavigation.Home));
    askForSupportContent(dispatch);
    return () => {
      // Otherwise a pop-up that is closed above another tab would lead back here.
      const { screenName } = currentState().appStateReducer;
      if (screenName === tabNavigation.Home) dispatch(resetNavigateToAction());
    };
  }, [dispatch]);

  useEffect(() => {
    if (!isFocused) return;
    dispatch(setOnPre45MinPOPUP(true));
    // Mended before the store's status is requested: a dispatch takes effect at once, so whatever
    // reads the state afterwards finds the corrected order type.
    const mended = mendedDisposition(currentState());
    if (mended) dispatch(setDispositionAction(mended));
    if (selectStoreId(currentState())) void checkStoreStatus(dispatch);
    void addWaitingLines();
  }, [dispatch, isFocused]);

  // The order key for which a menu was last requested. Being a ref, it can change without drawing
  // the page again.
  const menuFor = useRef<string>(undefined);
  // As an effect event it sees the latest `orderKey` and `callFetchMenu`, yet a change of
  // `callFetchMenu` alone starts no request.
  const fetchMenu = useEffectEvent(async () => {
    const state = currentState();
    const isGeneric = menuPayloadOf(state).catalogName === state.tenantReducer.genericMenuName;
    // A generic menu that is skipped here leaves the key unrecorded, so the next focus checks
    // again.
    if (menuFor.current === orderKey || (isGeneric && !callFetchMenu)) return;
    // Recorded before the wait, so that leaving the tab and returning during the load does not
    // start a second one for the same key. A failed load clears it again, and the next focus
    // retries.
    menuFor.current = orderKey;
    if (await loadCurrentMenu()) void initiateTimer();
    else menuFor.current = undefined;
  });
  useEffect(() => {
    if (isFocused) void fetchMenu();
  }, [isFocused, orderKey]);

  // What is recommended to a member depends on the store.
  const wasLocalized = useRef(localized);
  // The ref starts with the value at mount, so a customer who already has a store causes no
  // request. Only the step from false to true does, and falling back to false arms it again.
  useEffect(() => {
    if (localized && !wasLocalized.current) getCustomerInfoIfLoggedIn(dispatch, true);
    wasLocalized.current = localized;
  }, [dispatch, localized]);
}
