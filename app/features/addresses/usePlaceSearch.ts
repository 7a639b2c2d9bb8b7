import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import type { PlacePrediction } from '@/records/place';
import type { Coordinates } from '@/records/shared';
import { useTenant } from '@/store/tenant';
import { getGoogleApiConfig } from '@/utils/places/addressTexts';

import {
  type FoundPlace,
  getCurrentAddress,
  getGeographicLocation,
  getPlacesList,
  resetAutocompleteData,
} from './actions';
import type { House } from './rules/door';

/** Places are looked for once the customer has typed nothing for this long. */
const PAUSE_MILLIS = 250;
const FEWEST_LETTERS = 3;
const TWO_JAPANESE_SIGNS = /[\u3040-\u30ff\u3400-\u9fff]{2}/;

/** Whether enough has been typed to look for places. Two Japanese signs can be a word: 銀座. */
export const isSearchable = (text: string): boolean =>
  text.length >= FEWEST_LETTERS || TWO_JAPANESE_SIGNS.test(text);

interface Answer {
  query: string;
  /** Undefined after a failure. */
  predictions?: PlacePrediction[];
}

interface SuggestionOptions {
  /** False to look for any place near which a store may be, not only for houses. */
  isDelivery?: boolean;
  pauseMillis?: number;
  /** Does not clear the found places from the slice when the screen opens and closes. */
  keepsPlaces?: boolean;
}

/** Suggestions for what the customer types. */
export function useSuggestions({
  isDelivery = true,
  pauseMillis = PAUSE_MILLIS,
  keepsPlaces = false,
}: SuggestionOptions = {}) {
  const dispatch = useDispatch();
  const { countryCode, autoSuggestionDeliveryFilter, autoSuggestionPickupFilter } = useTenant();
  const types = isDelivery ? autoSuggestionDeliveryFilter : autoSuggestionPickupFilter;
  const [query, setQuery] = useState('');
  const [lastAnswer, setLastAnswer] = useState<Answer>();

  useEffect(() => {
    if (keepsPlaces) return;
    dispatch(resetAutocompleteData());
    return () => {
      dispatch(resetAutocompleteData());
    };
  }, [dispatch, keepsPlaces]);

  const ask = () => {
    const question = { isDelivery, query, ...getGoogleApiConfig(), countryCode, types };
    dispatch(
      getPlacesList(
        question,
        ({ predictions = [] }) => setLastAnswer({ query, predictions }),
        () => setLastAnswer({ query }),
      ),
    );
  };
  const askAfterPause = useEffectEvent(ask);
  useEffect(() => {
    if (!query) return;
    const timer = setTimeout(() => askAfterPause(), pauseMillis);
    return () => clearTimeout(timer);
  }, [query, isDelivery, pauseMillis]);

  const answer = lastAnswer?.query === query ? lastAnswer : undefined;
  return {
    /** Undefined while there is no answer to what has been typed. */
    suggestions: answer?.predictions,
    isSearching: query !== '' && !answer,
    hasFailed: answer !== undefined && !answer.predictions,
    retry: () => {
      setLastAnswer(undefined);
      ask();
    },
    look: (text: string) => {
      if (isSearchable(text)) setQuery(text);
      else if (text.length !== FEWEST_LETTERS - 1) setQuery('');
    },
    close: () => setQuery(''),
  };
}

interface Answers<Found = FoundPlace> {
  onFound: (found: Found) => void;
  /** The service knows no such place (`isUnknown`), or did not answer. */
  onNothing: (isUnknown: boolean, isStreetLong?: boolean) => void;
}

interface Reason {
  isUnknown?: boolean;
  isStreetLong?: boolean;
}

/** Asks where a suggestion is, or what stands at a point; only the last question gets its answer. */
export function useLocator() {
  const dispatch = useDispatch();
  const { ask, forget } = useLastAnswer();
  const [asked, setAsked] = useState<'map' | 'phone'>();

  const callbacksFor = <Found>(
    { onFound, onNothing }: Answers<Found>,
    whom: typeof asked = 'map',
  ) => {
    const ifLast = ask();
    setAsked(whom);
    return {
      successCallback: ifLast((found: Found) => {
        setAsked(undefined);
        onFound(found);
      }),
      errorCallback: ifLast((why?: unknown) => {
        setAsked(undefined);
        const { isUnknown = false, isStreetLong } = (why as Reason | undefined) ?? {};
        onNothing(isUnknown, isStreetLong);
      }),
    };
  };

  return {
    isLocating: asked === 'map',
    isFindingPhone: asked === 'phone',
    /** Callbacks for the phone's position. A newer question replaces this one too. */
    callbacksForPhone: <Found>(answers: Answers<Found>) => callbacksFor(answers, 'phone'),
    locate: (
      { description, place_id: placeId }: Pick<PlacePrediction, 'description' | 'place_id'>,
      answers: Answers,
      isQuiet = false,
    ) => {
      const question = { placeName: description, placeId, isQuiet, ...getGoogleApiConfig() };
      dispatch(getGeographicLocation(question, callbacksFor(answers)));
    },
    locateAddress: (address: string, answers: Answers) => {
      dispatch(getGeographicLocation({ address, ...getGoogleApiConfig() }, callbacksFor(answers)));
    },
    /**
     * Looks up a house in its street. Nothing is found where the point in hand will do. `onNothing` tells
     * of a long street whose house the map service does not know, or that nobody has answered.
     */
    locateHouse: (house: House, { onFound, onNothing }: Answers<FoundPlace | undefined>) => {
      const question = { house, isQuiet: true, ...getGoogleApiConfig() };
      const answers: Answers = {
        onFound,
        onNothing: (isUnknown, isStreetLong) =>
          isUnknown && !isStreetLong ? onFound(undefined) : onNothing(isUnknown),
      };
      dispatch(getGeographicLocation(question, callbacksFor(answers)));
    },
    nameOf: (
      { latitude: lat, longitude: lng }: Coordinates,
      answers: Answers,
      useLatLngForReverseGeocode = true,
    ) => {
      const question = { lat, lng, ...getGoogleApiConfig(), useLatLngForReverseGeocode };
      dispatch(getCurrentAddress(question, callbacksFor(answers)));
    },
    forget: () => {
      forget();
      setAsked(undefined);
    },
  };
}
