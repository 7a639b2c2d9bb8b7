/*
 * Joins the parts of the store search into the one object that the screen and its header work
 * with. A place comes from the opening state or from `usePlaceChoice`, which reports to the
 * reducer through `tell`; place and request together decide whether `useNearbyStores` searches,
 * and its result goes to `useWaysOn` and into the returned fields. Nearly everything shown, such
 * as the step, is derived on each render instead of being stored. New route parameters run the
 * opening again on the same mounted screen.
 */
import { useEffect, useEffectEvent, useReducer, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { sharedConstants } from '@/config/sharedConstants';
import { resetAutocompleteData } from '@/features/addresses';
import { isByCourier, resetStores, setShowVynPage } from '@/features/stores';
import { popUpNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { recheckLocationPermission } from '@/utils/device/devicePermissions';

import { type Found, noStoreError } from '../rules/eligibility';
import { givenPlace, openingState, type SearchParams, type Situation } from '../rules/opening';
import { isAddress } from '../rules/place';
import { emptySearch, searchReducer } from '../rules/searchState';
import { selectLastFound } from '../selectors';
import { useNearbyStores } from './useNearbyStores';
import { usePlaceChoice } from './usePlaceChoice';
import { useRecentOrders } from './useRecentOrders';
import { useWaysOn } from './useWaysOn';

const { delivery, pickup } = sharedConstants;
/**
 * One shared object, because parameters are compared by identity: a fresh `{}` on each render
 * would look like new parameters every time and reset the visit without end.
 */
const NO_PARAMS: SearchParams = {};

/**
 * An empty string counts as no order type and falls through to the next source, with pickup as the
 * last.
 */
const orderTypeOf = ({ storesReducer }: RootState, params: SearchParams): string =>
  params.orderType || storesReducer.disposition || pickup;

function situationOf(state: RootState, params: SearchParams, routeKey: string): Situation {
  return {
    params,
    orderType: orderTypeOf(state, params),
    isEdit: routeKey.endsWith('-Edit'),
    loggedIn: selectIsLoggedIn(state),
    localized: selectIsLocalized(state),
    showSelectVyn: state.storesReducer.showSelectVyn,
    lastFound: selectLastFound(state),
    order: state.storesReducer,
  };
}

/** The search for a store: one place, the stores that were found for it, and the ways on. */
export function useStoreSearch({ route, navigation }: ScreenProps<SearchParams | undefined>) {
  const params = route.params ?? NO_PARAMS;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const tenant = useTenant();
  const { enableAutoAddressFlow, showConfirmCtaForMap } = tenant.componentOptions.app.storeSearch;
  // The order type chosen on this screen; the order in hand keeps its own. New parameters reset it.
  const [visit, setVisit] = useState({ params, orderType: orderTypeOf(getState(), params) });
  // Set during the render, so React renders again with the right order type before any effect or
  // child sees the old one.
  if (visit.params !== params) setVisit({ params, orderType: orderTypeOf(getState(), params) });
  const { orderType } = visit;
  const isDelivery = orderType === delivery;
  const isCourier = isDelivery && Boolean(params.uberOnly);
  // Where the address decides the store, it is chosen on a form of its own, not searched for.
  const hasForm = isDelivery && !isCourier && Boolean(tenant.enableAddressLocalisation);

  const [state, tell] = useReducer(searchReducer, emptySearch);
  /** The app has taken the phone's position by itself: the customer confirms it before stores show. */
  const [isAutoFlow, setAutoFlow] = useState(false);
  const [isAlertClosed, setAlertClosed] = useState(false);
  const recentOrders = useRecentOrders();
  const choice = usePlaceChoice(state, tell, orderType);
  const isInFront = () => navigation.isFocused();
  const ways = useWaysOn({
    params: { ...params, uberOnly: isCourier },
    orderType,
    tell,
    isInFront,
  });

  const { ask } = useLastAnswer();
  // The permission is answered later. A customer who has begun to type by then, or whose place is
  // being looked up, is not interrupted.
  const startAtPosition = useEffectEvent(() => {
    if (state.picker || choice.isLooking) return;
    setAutoFlow(enableAutoAddressFlow);
    choice.getUserCurrentLocation();
  });
  const open = useEffectEvent(() => {
    // With the form, neither the opening state nor the position is needed, so nothing below runs.
    if (hasForm) return ways.openAddressForm();
    const ifLast = ask();
    // One snapshot serves the whole opening, so that the checks below judge the same state that
    // the opening came from.
    const situation = situationOf(getState(), params, route.key);
    const opening = openingState(situation, tenant);
    choice.forget();
    tell({ type: 'opened', state: opening });
    // A courier order brings its address as text, which still has to be turned into a place.
    if (isCourier && !opening.place) choice.findAddress(params.RequiredPreFilledAddress ?? '');

    const { isNavigatedFromFavourited, selectedStore, storeData } = params;
    const isKnownToDeliver = selectedStore?.service === delivery && !selectedStore.isOutOfRange;
    if (
      isNavigatedFromFavourited &&
      isKnownToDeliver &&
      situation.loggedIn &&
      situation.localized
    ) {
      // The pop-up opens over this screen, whose search has been set up above and is there when
      // the customer returns.
      const { geolocationResult } = situation.order;
      navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
        orderType: delivery,
        storeData,
        geolocationResult,
        isMapView: true,
      });
    }

    const mayLocate = situation.orderType === pickup || (isDelivery && enableAutoAddressFlow);
    // The position is only a last resort: it is not asked for when the opening already has a place
    // with a request, is out of range or belongs to a courier order.
    const isDecided = isCourier || (opening.request && opening.place) || opening.outOfRange;
    if (!mayLocate || isDecided || givenPlace(situation, tenant)) return;
    recheckLocationPermission().then(
      ifLast((permission) => permission === 'granted' && startAtPosition()),
      // The customer can still type, or ask for the position.
      () => undefined,
    );
  });
  // A screen above comes back to this one with new parameters, without mounting it again.
  useEffect(() => void open(), [params, hasForm]);

  // Reads the order type of the moment the screen goes, not that of its first render: a customer
  // who has switched to pickup keeps the stores in the Redux state.
  const close = useEffectEvent(() => {
    if (orderType === pickup) return;
    dispatch(resetStores());
    dispatch(resetAutocompleteData());
  });
  useEffect(() => () => close(), []);

  // A request for stores of another order type no longer counts.
  const request = state.request?.orderType === orderType ? state.request : undefined;
  // After a switch from pickup to delivery, for instance, the old request is dropped in the same
  // render.
  const { place } = state;
  // A street may be kilometres long: its house decides which stores deliver there.
  const lacksHouse = isDelivery && place?.door !== undefined;
  // A delivery to a street without a house stops at "flat" even if the reducer says "list".
  // Without a valid request the step is "address", whatever the reducer holds.
  const stepOfRequest = lacksHouse ? 'flat' : state.step;
  const step = request ? stepOfRequest : 'address';
  const isListStep = isDelivery && step === 'list';
  // `params` is a dependency so that the flag is sent again for new parameters, even when the step
  // stays the same.
  useEffect(() => {
    dispatch(setShowVynPage(isListStep));
  }, [dispatch, isListStep, params]);

  // Pickup searches as soon as there is a place, unless the app took the position by itself; then,
  // as for delivery, it takes a request. A missing house holds back the search in either case of a
  // delivery.
  const isWanted = (Boolean(request) || (!isDelivery && !isAutoFlow)) && !lacksHouse;
  // Where stores were found but none by courier, the result becomes an error, not an empty list,
  // so the screen has something to tell the customer.
  const narrowed = (all: Found): Found => {
    if (!isCourier || !all.stores) return all;
    const stores = all.stores.filter(({ summary }) => isByCourier(summary));
    return stores.length > 0 ? { stores } : { error: noStoreError(orderType, tenant) };
  };
  const answer = useNearbyStores(
    place && isWanted
      ? {
          point: place.point,
          orderType,
          deliveryAddress: place.deliveryAddress,
          suits: ways.suits,
        }
      : undefined,
    request,
    (all) => place && ways.onFound(narrowed(all), place, step),
  );
  // `useNearbyStores` keeps the full result, so it is narrowed here for display as well as in the
  // callback above.
  const found = answer && narrowed(answer);

  // The order counts: `choice` replaces fields of `state`, and the names below replace both.
  // `step`, `showMap` and `error` must therefore stay after the spreads.
  return {
    ...state,
    ...choice,
    params,
    orderType,
    isDelivery,
    isCourier,
    step,
    showMap: isDelivery && state.showMap && step === 'address',
    stores: found?.stores,
    error: choice.error ?? found?.error,
    isSearching: Boolean(place) && isWanted && !found,
    /** The customer has not confirmed the place yet. */
    isUnconfirmed: Boolean(place) && !isWanted && step === 'address',
    recentOrders,
    isAlertClosed,
    closeAlert: () => setAlertClosed(true),
    tell,
    searchStores: () => tell({ type: 'requested', orderType }),
    takePlace: () => tell({ type: 'requested', orderType, isConfirmed: true }),
    /** Back to what the customer has typed for a house that the map service does not know. */
    askHouseAgain: () => tell({ type: 'requested', orderType }),
    // The mark goes on a copy that is only passed on; the place in the reducer stays as it is.
    acceptOffer: () => {
      if (place && found) ways.onFound(found, { ...place, isTakenUnasked: true }, step);
    },
    // The house comes first: while it is missing no search runs, so there are no stores to go on
    // with. Once it is confirmed, the new place and request start that search.
    confirmAddress: () => {
      if (place && lacksHouse) choice.confirmHouse(place);
      else if (place && found?.stores) ways.onAddressConfirm(found.stores, place);
    },
    // The current `params` are kept in the visit, or the check during the render would undo the
    // choice. Delivery needs a full address: a place that is none, such as a town, is cleared,
    // while a usable one goes to the map or straight to a new request, as the tenant's options
    // say.
    switchOrderType: (next: string) => {
      setVisit({ params, orderType: next });
      if (next !== delivery) tell({ type: 'requested', orderType: next });
      else if (!place || !isAddress(place, tenant)) choice.clear();
      else
        tell(showConfirmCtaForMap ? { type: 'mapOpened' } : { type: 'requested', orderType: next });
    },
  };
}

/**
 * Inferred from the hook, so a field added to the returned object reaches the components without a
 * second declaration.
 */
export type StoreSearch = ReturnType<typeof useStoreSearch>;
