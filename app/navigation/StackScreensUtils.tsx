import type { StyleProp, ViewStyle } from 'react-native';

import { VynHeaderTitle } from '@/components/header';
import { registerAddToCartToast } from '@/components/messages/addToCartToast';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation, { whenNavigationReady } from '@/routes/navigation';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import type { HeaderOptions } from './headerOptions';
import { overlayOf, type Screen, screenOf } from './screenOf';

registerAddToCartToast(overlayOf('AddToCardToastComponent'));

/** The account's page: a member's own, or the one that invites to sign in. */
export const getLoginScreen = (userStatus?: { loggedIn?: boolean }): Screen =>
  screenOf(userStatus?.loggedIn ? tabNavigation.Account : 'LoginScreen');

export const getLoginAccountScreenOptions = (
  title: string,
  headerStyle: StyleProp<ViewStyle>,
): HeaderOptions => ({
  headerShown: false,
  headerTitle: () => <VynHeaderTitle headerTitle={title} />,
  headerStyle: headerStyle as HeaderOptions['headerStyle'],
});

export const getMenuTitle = (): string => translate('menuTitle', 'MENU');

/** The promotions tab begins with the rewards programme where the country has one. */
export const getPromosTitle = (): string => {
  const hasProgramme = tenantOption('componentOptions.app.home.showZALoyaltyRewards', false);
  return translate(hasProgramme ? 'rewards' : 'Promos');
};

/** Opens the survey of the notification that started the app, as soon as there is where to. */
export function shouldShowSurveyPayload(payload?: unknown): void {
  if (!payload) return;
  whenNavigationReady(() =>
    navigation.navigate(stackNavigation.Survey, { title: translate('surveyScreenTitle'), payload }),
  );
}
