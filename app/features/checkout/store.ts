import { call } from 'redux-saga/effects';

import { asyncStorageKeys } from '@/config/appConstants';
import { RESET_CART_REDUCER } from '@/store/actionTypes';
import { defineSubsystem, every } from '@/store/subsystem';
import { saveDataToAsync } from '@/utils/device/storage';

/** The basket is gone, and with it the danger of paying for it twice. */
function* forgetPayment() {
  yield call(saveDataToAsync, asyncStorageKeys.ORDER_IN_PAYMENT, null);
}

export const checkoutSubsystem = defineSubsystem({
  name: 'checkout',
  watchers: [every('forgetPaymentSaga', RESET_CART_REDUCER, forgetPayment)],
});
