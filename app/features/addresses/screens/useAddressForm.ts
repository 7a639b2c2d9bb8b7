import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { type DevicePosition, findLocation } from '@/features/maps';
import type { AddressComponent, PlacePrediction, SavedAddress } from '@/records/place';
import type { Coordinates } from '@/records/shared';
import { popUpNavigation } from '@/routes/names';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { isOtherHouse } from '@/utils/places/sameAddress';

import { addNewAddress, type FoundPlace } from '../actions';
import { nextAddressName } from '../rules/addressBook';
import {
  addressBodyOf,
  type AddressInfo,
  emptyAddress,
  type OrderAddress,
  placeOfHouse,
  processGeolocationResult,
  readOrderAddress,
  readSavedAddress,
} from '../rules/addressInfo';
import { lacksDoor, numberTyped, withDoor } from '../rules/door';
import { addressRulesOf, isValid, validateData } from '../rules/validateAddress';
import { useDeliveryCheck } from '../useDeliveryCheck';
import { useLocator, useSuggestions } from '../usePlaceSearch';
import { leaveForm } from './leaveForm';

/** Opened with a saved address to change it, or with that of an order to keep it. */
export interface AddressFormParams extends Partial<SavedAddress> {
  isEdit?: boolean;
  fromPostOrder?: boolean;
  updatedAddress?: OrderAddress;
  /** Where the form was opened. */
  screenName?: string;
  showDeliveryToast?: () => void;
}

function givenAddress({ isEdit, fromPostOrder, updatedAddress, ...saved }: AddressFormParams) {
  if (isEdit) return readSavedAddress(saved);
  return fromPostOrder ? readOrderAddress(updatedAddress ?? {}) : undefined;
}

/** The address itself: how its place is found, and what that fills in. */
function useAddress(params: AddressFormParams) {
  const tenant = useTenant();
  const isPinMode = tenant.pinLocationEnabledOnMyAddress;
  const doorOf = (line: string, components: AddressComponent[] = [], typed = '') => {
    if (!lacksDoor(line, components, tenant)) return undefined;
    // Beside a pin, the house has no field of its own: nothing is put where the customer can't see it.
    return isPinMode ? '' : numberTyped(typed, line);
  };
  const [given] = useState(() => {
    const address = givenAddress(params);
    return address && { ...address, door: doorOf(address.address) };
  });
  const [info, setInfo] = useState(given ?? emptyAddress);
  /** The fields that the map service has filled in; the customer adds the others. */
  const [known, setKnown] = useState<Partial<AddressInfo>>(given ?? emptyAddress);
  /** A line without a number may name a house or only a street: its place tells which. */
  const [isDoubtful] = useState(
    given?.door !== undefined && given.place_id !== '' && !(isPinMode && given.floor),
  );
  const [placeSelected, setPlaceSelected] = useState(Boolean(given?.location) && !isDoubtful);
  const [isUnknown, setUnknown] = useState(Boolean(given && !given.location));
  /** A house that the map service does not know, in a street whose own point says too little. */
  const [unknownHouse, setUnknownHouse] = useState<string>();
  /** The map service did not say where the place is: this asks once more. */
  const [unanswered, setUnanswered] = useState<{ retry: () => void }>();
  /** Where the customer has put the pin, until it is known what stands there. */
  const [pin, setPin] = useState<Coordinates>();
  const search = useSuggestions();
  const locator = useLocator();
  /** Which house in a street is meant decides where it is, and whether a store delivers there. */
  const isHouseAsked = placeSelected && info.door !== undefined && !isPinMode;

  const change = (changes: Partial<AddressInfo>) => setInfo((old) => ({ ...old, ...changes }));
  const readGiven = useEffectEvent(() => {
    if (!given?.location || !isDoubtful) return;
    const { address: description, place_id } = given;
    const answers = {
      onFound: ({ results: [{ address_components: components }] }: FoundPlace) => {
        change({ door: doorOf(description, components) });
        setPlaceSelected(true);
      },
      // Nobody can say that it is a street: it was saved as it is.
      onNothing: () => {
        change({ door: undefined });
        setPlaceSelected(true);
      },
    };
    locator.locate({ description, place_id }, answers, true);
  });
  useEffect(() => void readGiven(), []);

  const forgetPlace = (typed = '') => {
    locator.forget();
    search.look(typed);
    setPlaceSelected(false);
    setUnknown(false);
    setUnanswered(undefined);
    setPin(undefined);
  };
  const movePin = (point: Coordinates) => {
    search.close();
    setUnknown(false);
    setUnanswered(undefined);
    setPin(point);
    locator.nameOf(
      point,
      answersFor(() => movePin(point), point),
    );
  };
  const pickPlace = (place: PlacePrediction) => {
    Keyboard.dismiss();
    search.close();
    setUnanswered(undefined);
    change({ address: place.description });
    locator.locate(
      place,
      answersFor(() => pickPlace(place), undefined, place.description),
    );
  };
  const answersFor = (retry: () => void, point?: Coordinates, picked?: string) => ({
    onFound: ({ results: [result] }: FoundPlace) => {
      const found = processGeolocationResult(result, point);
      // A pin may lie beside its house, but whoever picks the next door means that. The distance counts from the
      // given point, as a pin is moved in many steps.
      const isSameHouse =
        given && (found.place_id === given.place_id || (point && !isOtherHouse(given, found)));
      // The map names few flats.
      if (isSameHouse && !found.floor) delete found.floor;
      const door = doorOf(found.address ?? '', result.address_components, picked);
      change({ ...found, door });
      setKnown(found);
      setPlaceSelected(true);
      setPin(undefined);
    },
    onNothing: (isUnknownThere: boolean) => {
      if (isUnknownThere) setUnknown(true);
      else setUnanswered({ retry });
      setPin(undefined);
    },
  });

  const confirmHouse = () => {
    const { address, location: point, place_id: placeId } = info;
    const door = info.door?.trim();
    if (!door || !point) return;
    Keyboard.dismiss();
    setUnanswered(undefined);
    const answers = {
      onFound: (found?: FoundPlace) => {
        const house = found && placeOfHouse(found.results[0]);
        // At the other end of a long road it is in another suburb.
        const isInSuburb = !house?.postalCode || house.postalCode === info.postalCode;
        const otherLines = isInSuburb ? info.otherLines : undefined;
        change({ ...house, address: withDoor(door, address), door: undefined, otherLines });
        setKnown((old) => ({ ...old, ...house }));
      },
      onNothing: (isUnknownThere: boolean) => {
        if (isUnknownThere) setUnknownHouse(door);
        else setUnanswered({ retry: confirmHouse });
      },
    };
    locator.locateHouse({ door, placeId, point }, answers);
  };

  return {
    given,
    info,
    known,
    change,
    placeSelected: placeSelected && !isHouseAsked,
    isHouseAsked,
    confirmHouse,
    isHouseUnknown: isHouseAsked && unknownHouse === info.door?.trim(),
    isUnknown,
    /** After a failure the customer may have changed the number. */
    unanswered: unanswered && isHouseAsked ? { retry: confirmHouse } : unanswered,
    isLocating: locator.isLocating,
    isFindingPhone: locator.isFindingPhone,
    search,
    point: pin ?? info.location,
    typeAddress: (address: string) => {
      change({ address, door: undefined });
      forgetPlace(address);
    },
    resetAddressField: () => {
      const { address, state, city, postalCode, floor } = emptyAddress;
      const place = { address, state, city, postalCode, floor, otherLines: undefined };
      change({ ...place, door: undefined, location: undefined });
      forgetPlace();
    },
    pickPlace,
    movePin,
    /** Brings the pin to where the phone is, unless the customer goes on without it. */
    findPhone: (onNothing: () => void) => {
      const onFound = ({ coords: { latitude, longitude } }: DevicePosition) =>
        movePin({ latitude, longitude });
      void findLocation(locator.callbacksForPhone({ onFound, onNothing }));
    },
  };
}

/** Everything that the page for one saved address knows and does. */
export function useAddressForm(params: AddressFormParams) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { customerId, basic, savedAddresses } = useSelector(
    ({ profileReducer }: RootState) => profileReducer,
  );
  const isPinMode = tenant.pinLocationEnabledOnMyAddress;
  const address = useAddress(params);
  const { given, info, placeSelected } = address;
  const [isAddressConfirmed, setAddressConfirmed] = useState(given !== undefined);
  const [isBusy, setBusy] = useState(false);
  const { ask } = useLastAnswer();
  /** The point for which the customer last pressed the main button. */
  const [wanted, setWanted] = useState<Coordinates>();
  const check = useDeliveryCheck(placeSelected ? info.location : undefined);

  const savedNames = savedAddresses.map(({ name = '' }) => name);
  const rules = addressRulesOf(tenant, isPinMode, info.door !== undefined);
  const problems = validateData(info, { savedNames, ownName: given?.nickName }, rules);

  const isOnly = savedAddresses.length === 0 || (params.isEdit && savedAddresses.length === 1);
  const isDefaultFixed = Boolean(isOnly || (params.isEdit && params.isPrimary));
  const [isDefault, setDefault] = useState(isDefaultFixed);

  /** Goes on only where a store delivers; the page says so where none does. */
  const ifServed = (act: () => void) => async () => {
    setBusy(true);
    setWanted(info.location);
    if (await check.checkIfValidStoresAndData()) act();
    else setBusy(false);
  };
  const save = ifServed(() => {
    const addressName = info.nickName.trim() || nextAddressName(savedAddresses);
    dispatch(
      addNewAddress(
        {
          customerId,
          tenantId: tenant.tenantId,
          phoneNumber: basic.phone,
          data: addressBodyOf(info, { addressName, isPrimary: isDefault }),
        },
        ask()(({ status }) => {
          setBusy(false);
          if (status >= 400) return;
          const isTracking = params.screenName === popUpNavigation.ModalDeliveryTracking;
          leaveForm({ ...params, isTracking });
        }),
      ),
    );
  });
  const confirm = ifServed(() => {
    setAddressConfirmed(true);
    setBusy(false);
  });

  return {
    ...address,
    check,
    rules,
    problems,
    isPinMode,
    isAddressConfirmed,
    confirm,
    /** A newly typed address needs its pin confirmed again. */
    typeAddress: (text: string) => {
      setAddressConfirmed(false);
      address.typeAddress(text);
    },
    resetAddressField: () => {
      setAddressConfirmed(false);
      address.resetAddressField();
    },
    isDefault,
    isDefaultFixed,
    setDefault,
    isSaveEnabled: placeSelected && isValid(problems),
    isBusy,
    /** The main button waits for a store that delivers, or has found none. */
    isHeldUp: wanted !== undefined && wanted === info.location && check.answer !== 'served',
    save,
  };
}

export type AddressForm = ReturnType<typeof useAddressForm>;
