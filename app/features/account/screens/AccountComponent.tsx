/*
 * Draws the signed-in member's page: optional banners, the sign-out button, a list of rows that
 * lead elsewhere, and the messages on top when they are open. The tenant's options and the home
 * content decide which banners appear, while the rows come from `useRows`. One `messages` object
 * is shared: it is passed to the rows and also decides whether the messages are shown and how they
 * close.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { AuthManager } from '@/auth/AuthManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynHeaderBackButton } from '@/components/header';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { Question } from '@/features/basket';
import { WelcomeMessageBanner } from '@/features/home';
import { getDispositionComponent } from '@/features/orderType';
import { tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { selectHomeContent, selectMarket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Messages } from '../components/Messages';
import { fetchSignedOutPage } from './fetchSignedOutPage';
import { type Row, useMessages, useRows, useVisit } from './useAccount';

/**
 * Without a count `badge` is 0 and no badge is drawn. `id` is also the translation key of the
 * row's text, and the list uses it as React key, so it must be unique among the rows.
 */
const AccountRow = ({ id, open, badge = 0 }: Row) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={open}
    style={styles.row}
    testID="btn-accountNavigateToLanding"
  >
    <Txt look="name" style={styles.rowText} testID="btn-accountNavigateToLandingName">
      {translate(id)}
    </Txt>
    {badge > 0 && (
      <View style={styles.badge} testID="txt-messageCount">
        <Txt look="small" tone="white" isCentred>
          {badge}
        </Txt>
      </View>
    )}
    <Icon source={Images.rightArrowIcon} size={16} />
  </TouchableOpacity>
);

function SignOut() {
  const { showLogoutModal } = useTenant().componentOptions.app.account;
  const [isAsking, setIsAsking] = useState(false);
  // Runs once on mount. The function is passed to the effect directly, so whatever it returns is
  // taken as the cleanup: it must return nothing or a function.
  useEffect(fetchSignedOutPage, []);

  // Serves both ways out: the button calls it directly when the tenant wants no question,
  // otherwise the question's confirmation does. The question is closed before the logout starts.
  function signOut() {
    setIsAsking(false);
    AuthManager.getInstance().logout();
  }

  return (
    <>
      <ActionButton
        text={translate('signOut')}
        onPress={showLogoutModal ? () => setIsAsking(true) : signOut}
        style={styles.signOut}
        testID="btn-accountUserStatus"
      />
      <Question
        isVisibleModal={isAsking}
        picture={Images.cartError}
        cancelConfirmation={() => setIsAsking(false)}
        submitText={translate('signOut')}
        submitConfirmation={signOut}
        submitTestID="btn-confirmSignOut"
      >
        <Txt look="name" isCentred testID="txt-signOutMsg">
          {translate('accountSignOutMessage')}
        </Txt>
      </Question>
    </>
  );
}

export type AccountProps = ScreenProps<{ redirectToMorePage?: boolean } | undefined>;

/**
 * Replaces the header's back button with one that leads to the More tab, but only when the route
 * asks for it; otherwise the header's options are not touched.
 */
function useWayBackToMore({ navigation: screen, route }: AccountProps) {
  const { redirectToMorePage } = route.params ?? {};
  useEffect(() => {
    if (!redirectToMorePage) return;
    screen.setOptions({
      headerLeft: () => <VynHeaderBackButton navigateTo={tabNavigation.More} />,
    });
  }, [screen, redirectToMorePage]);
}

/** A member's first page: the ways to everything that the chain keeps for them. */
export function AccountComponent(props: AccountProps) {
  const { showDispositionBanner } = useTenant().componentOptions.app.account;
  const blocks = useSelector(selectHomeContent) ?? [];
  // Only the first page link is used, for the welcome banner's brand mark. If any step of the path
  // is missing, `link` is undefined and the banner gets no mark.
  const [link] = useSelector(selectMarket).account?.fields?.pageLink ?? [];
  const messages = useMessages();
  const rows = useRows(messages);
  useVisit();
  useWayBackToMore(props);

  // The welcome banner does not depend on `showDispositionBanner`. It appears once if any block
  // has that exact name, however many do.
  return (
    <ScrollView style={styles.screen} bounces={false} overScrollMode="never">
      {showDispositionBanner &&
        blocks.map((block, place) => getDispositionComponent(block, place, false, 'account'))}
      {blocks.some(({ fields }) => fields?.name === 'Welcome Message') && (
        <WelcomeMessageBanner account brandMark={link?.fields?.desktopImage?.fields?.file?.url} />
      )}
      <View style={styles.body}>
        <SignOut />
        {rows.map((row) => (
          <AccountRow key={row.id} {...row} />
        ))}
      </View>
      {messages.isOpen && <Messages onClose={messages.close} />}
    </ScrollView>
  );
}

/**
 * `rowText` takes the spare width, which pushes badge and arrow to the end of the row. The badge's
 * radius is half its minimum width, and a longer number widens it.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: colors.WHITE },
  body: { padding: 20, paddingBottom: 40 },
  signOut: { marginBottom: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.INACTIVE_GRAY,
  },
  rowText: { flex: 1 },
  badge: { minWidth: 22, padding: 2, borderRadius: 11, backgroundColor: colors.RED },
});
