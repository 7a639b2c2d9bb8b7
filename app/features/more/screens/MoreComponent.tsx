/*
 * Shows the More tab: head, optional miles block, menu rows, language button, sub-rows and footer.
 * On each focus it refreshes the customer and requests the market configuration, whose answer
 * comes back through the store and is turned into rows for guests or members. Until it arrives a
 * skeleton is shown, and after an error or three seconds of waiting the built-in rows take its
 * place. Pressed rows of both lists go through one handler, and signing in and out is left to a
 * hook that also feeds the sign-out question.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { callSignedInApi } from '@/auth/refreshCustomer';
import { useAttempt } from '@/components/hooks/useAttempt';
import { Skeleton } from '@/components/loading/Skeleton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { DeveloperMenuSlot } from '@/components/page/DeveloperMenuSlot';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { fetchSignedOutPage } from '@/features/account';
import { MilesBlock, openCardPage } from '@/features/miles';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigationService from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { setNavigateToAction } from '@/store/appState';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { getContentCardCount } from '@/utils/cms/contentCards';
import { showDebugInfo } from '@/utils/device/debugging';
import { translate, useLanguage } from '@/utils/language/translation';

import { HeaderRows, SubHeaderRows } from '../components/menuRows';
import { MoreFooter } from '../components/MoreFooter';
import { MoreHead } from '../components/MoreHead';
import { Touch } from '../components/parts';
import { SignOutQuestion } from '../components/SignOutQuestion';
import { builtInRows, navigateToNext } from '../links';
import { marketConfigRequest } from '../marketConfig';
import type { Block } from '../rules/content';
import { getMoreData } from '../rules/menu';
import { shared } from '../styles';
import { useSignIn } from './useSignIn';

/** Nothing for a guest, or in a country without cards. */
function useContentCardCount(loggedIn: boolean, isFocused: boolean): number | undefined {
  // The hook stands before `&&`, so it runs for guests too. With the operands swapped, the number
  // of hooks would change at sign-in, which React does not allow.
  const isShown =
    useTenantValue('componentOptions.app.account.showContentCards', false) && loggedIn;
  const countsAll = useTenantValue('componentOptions.app.account.showCardsCountAlways', false);
  const [count, setCount] = useState(0);
  // Focus is a dependency, so the cards are counted again on each return to the tab and not while
  // it is hidden.
  useEffect(() => {
    if (isShown && isFocused) getContentCardCount(setCount, countsAll);
  }, [isShown, isFocused, countsAll]);
  // The state keeps its last count after signing out, and undefined keeps that old number from the
  // menu.
  return isShown ? count : undefined;
}

const PATIENCE_MILLIS = 3000;

/** True once the CMS has not answered for so long that the app's built-in rows are shown. */
function useIsOverdue(isAwaited: boolean): boolean {
  // Stays true once set. That does no harm when the content comes late, because the caller looks
  // at the content first.
  const [isOverdue, setOverdue] = useState(false);
  useEffect(() => {
    if (!isAwaited) return undefined;
    const timer = setTimeout(() => setOverdue(true), PATIENCE_MILLIS);
    // Content that arrives within the three seconds, or leaving the screen, cancels the timer.
    return () => clearTimeout(timer);
  }, [isAwaited]);
  return isOverdue;
}

/**
 * Hidden when there is nothing to choose between. If the language in use is not among the allowed
 * ones, the first of them is named, which exists because at least two are left after the check.
 */
function LanguageButton({ isCentred }: { isCentred: boolean }) {
  const languages = useTenant().basic.allowedLanguages;
  const language = useLanguage();
  if (languages.length < 2) return null;
  const { value } = languages.find(({ key }) => key === language) ?? languages[0];
  return (
    <Touch
      style={[shared.pill, { alignSelf: isCentred ? 'center' : 'flex-start' }]}
      accessibilityLabel={`${translate('dropdownText')} ${value}, ${translate('collapsed')}`}
      onPress={() => navigationService.navigateToPopup(popUpNavigation.LanguageList)}
      testID="btn-language"
    >
      <Icon source={Images.globe} size={18} />
      <Txt look="firm">{value}</Txt>
    </Touch>
  );
}

/** The More tab: rows from the market configuration, and the way to sign in and out. */
export default function MoreComponent({ navigation }: ScreenProps) {
  const dispatch = useDispatch();
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const { response, error } = useSelector((state: RootState) => state.moreReducer);
  const isV2 = useTenantValue('componentOptions.more.showMorePageUIV2Changes', false);
  const isCentred = useTenantValue('componentOptions.app.more.showSubHeadersInMiddle', false);
  const showsMiles = useTenantValue('componentOptions.app.more.showPebblemark', false) && loggedIn;
  const cardCount = useContentCardCount(loggedIn, isFocused);
  const { signIn, signOut, isSigningIn, question } = useSignIn();
  const { run } = useAttempt();

  // Marks this tab as the place to return to and refreshes the customer, each time the tab gains
  // focus.
  useEffect(() => {
    if (!isFocused) return;
    dispatch(setNavigateToAction(tabNavigation.More));
    callSignedInApi(dispatch);
  }, [dispatch, isFocused]);

  // Kept apart from the effect above, so that signing in or a change of localisation requests new
  // rows without refreshing the customer again.
  useEffect(() => {
    if (isFocused) dispatch(marketConfigRequest({ loggedIn, localized }));
  }, [dispatch, isFocused, loggedIn, localized]);
  // Runs on mount for a signed-in customer and again after each sign-in, but not for guests.
  useEffect(() => {
    if (loggedIn) fetchSignedOutPage();
  }, [loggedIn]);

  // Works before the first answer as well: a response without content gives an empty list of rows.
  const data = getMoreData(loggedIn, response);
  // Tests for undefined, so content that has arrived counts even if it yields no rows, and the
  // built-in ones are not used then.
  const hasContent = response.moreContent !== undefined;
  const isOverdue = useIsOverdue(!hasContent);
  const rows = hasContent ? data.headerItems : builtInRows(loggedIn);
  // `isFocused` is handed over as a function, not as the value of this render, so it can be asked
  // again after any waiting, when the customer may have left the tab.
  const press = (link: Block) =>
    void run(() => navigateToNext(link, dispatch, navigation.isFocused));

  // An error without content shows both the built-in rows and the retry notice, so the menu stays
  // usable. If content from an earlier request is still there, the rows come from it and the
  // notice is left out.
  return (
    <View style={[shared.page, { paddingTop: top }]}>
      <ScrollView
        contentContainerStyle={[shared.body, styles.body]}
        overScrollMode="never"
        showsVerticalScrollIndicator={false}
      >
        <MoreHead
          data={data}
          isV2={isV2}
          loggedIn={loggedIn}
          isSigningIn={isSigningIn}
          onPress={loggedIn ? signOut : signIn}
        />
        {showsMiles && (
          <MilesBlock
            renderV2UI={isV2}
            colorMapping={data.colorMapping}
            updateSelectedCard={openCardPage}
          />
        )}
        {hasContent || error || isOverdue ? (
          <HeaderRows entries={rows} isV2={isV2} onPress={press} cardCount={cardCount} />
        ) : (
          <Skeleton count={5} height={40} spacing={0} />
        )}
        {error && !hasContent && (
          <RetryNotice
            testID="btn-retryMore"
            text={translate('moreNotLoaded')}
            onRetry={() => dispatch(marketConfigRequest())}
          />
        )}
        {showDebugInfo() && <DeveloperMenuSlot />}
        <LanguageButton isCentred={isCentred} />
        <SubHeaderRows
          entries={data.subHeaderItems}
          isV2={isV2}
          isCentred={isCentred}
          onPress={press}
        />
        <MoreFooter socialLinks={data.socialLinks} legalNotice={data.legalNotice} />
      </ScrollView>
      <SignOutQuestion {...question} />
    </View>
  );
}

const styles = StyleSheet.create({ body: { gap: 16 } });
