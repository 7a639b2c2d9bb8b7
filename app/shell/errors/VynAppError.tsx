/*
 * Turns the error code in the store into a pop-up with texts and a button. The code chooses the
 * texts, closing clears the code and the response from the store, and that in turn hides the
 * pop-up. When a start has failed, the caller passes `onRetry`, and the pop-up then appears even
 * without a stored code. Two effects report on the side: one the failed response, the other the
 * texts shown.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';

import { logEmbeddedErrorMessage } from '@/analytics/events/general';
import { TopWindow } from '@/components/modals/TopWindow';
import { nativeConfigHolder } from '@/config/reader';
import { restartApp } from '@/platform/appExit';
import {
  CartErrorCode,
  setApiError,
  setErrorCode,
  type ErrorCode as Code,
  ORDER_KEEPS_ADDRESS,
  UNCLEAR_OUTCOME,
  UNCLEAR_PAYMENT,
} from '@/store/errors';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import Utils from '@/utils/Utils';

import { startUpText } from '../startUp/builtInTexts';
import { CommonErrorComponent } from './CommonErrorComponent';
import { trackApiCrashLog } from './crashReports';
import { ErrorCode } from './errorCodes';
import { TranslateValue } from './translateValue';

/**
 * Finds an opening tag anywhere in the text, in upper or lower case, so 'Basket <body>is</body>
 * broken' counts as a page.
 */
const HTML_PAGE = /<(html|head|body)/i;

interface Texts {
  buttonText: string;
  header: string;
  description: string;
  /** It tells something that the app has found out itself, not that a request has failed. */
  isNews?: boolean;
}

/** The texts for a code: only a failure of the app itself calls for a restart. */
function checkErrorMethod(errorCode: Code, isConfigAvailable: boolean): Texts {
  // Comes before the check of the configuration, so a failure of the app keeps its restart text
  // even when no configuration has been loaded.
  if (errorCode === ErrorCode.Default) {
    return {
      buttonText: startUpText('restart'),
      header: startUpText('appCrashPopupHeader'),
      description: startUpText('appCrashPopupDescription'),
    };
  }
  // Without a configuration every remaining code gets the start-up texts, which come from
  // `startUpText` and not from `translate`.
  if (!isConfigAvailable) {
    return {
      buttonText: startUpText('tryAgain'),
      header: startUpText('startUpProblemHeader'),
      description: startUpText('startUpProblemDescription'),
    };
  }
  // Both codes share a header, but each has its own description, whose key is built from the code:
  // 'cartExpired' looks up 'cartExpiredDescription'. A new code here needs a text under such a
  // key.
  if (errorCode === CartErrorCode.Expired || errorCode === CartErrorCode.Renewed) {
    return {
      buttonText: TranslateValue.Close,
      header: translate('cartExpiredHeader'),
      description: translate(`${errorCode}Description`),
      isNews: true,
    };
  }
  if (errorCode === CartErrorCode.Closed) {
    return {
      buttonText: TranslateValue.Close,
      header: translate('cartStoreClosedHeader'),
      description: translate('cartStoreClosed'),
      isNews: true,
    };
  }
  if (errorCode === UNCLEAR_OUTCOME || errorCode === UNCLEAR_PAYMENT) {
    const isPayment = errorCode === UNCLEAR_PAYMENT;
    return {
      buttonText: TranslateValue.Close,
      header: translate('unclearOutcomeHeader'),
      description: translate(isPayment ? 'earlierPaymentUnknown' : 'unclearOutcomeDescription'),
      isNews: true,
    };
  }
  if (errorCode === ORDER_KEEPS_ADDRESS) {
    return {
      buttonText: TranslateValue.Close,
      header: translate('orderKeepsAddressHeader'),
      description: translate('orderKeepsAddressDescription'),
      isNews: true,
    };
  }
  // Everything else ends here, such as an HTTP status of 500 or 'appError'. `isNews` stays unset,
  // which lets testers see the message of the response instead.
  return {
    buttonText: TranslateValue.Close,
    header: TranslateValue.ApiFailurePopHeader,
    description: TranslateValue.ApiFailurePopupDescription,
  };
}

/** What the button does: closes the pop-up, and then restarts the app or its start if need be. */
function closeModel(dispatch: Dispatch, errorCode: Code, onRetry?: () => void) {
  // Returns the handler and does not run it. The store is cleared first, so the pop-up is gone
  // before a restart or a retry begins, and an error that the retry stores is not wiped out.
  return () => {
    dispatch(setErrorCode());
    dispatch(setApiError());
    if (errorCode === ErrorCode.Default) void restartApp();
    else onRetry?.();
  };
}

/**
 * The global error pop-up: shown while the error slice holds a code. A start that failed draws it
 * too, with the way to try again.
 */
export function VynAppError({ onRetry }: { onRetry?: () => void }) {
  const dispatch = useDispatch();
  const { errorCode, errorResponse } = useSelector((state: RootState) => state.errorReducer);
  // A stored code wins. `ConfigApiError` only fills in when there is a way to retry; with neither,
  // the result is undefined and nothing is drawn.
  const shownCode = errorCode || (onRetry && ErrorCode.ConfigApiError);
  const message = errorResponse?.message;

  // A given `onRetry` counts as a missing configuration, which selects the start-up texts with
  // their button to try again.
  const texts = checkErrorMethod(shownCode, nativeConfigHolder.isConfigAvailable && !onRetry);
  // The raw message replaces the description only for testers, and neither for news nor for a
  // failed start.
  const showsMessage = message && !texts.isNews && !onRetry && Utils.showDebugInfo();
  const description = showsMessage ? message : texts.description;

  // Depends on the response alone, so the full message is reported even where the customer sees
  // plain words. Drawing again with the same response object reports nothing more.
  useEffect(() => {
    if (errorResponse?.message) trackApiCrashLog(errorResponse);
  }, [errorResponse]);

  // Logs what is on display, and again only when the code or a text changes. A description that
  // holds an HTML page is left out.
  useEffect(() => {
    if (shownCode && !HTML_PAGE.test(description)) {
      logEmbeddedErrorMessage(texts.header, description);
    }
  }, [shownCode, texts.header, description]);

  // Must stay below the effects, because React needs the same hooks on every draw, with or without
  // an error.
  if (!shownCode) return null;
  const close = closeModel(dispatch, shownCode, onRetry);
  return (
    <TopWindow accessibilityLabel={texts.header} onRequestClose={close}>
      <CommonErrorComponent
        errorHeader={texts.header}
        errorDescription={description}
        buttonText={texts.buttonText}
        onButtonPress={close}
      />
    </TopWindow>
  );
}
