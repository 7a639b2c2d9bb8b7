import { call, cancelled, put } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import invokeApi, { type ApiResult } from '@/api/invokeApi';
import { shownNumber } from '@/components/inputs/phoneNumber';
import type { CustomerReply } from '@/records/profile';
import { store } from '@/store/handle';
import { selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';

import { AuthManager } from '../AuthManager';
import {
  getCustomerInfoError,
  getCustomerInfoSuccess,
  getUserInfoFromUserMiles,
  type getCustomerInfo,
  type UserData,
} from '../memberActions';
import { checkHttpErrors, RefusedRequest, refusesToken, reportUnexpected } from './form';

const MEMBERSHIP = 'MembershipId';

const tenantReducerSelector = ({ tenantReducer }: RootState) => ({
  tenantId: tenantReducer.tenantId,
  addLineIdInSignInAPI: tenantReducer.addLineIdInSignInAPI,
  loyaltyUserPostSignIn: tenantReducer.loyaltyUserPostSignIn,
});

/** What the back end is told about the member: the token's claims, or newer values. */
function requestBody(manager: AuthManager, userData: UserData, state: RootState) {
  const { payload } = manager.customerInfoRequestPayload;
  if (userData.attributes) return userData;
  const { basic = {} } = selectProfile(state);
  if (!userData.updateUserData || Object.keys(basic).length === 0) return payload;
  return {
    ...payload,
    phoneNumber: basic.phoneNumber || basic.phone || userData.phoneNumber,
    firstName: basic.firstName,
    lastName: basic.lastName,
    emailId: basic.email,
    attributes: {
      birthDay: basic.birthDay ?? null,
      birthYear: basic.birthYear ?? null,
      birthMonth: basic.birthMonth ?? null,
      postalCode: basic.postalCode ?? null,
    },
  };
}

/** Gives members of some countries a mileage account, if they have none. */
function* updateMemberShipId({ customer }: CustomerReply, isWanted = false) {
  const entry = customer?.basic?.additionalProperties?.find(({ key }) => key === MEMBERSHIP);
  if (isWanted && !entry?.value) yield put(getUserInfoFromUserMiles());
}

/**
 * The reply as the app knows members. Services may use the names of the update request, and write a telephone
 * number with the country's code: under the name of that request it stays as they have it.
 */
function inKnownWords(reply: CustomerReply): CustomerReply {
  const { basic } = reply.customer ?? {};
  if (!basic) return reply;
  const { email = basic.emailId, phone = basic.phoneNumber } = basic;
  const known = { ...basic, email, phone: phone && shownNumber(phone), phoneNumber: phone };
  return { ...reply, customer: { ...reply.customer, basic: known } };
}

/**
 * Whether a failure to load the customer's details ends the session. It does during a sign-in,
 * which needs them. Later it does only if the back end refuses the token.
 */
const endsSession = ({ isSignedIn }: AuthManager, error: unknown): boolean =>
  !isSignedIn || (error instanceof RefusedRequest && refusesToken(error.answer));

/** Tells the back end who signed in, and gets everything that it keeps about them. */
export function* fetchCustomerDetails({ userData = {} }: ReturnType<typeof getCustomerInfo>) {
  const manager = AuthManager.getInstance();
  const { session } = manager;
  try {
    if (!store) return;
    // The app may have been closed during a renewal, so there may be no token yet.
    if (!manager.customerId) yield call([manager, manager.checkAndGetAuthToken]);
    const state = store.getState();
    const tenant = tenantReducerSelector(state);
    const { customerId } = manager.customerInfoRequestPayload;
    const { lineId, loyaltyFlag } = manager;
    const body = {
      ...requestBody(manager, userData, state),
      loyaltyFlag,
      ...(tenant.addLineIdInSignInAPI && lineId ? { lineid: lineId } : {}),
    };
    const answer: ApiResult<CustomerReply> | undefined = yield call(
      invokeApi<CustomerReply>,
      endpointCatalogue.customerInformation,
      { queryProps: { customerId } },
      memberHeaders({ tenantId: tenant.tenantId, customerId }),
      body,
    );
    // The customer has changed meanwhile: the answer must not fill the new one's profile.
    if (session !== manager.session) return;

    // If the session has ended, a page says so, and no error pop-up is needed.
    const reply = inKnownWords(
      yield* checkHttpErrors(answer, manager.isSignedIn && refusesToken(answer)),
    );
    yield put(getCustomerInfoSuccess(reply));
    manager.updateBasketWithNewCustomer();
    void manager.updateRecentOrderWithNewCustomer();
    yield* updateMemberShipId(reply, tenant.loyaltyUserPostSignIn);
  } catch (error) {
    reportUnexpected(error);
    yield put(getCustomerInfoError());
    if (manager.shouldCallFailureFn && endsSession(manager, error)) manager.handleSignInFailure();
  } finally {
    // If a newer request has cancelled this one, the flag belongs to the newer one.
    const isCancelled: boolean = yield cancelled();
    if (!isCancelled) manager.shouldCallFailureFn = true;
  }
}
