/*
 * Joins the reducers and watchers of payments into one subsystem. Loading the module also
 * registers `withoutGift` for the stored gift cards, so importing it has an effect of its own.
 * Request tables become watchers through `watchersOf`; the other lists arrive ready made.
 */
import { registerPaymentNotes } from '@/auth/paymentNotes';
import { asyncStorageKeys } from '@/config/appConstants';
import { defineSubsystem } from '@/store/subsystem';

import { withoutGift } from './giftCards/kept';
import { adyenPaymentReducer, braintreePaymentReducer, dropInWatchers } from './requests/dropIns';
import { giftCardSlices, giftCardWatchers } from './requests/giftCards';
import { indiaPolls } from './requests/india';
import {
  microAppPaymentReducer,
  miniAppWatchers,
  paymentsGoogleSpotReducer,
} from './requests/miniApps';
import { paymentRequests, paymentsReducer } from './requests/paymentsReducer';
import { watchersOf } from './requests/table';
import { paymentsContentReducer, tendersWatchers } from './tenders/request';

registerPaymentNotes(asyncStorageKeys.GIFT_CARDS_IN_PAYMENT, withoutGift);

/**
 * The keys of `slices` are the names under which readers find the state, as `useTenders` does with
 * `state.paymentsContentReducer`, so a key cannot be renamed here alone.
 */
export const paymentsSubsystem = defineSubsystem({
  name: 'payments',
  slices: {
    paymentsReducer,
    paymentsContentReducer,
    braintreePaymentReducer,
    adyenPaymentReducer,
    paymentsGoogleSpotReducer,
    microAppPaymentReducer,
    ...giftCardSlices,
  },
  watchers: [
    ...watchersOf(paymentRequests),
    ...indiaPolls,
    ...tendersWatchers,
    ...dropInWatchers,
    ...giftCardWatchers,
    ...miniAppWatchers,
  ],
});
