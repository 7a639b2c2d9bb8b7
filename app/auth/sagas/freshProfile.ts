import { put, race, select, take } from 'redux-saga/effects';

import {
  FETCH_CUSTOMER_DETAILS_ERROR,
  FETCH_CUSTOMER_DETAILS_SUCCESS,
  RESET_CUSTOMER_INFO,
} from '@/store/actionTypes';
import { selectProfile } from '@/store/selectors';

import { getCustomerInfo, type UserData } from '../memberActions';

/** The member's record as the back end has it now; undefined when it cannot be had. */
export function* freshProfile(userData: UserData = {}) {
  yield put(getCustomerInfo({ ...userData, updateUserData: true }));
  const { answered }: { answered?: unknown } = yield race({
    answered: take(FETCH_CUSTOMER_DETAILS_SUCCESS),
    failed: take([FETCH_CUSTOMER_DETAILS_ERROR, RESET_CUSTOMER_INFO]),
  });
  return answered ? selectProfile(yield select()) : undefined;
}
