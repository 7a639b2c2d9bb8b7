import { type Dispatch, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';

import { logEvent, logLocalisationErrorEvent } from '@/analytics';
import { sharedConstants } from '@/config/sharedConstants';
import {
  addressLineText,
  areOnOneRoad,
  type FoundPlace,
  isLocated,
  isSearchable,
  resetAutocompleteData,
  updateDeliveryAddressForReorder,
  useLocator,
  useSuggestions,
  withDoor,
} from '@/features/addresses';
import { type DevicePosition, findLocation } from '@/features/maps';
import { resetStores } from '@/features/stores';
import { isPrecise } from '@/platform/position/precision';
import type { PlacePrediction } from '@/records/place';
import type { Accuracy, Coordinates } from '@/records/shared';
import { useTenant } from '@/store/tenant';

import { noteChosenPlace } from '../deviceNotes';
import {
  askingForDoor,
  barePlace,
  foundPlace,
  guessedPlace,
  isInTown,
  type KnownAddress,
  knownPlace,
  NOWHERE,
  pinnedHome,
  type Place,
  placeOfHouse,
  pointOf,
} from '../rules/place';
import { emptySearch, type SearchEvent, type SearchState } from '../rules/searchState';
import { getBestSuggestionForQuery } from '../rules/shortcuts';

const PAUSE_MILLIS = 500;
/**
 * When the customer leaves the field, the first suggestion is picked, but only after this time: pressing
 * another one also takes the focus from the field, a moment before the press counts.
 */
const LEAVING_MILLIS = 400;

interface LookUpOptions {
  showMap?: boolean;
  own?: Place;
  typed?: string[];
  waits?: boolean;
}

/** The ways to a place: by text, by position, by pin and from a known address. The last one counts. */
export function usePlaceChoice(state: SearchState, tell: Dispatch<SearchEvent>, orderType: string) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const options = tenant.componentOptions.app.storeSearch;
  const isDelivery = orderType === sharedConstants.delivery;
  const locator = useLocator();
  const search = useSuggestions({ isDelivery, pauseMillis: PAUSE_MILLIS, keepsPlaces: true });
  const [isDenied, setDenied] = useState(false);
  const lastLookUp = useRef<() => void>(undefined);

  /** Asks the geocoder, and keeps the question for another try. */
  const lookUp = (
    start: SearchEvent,
    ask: (answers: Parameters<typeof locator.locate>[1]) => void,
    read: (found: FoundPlace) => Place,
    /**
     * `own` is the place that counts if the geocoder knows nothing of it, `typed` what may begin with the
     * number of its house. A place that `waits` is confirmed with the button below the map.
     */
    { showMap = false, own, typed, waits }: LookUpOptions = {},
  ) => {
    const leadOn = (found: Place) => {
      const place = askingForDoor({ ...found, isHome: isDelivery }, tenant, typed);
      const isSettled =
        isDelivery &&
        !waits &&
        (place.known || place.isTakenUnasked || !options.showConfirmCtaForMap);
      tell({ type: 'found', place, showMap, request: isSettled ? { orderType } : undefined });
    };
    const onFound = (found: FoundPlace) => leadOn(read(found));
    const onNothing = (isUnknown: boolean) => {
      logLocalisationErrorEvent();
      if (own) {
        // Later requests about the order's stores read the address there.
        dispatch(updateDeliveryAddressForReorder({ deliveryAddress: own.deliveryAddress }));
        leadOn(own);
        return;
      }
      if (start.type === 'pinned' && isUnknown && !isDelivery) {
        // Stores may well be near a point that has no address.
        tell({ type: 'found', place: barePlace(start.pin), showMap });
        return;
      }
      tell({ type: 'failed', error: isUnknown ? 'noSuggestionError' : 'locationServiceError' });
    };
    lastLookUp.current = () => {
      tell(start);
      ask({ onFound, onNothing });
    };
    Keyboard.dismiss();
    lastLookUp.current();
  };

  const pick = (suggestion: PlacePrediction) => {
    void noteChosenPlace(suggestion.description);
    lookUp(
      { type: 'picked', query: suggestion.description },
      (answers) => locator.locate(suggestion, answers),
      foundPlace,
      {
        showMap:
          isDelivery && (options.showMapAutomaticLocalization || options.showMapOnChangeAddress),
        typed: [suggestion.description, state.query],
      },
    );
  };

  const pinAt = (
    { latitude, longitude, accuracy }: Coordinates & Accuracy,
    isTakenUnasked = false,
  ) => {
    const pin = { lat: latitude, lng: longitude, accuracy };
    const house = isDelivery ? state.house : undefined;
    const isOnMap = state.showMap && state.step === 'address';
    // From the middle of a long road, or a rough position, the customer first brings the pin to their door.
    const waits = isOnMap && (house !== undefined || !isPrecise(pin));
    // Where there is no map to do so, they are asked whether the address is theirs.
    const isGuess = isDelivery && !isPrecise(pin) && !waits && !options.showConfirmCtaForMap;
    const read = (found: FoundPlace) => {
      if (isGuess) return guessedPlace(found, pin);
      const there = foundPlace(found, pin);
      if (house?.known && isInTown(house.known, there)) return pinnedHome(house, pin);
      // At a corner the map may name another road first.
      const isInStreet =
        house?.door !== undefined &&
        found.results.some((at) => areOnOneRoad({ address_components: house.components }, at));
      const place = isInStreet ? placeOfHouse(house, there) : there;
      return { ...place, isTakenUnasked, isPinned: true };
    };
    lookUp(
      { type: 'pinned', pin, showMap: isDelivery },
      (answers) =>
        locator.nameOf({ latitude, longitude }, answers, tenant.useLatLngForReverseGeocode),
      read,
      { waits, own: house?.known && pinnedHome(house, pin) },
    );
  };

  /**
   * The customer has named the house in a street. Where the map service knows it, the order goes to its
   * own point: that of a long road is kilometres away.
   */
  const confirmHouse = (street: Place) => {
    const { door = '', placeId, point } = street;
    const leadOn = (found?: FoundPlace) => {
      const place = placeOfHouse(street, found && foundPlace(found));
      // Later requests about the order's stores read the address there.
      dispatch(updateDeliveryAddressForReorder({ deliveryAddress: place.deliveryAddress }));
      tell({ type: 'found', place, showMap: false, request: { orderType } });
    };
    Keyboard.dismiss();
    if (street.isPinned || tenant.pinLocationEnabledOnMyAddress) return leadOn();
    const house = { door, placeId, point: { latitude: point.lat, longitude: point.lng } };
    const onNothing = (isUnknown: boolean) => {
      logLocalisationErrorEvent();
      if (isUnknown) tell({ type: 'houseUnknown', query: withDoor(door, street.text) });
      else tell({ type: 'failed', error: 'locationServiceError' });
    };
    lastLookUp.current = () => locator.locateHouse(house, { onFound: leadOn, onNothing });
    lastLookUp.current();
  };

  const startOrder = (known: KnownAddress) => {
    const query = addressLineText(known);
    const point = pointOf(known.location?.latitude, known.location?.longitude);
    const placeOf = (found: FoundPlace) => knownPlace(known, foundPlace(found));
    const askForPin = (near = barePlace(NOWHERE)) => {
      logLocalisationErrorEvent();
      tell({ type: 'homeUnknown', place: knownPlace(known, near) });
    };
    lookUp(
      { type: 'picked', query },
      (answers) => {
        const onFound = (found: FoundPlace) => {
          const isAskedForDoor = askingForDoor(placeOf(found), tenant).door !== undefined;
          const isKnown = point || isAskedForDoor || isLocated(found.results[0]);
          if (isKnown) answers.onFound(found);
          else askForPin(foundPlace(found));
        };
        const onNothing = (isUnknown: boolean) =>
          isUnknown ? askForPin() : answers.onNothing(isUnknown);
        const askAnew = () =>
          point
            ? locator.nameOf({ latitude: point.lat, longitude: point.lng }, answers)
            : locator.locateAddress(query, { onFound, onNothing });
        if (!known.placeId) return askAnew();
        const place = { description: query, place_id: known.placeId };
        // Map services forget their ids over the years.
        locator.locate(place, { onFound, onNothing: askAnew });
      },
      placeOf,
      { own: point && knownPlace(known, barePlace(point)) },
    );
  };

  const { query, picker, hasLeftField } = state;
  const looksFor = picker && isSearchable(query) ? query : '';
  const look = useEffectEvent(search.look);
  useEffect(() => void look(looksFor), [looksFor]);
  const suggestions = looksFor ? search.suggestions : undefined;
  const hasFailed = looksFor !== '' && search.hasFailed;
  useEffect(() => {
    if (hasFailed) logLocalisationErrorEvent();
  }, [hasFailed]);

  const unasked =
    picker === 'app'
      ? getBestSuggestionForQuery(query, suggestions ?? [])
      : isDelivery && hasLeftField && suggestions?.[0];
  const pickUnasked = useEffectEvent(pick);
  useEffect(() => {
    if (!unasked) return;
    const timer = setTimeout(() => pickUnasked(unasked), picker === 'app' ? 0 : LEAVING_MILLIS);
    return () => clearTimeout(timer);
  }, [unasked, picker]);

  const searchError = hasFailed
    ? ('locationServiceError' as const)
    : suggestions?.length === 0 && ('noSuggestionError' as const);
  return {
    suggestions,
    error: state.error ?? (searchError || undefined),
    isLooking: locator.isLocating || locator.isFindingPhone || (!!looksFor && search.isSearching),
    isDenied,
    setDenied,
    pick,
    movePin: (pin: Coordinates & Accuracy) => pinAt(pin),
    startOrder,
    confirmHouse,
    forget: locator.forget,
    /** The same question again, after nobody answered it. */
    retry: () => (hasFailed ? search.retry() : lastLookUp.current?.()),
    type: (text: string, by?: SearchState['picker']) => {
      locator.forget();
      tell({ type: 'typed', query: text, picker: by });
    },
    clear: () => {
      locator.forget();
      tell({ type: 'opened', state: emptySearch });
      dispatch(resetStores());
      dispatch(resetAutocompleteData());
    },
    findAddress: (text: string) =>
      lookUp(
        { type: 'picked', query: text },
        (answers) => locator.locateAddress(text, answers),
        foundPlace,
        { showMap: true },
      ),
    getUserCurrentLocation: () => {
      Keyboard.dismiss();
      tell({ type: 'fieldLeft', hasLeftField: false });
      logEvent('useMyLocation');
      logEvent('localisationStart');
      void findLocation(
        locator.callbacksForPhone<DevicePosition>({
          onFound: ({ coords }) =>
            pinAt(coords, options.isAutoCurrentLocationForDelivery && !state.showMap),
          onNothing: () => setDenied(true),
        }),
      );
    },
  };
}
