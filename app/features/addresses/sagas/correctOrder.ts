import { call, put, select } from 'redux-saga/effects';

import { deliversTo } from '@/features/stores';
import type { SavedAddress } from '@/records/place';
import { STORE_SCHEDULE_DATA, UPDATE_CART_WITH_STORE_AND_DISPOSITION } from '@/store/actionTypes';
import { answerTo, type Outcome } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS, setErrorCode } from '@/store/errors';
import { store as appStore } from '@/store/handle';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getPlaceText } from '@/utils/places/addressTexts';
import { hasPinMoved, isOtherHouse } from '@/utils/places/sameAddress';

import type { AddressBody } from '../actions';
import { getFlatAddressString } from '../rules/cleanAddress';
import { linesToSave } from '../rules/districts';
import { haveEqualLines } from '../rules/savedPlace';

/**
 * When a member corrects a saved address to which the order in hand goes, the order goes to the
 * corrected one. Where that is not possible, the basket stays as it is, and the customer is told.
 */
export function* correctOrder(before: SavedAddress | undefined, corrected: AddressBody) {
  const state: RootState = yield select();
  const basket = selectBasket(state);
  const { deliveryAddress: ordered, store, requestedDateTime } = basket ?? {};
  const isOrdered = basket?.service === 'delivery' && ordered?.addressLines?.length && before;
  if (!isOrdered || !appStore) return;
  const { tenantReducer: tenant, storesReducer } = state;
  const { store: chosenStore, additionalAddress } = storesReducer;
  const [flat, ...house] = ordered.addressLines;
  // A flat that was typed for the order waits beside the basket until the checkout. The map gives a
  // line of its own to the suburb, which the address book has in that of the street.
  const goesTo = getFlatAddressString([additionalAddress || flat, ...house]);
  const isCorrection =
    !haveEqualLines(before.addressLines, corrected.addressLines) ||
    hasPinMoved(before.location, corrected.location);
  const inBook = { ...ordered, addressLines: linesToSave(ordered, tenant) };
  // An entry that had no point lies where the correction puts it.
  const saved = { ...before, location: before.location ?? corrected.location };
  if (!isCorrection || isOtherHouse(inBook, saved)) return;
  // Services write an address in several ways: only its exact words tell that the order goes there.
  const isCertain = [before, corrected].some(
    ({ addressLines }) => getFlatAddressString(addressLines) === goesTo,
  );

  const { latitude: lat, longitude: lng } = corrected.location ?? {};
  const location = lat && lng ? { lat, lng } : undefined;
  const { addressName: name, postalCode: pinCode = '', city = '', state: region = '' } = corrected;
  const deliveryAddress = {
    ...ordered,
    name,
    addressLines: corrected.addressLines,
    // The same house keeps its area, of which an address by prefecture may know less than the map.
    ...(location && { city, state: region, pinCode, location: corrected.location }),
  };
  // Only its point tells which store delivers to another house. Addresses by prefecture have none, and
  // name the house in their first four lines.
  const isWithinReach = location
    ? deliversTo(chosenStore, location, tenant)
    : haveEqualLines(before.addressLines.slice(0, 4), corrected.addressLines.slice(0, 4));
  if (!isCertain || !isWithinReach) {
    yield put(setErrorCode(ORDER_KEEPS_ADDRESS));
    return;
  }
  const payload = {
    tenantId: state.tenantReducer.tenantId,
    basketId: basket.id,
    postBody: { storeID: store?.storeId, service: 'delivery', deliveryAddress, requestedDateTime },
  };
  const moved: Outcome<{ errorCode?: string }> = yield call(
    answerTo,
    appStore.dispatch as never,
    {
      type: UPDATE_CART_WITH_STORE_AND_DISPOSITION,
      payload,
    } as never,
  );
  if (!moved.ok || moved.response?.errorCode) {
    yield put(setErrorCode(ORDER_KEEPS_ADDRESS));
    return;
  }
  const { storesReducer: now }: RootState = yield select();
  const { disposition, store: chosen, fulfillment, geolocationResult = [] } = now;
  const [formerPlace] = geolocationResult;
  const geometry = location ? { ...formerPlace?.geometry, location } : formerPlace?.geometry;
  // Addresses by prefecture begin with their area, the others with the flat.
  const lines = corrected.addressLines;
  const [typed, ...others] = tenant.enableAddressLocalisation ? ['', ...lines] : lines;
  const text = getPlaceText({ ...deliveryAddress, addressLines: others });
  const place = {
    ...formerPlace,
    // What the map calls its parts, the flat among them, is still the former address.
    address_components: undefined,
    geometry,
    // A flat has a line of its own, where "Change" looks for it.
    formatted_address: `${typed}\n${text}`.trim(),
    deliveryAddress,
  };
  yield put({
    type: STORE_SCHEDULE_DATA,
    payload: [{ disposition }, { store: chosen }, { fulfillment }, { geolocationResult: [place] }],
  });
}
