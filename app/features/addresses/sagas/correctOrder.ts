import { call, put, select } from 'redux-saga/effects';

import { asyncStorageKeys } from '@/config/appConstants';
import { deliversTo, updateOrderContext } from '@/features/stores';
import type { DeliveryAddress, SavedAddress } from '@/records/place';
import { RESET_CART_REDUCER, UPDATE_CART_WITH_STORE_AND_DISPOSITION } from '@/store/actionTypes';
import { answerTo, type Outcome } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS, setErrorCode } from '@/store/errors';
import { store as appStore } from '@/store/handle';
import { selectBasket, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { saveDataToAsync } from '@/utils/device/storage';
import { readPoint } from '@/utils/places/geohash';

import type { AddressBody } from '../actions';
import { correctedPlace, isOtherDoor, isSameHouse } from '../rules/correctedPlace';
import { isForCourier } from '../rules/prefectureAddress';
import { type Door, goesTo } from '../rules/savedPlace';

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
  if (moved.ok && !moved.response?.errorCode) return true;
  const { cartReducer }: RootState = yield select();
  if (cartReducer.cartData.foodLines?.length !== 0) return false;
  // A closed store lets none be moved. An empty one can go: the first dish makes another.
  yield put({ type: RESET_CART_REDUCER });
  return true;
}

/**
 * When a member corrects a saved address to which the order in hand goes, the order goes to the corrected one.
 * Where that is not possible it stays as it is, and the customer is told.
 */
export function* correctOrder(before: SavedAddress | undefined, corrected: AddressBody) {
  const state: RootState = yield select();
  const { tenantReducer: tenant, storesReducer: order } = state;
  const place = order.geolocationResult?.[0];
  const ordered = place?.deliveryAddress;
  if (!before || !ordered || order.disposition !== 'delivery') return;
  const { addressName: name, location } = corrected;
  const { savedAddresses = [] } = selectProfile(state) ?? {};
  const picked = [before, ...savedAddresses].find(
    (saved) => saved.name && saved.name === ordered.name,
  );
  const isPicked = picked?.id === before.id;
  const goes = (saved: Door) => goesTo(place, order.additionalAddress, saved, tenant);
  // An entry that had no point lies where the correction puts it.
  const former = readPoint(before.location)?.latitude ? before : { ...before, location };
  const follows = (isPicked || !picked) && goes(former);
  if (!follows && !isPicked) return;

  const renamed = { ...place, deliveryAddress: { ...ordered, name } };
  // Who has typed the correction for the order, too, goes there already.
  const isMoved = isOtherDoor(before, corrected, tenant) && (follows || !goes(corrected));
  const next = isMoved ? correctedPlace(renamed, corrected, tenant) : renamed;
  if (isMoved) {
    const { latitude: lat, longitude: lng } = location ?? {};
    // Only its point tells which store delivers to another house.
    const isWithinReach =
      lat && lng
        ? deliversTo(order.store, { lat, lng }, tenant)
        : isSameHouse(before, corrected, tenant);
    const mayFollow = follows && isWithinReach && !isForCourier(ordered, tenant);
    if (!mayFollow || !(yield* moveBasket(next.deliveryAddress))) {
      yield put(setErrorCode(ORDER_KEEPS_ADDRESS));
      return;
    }
  }
  const { storesReducer: now }: RootState = yield select();
  // The member may have signed out meanwhile. Another place says nothing: after a lost answer it is read from the
  // basket.
  if (now.disposition !== 'delivery') return;
  yield put(updateOrderContext({ ...now, geolocationResult: [next] }));
  // By the name the checkout finds the note for the rider.
  yield call(saveDataToAsync, asyncStorageKeys.SELECTED_SAVED_STORE, name);
}
