/*
 * Works out the order type that a store's page stands for and gives back the handlers of its two
 * buttons. The type comes from the card, the order in hand or pickup, in that order, and
 * getOrderTypeForDeepLink settles it. Starting then leads to the pickup page, straight to a
 * delivery order or to the choice of a type.
 */
import { useDispatch, useSelector } from 'react-redux';

import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectDisposition, selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';

import type { StoreDetailsParams } from '../links';
import { getOrderMode, getOrderTypeForDeepLink } from '../rules/orderContext';
import { setNavigatedFromFindAVyn } from '../screenActions';
import { browseMenu, orderNowAu } from '../startOrder';
import type { StorePage } from './useStoreDetails';

/** The ways on from a store's page: to an order, or to the menu for a look. */
export function useOrderStart(
  { store, isDeepLink }: StorePage,
  { data, disposition, geolocationResult, isNavigatedFromFavourited }: StoreDetailsParams,
) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const inForce = useSelector(selectDisposition);
  // A card's store was found for its own order type, which counts before that of the order in hand.
  const selectedDisposition = data?.service || inForce || 'pickup';
  // While the status is unknown this is false, so the store does not count as closed.
  const isStoreClosed = store.summary?.status.currentStatus === 'CLOSED';
  const orderType = getOrderTypeForDeepLink({
    isDeepLink,
    disposition,
    selectedDisposition,
    localized,
    isStoreClosed,
  });

  const chooseOrderType = () =>
    navigation.navigate(popUpNavigation.ModalSelectOrderType, {
      storeData: store,
      isStoreChosen: true,
    });

  const startPickup = () => {
    const startsAtOnce = tenant.componentOptions.app.storeSearch.navigateToMenuPickUpFlow;
    // A pickup can start at once only for a localized customer; others choose an order type first.
    if (startsAtOnce && !localized) return chooseOrderType();
    navigation.navigate(
      popUpNavigation.ModalScheduledDelivery,
      {
        storeData: store,
        geolocationResult,
        isMapView: false,
        isNavigateFromFindVynLink: true,
        dispositionFromStoreDetails: 'pickup',
        startsAtOnce,
      },
      // A key of its own: each start opens a fresh page.
      String(Date.now()),
    );
  };

  const onPressStartOrder = () => {
    // The page sets this flag on focus; it has to be off before the order flow opens.
    dispatch(setNavigatedFromFindAVyn(false));
    if (orderType === 'pickup') {
      startPickup();
    } else if (orderType === 'delivery' && !isDeepLink) {
      // The card's own record goes first; a link never gets here and chooses a type instead.
      orderNowAu({ storeData: data ?? store, geolocationResult, orderType });
    } else {
      chooseOrderType();
    }
  };

  const onPressBrowseMenu = () => {
    // The status of a linked store is asked for pickup only, so its menu opens for pickup as well.
    const mode = isDeepLink ? 'pickup' : orderType;
    const customer = { isNavigatedFromFavourited, loggedIn, localized };
    browseMenu({ store, orderType: getOrderMode(mode, customer), geolocationResult });
  };

  return { onPressStartOrder, onPressBrowseMenu };
}
