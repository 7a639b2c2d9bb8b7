/*
 * Takes a finished store search to its next stop: an error, a question about the address, the list
 * of stores, the page for the time, or a repeated order. `onFound` receives the answer and, for a
 * delivery with nothing left to ask, hands over to `onAddressConfirm`, which settles the place and
 * the store. `chooseForCustomer` may then open a store without a tap. The hook holds no state of
 * its own: it reads the tenant's options and the store, reports to the search through `tell`, and
 * leaves by navigation.
 */
import type { Dispatch } from 'react';
import { useSelector } from 'react-redux';

import { logEmbeddedErrorMessage } from '@/analytics';
import { sharedConstants } from '@/config/sharedConstants';
import { timeAt } from '@/features/orderType';
import { errorOf, isSameStore, isServing, openReorder } from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenParams } from '@/routes/params';
import { selectIsReorder, selectProfile } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { delivers, type Found, isOrderable, noStoreError } from '../rules/eligibility';
import { automaticChoice, hasFlatLine, questionAbout } from '../rules/nextStep';
import type { SearchParams } from '../rules/opening';
import { orderPlaceOf, type Place, withSavedAddress } from '../rules/place';
import type { SearchEvent, Step } from '../rules/searchState';

interface Search {
  params: SearchParams;
  orderType: string;
  tell: Dispatch<SearchEvent>;
  /** Nothing is opened from below another screen. */
  isInFront: () => boolean;
}

/** Where a search leads once its stores are known. */
export function useWaysOn({ params, orderType, tell, isInFront }: Search) {
  const tenant = useTenant();
  const reorder = useSelector(selectIsReorder);
  const { savedAddresses } = useSelector(selectProfile);
  const options = tenant.componentOptions.app.storeSearch;

  // `more` is spread last, so a caller can override the defaults set here. The pre-selected
  // address travels as its own parameter, whereas `repeatOrder` works it into the place.
  const openSchedule = (
    storeData: StoreRecord,
    place: Place,
    more: ScreenParams['ModalScheduledDelivery'],
  ) =>
    navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
      orderType,
      clearsCart: params.clearsCart,
      pickedTime: params.pickedTime,
      storeData,
      geolocationResult: [orderPlaceOf(place)],
      preSelectedAddress: params.preSelectedAddress,
      isChangedTimeAsap: true,
      scheduledDateAndTime: {},
      ...more,
    });

  const repeatOrder = (storeData: StoreRecord, place: Place) => {
    const geolocationResult = [orderPlaceOf(place, params.preSelectedAddress)];
    openReorder({ storeData, geolocationResult, isMapView: false }, orderType);
  };

  /** The store for which the customer has come, where it is among those that were found. */
  const storeMeant = (stores: StoreRecord[]) =>
    params.isNavigatedFromFavourited || params.isStoreChosen
      ? stores.find((store) => isSameStore(store, params.storeData) && isOrderable(store))
      : undefined;

  /**
   * Whether a store has the food when it is wanted: now, or at the time that the customer has chosen. The one
   * for which they have come may open later, and a courier comes at their own time.
   */
  const suits = (store: StoreRecord) =>
    isServing(store) ||
    params.uberOnly ||
    isSameStore(store, params.storeData) ||
    typeof timeAt(store, orderType, params.pickedTime) === 'number';

  // A store the customer came for counts as the only one, so a reorder goes straight on with it.
  // Otherwise `automaticChoice` decides whether there is a choice at all, and whether a reorder
  // may skip the page for the time.
  const chooseForCustomer = (stores: StoreRecord[], place: Place) => {
    const meant = storeMeant(stores);
    const choice = meant
      ? { store: meant, isOnlyOne: true }
      : automaticChoice(stores, orderType, tenant);
    // Without a choice nothing opens, and the customer is left to pick a store.
    if (!choice || params.isFromOrderModeScreen || !isInFront()) return;
    if (reorder && choice.isOnlyOne) {
      repeatOrder(choice.store, place);
    } else {
      const more = { storeLength: stores.length, isScheduleOrder: false, isChanged: false };
      openSchedule(choice.store, place, more);
    }
  };

  /** The address is settled: on to a time, or to the list of its stores. */
  const onAddressConfirm = (stores: StoreRecord[], found: Place) => {
    // Without the additional view the customer is not asked for the missing parts of the address,
    // so the saved addresses are consulted here.
    const chosen = options.showAdditionalView ? found : withSavedAddress(found, savedAddresses);
    const delivering = stores.filter((store) => delivers(store, tenant));
    // The order is the preference: the store meant, a delivering one that suits, any delivering
    // one, then simply the first. If A does not deliver, B delivers but is closed and C delivers
    // and is serving, C wins; without C it is B. `stores` must not be empty, or there is no store
    // to open.
    const store = storeMeant(stores) ?? delivering.find(suits) ?? delivering[0] ?? stores[0];
    const withFlat = hasFlatLine(chosen, reorder, tenant);
    // The flat is blanked where the form has no line for it, so a leftover value cannot reach the
    // order; otherwise " 4B " becomes "4B".
    const place = { ...chosen, flat: withFlat ? chosen.flat.trim() : '' };

    if (!options.showAdditionalView || options.autoSelectDeliveryStoreIfMultipleStores) {
      tell({ type: 'returned' });
      openSchedule(store, place, { isScheduleOrder: true, selectFirstTimeSlot: true });
      return;
    }
    // The step to the list is told first, so the list lies beneath whatever opens next.
    tell({ type: 'stepped', step: 'list', flat: place.flat });
    if (reorder && options.autoSelectDeliveryStore) repeatOrder(store, place);
    else chooseForCustomer(stores, place);
  };

  const onFound = ({ stores, error }: Found, place: Place, step: Step) => {
    // Here there is no address left to question: the order is not a delivery, or the list is
    // already showing. An answer without stores then opens nothing.
    if (orderType !== sharedConstants.delivery || (step === 'list' && stores)) {
      // An empty list still passes this test; it is up to `chooseForCustomer` to find no choice in
      // it.
      if (stores) chooseForCustomer(stores, place);
    } else if (!stores?.some(isOrderable)) {
      // Reached for missing stores, for an empty list and for stores that all cannot be ordered
      // from. The search's own error takes precedence over the general one.
      const kind = error ?? noStoreError(orderType, tenant);
      if (!options.showAdditionalView) {
        // `errorOf` may have no entry for the kind; the empty object keeps the destructuring from
        // throwing.
        const { message, header } = errorOf(orderType, kind) ?? {};
        logEmbeddedErrorMessage(translate('deliveryAddress'), message ?? header);
      }
      tell({ type: 'failed', error: kind });
    } else if (!isInFront()) {
      // The stores are fine, but another screen lies on top: the search is told so, and neither a
      // question nor a pop-up appears.
      tell({ type: 'returned' });
    } else {
      // A search for couriers only skips the question and confirms the address as found.
      const asks = options.showAdditionalView && !params.uberOnly;
      const question = asks && questionAbout(place, reorder, tenant);
      if (question) tell({ type: 'stepped', step: question });
      else onAddressConfirm(stores, place);
    }
  };

  /** Starts with the address of the order that is being changed or repeated, if there is one. */
  const openAddressForm = () => {
    const { geolocationResult, storeData, clearsCart, pickedTime } = params;
    navigation.replace(popUpNavigation.ModalDeliveryAddressSearch, {
      geolocationResult: geolocationResult ?? undefined,
      isOrderScheduled: true,
      storeData,
      clearsCart,
      pickedTime,
    });
  };

  return { onFound, onAddressConfirm, openAddressForm, suits };
}
