/*
 * Pays through Braintree's drop-in sheet. A member with complete details gets a client token, and
 * with it the most recent payment method is fetched so that it can be offered straight away. The
 * method, whether recent or picked on the sheet, is kept in the store, and its nonce decides
 * between the button that adds a payment and the one that places the order. Until the token and
 * the recent method are settled, the section only shows a waiting sign.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { config } from '@/config/reader';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { USER_CANCELLED, VynBraintreeDropIn } from '@/platform/paymentKits/braintree';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { whilePaying } from '@/store/paying';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { braintreeResponse, generateClientToken } from '../actions';
import { LinkButton } from '../components/parts';
import { amountFor, getApplePaySupportedNetworks } from '../pay/outcomes';
import { kindOf } from '../rules/choice';
import { ask, caller, selectAllowedTenders, send } from '../stateAccess';
import { useTenders } from '../tenders/useTenders';
import { AddPayment, ChosenMethod, PlaceOrder, type SectionProps, Waiting } from './frame';

/** Braintree: a member chooses the method on the gateway's sheet, and then places the order. */
export function DropInSection(props: SectionProps) {
  const loggedIn = useSelector(selectIsLoggedIn);
  const allowed = useSelector(selectAllowedTenders);
  const { firstName, lastName, phone, email } = useSelector(selectProfile).basic;
  const {
    token: clientToken,
    isGenerateClientTokenLoading,
    braintreeResponse: method,
  } = useSelector((state: RootState) => state.braintreePaymentReducer);
  const [isAnswered, setAnswered] = useState(false);
  const { displayFor } = useTenders();
  const [problem, setProblem] = useState('');
  // Holds the token for which the recent method has been looked up, not a plain flag, so a new
  // token makes the section wait again by itself.
  const [recentFor, setRecentFor] = useState('');
  const { run, isRunning } = useAttempt();
  // One of the two names is enough, but phone and email are both needed. No token is requested
  // before that.
  const isKnown = loggedIn && Boolean((firstName || lastName) && phone && email);
  const isMissing = isKnown && !clientToken;
  // An answer counts for its own request: the next one may be for somebody else.
  if (isAnswered && !isMissing) setAnswered(false);

  // The answer is marked whether or not the request succeeded. If there is still no token by then,
  // the retry notice appears.
  const requestToken = () => {
    const { tenantId, customerId: id } = caller();
    const data = { id, firstName, lastName, phone, email };
    void ask(generateClientToken({ tenantId, data })).then(() => setAnswered(true));
  };
  const prepare = useEffectEvent((isWanted: () => boolean) => {
    // Clears the method of the previous token or member first, so that its nonce cannot be used
    // with the new one.
    send(braintreeResponse({}));
    // Nothing to look up yet. When the token arrives in the store, the effect below runs again and
    // takes the other path.
    if (!clientToken) return isKnown ? requestToken() : undefined;
    void VynBraintreeDropIn.fetchMostRecentPaymentMethod({ clientToken })
      .catch(() => undefined)
      .then((recent) => {
        // The token or the member may have changed during the fetch, and a late result must not
        // overwrite the newer state.
        if (!isWanted()) return;
        // A recent method whose tender this order does not allow is dropped. With only
        // "credit-card" allowed, one of another kind leaves the customer to choose.
        if (recent && allowed.includes(kindOf(recent.type))) send(braintreeResponse({ ...recent }));
        // Set after a failed fetch too, since the catch turns it into no recent method. Otherwise
        // the waiting sign would stay.
        setRecentFor(clientToken);
      });
  });
  // The cleanup marks the running lookup as unwanted when the token or isKnown changes, and on
  // unmount.
  useEffect(() => {
    let isWanted = true;
    prepare(() => isWanted);
    return () => void (isWanted = false);
  }, [clientToken, isKnown]);

  const choose = () =>
    run(async () => {
      // Either of the two Apple Pay tenders opens it on the sheet. The supported networks are
      // asked for only in that case.
      const applePay = allowed.includes(words.applePay) || allowed.includes(words.dgftApplePay);
      const wallet = applePay
        ? await getApplePaySupportedNetworks('VynBraintreeDropIn')
        : undefined;
      // Also wipes the message of the previous attempt. A wallet problem stops here, before the
      // sheet opens.
      setProblem(wallet?.problem ?? '');
      if (wallet?.problem) return;
      // Told only when the customer has no method yet, not when one is being changed.
      if (!method.nonce) props.onSheetOpen?.();
      // A cancelled or failed sheet leaves the store alone, so a method chosen before stays in
      // place. Cancelling shows no error; other failures show a general one.
      await whilePaying(() =>
        VynBraintreeDropIn.show({
          clientToken,
          ...amountFor(props.total),
          merchantIdentifier: config('BRAINTREE_MERCHANT_ID'),
          merchantName: config('BRAINTREE_MERCHANT_NAME'),
          applePay,
          googlePay: allowed.includes(words.googlePay),
          payPal: allowed.includes(words.paypal),
          cardDisabled: !allowed.includes(words.creditCard),
          supportedNetworks: wallet?.networks ?? [],
          vaultManager: true,
          darkTheme: true,
        }),
      ).then(
        (result) => send(braintreeResponse({ ...result })),
        (error: { code?: string }) =>
          setProblem(
            error.code === USER_CANCELLED ? '' : translate('unfortunatelyCantProcessPayment'),
          ),
      );
    });

  // The loading flag is not yet set on the first render, so a missing token without an answer
  // counts as asking too. Once the request has failed, both parts are false and the retry notice
  // can show.
  const isAsking = isGenerateClientTokenLoading || (isMissing && !isAnswered);
  // For a token "a" the section waits until recentFor is "a" as well, so that the add button does
  // not flash up before a recent method appears.
  if (isAsking || (clientToken && recentFor !== clientToken)) return <Waiting />;
  if (allowed.length === 0) return <ErrorLine message={translate('noPaymentOptionAvailable')} />;
  if (isMissing)
    return (
      <RetryNotice
        text={translate('paymentPartNotLoaded')}
        onRetry={requestToken}
        testID="btn-retryPayment"
      />
    );

  const { nonce, deviceData = '', type, description = '' } = method;
  const tenderType = kindOf(type);
  const isLocked = props.isBusy || isRunning;
  // A guest lacks no details in this sense; the hint is for members with an incomplete profile,
  // and it takes precedence over a payment problem.
  const lacksDetails = loggedIn && !isKnown;
  const error = lacksDetails ? translate('invalidCustomerInfoError') : problem;
  const addDetails = () =>
    navigation.navigateToPopup(popUpNavigation.ModalAccountSettings, {
      field: phone ? 'firstName' : 'mobileNumber',
    });
  // With a nonce the customer sees the method and can place the order, and choose then serves to
  // change it. Without one the add button needs a client token, the parent's consent and no
  // running attempt.
  return (
    <>
      {error !== '' && <ErrorLine message={error} />}
      {lacksDetails && (
        <LinkButton text={translate('personalInfo')} onPress={addDetails} testID="btn-addDetails" />
      )}
      {nonce ? (
        <>
          <ChosenMethod
            display={displayFor(type)}
            name={
              tenderType === words.creditCard
                ? `${translate('endingIn')} ${description}`
                : description
            }
            description={displayFor(type).displayName}
            disabled={isLocked}
            onChange={choose}
          />
          <PlaceOrder {...props} way={{ tenderType, dropIn: { nonce, deviceData } }} />
        </>
      ) : (
        <AddPayment
          disabled={!clientToken || !props.canAddPayment || isLocked}
          notice={props.notice}
          onPress={choose}
        />
      )}
    </>
  );
}
