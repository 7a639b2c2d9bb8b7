import { put, select } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { type Answer, type Call, request } from '@/api/worker';
import { getCustomerInfo } from '@/auth/surroundings';
import { setErrorCode } from '@/store/errors';
import { notifySuccess } from '@/store/callbacks';
import { selectProfile } from '@/store/selectors';

import type { addNewAddress, AddressBookAnswer, deleteAddress } from '../actions';
import { correctOrder } from './correctOrder';

/** What counts as no answer in the results of requests. */
const NO_ANSWER = 404;

/** A refusal that comes with a good status, or with none, must not look like a success. */
function statusOf({ status, isRefused }: Answer): number {
  const isDone = !isRefused && status >= 200 && status < 300;
  return isDone || status >= 400 ? status : NO_ANSWER;
}

type BookAction = ReturnType<typeof addNewAddress | typeof deleteAddress>;

/** Changes the address book, and tells the caller how it went. */
function* change(call: Call, action: BookAction) {
  const headers = memberHeaders(action.payload);
  const answer = yield* request({ ...call, headers, handles: 'all' }, action);
  const result: AddressBookAnswer = { status: statusOf(answer), response: answer.response };
  if (result.status >= 400) yield put(setErrorCode(result.status));
  notifySuccess(action, result);
  return result.status < 400;
}

/** The list comes with the profile. */
function* fetchList({ payload: { customerId, tenantId } }: BookAction) {
  yield put(getCustomerInfo({ customerId, tenantId, updateUserData: true }));
}

export function* saveNewAddress(action: ReturnType<typeof addNewAddress>) {
  const { customerId, data } = action.payload;
  const { savedAddresses = [] } = selectProfile(yield select()) ?? {};
  const before = savedAddresses.find(({ id }) => id === data.addressId);
  const endpoint = endpointCatalogue.addCustomerAddress;
  const isSaved = yield* change({ endpoint, query: { customerId }, body: data }, action);
  if (isSaved) yield* correctOrder(before, data);
  yield* fetchList(action);
}

export function* removeAddress(action: ReturnType<typeof deleteAddress>) {
  const { customerId, addressId } = action.payload;
  const endpoint = endpointCatalogue.removeAddress;
  yield* change({ endpoint, query: { customerId, addressId } }, action);
  yield* fetchList(action);
}
