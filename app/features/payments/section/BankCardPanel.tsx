/*
 * Shows the bank's card fields in a web page and turns them into a token for the order. First the
 * public key is fetched, then the page is built with it, and the page reports its height once its
 * fields are there. Only then does the panel pass requestToken to its parent through onChange. A
 * token request runs a script in the page, and the answer comes back later as a message.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { RetryNotice } from '@/components/messages/RetryNotice';
import { replayPrivacy } from '@/components/sessionReplay';
import { WEBVIEW_ACTIONS } from '@/config/appConstants';
import { config } from '@/config/reader';
import { paymentWords } from '@/config/sharedConstants/paymentWords';
import { parseMessage } from '@/platform/paymentKits/testSheet';
import { isWebAddress, WebPage, type WebPageHandle } from '@/platform/webPage';
import type { KbankConfiguration } from '@/records/payment';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { getLanguage, translate } from '@/utils/language/translation';

import { getKbankConfiguration } from '../actions';
import { getCreditCardKbankHtml, SCRIPT_MISSING } from '../pages/bankCardPage';
import type { CardToken } from '../rules/way';
import { ask, caller } from '../stateAccess';
import { Waiting } from './frame';
import type { PanelProps } from './panels';

/**
 * How long requestToken waits for the page's answer before it rejects: 30 seconds.
 */
const TOKEN_WAIT_MS = 30_000;
/** Kept free until the fields have loaded, so that the rows below do not move under a finger. */
const USUAL_HEIGHT = 315;
/**
 * Added for a member, so the space kept free is 315 + 34 = 349 instead of 315.
 */
const REMEMBER_CARD_HEIGHT = 34;

/** The Thai bank's own card fields. */
export function BankCardPanel({ orderId, onChange }: PanelProps) {
  const loggedIn = useSelector(selectIsLoggedIn);
  const dataCurrency = useTenantValue('currencyShortName', '');
  const [dataApikey, setKey] = useState<string>();
  const [hasFailed, setFailed] = useState(false);
  const [height, setHeight] = useState(0);
  const page = useRef<WebPageHandle>(null);
  // Links the two halves of a token request: requestToken stores the resolver here and hear calls
  // it when the message arrives.
  const waiting = useRef<(token: CardToken) => void>(undefined);
  const kBankScriptUrl = config('KBANK_CC_PAYMENTS_SCRIPT_URL');

  const load = () => {
    const data = { orderId, tenderType: paymentWords.creditCard };
    return ask<KbankConfiguration>(getKbankConfiguration({ ...caller(), data })).then((answer) => {
      // Without a proper script address the key is of no use, so both cases end in the same retry
      // notice.
      const key =
        answer.ok && isWebAddress(kBankScriptUrl) ? answer.response?.publicTokenApiKey : undefined;
      setKey(key);
      setFailed(!key);
    });
  };
  // Loads once on mount. The void keeps the promise from being returned to React, which would take
  // a returned value for a cleanup function.
  const open = useEffectEvent(() => void load());
  useEffect(() => void open(), []);

  const requestToken = () =>
    new Promise<CardToken>((resolve, reject) => {
      // Also covers the case that no page is mounted: the script call is then skipped and nothing
      // would ever settle the promise.
      const timer = setTimeout(
        () => reject(new Error('The card page gave no token')),
        TOKEN_WAIT_MS,
      );
      // A token that arrives after the timeout changes nothing, as the promise is already
      // rejected.
      waiting.current = (token) => {
        clearTimeout(timer);
        resolve(token);
      };
      page.current?.runScript('placeOrderClick()');
    });

  const hear = (text: string) => {
    const { action, content } = parseMessage<{ action?: string; content?: unknown }>(text) ?? {};
    // The retry notice replaces the page, so a successful load afterwards mounts a fresh one.
    if (action === SCRIPT_MISSING) setFailed(true);
    if (action === WEBVIEW_ACTIONS.paymentToken) {
      const { token, saveCard } = (content ?? {}) as CardToken;
      // Only these two fields are passed on, whatever else the message holds.
      waiting.current?.({ token, saveCard });
    }
    if (action === WEBVIEW_ACTIONS.dynamicHeight) {
      // The first height shows that the fields are there, so this is the moment to offer
      // requestToken. Later heights only resize the panel.
      if (!height) onChange({ requestToken });
      // A reported height of 400 gives 408.
      setHeight(Number(content) + 8);
    }
  };

  if (hasFailed)
    return (
      <RetryNotice
        text={translate('paymentPartNotLoaded')}
        onRetry={load}
        testID="btn-retryCardPage"
      />
    );
  // Used only until the page has reported a height. Until then the page itself is drawn 1 high
  // under the waiting sign, because it has to be mounted to load and measure itself.
  const usualHeight = USUAL_HEIGHT + (loggedIn ? REMEMBER_CARD_HEIGHT : 0);
  // Keeps the language without its region: "en-GB" becomes "en".
  const dataLang = getLanguage().split('-')[0];
  return (
    <View
      style={!height && [styles.expected, { height: usualHeight }]}
      {...replayPrivacy('fs-exclude')}
    >
      {!height && <Waiting />}
      {dataApikey && (
        <WebPage
          ref={page}
          html={getCreditCardKbankHtml({
            dataApikey,
            dataLang,
            dataCurrency,
            kBankScriptUrl,
            loggedIn,
          })}
          title={translate('creditCardDetailsTitle')}
          onMessage={hear}
          style={{ height: height || 1 }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  expected: { justifyContent: 'center' },
});
