import { API_ERROR, ERROR_CODE, ERRORPOPUP_NAVIGATION_TO_BACK } from '@/store/actionTypes';

/** The last failed request, as the HTTP client records it. Every field is a text. */
export interface ApiErrorRecord {
  method?: string;
  url?: string;
  correlationRequestId?: string;
  correlationSessionId?: string;
  errorCode?: string;
  message?: string;
  response?: string;
  stack?: string;
}

/**
 * The cart has changed while the customer was away, or waits for a store that takes orders. The error pop-up
 * has texts for each code.
 */
export const CartErrorCode = {
  Expired: 'cartExpired',
  Renewed: 'cartRenewed',
  Closed: 'cartStoreClosed',
} as const;

/** A request broke off: the back end may have made the change. The next press checks that first. */
export const UNCLEAR_OUTCOME = 'unclearOutcome';

/** It is unknown whether an order has been paid. Until it is known, its basket can't be changed. */
export const UNCLEAR_PAYMENT = 'unclearPayment';

/** A saved address was corrected, but an order on its way there keeps the old one. */
export const ORDER_KEEPS_ADDRESS = 'orderKeepsAddress';

/** An HTTP status, a `CartErrorCode`, one of the names above, "JSErrorMessage", "appError" or "configAPIErrorMessage". */
export type ErrorCode = number | string | null | undefined;

interface ErrorState {
  /** While set, the error pop-up lies over every screen. */
  errorCode?: ErrorCode;
  errorResponse?: ApiErrorRecord;
  isPreStoreFromGoBack: boolean;
}

declare module '@/store/types' {
  interface RootState {
    errorReducer: ErrorState;
  }
}

/** Raises the error pop-up; without a code it closes it. Clears the record of the last failure. */
export const setErrorCode = (errorCode?: ErrorCode) => ({ type: ERROR_CODE, errorCode });

/** Keeps the record of a failed request; without one it clears it. */
export const setApiError = (payload?: ApiErrorRecord) => ({ type: API_ERROR, payload });

/** @public */
export const setOnFromGoBackScreen = (isFromGoBack: boolean) => ({
  type: ERRORPOPUP_NAVIGATION_TO_BACK,
  isFromGoBack,
});

type ErrorAction =
  | ReturnType<typeof setErrorCode>
  | ReturnType<typeof setApiError>
  | ReturnType<typeof setOnFromGoBackScreen>;

const initialState: ErrorState = { isPreStoreFromGoBack: false };

export function errorReducer(state = initialState, action: ErrorAction): ErrorState {
  switch (action.type) {
    case ERROR_CODE:
      return { ...state, errorCode: action.errorCode, errorResponse: undefined };
    case API_ERROR:
      return { ...state, errorResponse: action.payload };
    case ERRORPOPUP_NAVIGATION_TO_BACK:
      return { ...state, isPreStoreFromGoBack: action.isFromGoBack };
    default:
      return state;
  }
}
