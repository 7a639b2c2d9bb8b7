import { call, cancelled, put } from 'redux-saga/effects';

import { memberHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import invokeApi, { type ApiResult } from '@/api/invokeApi';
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
} from '../surroundings';
import { checkHttpErrors, RefusedRequest, reportUnexpected } from './form';

const MEMBERSHIP = 'MembershipId';

const tenantReducerSelector = ({ tenantReducer }: RootState) => ({
  tenantId: tenantReducer.tenantId,
  addLineIdInSignInAPI: tenantReducer.addLineIdInSignInAPI,
  loyaltyUserPostSignIn: tenantReducer.loyaltyUserPostSignIn,
});

/** What the back end is to know about the member: the claims, or what is newer than they are. */
function requestBody(manager: AuthManager, userData: UserData, state: RootState) {
  const { payload } = manager.customerInfoRequestPayload;
  if (userData.attributes) return userData;
  const { basic = {} } = selectProfile(state);
  if (!userData.updateUserData || Object.keys(basic).length === 0) return payload;
  return {
    ...payload,
    phoneNumber: basic.phone || userData.phoneNumber,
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

/** Members of some countries get an account of the mileage programme unless they have one. */
function* updateMemberShipId({ customer }: CustomerReply, isWanted = false) {
  const entry = customer?.basic?.additionalProperties?.find(({ key }) => key === MEMBERSHIP);
  if (isWanted && !entry?.value) yield put(getUserInfoFromUserMiles());
}

const isRefusal = (answer?: ApiResult): boolean => answer?.status === 401 || answer?.status === 403;

/**
 * A sign-in is complete only with the customer's details. Later on a request that gets lost leaves
 * the member signed in; one that the back end refuses to this token does not.
 */
const endsSession = ({ isSignedIn }: AuthManager, error: unknown): boolean =>
  !isSignedIn || (error instanceof RefusedRequest && isRefusal(error.answer));

/** Tells the back end who signed in, and gets everything that it keeps about them. */
export function* fetchCustomerDetails({ userData = {} }: ReturnType<typeof getCustomerInfo>) {
  const manager = AuthManager.getInstance();
  const { session } = manager;
  try {
    if (!store) return;
    // The app may have been ended in the middle of a renewal.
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
    // The answer must not fill the profile of somebody who is gone.
    if (session !== manager.session) return;

    // The page that tells of the end of a session needs no pop-up over it.
    const reply = yield* checkHttpErrors(answer, manager.isSignedIn && isRefusal(answer));
    yield put(getCustomerInfoSuccess(reply));
    manager.updateBasketWithNewCustomer();
    void manager.updateRecentOrderWithNewCustomer();
    yield* updateMemberShipId(reply, tenant.loyaltyUserPostSignIn);
  } catch (error) {
    reportUnexpected(error);
    yield put(getCustomerInfoError());
    if (manager.shouldCallFailureFn && endsSession(manager, error)) manager.handleSignInFailure();
  } finally {
    // The request that cancelled this one may have come with the flag turned off.
    const isCancelled: boolean = yield cancelled();
    if (!isCancelled) manager.shouldCallFailureFn = true;
  }
}
