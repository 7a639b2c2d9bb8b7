import { put } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { type Answer, type Call, request } from '@/api/worker';
import { getCustomerInfo } from '@/auth/surroundings';
import { setErrorCode } from '@/store/errors';
import { notifySuccess } from '@/store/callbacks';

import type { addNewAddress, AddressBookAnswer, deleteAddress } from '../actions';

/** What counts as no answer in the results of requests. */
const NO_ANSWER = 404;

/** A refusal that comes with a good status, or with none, must not look like a success. */
function statusOf({ status, isRefused }: Answer): number {
  const isDone = !isRefused && status >= 200 && status < 300;
  return isDone || status >= 400 ? status : NO_ANSWER;
}

/** Changes the address book, tells the caller how it went, and fetches the new list either way. */
function* change(call: Call, action: ReturnType<typeof addNewAddress | typeof deleteAddress>) {
  const { customerId, tenantId } = action.payload;
  const headers = memberHeaders(action.payload);
  const answer = yield* request({ ...call, headers, handles: 'all' }, action);
  const result: AddressBookAnswer = { status: statusOf(answer), response: answer.response };
  if (result.status >= 400) yield put(setErrorCode(result.status));
  notifySuccess(action, result);
  yield put(getCustomerInfo({ customerId, tenantId, updateUserData: true }));
}

export const saveNewAddress = (action: ReturnType<typeof addNewAddress>) => {
  const { customerId, data } = action.payload;
  const endpoint = endpointCatalogue.addCustomerAddress;
  return change({ endpoint, query: { customerId }, body: data }, action);
};

export const removeAddress = (action: ReturnType<typeof deleteAddress>) => {
  const { customerId, addressId } = action.payload;
  const endpoint = endpointCatalogue.removeAddress;
  return change({ endpoint, query: { customerId, addressId } }, action);
};
