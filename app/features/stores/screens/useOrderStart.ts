import { useDispatch, useSelector } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import type { Basket } from '@/records/basket';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { CREATE_BASKETS_REQUEST } from '@/store/actionTypes';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { storeScheduleOrderInfoInStore } from '../actions';
import type { StoreDetailsParams } from '../links';
import { fulfillmentOf } from '../rules/basketContext';
import { getCatalogName, getOrderMode, getOrderTypeForDeepLink } from '../rules/orderContext';
import { setNavigatedFromFindAVyn } from '../screenActions';
import { browseMenu, getPayloadForBasketCreation, orderNowAu } from '../startOrder';
import type { StorePage } from './useStoreDetails';

/** The ways on from a store's page: to an order, or to the menu for a look. */
export function useOrderStart(
  { store, isDeepLink }: StorePage,
  { data, disposition, geolocationResult, isNavigatedFromFavourited }: StoreDetailsParams,
) {
  const dispatch = useDispatch();
  const { ask } = useLastAnswer();
  const tenant = useTenant();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const selectedDisposition = useSelector(
    ({ storesReducer }: RootState) => storesReducer.selectedDisposition,
  );
  const isStoreClosed = store.summary?.status.currentStatus === 'CLOSED';
  const orderType = getOrderTypeForDeepLink({
    isDeepLink,
    disposition,
    selectedDisposition,
    localized,
    isStoreClosed,
  });

  /** The order goes by the basket that was asked for here, and by the time that it was made for. */
  const keepOrder = (basket?: Partial<Basket>) =>
    dispatch(
      storeScheduleOrderInfoInStore([
        { disposition: selectedDisposition },
        { store },
        { fulfillment: fulfillmentOf(basket, store.summary?.timeZoneIANA) },
        { geolocationResult: geolocationResult ?? [] },
      ]),
    );

  const createBasket = () => {
    const request = getPayloadForBasketCreation({
      store,
      disposition: selectedDisposition,
      asapAvailable: store.summary?.timings?.asap?.isAvailable ?? true,
      catalog: getCatalogName(store, tenant.genericMenuName),
      lang: tenant.basic.defaultLanguage.key,
    });
    const openMenu = ask()(() => navigation.navigate(tabNavigation.Order));
    const successCallback = (basket?: Partial<Basket>) => {
      keepOrder(basket);
      openMenu();
    };
    dispatch({
      type: CREATE_BASKETS_REQUEST,
      payload: { data: request, tenantId: tenant.tenantId, successCallback },
    });
  };

  const startPickup = () => {
    if (!tenant.componentOptions.app.storeSearch.navigateToMenuPickUpFlow) {
      navigation.navigate(
        popUpNavigation.ModalScheduledDelivery,
        {
          storeData: store,
          geolocationResult,
          isMapView: false,
          isNavigateFromFindVynLink: true,
          dispositionFromStoreDetails: 'pickup',
        },
        // A key of its own: each start opens a fresh page.
        String(Date.now()),
      );
    } else if (localized) {
      createBasket();
    } else {
      navigation.navigate(popUpNavigation.ModalSelectOrderType);
    }
  };

  const onPressStartOrder = () => {
    dispatch(setNavigatedFromFindAVyn(false));
    if (orderType === 'pickup') {
      startPickup();
    } else if (orderType === 'delivery' && !isDeepLink) {
      orderNowAu({ storeData: data ?? store, geolocationResult, orderType });
    } else {
      navigation.navigate(popUpNavigation.ModalSelectOrderType, { storeData: store });
    }
  };

  const onPressBrowseMenu = () => {
    const mode = isDeepLink ? 'pickup' : orderType;
    browseMenu(
      store,
      getOrderMode(mode, { isNavigatedFromFavourited, loggedIn, localized }),
      geolocationResult,
    );
  };

  return { onPressStartOrder, onPressBrowseMenu };
}
