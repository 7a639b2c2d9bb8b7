/*
 * Declares the profile part of the store: one reducer slice, and five watchers that tie action
 * types to the sagas doing the work.
 */
import * as types from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { profileReducer } from './profileSlice';
import * as sagas from './sagas';

/**
 * Only the first two watchers name a failure action. The last one listens for
 * FETCH_CUSTOMER_DETAILS_SUCCESS, so readAgain runs in answer to a result and not to a request.
 */
export const profileSubsystem = defineSubsystem({
  name: 'profile',
  slices: { profileReducer },
  watchers: [
    latest('updateCustomerInfoSaga', types.UPDATE_CUSTOMER_INFO, sagas.updateCustomerInformation, {
      failure: types.UPDATE_CUSTOMER_INFO_ERROR,
    }),
    latest(
      'deleteCustomerAccountSaga',
      types.DELETE_CUSTOMER_ACCOUNT,
      sagas.deleteCustomerAccount,
      {
        failure: types.DELETE_CUSTOMER_ACCOUNT_ERROR,
      },
    ),
    latest('marketingPreferenceSaga', types.MARKETING_PREFERENCE, sagas.addMarketingPreference),
    latest(
      'updateExternalCustomerIdSaga',
      types.UPDATE_EXTERNAL_CUSTOMER_ID,
      sagas.updateExternalCustomerId,
    ),
    latest('readProfileAgainSaga', types.FETCH_CUSTOMER_DETAILS_SUCCESS, sagas.readAgain),
  ],
});
