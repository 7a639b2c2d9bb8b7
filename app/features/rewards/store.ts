/*
 * Registers the rewards reducer and ties three request actions to the calls that carry them out:
 * the membership look-up, the donation and the transfer.
 */
import * as types from '@/store/actionTypes';
import { defineSubsystem, every } from '@/store/subsystem';

// Loaded from the start, because it forgets a member's nudges when they leave.
import './nudgeSession';
import {
  donateLoyalityCouponsCall,
  lookUpFailure,
  sendVoucherCouponCall,
  validateLoyalityUserCall,
} from './sagas';
import { loyalityReducer } from './slice';

export const rewardsSubsystem = defineSubsystem({
  name: 'missions',
  slices: { loyalityReducer },
  watchers: [
    every('validateLoyalityUserSaga', types.VALIDATE_LOYALITY_USER, validateLoyalityUserCall, {
      // Passes the action on with null as the first argument, whatever the watcher supplied there.
      failure: (_, action) => lookUpFailure(null, action),
    }),
    every('donateLoyalityCouponsSaga', types.DONATE_LOYALITY_COUPONS, donateLoyalityCouponsCall),
    every('sendVoucherCouponSaga', types.SEND_VOUCHER_COUPON, sendVoucherCouponCall),
  ],
});
