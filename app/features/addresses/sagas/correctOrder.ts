import { call, put, select } from 'redux-saga/effects';

import { deliversTo } from '@/features/stores';
import type { DeliveryAddress, SavedAddress } from '@/records/place';
import { STORE_SCHEDULE_DATA, UPDATE_CART_WITH_STORE_AND_DISPOSITION } from '@/store/actionTypes';
import { answerTo, type Outcome } from '@/store/answerTo';
import { ORDER_KEEPS_ADDRESS, setErrorCode } from '@/store/errors';
import { store as appStore } from '@/store/handle';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getPlaceText } from '@/utils/places/addressTexts';

import type { AddressBody } from '../actions';
import { haveEqualLines } from '../rules/savedPlace';

const asOrdered = ({
  addressName,
  postalCode,
  ...body
}: AddressBody): Partial<DeliveryAddress> => ({
  name: addressName,
  addressLines: body.addressLines,
  city: body.city,
  state: body.state,
  pinCode: postalCode,
  ...(body.location && { location: body.location }),
});

/**
 * When a member corrects a saved address to which the order in hand goes, the order goes to the
 * corrected one. Where that is not possible, the basket stays as it is, and the customer is told.
 */
export function* correctOrder(before: SavedAddress | undefined, corrected: AddressBody) {
  const state: RootState = yield select();
  const basket = selectBasket(state);
  const { deliveryAddress: ordered, store, requestedDateTime } = basket ?? {};
  const isOrdered = basket?.service === 'delivery' && ordered && before;
  if (!isOrdered || !appStore || !haveEqualLines(ordered.addressLines, before.addressLines)) return;
  if (haveEqualLines(before.addressLines, corrected.addressLines)) return;

  const deliveryAddress = { ...ordered, ...asOrdered(corrected) };
  const { latitude: lat, longitude: lng } = corrected.location ?? {};
  const location = lat && lng ? { lat, lng } : undefined;
  const { store: chosenStore } = state.storesReducer;
  if (location && !deliversTo(chosenStore, location, state.tenantReducer)) {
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
  const formatted_address = getPlaceText(deliveryAddress);
  const place = { ...formerPlace, geometry, formatted_address, deliveryAddress };
  yield put({
    type: STORE_SCHEDULE_DATA,
    payload: [{ disposition }, { store: chosen }, { fulfillment }, { geolocationResult: [place] }],
  });
}
