/*
 * Describes the gift card requests as tables and makes both the watchers and the slices from them,
 * so one row decides what is sent and which state changes. A request action raises the row's
 * loading flag; its success or failure action lowers the flag and fills or empties the row's
 * field. Payment, balance and purchase use the payments table, the page content that of the CMS
 * requests. Every table has its own slice, and three slices add resets that put back a part of the
 * initial values.
 */
import endpoints from '@/api/endpoints';
import { isGone } from '@/api/worker';
import * as cms from '@/content/requests';
import type { GiftCardBalance, PaymentResponse, PurchaseStatus } from '@/records/payment';
import * as types from '@/store/actionTypes';

import {
  asMember,
  isDecline,
  isDone,
  type PaymentRequest,
  pick,
  sliceOf,
  watchersOf,
} from './table';

/**
 * Two independent groups share this slice, the transaction and the purchase status, and each has
 * its own reset below.
 */
const paymentState = {
  giftCardTransactionStatus: false,
  giftCardTransactionLoading: false,
  giftCardTransactionFail: false,
  giftCardPurchaseStatus: false,
  giftCardStatusloading: false,
  giftCardPurchaseStatResp: {} as PurchaseStatus,
};

/**
 * Both balance requests write `response` and `error`, so these hold the outcome of the latest
 * answer; loading and success have a separate flag for each request.
 */
const balanceState = {
  response: {} as GiftCardBalance,
  error: false,
  isGiftCardCheckLoading: false,
  balanceFetchSuccess: false,
  isGiftCardDetailsLoading: false,
  detailsFetchSuccess: false,
};

/**
 * There is no failure flag: a failed purchase shows as both flags down and the data back at `{}`.
 */
const purchaseState = {
  giftCardPurchaseData: {} as PaymentResponse,
  isPurchaseSuccess: false,
  isPurchaseLoading: false,
};

const contentState = {
  response: {} as { giftCardResp?: { items?: unknown[] } },
  error: false,
  isLoading: false,
};

/**
 * These names have to match the keys of `giftCardSlices`, or selectors would be typed for a slice
 * that has another name.
 */
declare module '@/store/types' {
  interface RootState {
    paymentsGiftCardReducer: typeof paymentState;
    createBalanceReducer: typeof balanceState;
    giftCardPurchaseReducer: typeof purchaseState;
    giftCardReducer: typeof contentState;
  }
}

const paymentRequests: PaymentRequest<typeof paymentState>[] = [
  {
    watcher: 'paymentUsingGiftCardSaga',
    types: [
      types.PAYMENT_USING_GIFTCARD,
      types.PAYMENT_USING_GIFTCARD_SUCCESS,
      types.PAYMENT_USING_GIFTCARD_FAILURE,
    ],
    endpoint: endpoints.paymentUsingGiftCard,
    headers: asMember,
    body: 'body',
    succeeds: isDone,
    handles: isDecline,
    loading: ['giftCardTransactionLoading'],
    succeeded: 'giftCardTransactionStatus',
    failed: 'giftCardTransactionFail',
  },
  {
    watcher: 'giftCardStatus',
    types: [
      types.GIFTCARD_PURCHASE_STATUS,
      types.GIFTCARD_PURCHASE_STATUS_SUCCESS,
      types.GIFTCARD_PURCHASE_STATUS_FAIL,
    ],
    endpoint: endpoints.giftCardPurchaseStatus,
    // The payload spells it `orderId`, the query `OrderId`; a missing id becomes an empty string.
    query: ({ payload }) => ({ OrderId: payload.orderId ?? '' }),
    handles: 'all',
    loading: ['giftCardStatusloading'],
    succeeded: 'giftCardPurchaseStatus',
    field: 'giftCardPurchaseStatResp',
  },
];

/** What is wrong with a number or PIN stands below the fields, not in the error pop-up. */
const isWrongCard = (status: number) => [400, 409, 422].includes(status);

const balanceRequests: PaymentRequest<typeof balanceState>[] = [
  {
    watcher: 'checkBalanceSaga',
    types: [types.CHECK_GIFTCARD_BALANCE, types.CHECKBALANCE_SUCCESS, types.CHECKBALANCE_API_ERROR],
    endpoint: endpoints.createCheckBalance,
    headers: asMember,
    body: 'body',
    handles: isWrongCard,
    // Tells a wrong card from other failures. A 422 gives true by its status alone; a 404 gives
    // whatever `isGone` finds in the status and response together.
    refusal: (response, status) => ({
      isWrongCard: isWrongCard(status) || isGone({ status, response }),
    }),
    loading: ['isGiftCardCheckLoading'],
    succeeded: 'balanceFetchSuccess',
    failed: 'error',
    field: 'response',
  },
  {
    watcher: 'getCardDetailsSaga',
    types: [
      types.GET_GIFTCARD_DETAILS,
      types.GET_GIFTCARD_DETAILS_SUCCESS,
      types.GET_GIFTCARD_DETAILS_FAILURE,
    ],
    endpoint: endpoints.getGiftCardDetails,
    body: 'body',
    loading: ['isGiftCardDetailsLoading'],
    succeeded: 'detailsFetchSuccess',
    failed: 'error',
    field: 'response',
  },
];

const purchaseRequests: PaymentRequest<typeof purchaseState>[] = [
  {
    watcher: 'purchaseGiftcardSaga',
    types: [
      types.GIFTCARD_PURCHASE,
      types.GIFTCARD_PURCHASE_SUCCESS,
      types.GIFTCARD_PURCHASE_FAILURE,
    ],
    endpoint: endpoints.giftCardPurchase,
    headers: asMember,
    body: 'body',
    loading: ['isPurchaseLoading'],
    succeeded: 'isPurchaseSuccess',
    field: 'giftCardPurchaseData',
  },
];

const contentRequests: cms.CmsRequest<typeof contentState>[] = [
  {
    watcher: 'GiftCardSaga',
    request: types.GET_GIFTCARD_CONTENT,
    success: types.GET_GIFTCARD_CONTENT_SUCCESS,
    failure: types.GET_GIFTCARD_CONTENT_ERROR,
    // Wraps the bare reply, because `contentState.response` keeps it under `giftCardResp`.
    keep: (giftCardResp) => ({ giftCardResp }),
    field: 'response',
    loading: 'isLoading',
  },
];

/**
 * A new row in a table is picked up here and in the slice by itself; a new table has to be added
 * in both places.
 */
export const giftCardWatchers = [
  ...watchersOf(paymentRequests),
  ...watchersOf(balanceRequests),
  ...watchersOf(purchaseRequests),
  ...cms.watchersOf(contentRequests),
];

export const giftCardSlices = {
  paymentsGiftCardReducer: sliceOf(paymentState, paymentRequests, {
    // Leaves the purchase status alone, which may still be on show or loading.
    [types.RESET_GIFT_CARD_TRANSACTION]: () =>
      pick(
        paymentState,
        'giftCardTransactionStatus',
        'giftCardTransactionLoading',
        'giftCardTransactionFail',
      ),
    [types.RESET_PURCHASE_STATUS]: () =>
      pick(
        paymentState,
        'giftCardPurchaseStatResp',
        'giftCardPurchaseStatus',
        'giftCardStatusloading',
      ),
  }),
  createBalanceReducer: sliceOf(balanceState, balanceRequests, {
    // Clears the balance check with its flags, but not the two flags of the details request.
    [types.CLEAR_GIFTCARD_BALANCE]: () =>
      pick(balanceState, 'response', 'error', 'isGiftCardCheckLoading', 'balanceFetchSuccess'),
    // Narrower than the clearing above: a check that is still running keeps its loading flag.
    [types.RESET_GIFTCARDBALANCE]: () => pick(balanceState, 'response', 'error'),
  }),
  giftCardPurchaseReducer: sliceOf(purchaseState, purchaseRequests, {
    // `isPurchaseLoading` is left out, so a purchase under way still counts as loading until its
    // answer comes.
    [types.RESET_PURCHASE]: () => pick(purchaseState, 'giftCardPurchaseData', 'isPurchaseSuccess'),
  }),
  giftCardReducer: cms.reducerOf(contentState, contentRequests),
};
