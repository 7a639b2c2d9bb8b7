import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';

import { signUpAnalytic } from '@/analytics/events/account';
import { LoginManager } from '@/auth/LoginManager';
import { marketing } from '@/platform/marketing';
import { tabNavigation } from '@/routes/names';
import { whenNavigationReady } from '@/routes/navigation';
import { UPDATE_EXTERNAL_CUSTOMER_ID, UPDATE_ISNEW_CUSTOMER } from '@/store/actionTypes';
import { setUserParams } from '@/store/appState';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { tellPushPermission } from '@/utils/customer/marketingIdentity';

import { selectIsNewCustomer, selectIsSessionExpired } from '../selectors';
import { doBrazeUpdatesForNewUser } from './newCustomer';
import { activeTab, showSessionExpired } from './signedOut';

function triggerExternalCustomerId(
  isWanted: boolean,
  tenantId: string,
  dispatch: Dispatch,
  customerId: string,
  externalCustomerId?: string,
): void {
  if (!isWanted) return;
  const payload = { customerId, externalCustomerId, tenantId };
  dispatch({ type: UPDATE_EXTERNAL_CUSTOMER_ID, payload });
}

/** Tells the marketing platform and the back end who has signed in. */
function useSignedInCustomer(isSignedIn: boolean): void {
  const dispatch = useDispatch();
  const { tenantId, componentOptions } = useTenant();
  const isIdSent = componentOptions?.app?.account?.sendExternalCustomerId ?? false;

  useEffect(() => {
    if (!isSignedIn) return;
    const { customerId } = getCustomerInfoFromToken();
    if (customerId) marketing.changeUser(customerId);
    triggerExternalCustomerId(isIdSent, tenantId, dispatch, customerId);
    // Once for each sign-in.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isSignedIn]);
}

function useNewCustomer(): void {
  const dispatch = useDispatch();
  const isNew = useSelector(selectIsNewCustomer);
  const settings = useTenant().componentOptions?.app?.accountSettings;

  useEffect(() => {
    if (!isNew) return;
    dispatch({ type: UPDATE_ISNEW_CUSTOMER });
    signUpAnalytic();
    doBrazeUpdatesForNewUser({
      isEmailPrefGroupSubscription: settings?.isEmailPrefGroupSubscription ?? false,
      showSmsPreference: settings?.showSmsPreference ?? false,
      showMarketingPreference: settings?.showMarketingPreference ?? false,
      defaultSubscriptionToSMSGroup: settings?.defaultSubscriptionToSMSGroup ?? false,
    });
    void tellPushPermission();
    // Once for each new customer.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isNew]);
}

/** Asks a guest on the account tab to sign in. If they don't, the last tab opens again. */
function openSignInIfAccountTab(tab: string, isSignedIn: boolean, previousTab: string): void {
  if (tab !== tabNavigation.Account || isSignedIn) return;
  void LoginManager.launchAuthSignIn(false, previousTab);
}

function useSignInForAccount(tab: string, isSignedIn: boolean): void {
  const previousTab = useRef(tab);
  useEffect(() => {
    openSignInIfAccountTab(tab, isSignedIn, previousTab.current);
    previousTab.current = tab;
    activeTab.current = tab;
    // Signing out on the account tab must not ask to sign in again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [tab]);
}

/** Shows the signed-out page when the session has expired. */
function useEndedSession(isSignedIn: boolean): void {
  const dispatch = useDispatch();
  const isExpired = useSelector(selectIsSessionExpired);

  useEffect(() => {
    if (!isSignedIn || !isExpired) return undefined;
    return whenNavigationReady(() => {
      dispatch(setUserParams({ loggedIn: false }));
      // At the start the tabs, and what a link has opened there, are known only after their effects.
      queueMicrotask(showSessionExpired);
    });
  }, [dispatch, isSignedIn, isExpired]);
}

/** Reacts to sign-ins and sign-outs while the tabs are shown. */
export function useSession(tab: string): void {
  const isSignedIn = useSelector(selectIsLoggedIn);
  useSignedInCustomer(isSignedIn);
  useNewCustomer();
  useSignInForAccount(tab, isSignedIn);
  useEndedSession(isSignedIn);
}
