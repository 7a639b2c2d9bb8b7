/*
 * Sends the member's changes to the ordering service and reports the outcome through actions and
 * callbacks. The update and the deletion each put their result into the store before anybody is
 * called back or signed out. Preferences go through `sendOnce`, with a way to look up in a fresh
 * profile whether they were saved. `readAgain` belongs to the reducer's `outdated`: while changes
 * are listed there, it asks for the profile again.
 */
import { delay, put, race, select, take } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { type Answer, apiWorker, is200, request } from '@/api/worker';
import { AuthManager } from '@/auth/AuthManager';
import { type deleteCustomerAccount as askDeletion, getCustomerInfo } from '@/auth/memberActions';
import { freshProfile } from '@/auth/sagas/freshProfile';
import { asyncStorageKeys } from '@/config/appConstants';
import * as types from '@/store/actionTypes';
import { notify, notifyError, notifySuccess } from '@/store/callbacks';
import { READ_LAG_MS } from '@/store/lateReads';
import { selectProfile } from '@/store/selectors';
import { isRefusal, sendOnce } from '@/utils/device/sendOnce';

import * as actions from './actions';

/**
 * Takes the place of the service's answer when a look at the profile shows that the change is
 * there.
 */
const SAVED: Answer = { status: 200, response: {}, isRefused: false };

const isTaken = ({ status, isRefused }: Answer) => status < 400 && !isRefused;

/**
 * The two callbacks differ by one capital letter: `errorCallBack` in the payload is for a
 * rejection and gets nothing, while `errorCallback` on the action gets the status of any failure.
 */
type Update = ReturnType<typeof actions.updateCustomerInfo> & {
  errorCallback?: (status: number) => void;
};

/**
 * An older version kept the member's number only as people of the country write it, which the service takes
 * for another one. So such a profile is read again first.
 */
function* withStoredNumber(body: Update['payload']['body']) {
  const { basic = {} } = selectProfile(yield select());
  // Without a stored `phone` there is nothing to compare with, so the number counts as changed and
  // goes out as typed.
  const isUnchanged = Boolean(basic.phone) && body.phoneNumber === basic.phone;
  if (!isUnchanged || basic.phoneNumber !== undefined) return body;
  // If the fresh profile brings no number either, the body is sent as it is.
  const phoneNumber = (yield* freshProfile())?.basic.phoneNumber;
  return phoneNumber ? { ...body, phoneNumber } : body;
}

export function* updateCustomerInformation(action: Update) {
  const { customerId, errorCallBack } = action.payload;
  const body = yield* withStoredNumber(action.payload.body);
  // Also given to the request as `handles`, so that a 400 is left to this saga and raises no
  // general error.
  const isRejection = (status: number) => status === 400 && Boolean(body.isMeridi);
  const answer = yield* request(
    {
      endpoint: endpointCatalogue.updateAccount,
      query: { customerId },
      headers: memberHeaders(action.payload),
      body,
      handles: isRejection,
    },
    action,
  );
  if (is200(answer)) {
    // Such a request only has a code sent to the new number: nothing is saved yet.
    const asksForCode = body.isMeridi && body.otpValidationRequired && body.otp === '';
    // Without a response the reducer only ends the loading and keeps the old profile. The callback
    // below still gets the body, also when only a code was sent.
    yield put({
      type: types.UPDATE_CUSTOMER_INFO_SUCCESS,
      response: asksForCode ? undefined : body,
    });
    notifySuccess(action, body);
    return;
  }
  yield put({ type: types.UPDATE_CUSTOMER_INFO_ERROR });
  if (isRejection(answer.status)) notify(errorCallBack);
  // A rejection reaches this callback too, after its own one.
  notify(action.errorCallback as (status: unknown) => void, answer.status);
}

export function* deleteCustomerAccount(action: ReturnType<typeof askDeletion>) {
  const manager = AuthManager.getInstance();
  // The id comes from the manager, and being spread last in the headers it wins over one in the
  // payload.
  const { customerId } = manager;
  const answer = yield* request(
    {
      endpoint: endpointCatalogue.deleteAccount,
      query: { customerId },
      headers: memberHeaders({ ...action.payload, customerId }),
    },
    action,
  );
  if (is200(answer)) {
    // Has to come before the logout: it sets `accountDeleted`, by which the sign-out that follows
    // can be told from an ordinary one.
    yield put({ type: types.DELETE_CUSTOMER_ACCOUNT_SUCCESS });
    manager.logout();
    return;
  }
  yield put({ type: types.DELETE_CUSTOMER_ACCOUNT_ERROR });
  // From 400 on, the error pop-up has told the customer.
  if (answer.status < 400) notifyError(action);
}

export const addMarketingPreference = apiWorker<ReturnType<typeof actions.marketingPreference>>({
  endpoint: endpointCatalogue.marketingPreference,
  query: ({ payload }) => ({ customerId: payload.customerId }),
  headers: ({ payload }) => memberHeaders(payload),
  body: ({ payload }) => payload.body,
  ask: (change, action) =>
    sendOnce<unknown>(change, action, {
      key: asyncStorageKeys.MEMBER_CHANGE_ON_ITS_WAY,
      // Taken or refused, the matter is settled. Other answers leave open whether the change was
      // saved, which `look` can find out.
      isDecided: (answer) => isTaken(answer) || isRefusal(answer),
      *look() {
        const { marketingPreferences } = action.payload.body;
        const profile = yield* freshProfile();
        const stored = profile?.basic?.marketingPreferences ?? [];
        // The order does not matter: "b, a" equals "a, b". The lists are copied first because
        // `sort` works in place and would change the store's own array.
        const isSaved = [...stored].sort().join() === [...marketingPreferences].sort().join();
        // `profile &&` matters when all preferences are switched off: a missing profile also
        // yields an empty list, and would pass for saved.
        return { answer: SAVED, isDone: profile && isSaved };
      },
    }),
  succeeds: isTaken,
  // The change is stored before the profile is asked for, so the reducer can already recognise a
  // read that lacks it.
  success: (_, { payload: { body, ...member } }) => [
    { type: types.MARKETING_PREFERENCE_SUCCESS, response: body },
    getCustomerInfo({ ...member, updateUserData: true }),
  ],
  failure: types.MARKETING_PREFERENCE_FAILURE,
});

/** Reads the profile again, later each time, as long as it lacks what was just saved. */
export function* readAgain() {
  const { outdated = {} } = selectProfile(yield select());
  const changes = Object.values(outdated).map(({ since }) => since);
  if (changes.length === 0) return;
  // Waits as long as the newest change is old, but at least `READ_LAG_MS`. If that change was made
  // 20 seconds ago and the minimum is shorter, the next read comes after another 20, so the gaps
  // roughly double.
  const { isTime }: { isTime?: true } = yield race({
    isTime: delay(Math.max(READ_LAG_MS, Date.now() - Math.max(...changes))),
    hasLeft: take(types.RESET_CUSTOMER_INFO),
  });
  // `delay` yields true when it wins; after a sign-out `isTime` is undefined and nothing is read.
  if (isTime) yield put(getCustomerInfo({ updateUserData: true }));
}

/** Nothing waits for this request, and a failure is not shown. */
export function* updateExternalCustomerId(
  action: ReturnType<typeof actions.updateExternalCustomerId>,
) {
  const { customerId, externalCustomerId } = action.payload;
  yield* request(
    {
      endpoint: endpointCatalogue.updateExternalCustomerId,
      query: { customerId, ...(externalCustomerId && { externalCustomerId }) },
      headers: memberHeaders(action.payload),
      handles: 'all',
    },
    action,
  );
}
