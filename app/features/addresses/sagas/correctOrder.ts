import { call, put, select } from 'redux-saga/effects';

import { asyncStorageKeys } from '@/config/appConstants';
import { deliversTo, storeScheduleOrderInfoInStore } from '@/features/stores';
import type { DeliveryAddress, OrderPlace, SavedAddress } from '@/records/place';
import { UPDATE_CART_WITH_STORE_AND_DISPOSITION } from '@/store/actionTypes';
import { answerTo, type Outcome } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS, setErrorCode } from '@/store/errors';
import { store as appStore } from '@/store/handle';
import { selectBasket, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { saveDataToAsync } from '@/utils/device/storage';
import { getPlaceText } from '@/utils/places/addressTexts';
import { readPoint } from '@/utils/places/geohash';
import { hasPinMoved } from '@/utils/places/sameAddress';

import type { AddressBody } from '../actions';
import { getFlatAddressString } from '../rules/cleanAddress';
import { isForCourier } from '../rules/prefectureAddress';
import { type Door, goesTo, haveEqualLines, inBook } from '../rules/savedPlace';

/** Whether the order can go to the address: its basket is there, or will be made for it. */
function* moveBasket(deliveryAddress: DeliveryAddress) {
  const state: RootState = yield select();
  const { id: basketId, service, store, requestedDateTime } = selectBasket(state) ?? {};
  if (!basketId || service !== 'delivery') return true;
  const postBody = { storeID: store?.storeId, service, deliveryAddress, requestedDateTime };
  const payload = { tenantId: state.tenantReducer.tenantId, basketId, postBody };
  const moved: Outcome<{ errorCode?: string }> = yield call(
    answerTo,
    appStore?.dispatch as never,
    { type: UPDATE_CART_WITH_STORE_AND_DISPOSITION, payload } as never,
  );
  return moved.ok && !moved.response?.errorCode;
}

/**
 * When a member corrects a saved address to which the order in hand goes, the order goes to the corrected one.
 * Where that is not possible it stays as it is, and the customer is told.
 */
export function* correctOrder(before: SavedAddress | undefined, corrected: AddressBody) {
  const state: RootState = yield select();
  const { disposition, store, geolocationResult, additionalAddress } = state.storesReducer;
  const { savedAddresses = [] } = selectProfile(state) ?? {};
  const tenant = state.tenantReducer;
  const [place] = geolocationResult ?? [];
  const ordered = place?.deliveryAddress;
  if (!before || !ordered || disposition !== 'delivery') return;
  const { addressName: name, addressLines: lines, location } = corrected;
  const isPicked = Boolean(ordered.name) && ordered.name === before.name;
  const isOfOther = savedAddresses.some(
    (other) => other.id !== before.id && other.name && other.name === ordered.name,
  );
  // An entry that had no point lies where the correction puts it.
  const former = readPoint(before.location)?.latitude ? before : { ...before, location };
  const goes = (saved: Door) => goesTo(place, additionalAddress, saved, tenant);
  const follows = (isPicked || !isOfOther) && goes(former);
  if (!follows && !isPicked) return;

  let next: OrderPlace = { ...place, deliveryAddress: { ...ordered, name } };
  const { addressLines: formerLines } = inBook(before, tenant);
  const isMoved =
    getFlatAddressString(formerLines) !== getFlatAddressString(lines) ||
    hasPinMoved(before.location, location);
  // Who has typed the correction for the order, too, goes there already.
  if (isMoved && (follows || !goes(corrected))) {
    const { latitude: lat, longitude: lng } = location ?? {};
    const point = lat && lng ? { lat, lng } : undefined;
    const { postalCode: pinCode = '', city = '', state: region = '' } = corrected;
    const deliveryAddress = {
      ...ordered,
      name,
      addressLines: lines,
      // The same house keeps its area, of which an address by prefecture may know less than the map.
      ...(point && { city, state: region, pinCode, location }),
    };
    // Only its point tells which store delivers to another house. Addresses by prefecture have none, and
    // name the house in their first four lines.
    const isWithinReach = point
      ? deliversTo(store, point, tenant)
      : haveEqualLines(formerLines.slice(0, 4), lines.slice(0, 4));
    const mayFollow = follows && isWithinReach && !isForCourier(ordered, tenant);
    if (!mayFollow || !(yield* moveBasket(deliveryAddress))) {
      yield put(setErrorCode(ORDER_KEEPS_ADDRESS));
      return;
    }
    const [flat, ...others] = tenant.enableAddressLocalisation ? ['', ...lines] : lines;
    const text = getPlaceText({ ...deliveryAddress, addressLines: others });
    next = {
      ...place,
      // What the map calls its parts, the flat among them, is still the former address.
      address_components: undefined,
      geometry: point ? { location: point } : place.geometry,
      place_id: corrected.PlaceId ?? place.place_id,
      // A flat has a line of its own, where "Change" looks for it.
      formatted_address: `${flat}\n${text}`.trim(),
      deliveryAddress,
    };
  }
  const { storesReducer: now }: RootState = yield select();
  // The member may have left meanwhile. The place can be another: where an answer was lost, it follows the basket.
  if (now.disposition !== disposition) return;
  const order = [{ disposition }, { store: now.store }, { fulfillment: now.fulfillment }] as const;
  yield put(storeScheduleOrderInfoInStore([...order, { geolocationResult: [next] }]));
  // By the name the checkout finds the note for the rider.
  yield call(saveDataToAsync, asyncStorageKeys.SELECTED_SAVED_STORE, name);
}
