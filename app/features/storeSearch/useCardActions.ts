/*
 * Gives the buttons of a store's card their actions: order, choose a time, or look at the menu.
 * `startOrder` picks one of several routes from the tenant's settings, the order type and whether
 * an order is being repeated; `orderNowIn` is the one that makes the basket right here. Redux
 * state is read through `getState` at the moment of the tap, so the actions see the current login
 * and basket without the card subscribing to them. A refusal is kept per card, while
 * `basketAttempt` is shared by them all.
 */
import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { changeStoreAnalyticEvent, logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { sharedConstants, storeClosedErrorCode } from '@/config/sharedConstants';
import { couponCopyAction, redeemCouponCopyAction, resetCartReducer } from '@/features/basket';
import { ASAP, confirmOrder, goOnToMenu } from '@/features/orderType';
import {
  basketErrorCallback,
  browseMenu,
  errorOf,
  logLocalisationFinish,
  notAvailableKind,
  getOrderMode,
  getStoreId,
  openReorder,
  orderNowAu,
  resetStoreData,
  scheduleOrderNavigation,
  setSelectedDispostion,
  setStorePlaceId,
  setTableNumber,
} from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { newAttempt } from '@/store/attempt';
import { selectBasket, selectIsLocalized, selectIsLoggedIn, selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { promosandrewardsFromHome, promosandrewardsFromOfferPage } from '@/store/tenant/actions';
import type { RootState } from '@/store/types';
import { captalizeParams } from '@/utils/ordering/dispositions';

import { isSchedulable } from './rules/card';
import { selectIsFindAStore, selectIsReorder } from './surroundings';

/** A store, and for what it was found. */
export interface CardChoice {
  store: StoreRecord;
  orderType: string;
  geolocationResult?: OrderPlace[];
  placeName?: string;
  placeID?: string;
  preSelectedAddress?: object;
  isMapView?: boolean;
  /** The card stands in the member's address book. */
  isNavigatedFromFavourited?: boolean;
}

/** All cards share it: there is one basket, so one of them at a time may ask for it. */
const basketAttempt = newAttempt();

/** Where the buttons of a store's card lead. */
export function useCardActions({ store, orderType, ...found }: CardChoice) {
  const { geolocationResult, placeName, placeID, isNavigatedFromFavourited = false } = found;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const tenant = useTenant();
  const { run, isRunning } = useAttempt();
  const [refusal, setRefusal] = useState<string>();
  // The store goes on under the name `storeData`, which the routes expect. The flag is set again
  // after the spread, so that a missing one arrives as false and not as undefined.
  const choice = { ...found, storeData: store, isNavigatedFromFavourited };

  const orderMode = () =>
    getOrderMode(orderType, {
      isNavigatedFromFavourited,
      loggedIn: selectIsLoggedIn(getState()),
      localized: selectIsLocalized(getState()),
    });

  // Reads the store that is about to be left, so it has to run before the basket is changed or
  // emptied. The basket's store takes precedence over the one in the state: with a basket at store
  // 12 and store 15 selected, 12 is logged as the old one.
  const logChangeOfStore = () => {
    const state = getState();
    const [basket, current] = [selectBasket(state), selectStore(state)];
    const storeId = basket?.store?.storeId ?? getStoreId(current);
    const service = basket?.service ?? current?.service;
    changeStoreAnalyticEvent(selectIsLocalized(state), storeId, store, orderType, service);
  };

  /** A code that was copied before there was a store can be redeemed now. */
  const couponStatusCopy = () => {
    // The flag is cleared below, so a second call stops here and the code is not redeemed twice.
    if (!getState().cartReducer.couponCopyStatus) return;
    dispatch(redeemCouponCopyAction(true));
    dispatch(couponCopyAction(false));
  };

  const scheduleOrder = (isScheduleOrder: boolean) => {
    // Only the log depends on this test; the navigation below happens either way.
    if (isSchedulable(orderType, tenant)) {
      logEvent('orderLater', { '%disposition%': captalizeParams(orderType) });
    }
    scheduleOrderNavigation({
      ...choice,
      service: orderType,
      localized: selectIsLocalized(getState()),
      reorder: selectIsReorder(getState()),
      isScheduleOrder,
    });
  };

  // A reorder leaves early, before the pop-up and before the copied coupon is dealt with.
  const orderNow = (reorder: boolean) => {
    logEvent('orderNow');
    if (reorder) {
      openReorder(choice, orderType);
      return;
    }
    // The time starts as "as soon as possible" unless the tenant manages order capacity.
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
      ...choice,
      isChanged: false,
      isScheduleOrder: false,
      isChangedTimeAsap: !tenant.enableOrderCapacityManagement,
      scheduledDateAndTime: {},
    });
    couponStatusCopy();
  };

  /** Without a page for the time: the basket is made, or moved here, for as soon as possible. */
  const orderNowIn = async (isWanted: () => boolean) => {
    const localized = selectIsLocalized(getState());
    // Read before the request, because `confirmOrder` may change the basket. It is truthy only
    // where the tenant retains carts and a basket with an id exists, and it decides below how a
    // failure is shown.
    const isMove = tenant.componentOptions.app.cart.cartRetained && selectBasket(getState())?.id;
    // Clears the message of an earlier try, so it does not stand beside the new one.
    setRefusal(undefined);
    logEvent('orderNow');
    logChangeOfStore();
    logLocalisationFinish(store, orderType);
    const order = { store, orderType: orderMode(), places: geolocationResult, placeID, placeName };
    const confirmed = await confirmOrder(dispatch, { ...order, time: ASAP });
    if (confirmed.ok) {
      // The table is cleared only for a newly created basket; after any other step it stays as it
      // was.
      if (confirmed.step === 'create') dispatch(setTableNumber({ tableNumber: null }));
      couponStatusCopy();
      dispatch(promosandrewardsFromHome(false));
      dispatch(promosandrewardsFromOfferPage(false));
      // Awaited, so the attempt lasts until the way to the menu is done. `isWanted` is handed on
      // because the customer may have lost interest in the meantime.
      await goOnToMenu(dispatch, confirmed, isWanted);
    } else if (storeClosedErrorCode.includes(confirmed.errorCode ?? '')) {
      // A closed store is tested first, so its message shows on the card even when a basket was
      // being moved.
      setRefusal(errorOf(orderType, notAvailableKind(orderType))?.header);
    } else if (isMove) {
      // `||` and not `??`, so that an empty message also gives way to the general text.
      setRefusal(confirmed.message || errorOf(orderType, 'somethingWentWrongMessage')?.header);
    } else if (isWanted()) {
      // With no basket to move, the failure is told outside the card, and just while the attempt
      // is still wanted.
      basketErrorCallback(localized);
    }
  };

  return {
    isRunning,
    /** Why the store did not take the order. */
    refusal,
    startOrder: () => {
      const reorder = selectIsReorder(getState());
      const { enableScheduleOrderNowFunctionality } = tenant.componentOptions.app.storeSearch;
      if (enableScheduleOrderNowFunctionality && isSchedulable(orderType, tenant) && !reorder) {
        // Two attempts are nested: the outer one is shared by all cards, the inner one belongs to
        // this card and feeds its `isRunning`.
        void basketAttempt.run(() => run(orderNowIn));
      } else if (
        isNavigatedFromFavourited &&
        !tenant.storeSearch.shouldNavigateToPickupDisposition
      ) {
        scheduleOrder(false);
      } else if (isNavigatedFromFavourited || orderType !== sharedConstants.delivery) {
        // A favourite gets here only if the tenant sends favourites to the pickup flow; the branch
        // above takes the others.
        orderNow(reorder);
      } else {
        const showMoreInfoFromFindAVyn = selectIsFindAStore(getState());
        orderNowAu({ ...choice, orderType, reorder, showMoreInfoFromFindAVyn });
      }
    },
    scheduleOrder: () => scheduleOrder(true),
    browseMenu: () => {
      logEvent('orderNow');
      // Must come before the resets, which take away the basket that it reads.
      logChangeOfStore();
      if (selectBasket(getState())?.id) {
        dispatch(resetCartReducer());
        dispatch(resetStoreData());
      }
      // Place and order type are set after the resets, so nothing cleared there can undo them, and
      // before the menu opens.
      dispatch(setStorePlaceId({ placeId: placeID, placeName }));
      dispatch(setSelectedDispostion({ selectedDisposition: orderType }));
      browseMenu(store, orderMode(), geolocationResult);
    },
  };
}
