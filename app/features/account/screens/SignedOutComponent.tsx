import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { AuthManager } from '@/auth/AuthManager';
import { LoginManager } from '@/auth/LoginManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { TENANT_CODE } from '@/config/build';
import type { CountryCode } from '@/config/keys';
import { fetchCurrentMenu } from '@/features/menu';
import { onHardwareBack } from '@/platform/hardwareBack';
import { tabNavigation } from '@/routes/names';
import navigation, { type Page } from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import type { ScreenProps } from '@/routes/screen';
import { CLEAR_USER_INFO_FROM_MILES } from '@/store/actionTypes';
import { setUserParams } from '@/store/appState';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { getTenantConfigUpdate } from '@/store/tenant/actions';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Reason {
  isDeleteAccount?: boolean;
  isTokenExpired?: boolean;
  isLoggedOut?: boolean;
  /** The tab that was in front. */
  activeTab?: string;
  /** The page that was open above it, and opens again after a sign-in. */
  pageLeft?: Page;
  /** What a link had opened. It opens again, also for who goes on as a guest. */
  linkLeft?: Page;
}

/** With a copy of its parameters: a page acts only on new ones. */
const open = ({ name, params }: Page) =>
  navigation.navigate(name as RouteName, { ...params } as never);

/** The sign-in page opens over the place to which the customer is to come back. */
function returnTo({ activeTab = '', pageLeft, linkLeft = pageLeft }: Reason): void {
  // Not to the account's tab, which would open the sign-in page a second time.
  const isTab = activeTab && activeTab !== tabNavigation.Account;
  navigation.reset((isTab ? activeTab : tabNavigation.More) as RouteName);
  if (linkLeft) open(linkLeft);
}

function useWaysOn(reason: Reason) {
  const { isDeleteAccount = false, isTokenExpired, linkLeft } = reason;
  const dispatch = useDispatch();
  const screen = useNavigation();
  const { tenantId, componentOptions } = useTenant();
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const hasLeft = useRef(false);

  function leave() {
    hasLeft.current = true;
    dispatch({ type: CLEAR_USER_INFO_FROM_MILES });
  }

  function takeHome() {
    leave();
    if (isTokenExpired) {
      navigation.reset(tabNavigation.Home);
      AuthManager.getInstance().bootstrapAuthentication();
    }
    const request = { tenantId, platform: Platform.OS, country: TENANT_CODE as CountryCode };
    if (tenantId) dispatch(getTenantConfigUpdate(request));
    // After an expired sign-in the store is still chosen, and its prices must stay.
    dispatch(fetchCurrentMenu());
    navigation.navigate(tabNavigation.Home);
    if (linkLeft) open(linkLeft);
  }

  function navigateToSignIn() {
    leave();
    returnTo(reason);
    const isSignUp = isDeleteAccount && componentOptions.app.account.isRedirectToSignupPage;
    void LoginManager.launchAuthSignIn(isSignUp);
  }

  const goBack = useEffectEvent(() => {
    if (!hasLeft.current) takeHome();
    return true;
  });
  useEffect(() => {
    dispatch(setUserParams({ loggedIn: false }));
    const button = onHardwareBack(() => goBack());
    // A browser's back button and a swipe close the page by themselves; the rest follows them.
    const stopListening = screen.addListener('beforeRemove', () => setTimeout(() => goBack()));
    return () => {
      button.remove();
      stopListening();
    };
  }, [dispatch, screen]);

  useEffect(() => {
    if (!isLoggedIn) return;
    hasLeft.current = true;
    navigation.navigate(tabNavigation.Home);
  }, [isLoggedIn]);

  return { takeHome, navigateToSignIn };
}

/** Says why the member is no longer signed in, and offers the way home and the way back in. */
export function SignedOutComponent({ route }: ScreenProps<Reason | undefined>) {
  const reason = route.params ?? {};
  const { takeHome, navigateToSignIn } = useWaysOn(reason);
  const { isDeleteAccount, isTokenExpired } = reason;
  const headingKey = isTokenExpired ? 'tokenExpired' : 'signedOut';
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.page}>
      <Icon source={Images.confirmed} size={140} />
      <Txt look="title" isCentred>
        {translate(isDeleteAccount ? 'deleteAccountText' : headingKey)}
      </Txt>
      <View style={styles.buttons}>
        <ActionButton
          text={translate(isTokenExpired ? 'continueAsGuest' : 'takeMeHome')}
          onPress={takeHome}
          isMain
          testID="btn-firstButton"
        />
        <ActionButton
          text={translate(isDeleteAccount ? 'signUp' : 'signIn')}
          onPress={navigateToSignIn}
          testID="btn-secondButton"
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.WHITE },
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    paddingBottom: 96,
  },
  buttons: { alignSelf: 'stretch', gap: 12 },
});
