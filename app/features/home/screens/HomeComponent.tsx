/*
 * Draws the home tab and ties its background work to the tab's focus. `usePage` supplies the
 * blocks or a failure, `useAutoSearch` feeds both the place message and the pop-up about a change
 * of location, and `useHomeChores` runs beside them without returning anything. A link in the
 * route's parameters is followed once navigation is ready, and is taken off the route before that.
 */
import { type NavigationProp, type ParamListBase, useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { showToast } from '@/components/messages/addToCartToast';
import { PageNotice } from '@/components/messages/PageNotice';
import { Toast } from '@/components/messages/Toast';
import { replayPrivacy } from '@/components/sessionReplay';
import { hideAddtoCartToadAction } from '@/features/basket';
import { OnboardingComponent } from '@/features/offers';
import { getDispositionModuleHeader } from '@/features/orderType';
import { tabNavigation } from '@/routes/names';
import { whenNavigationReady } from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { BlockList } from '../components/BlockList';
import { CurrentLocationChangeModal } from '../components/CurrentLocationChangeModal';
import { PageSkeleton } from '../components/PageSkeleton';
import { RewardsIntro } from '../components/RewardsIntro';
import type { HomeParams } from '../rules/homeLinks';
import { useAutoSearch } from '../search/useAutoSearch';
import { followHomeLink } from '../steps/followHomeLink';
import { useHomeChores } from './useHomeChores';
import { usePage } from './usePage';

const PROMO_MILLIS = 3000;
const LOCALISED_MILLIS = 4500;
/**
 * Not used with `useTimedMessage` like the two above: the flag for an added item lives in the
 * store, so an effect has to clear it there.
 */
const ADDED_MILLIS = 2000;

/** The home tab's properties. Links arrive in the parameters of its route. */
interface Props {
  route: { params?: HomeParams };
  navigation: Pick<NavigationProp<ParamListBase>, 'isFocused' | 'replaceParams'>;
}

export default function HomeComponent({ route: { params }, navigation }: Props) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  const isBarFixed = useTenantValue(
    'componentOptions.app.disposition.showDispositionHeaderStickyFlag',
    false,
  );
  const hasOnboarding = useTenantValue('componentOptions.app.home.showOnboardingComponent', false);
  const hasCartBar = useTenantValue('componentOptions.app.cart.showCartBottomToast', false);
  const tellsPlace = useTenantValue('componentOptions.showToastAfterLocalization', false);
  const isItemAdded = useSelector((state: RootState) => state.cartReducer.isItemAdded);
  const [promo, showPromo] = useTimedMessage(PROMO_MILLIS);
  const [localised, showLocalised] = useTimedMessage(LOCALISED_MILLIS);

  // `hasFailed` implies that `blocks` is undefined, so exactly one of the notice, the skeleton and
  // the list is drawn below.
  const { blocks, hasFailed, retry } = usePage();
  // The search gets `showLocalised` to report a place it has set. The message is kept in any case,
  // but drawn only if the tenant has `tellsPlace` switched on.
  const search = useAutoSearch(isFocused, showLocalised);
  useHomeChores(isFocused);

  useEffect(() => {
    // Either a screen or nested parameters make a link. A route that carries just
    // `tabToNavigateAfterLogin` is left alone, and so is the emptied one after a link was
    // followed, which ends the cycle that `replaceParams` starts.
    if (!isFocused || (!params?.screen && !params?.params)) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const follow = () => {
      // Asks the navigator anew, since the `isFocused` of the render may be out of date when the
      // timer fires. If the tab has lost focus, the link stays on the route, and this effect takes
      // it up on return.
      if (!navigation.isFocused()) return;
      // Off the route first: no return to the tab and no reload may follow the link again.
      navigation.replaceParams({});
      // Uses the `params` of this render, so emptying the route just before does not lose the
      // link.
      void followHomeLink(dispatch, params);
    };
    // A page that tells of the end of the member's session opens before that, and finds the link here.
    const withdraw = whenNavigationReady(() => (timer = setTimeout(follow, 0)));
    // Covers both stages of waiting: `withdraw` for navigation that is not ready yet,
    // `clearTimeout` for a timer already set. If none was set, clearing undefined does nothing.
    return () => {
      withdraw();
      clearTimeout(timer);
    };
  }, [dispatch, isFocused, navigation, params]);

  useEffect(() => {
    if (!isItemAdded || !isFocused) return;
    // Leaving the tab cancels the timer without clearing the flag, so the message gets its full
    // two seconds again on return.
    const timer = setTimeout(() => dispatch(hideAddtoCartToadAction()), ADDED_MILLIS);
    return () => clearTimeout(timer);
  }, [dispatch, isItemAdded, isFocused]);

  return (
    <View style={[styles.page, { paddingTop: top }]} testID="home" {...replayPrivacy('fs-unmask')}>
      {(hasFailed || (isBarFixed && blocks)) &&
        getDispositionModuleHeader(blocks, tabNavigation.Home)}
      {hasFailed && (
        <PageNotice
          picture={Images.noInternetConnection}
          title={translate('homeNotLoadedHeader')}
          text={translate('homeNotLoadedText')}
          onRetry={retry}
        />
      )}
      {!hasFailed && !blocks && <PageSkeleton />}
      {blocks && (
        <BlockList
          blocks={blocks}
          renderToastMessage={showPromo}
          tabToNavigateAfterLogin={params?.tabToNavigateAfterLogin}
        />
      )}
      {hasCartBar && showToast(isItemAdded)}
      {blocks && <RewardsIntro blocks={blocks} />}
      {hasOnboarding && <OnboardingComponent visible={false} />}
      {tellsPlace && localised && (
        <Toast
          message={localised}
          shouldShowIcon={false}
          toastContainerStyle={styles.centred}
          isLive
        />
      )}
      {promo && <Toast message={promo} isLive />}
      <CurrentLocationChangeModal {...search} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  centred: { bottom: '45%' },
});
