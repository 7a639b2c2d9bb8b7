import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Platform } from 'react-native';
import { useDispatch } from 'react-redux';

import { logoutAction } from '@/auth/actions';
import { LoginManager } from '@/auth/LoginManager';
import { CHROME_PACKAGE_NAME } from '@/config/appConstants';
import { chromeApplicationDetails, chromeAppStatusDetails } from '@/platform/chrome';
import { askQuestion } from '@/platform/dialog';
import { tabNavigation } from '@/routes/names';
import { setNavigateToAction } from '@/store/appState';
import { getAccessTokenFromSecuredStorage } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

const showAlert = (key: string) =>
  askQuestion({ title: '', message: translate(key), accept: translate('Ok') });

/** Some countries' sign-in page needs Chrome on Android. Says so where it is missing or off. */
async function canOpenSignIn(): Promise<boolean> {
  if (Platform.OS !== 'android' || !tenantOption('chromeRequird', false)) return true;
  const status = await chromeAppStatusDetails(CHROME_PACKAGE_NAME).catch(() => undefined);
  if (status?.isAppInstalled && status.isAppEnabled) return true;
  await showAlert(status?.isAppInstalled ? 'chromeMessage' : 'chromeAppContentMessage');
  if (status?.isAppInstalled) chromeApplicationDetails(CHROME_PACKAGE_NAME);
  return false;
}

export function useSignIn() {
  const dispatch = useDispatch();
  const [isSigningIn, setSigningIn] = useState(false);
  const [isAsking, setAsking] = useState(false);
  useFocusEffect(useCallback(() => setSigningIn(false), []));

  async function signIn() {
    const release = () => setSigningIn(false);
    setSigningIn(true);
    if (!(await canOpenSignIn())) return release();
    dispatch(setNavigateToAction(tabNavigation.More));
    await LoginManager.launchAuthSignIn(false, '', null, undefined, release).finally(release);
  }

  function logOut() {
    setAsking(false);
    dispatch(logoutAction({ accessToken: getAccessTokenFromSecuredStorage() }));
    dispatch(setNavigateToAction(''));
  }

  const signOut = () =>
    tenantOption('componentOptions.app.account.showLogoutModal', false)
      ? setAsking(true)
      : logOut();

  const question = { isVisible: isAsking, onCancel: () => setAsking(false), onConfirm: logOut };
  return { signIn, signOut, isSigningIn, question };
}
