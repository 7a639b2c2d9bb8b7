/*
 * Builds the headers of the pop-up screens and decides what the phone's back button does while one
 * is in front. Most functions choose a title, a left and a right element and pass them to
 * `headerOptions`, with further options as second argument where a screen needs them. The elements
 * come from makers such as `back`, `close` and `help`, or from small components made here. The
 * last two functions work as a pair: `HardwareBack` registers the result of `eventOnBackPress` on
 * focus and passes the subscription to `shouldRemoveBackHandler` when the focus goes.
 */
import type { Dispatch } from 'redux';

import {
  type ReorderRecord,
  VynHeaderCloseButtonCallback,
  VynHeaderCloseButtonTwoFactor,
  VynHeaderCloseToHome,
  VynHeaderCloseToHomeScreen,
  VynHeaderRewardsAction,
  VynHeaderTitle,
  VynReorderBackButton,
  VynReorderCloseButton,
} from '@/components/header';
import { getLeftCrossIcon, getLeftHelpIcon } from '@/components/header/sideElements';
import { templateColors } from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import type { BackSubscription } from '@/platform/hardwareBack';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { tabRefresh } from '@/store/appState';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import {
  back,
  blank,
  close,
  headerOptions,
  help,
  spacer,
  titleOf,
  toListing,
  type HeaderOptions,
} from './headerOptions';
import { styles } from './styles';

export { getAddressFormTitle, getScheduleTitleForChanged } from './titles';

/**
 * Turns off the swipe that would dismiss a page, for some of the pages that follow an order.
 */
const noGesture: HeaderOptions = { gestureEnabled: false };
const centred: HeaderOptions = { headerTitleAlign: 'center' };

const { delivery, dineIn, pickup } = sharedConstants;

/**
 * Returns a component, not an element, so that `goBack` is fixed when the options are built. The
 * prop `navigateTo` receives this boolean here, unlike `close`, which is given a route name.
 */
const closeToHomeScreen = (goBack = false) =>
  function CloseToHomeScreen() {
    return <VynHeaderCloseToHomeScreen navigateTo={goBack} />;
  };
/**
 * `getHeaderWithCloseButton` uses it too, so a change here reaches more than the two-factor page.
 */
const closeTwoFactor = () => <VynHeaderCloseButtonTwoFactor />;

/** "Pickup in store", "Pickup drive-thru". */
const pickupTitle = (place: string) =>
  function PickupTitle() {
    // Translated when the title is drawn, not when the options are built, so it uses the texts
    // that are loaded by then.
    return <VynHeaderTitle headerTitle={`${translate('pickup')} ${translate(place)}`} />;
  };

// Choosing a store, an address, a time

export const getSelectOrderTypeScreenOptions = (title: string, navigateTo?: string) =>
  headerOptions({ title, left: spacer, right: close({ navigateTo }) });

export const getStoreSelectionScreenOptions = (title: string, navigateTo?: string) =>
  headerOptions({ title, left: back({ applyDebounce: true }), right: close({ navigateTo }) });

interface ScheduleHeader {
  scheduleTitle: string;
  reset?: boolean;
  screenName?: string;
  redirectToCheckout?: boolean;
}

/**
 * The close button gets `screenName` in either case, the back button only with `reset`. For
 * example, `{ reset: false, screenName: 'Cart' }` gives close the target `'Cart'` and back the
 * target `undefined`. `redirectToCheckout` is passed to both.
 */
export const getScheduledDeliveryScreenOptions = ({
  scheduleTitle,
  reset,
  screenName,
  redirectToCheckout,
}: ScheduleHeader) =>
  headerOptions({
    title: scheduleTitle,
    left: back({
      applyDebounce: true,
      navigateTo: reset ? screenName : undefined,
      redirectToCheckout,
    }),
    right: close({ navigateTo: screenName, redirectToCheckout }),
  });

/**
 * The user info form and the product filter search are aliases of this function, so a change to it
 * alters their headers as well.
 */
export const getAddressFormScreenOptions = (title: string) =>
  headerOptions({ title, left: spacer, right: toListing });

/** @public */
export const getUserInfoFormScreenOptions = getAddressFormScreenOptions;

export const getTimeFinderModalScreenSettings = ({ title }: { title: string }) =>
  headerOptions({ title, left: back(), right: close() });

/** @public */
export const getUberdirectTermsAndConditionsHeader = ({ title }: { title: string }) => ({
  headerBackVisible: false,
  headerTitle: () => <VynHeaderTitle headerTitle={title} />,
});

// Account

export const getAccountSettingsScreenOptions = (
  title: string,
  reset?: boolean,
  screenName?: string,
) =>
  headerOptions({
    title,
    left: back({ navigateTo: reset ? screenName : undefined }),
    right: blank,
  });

export const getSignedOutScreenOptions = () =>
  headerOptions({ title: '', left: spacer, right: blank });

export const getTwoFactorAuthScreenOptions = () =>
  headerOptions({ title: titleOf('sms'), left: spacer, right: closeTwoFactor });

export const getMyPaymentMethodsScreenOptions = () =>
  headerOptions({ title: titleOf('myPaymentMethods'), left: back(), right: blank });

/** @public */
export const getAddNewCardScreenOptions = (): HeaderOptions => ({ headerShown: false });

export const getCardValidationScreenOptions = () =>
  headerOptions({ title: titleOf('globalPaymentFailedScreenHeader'), left: spacer, right: blank });

// Menu and offers

export const getHeaderWithBackButton = (title: string) =>
  headerOptions({ title, left: back(), right: blank });

/**
 * Same function under a second name: a header meant for the favourites alone needs a function of
 * its own.
 */
export const getFavouriteMenuScreenOptions = getHeaderWithBackButton;

export const getProdFilterSearchScreenOptions = getAddressFormScreenOptions;

export const getPriceChangeConfirmScreenOptions = () =>
  headerOptions({ title: '', left: spacer, right: toListing });

export const getCartOffersDealsScreenOptions = (title: string, navigateTo?: string) =>
  headerOptions({ title, left: back(), right: close({ navigateTo }) });

/**
 * With `hideBack` the left side is blank and the close button is the only one in the header.
 * `closeCallback` is optional and is passed on as it is, even when undefined.
 */
export const getHeaderProductListModal = (
  title: string,
  hideBack?: boolean,
  closeCallback?: () => unknown,
) =>
  headerOptions({
    title,
    left: hideBack ? blank : back(),
    right: () => <VynHeaderCloseButtonCallback closeCallback={closeCallback} />,
  });

export const getHeaderWithCloseButton = (title: string, isPdpCustomization = false) =>
  headerOptions({
    // A component instead of a text, because `isPdpCustomization` has to reach `VynHeaderTitle`.
    title: () => <VynHeaderTitle headerTitle={title} isPdpCustomization={isPdpCustomization} />,
    left: spacer,
    right: closeTwoFactor,
  });

interface RouteWithParams {
  params?: object;
}

/**
 * The style comes from the route's parameters; if they are missing, or hold a value other than
 * `templateColors.dark`, the header is light. One flag drives the back button, the background and
 * the tint, because these three have to match to stay readable.
 */
export function getHeaderRewardsActionModal({ params }: RouteWithParams): HeaderOptions {
  const { backgroundStyle } = (params ?? {}) as { backgroundStyle?: string };
  const isDark = backgroundStyle === templateColors.dark;
  const { backgroundColor, color } = styles.headerDark;
  return headerOptions(
    { title: () => <VynHeaderRewardsAction />, left: back({ isOnDark: isDark }), right: spacer },
    {
      ...centred,
      headerShadowVisible: false,
      headerStyle: { backgroundColor: isDark ? backgroundColor : colors.WHITE },
      headerTintColor: isDark ? color : colors.BRAND_BLACK,
    },
  );
}

// After an order

export const getPostOrderLoadingScreenOptions = (showsTracking?: boolean) =>
  headerOptions(
    { title: titleOf(showsTracking ? 'trackOrder' : 'orderAccepted'), left: blank, right: blank },
    centred,
  );

/**
 * Only dine-in has a title of its own; another service, or none, reads as take-away. `service` is
 * put in lower case first, so `'DineIn'` and `'dinein'` are treated alike.
 */
export const getPostProcessinSummaryTakeAwayScreenOptions = (goBack?: boolean, service = '') =>
  headerOptions(
    {
      title: translate(service.toLowerCase() === dineIn ? 'dineIn' : 'takeAway'),
      left: getLeftHelpIcon,
      right: closeToHomeScreen(goBack),
    },
    noGesture,
  );

export const getPostProcessinSummaryCateringScreenOptions = () =>
  headerOptions({
    title: titleOf('cateringOrder'),
    left: getLeftHelpIcon,
    right: closeToHomeScreen(),
  });

export const getPostProcessinSummaryInStoreScreenOptions = () =>
  headerOptions({ title: pickupTitle('inStore'), left: getLeftHelpIcon, right: getLeftCrossIcon });

/** @public */
export const getPostProcessinSummaryDriveThruScreenOptions = () =>
  headerOptions({
    title: pickupTitle('driveThru'),
    left: getLeftHelpIcon,
    right: getLeftCrossIcon,
  });

/** While the order is prepared, back leads to the summary from which the page was opened. */
const whilePreparing = (place: string) =>
  headerOptions({
    title: pickupTitle(place),
    left: back({ navigateTo: popUpNavigation.ModalPostOrderCollectionSummary }),
    right: help({ service: pickup, displayIconRight: true }),
  });

/** @public */
export const getPostProcessinSummaryInStorePrepareScreenOptions = () => whilePreparing('inStore');

/** @public */
export const getPostProcessinSummaryDriveThruPrepareScreenOptions = () =>
  whilePreparing('driveThru');

export const getPostProcessinSummaryScreenOptions = () =>
  headerOptions({
    title: titleOf('orderAccepted'),
    left: help(),
    right: () => <VynHeaderCloseToHome />,
  });

export const getPostOrderViewMoreScreenOptions = (navigateTo?: string) =>
  headerOptions({ title: titleOf('receipt'), left: spacer, right: close({ navigateTo }) });

/** @public */
export const getPostOrderOutDeliveryScreenOptions = () => getPostOrderViewMoreScreenOptions();

/** @public */
export const getPostOrderCompletedScreenOptions = () =>
  headerOptions({ title: titleOf('trackOrder'), left: spacer, right: close() });

/**
 * The default title is worked out at each call, not when the module loads, so `translate` runs
 * only when the header is needed. A caller that passes `undefined` gets the default as well.
 */
export const getDeliveryTrackingOptions = (navigateTo?: string, title = translate('delivery')) =>
  headerOptions(
    { title, left: help({ service: delivery }), right: close({ navigateTo }) },
    noGesture,
  );

/**
 * Mirrors the header for a single delivery: back is on the left and help moves to the right.
 * `navigateTo` is therefore the target of the back button here, not of a close button, and the
 * swipe stays as the navigator sets it.
 */
export const getDeliveryTrackingOptionsForMultiTracking = (
  navigateTo?: string,
  title = translate('delivery'),
) =>
  headerOptions({
    title,
    left: back({ navigateTo }),
    right: help({ displayIconRight: true, vyn: true }),
  });

/**
 * The flag changes the title from tracking to processing and is also given to the help element.
 * The close button and the disabled swipe are the same in both cases.
 */
export const getPostOrderErrorScreenOptions = (
  navigateTo?: string,
  isWicodeFinaliseFailed = false,
) =>
  headerOptions(
    {
      title: titleOf(isWicodeFinaliseFailed ? 'processing' : 'trackOrder'),
      left: help({ isWicodeFinaliseFailed }),
      right: close({ navigateTo }),
    },
    noGesture,
  );

export const getOrderHistoryScreenOptions = () =>
  headerOptions({ title: titleOf('orderHistory'), left: back(), right: blank });

/**
 * A review can be left by going back; a quick reorder has a blank left side and only the close
 * button. Both buttons receive the whole record as props, so a new field of `ReorderRecord`
 * reaches them without a change here.
 */
export const getQuickReorderScreenOptions = (record: ReorderRecord, isReview: boolean) =>
  headerOptions(
    {
      title: translate(isReview ? 'reviewOrder' : 'quickReorder'),
      left: isReview ? () => <VynReorderBackButton {...record} /> : blank,
      right: () => <VynReorderCloseButton {...record} />,
    },
    { headerStyle: { ...appStyles.popup_header } as HeaderOptions['headerStyle'] },
  );

// The phone's own back button

/** What the phone's back button does while a pop-up is in front. Nothing else gets the press. */
export const eventOnBackPress =
  (disableBackButton: boolean, reset: boolean, dispatch: Dispatch) => (): true => {
    // Comes first, so a pop-up that disables the button ignores `reset` too: the press is used up
    // and nothing moves.
    if (disableBackButton) return true;
    // With `reset`, back does not return to the page underneath: the customer is taken to Home,
    // and `tabRefresh(true)` is dispatched after the move.
    if (reset) {
      navigation.reset(tabNavigation.Home);
      navigation.navigate(tabNavigation.Home);
      dispatch(tabRefresh(true));
    } else {
      navigation.navigateBack();
    }
    // By React Native's convention `true` marks the press as handled. A false value would pass it
    // on to listeners registered earlier and, if none takes it, to Android's own behaviour.
    return true;
  };

/**
 * Accepts a missing subscription, so a clean-up may call it even if nothing was registered.
 */
export const shouldRemoveBackHandler = (subscription?: BackSubscription | null): void =>
  subscription?.remove();
