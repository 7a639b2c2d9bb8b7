import { useDispatch, useStore } from 'react-redux';

import { changeStoreAnalyticEvent, logEvent } from '@/analytics';
import { sharedConstants } from '@/config/sharedConstants';
import { couponCopyAction, redeemCouponCopyAction, resetCartReducer } from '@/features/basket';
import {
  browseMenu,
  getOrderMode,
  getStoreId,
  openReorder,
  orderNowAu,
  resetStoreData,
  scheduleOrderNavigation,
  setSelectedDispostion,
  setStorePlaceId,
} from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectBasket, selectIsLocalized, selectIsLoggedIn, selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { captalizeParams } from '@/utils/dispositions';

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

/** Where the buttons of a store's card lead. */
export function useCardActions({ store, orderType, ...found }: CardChoice) {
  const { geolocationResult, placeName, placeID, isNavigatedFromFavourited = false } = found;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const tenant = useTenant();
  const choice = { ...found, storeData: store, isNavigatedFromFavourited };

  const orderMode = () =>
    getOrderMode(orderType, {
      isNavigatedFromFavourited,
      loggedIn: selectIsLoggedIn(getState()),
      localized: selectIsLocalized(getState()),
    });

  const logChangeOfStore = () => {
    const state = getState();
    const [basket, current] = [selectBasket(state), selectStore(state)];
    const storeId = basket?.store?.storeId ?? getStoreId(current);
    const service = basket?.service ?? current?.service;
    changeStoreAnalyticEvent(selectIsLocalized(state), storeId, store, orderType, service);
  };

  /** A code that was copied before there was a store can be redeemed now. */
  const couponStatusCopy = () => {
    if (!getState().cartReducer.couponCopyStatus) return;
    dispatch(redeemCouponCopyAction(true));
    dispatch(couponCopyAction(false));
  };

  const scheduleOrder = (isScheduleOrder: boolean) => {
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

  const orderNow = (reorder: boolean) => {
    logEvent('orderNow');
    if (reorder) {
      openReorder(choice, orderType);
      return;
    }
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
      ...choice,
      isChanged: false,
      isScheduleOrder: false,
      isChangedTimeAsap: !tenant.enableOrderCapacityManagement,
      scheduledDateAndTime: {},
    });
    couponStatusCopy();
  };

  return {
    startOrder: () => {
      const reorder = selectIsReorder(getState());
      if (isNavigatedFromFavourited && !tenant.storeSearch.shouldNavigateToPickupDisposition) {
        scheduleOrder(false);
      } else if (isNavigatedFromFavourited || orderType !== sharedConstants.delivery) {
        orderNow(reorder);
      } else {
        const showMoreInfoFromFindAVyn = selectIsFindAStore(getState());
        orderNowAu({ ...choice, orderType, reorder, showMoreInfoFromFindAVyn });
      }
    },
    scheduleOrder: () => scheduleOrder(true),
    browseMenu: () => {
      logEvent('orderNow');
      logChangeOfStore();
      if (selectBasket(getState())?.id) {
        dispatch(resetCartReducer());
        dispatch(resetStoreData());
      }
      dispatch(setStorePlaceId({ placeId: placeID, placeName }));
      dispatch(setSelectedDispostion({ selectedDisposition: orderType }));
      browseMenu(store, orderMode(), geolocationResult);
    },
  };
}
