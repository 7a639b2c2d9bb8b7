/*
 * Saves and deletes a customer's addresses. Both sagas hand their request to `change`, together
 * with a test that tells from the address book whether the change is there. `change` sends it
 * through `sendOnce`, which can look into a fresh profile when the answer leaves the outcome open,
 * and then updates the store and tells the caller. Afterwards the profile is fetched again,
 * whether the change succeeded or not.
 */
import { put, select } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import type { Answer, Call } from '@/api/worker';
import { freshProfile } from '@/auth/sagas/freshProfile';
import { getCustomerInfo, type MemberChange, memberListChanged } from '@/auth/memberActions';
import { asyncStorageKeys } from '@/config/appConstants';
import type { SavedAddress } from '@/records/place';
import { setErrorCode } from '@/store/errors';
import { notifySuccess } from '@/store/callbacks';
import { selectProfile } from '@/store/selectors';
import { isRefusal, sendOnce } from '@/utils/device/sendOnce';
import { hasPinMoved } from '@/utils/places/sameAddress';

import type { AddressBody, addNewAddress, AddressBookAnswer, deleteAddress } from '../actions';
import { haveEqualLines } from '../rules/savedPlace';
import { correctOrder } from './correctOrder';

/** What counts as no answer in the results of requests. */
const NO_ANSWER = 404;

/** A refusal that comes with a good status, or with none, must not look like a success. */
function statusOf({ status, isRefused }: Answer): number {
  // A 200 that is marked as refused becomes 404, and so does a status below 200 or in the 300s; a
  // 409 stays 409.
  const isDone = !isRefused && status >= 200 && status < 300;
  return isDone || status >= 400 ? status : NO_ANSWER;
}

type BookAction = ReturnType<typeof addNewAddress | typeof deleteAddress>;

/**
 * `change` recognises this object by identity, so it has to be passed on as it is: a copy would
 * make the list change be applied a second time.
 */
const SAVED: Answer = { status: 200, response: {}, isRefused: false };

/** Changes the address book, and tells the caller how it went. */
function* change(
  call: Call,
  action: BookAction,
  changed: Omit<MemberChange, 'list'>,
  isDone: (book: SavedAddress[]) => boolean,
) {
  const headers = memberHeaders(action.payload);
  const { customerId, tenantId } = action.payload;
  const answer = yield* sendOnce<unknown>({ ...call, headers, handles: 'all' }, action, {
    key: asyncStorageKeys.MEMBER_CHANGE_ON_ITS_WAY,
    // A success or a clear refusal settles the matter. After anything else the change may or may
    // not have been stored, which `look` finds out.
    isDecided: (given) => statusOf(given) < 400 || isRefusal(given),
    *look() {
      const profile = yield* freshProfile({ customerId, tenantId });
      // Without a profile nothing is proved, so the change does not count as done.
      return { answer: SAVED, isDone: profile && isDone(profile.savedAddresses ?? []) };
    },
  });
  const result: AddressBookAnswer = { status: statusOf(answer), response: answer.response };
  if (result.status >= 400 && answer.response) yield put(setErrorCode(result.status));
  // `SAVED` was read from the profile, whose list has the change already.
  if (result.status < 400 && answer !== SAVED) {
    // The list in the store is changed at once, without waiting for the profile that is fetched
    // afterwards.
    yield put(memberListChanged({ list: 'savedAddresses', ...changed }));
  }
  // Called for failures too: the caller has to read `status` to know which it was.
  notifySuccess(action, result);
  return result.status < 400;
}

/** The list comes with the profile. */
function* fetchList({ payload: { customerId, tenantId } }: BookAction) {
  yield put(getCustomerInfo({ customerId, tenantId, updateUserData: true }));
}

/**
 * A field that was not sent cannot have been lost, so it counts as kept.
 */
const isKept = (sent?: string, kept?: string | null) => sent === undefined || sent === (kept ?? '');

/** Whether an address that was changed has all that was sent. */
const holdsChange = (saved: SavedAddress, sent: AddressBody) =>
  saved.id === sent.addressId &&
  (!sent.location || Boolean(saved.location)) &&
  !hasPinMoved(saved.location, sent.location) &&
  isKept(sent.deliveryInstructions, saved.deliveryInstructions) &&
  isKept(sent.deliveryOptions, saved.deliveryOptions);

const holds = (book: SavedAddress[], sent: AddressBody) =>
  book.some(
    (saved) =>
      saved.name === sent.addressName &&
      haveEqualLines(saved.addressLines, sent.addressLines) &&
      // Services round the points of new addresses.
      (!sent.addressId || holdsChange(saved, sent)),
  );

const asSaved = ({ addressId, addressName, postalCode, PlaceId, ...address }: AddressBody) => ({
  ...address,
  ...(addressId && { id: addressId }),
  name: addressName,
  pinCode: postalCode ?? '',
  placeId: PlaceId,
});

/**
 * The old version of the address is looked up before `change`, which may replace it in the store,
 * because `correctOrder` needs it afterwards. The check on `id` keeps a saved entry without one
 * from matching a new address, where both would be undefined.
 */
export function* saveNewAddress(action: ReturnType<typeof addNewAddress>) {
  const { customerId, data } = action.payload;
  const { savedAddresses = [] } = selectProfile(yield select()) ?? {};
  const before = savedAddresses.find(({ id }) => id && id === data.addressId);
  const endpoint = endpointCatalogue.addCustomerAddress;
  const isSaved = yield* change(
    { endpoint, query: { customerId }, body: data },
    action,
    { entry: asSaved(data) },
    (book) => holds(book, data),
  );
  if (isSaved) yield* correctOrder(before, data);
  yield* fetchList(action);
}

/**
 * The address is gone when no entry has its id. An empty book passes that test for any id, so a
 * missing id is ruled out first; otherwise deleting nothing could be reported as done.
 */
export function* removeAddress(action: ReturnType<typeof deleteAddress>) {
  const { customerId, addressId } = action.payload;
  const endpoint = endpointCatalogue.removeAddress;
  yield* change(
    { endpoint, query: { customerId, addressId } },
    action,
    { gone: addressId },
    (book) => Boolean(addressId) && book.every(({ id }) => id !== addressId),
  );
  yield* fetchList(action);
}
