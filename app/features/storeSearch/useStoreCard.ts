/*
 * Turns taps on a store's card into an order, a choice of time or a look at the menu. `startOrder`
 * chooses the route; its direct one, `orderNowIn`, first works out a time for this store and falls
 * back to the schedule page when there is none. The order draft's `clearsCart` and `pickedTime` go
 * along on the routes that spread `choice`, and into the basket request. Store state is read at
 * the tap through `getState`, and the outcome comes back to the card as `isRunning` and `refusal`.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { changeStoreAnalyticEvent, logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { sharedConstants, storeClosedErrorCode } from '@/config/sharedConstants';
import { couponCopyAction, redeemCouponCopyAction } from '@/features/basket';
import { confirmOrder, goOnToMenu, type OrderDraft, timeAt } from '@/features/orderType';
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
  scheduleOrderNavigation,
} from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import {
  selectBasket,
  selectIsLocalized,
  selectIsLoggedIn,
  selectIsReorder,
  selectStore,
} from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { promosandrewardsFromHome, promosandrewardsFromOfferPage } from '@/store/tenant/actions';
import type { RootState } from '@/store/types';
import { captalizeParams } from '@/utils/ordering/dispositions';

import { isSchedulable } from './rules/card';
import { selectIsFindAStore } from './selectors';

/** A store, with the order type and the place for which it was found. */
export interface CardChoice extends OrderDraft {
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

/** Where the buttons of a store's card lead. */
export function useStoreCard({ store, orderType, ...found }: CardChoice) {
  const { geolocationResult, placeName, placeID, isNavigatedFromFavourited = false } = found;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const tenant = useTenant();
  const screen = useNavigation();
  const { run, isRunning } = useAttempt();
  const [refusal, setRefusal] = useState<string>();
  // Taken out for `orderNowIn`, which builds its own order; they also remain in `found` and so in
  // `choice`.
  const { clearsCart, pickedTime } = found;
  // `orderType` and `store` were split off from `found`, so both are put back here for the routes,
  // the store as `storeData`.
  const choice = { ...found, orderType, storeData: store, isNavigatedFromFavourited };

  // A function and not a value, so that login and localisation are looked up when the order is
  // made, not when the card was drawn.
  const orderMode = () =>
    getOrderMode(orderType, {
      isNavigatedFromFavourited,
      loggedIn: selectIsLoggedIn(getState()),
      localized: selectIsLocalized(getState()),
    });

  // Compares the new store with the one being left, hence the call before `confirmOrder`. Store
  // and service each fall back separately: a basket without a service still supplies its store,
  // and the service comes from the state.
  const logChangeOfStore = () => {
    const state = getState();
    const [basket, current] = [selectBasket(state), selectStore(state)];
    const storeId = basket?.store?.storeId ?? getStoreId(current);
    const service = basket?.service ?? current?.service;
    changeStoreAnalyticEvent(selectIsLocalized(state), storeId, store, orderType, service);
  };

  /** A voucher's code that the customer copied before choosing a store can be redeemed now. */
  const couponStatusCopy = () => {
    // Does nothing without a copied code. Afterwards the flag is off, so later orders do not
    // redeem it again.
    if (!getState().cartReducer.couponCopyStatus) return;
    dispatch(redeemCouponCopyAction(true));
    dispatch(couponCopyAction(false));
  };

  const scheduleOrder = (isScheduleOrder: boolean) => {
    if (isSchedulable(orderType, tenant)) {
      logEvent('orderLater', { '%disposition%': captalizeParams(orderType) });
    }
    // The fields after the spread win over those of `choice`. `isScheduleOrder` is true from the
    // schedule button and false when `startOrder` sends a favourite here.
    scheduleOrderNavigation({
      ...choice,
      service: orderType,
      localized: selectIsLocalized(getState()),
      reorder: selectIsReorder(getState()),
      isScheduleOrder,
    });
  };

  const orderNow = (reorder: boolean) => {
    logEvent('orderNow');
    if (reorder) {
      openReorder(choice, orderType);
      return;
    }
    // The pop-up receives the whole choice, including a time picked earlier.
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
      ...choice,
      isChanged: false,
      isScheduleOrder: false,
      isChangedTimeAsap: !tenant.enableOrderCapacityManagement,
      scheduledDateAndTime: {},
    });
    // Reached only without a reorder, which has returned above.
    couponStatusCopy();
  };

  /** Orders without asking for a time: makes the basket, or moves it to this store and keeps its time. */
  const orderNowIn = async (isWanted: () => boolean) => {
    // The picked time is checked against this store, since a time that suits one store may not
    // suit another.
    const time = timeAt(store, orderMode(), pickedTime);
    // Leaves before anything is logged or cleared: the tap then counts as "orderLater", not as
    // "orderNow", and an earlier refusal stays.
    if (time === undefined) return scheduleOrder(true);
    const localized = selectIsLocalized(getState());
    // Taken before the await, while the state still shows the basket as it was at the tap. With
    // retained carts and an existing basket, a failure is explained on the card instead of through
    // `basketErrorCallback`.
    const isMove = tenant.componentOptions.app.cart.cartRetained && selectBasket(getState())?.id;
    setRefusal(undefined);
    logEvent('orderNow');
    logChangeOfStore();
    logLocalisationFinish(store, orderType);
    const place = { places: geolocationResult, placeID, placeName };
    // `clearsCart` is passed on so that `confirmOrder` knows of it; this hook does not empty the
    // basket itself.
    const order = { store, orderType: orderMode(), time, clearsCart, ...place };
    const confirmed = await confirmOrder(dispatch, order);
    if (confirmed.ok) {
      couponStatusCopy();
      dispatch(promosandrewardsFromHome(false));
      dispatch(promosandrewardsFromOfferPage(false));
      // The menu also needs this screen to be in focus: a customer who has moved to another screen
      // during the request is not pulled away from it.
      await goOnToMenu(dispatch, confirmed, () => isWanted() && screen.isFocused());
    } else if (confirmed.isOvertaken) {
      // Tested before the error branches, so an overtaken order ends silently, without a refusal
      // or a pop-up.
      return;
    } else if (storeClosedErrorCode.includes(confirmed.errorCode ?? '')) {
      // If there is no text for this kind, the refusal stays undefined and the card shows none.
      setRefusal(errorOf(orderType, notAvailableKind(orderType))?.header);
    } else if (isMove) {
      // The server's message comes first; a missing or empty one is replaced by the general text.
      setRefusal(confirmed.message || errorOf(orderType, 'somethingWentWrongMessage')?.header);
    } else if (isWanted()) {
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
      // A repeated order does not take the direct route, even where the tenant allows it: it goes
      // on to the branches below, which pass the reorder on.
      if (enableScheduleOrderNowFunctionality && isSchedulable(orderType, tenant) && !reorder) {
        void run(orderNowIn);
      } else if (
        isNavigatedFromFavourited &&
        !tenant.storeSearch.shouldNavigateToPickupDisposition
      ) {
        // False, because the customer tapped to order and did not ask for a later time.
        scheduleOrder(false);
      } else if (isNavigatedFromFavourited || orderType !== sharedConstants.delivery) {
        orderNow(reorder);
      } else {
        // Left for deliveries that are not from the address book. The flag is read at the tap, as
        // the finder page may have been opened or left since the card was drawn.
        const showMoreInfoFromFindAVyn = selectIsFindAStore(getState());
        orderNowAu({ ...choice, orderType, reorder, showMoreInfoFromFindAVyn });
      }
    },
    scheduleOrder: () => scheduleOrder(true),
    browseMenu: () => {
      logEvent('orderNow');
      // Logged before the menu opens, while the state still holds the previous store.
      logChangeOfStore();
      browseMenu({ store, orderType: orderMode(), geolocationResult });
    },
  };
}
