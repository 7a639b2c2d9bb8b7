/*
 * Builds the back and close buttons of the headers from HeaderIconButton. The components collect
 * what a decision needs, such as basket lines, tenant options and the store's state, and leave the
 * choice of route to the functions in rules.ts; simpler buttons navigate directly. Close buttons
 * go through CloseIcon, which fixes the picture and label. Nothing is navigated or dispatched
 * while rendering: handlers do it on a press.
 */
import { useEffect, useRef, useState } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectBasket, selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { backButtonWhite } from '@/theme/images/arrows';

import { HeaderIconButton, headerStyles } from './HeaderIconButton';
import {
  closeModal,
  CloseReorderModal,
  navigateBack,
  reorderModalBack,
  type ReorderRecord,
  type WebViewHandle,
  type WebViewState,
} from './rules';
import { useScreenReaderFocus } from './useScreenReaderFocus';

const DEBOUNCE_MILLIS = 500;

const doNothing = () => undefined;
/**
 * The wrapper keeps the press event from reaching navigateBack as an argument.
 */
const goBack = () => navigation.navigateBack();

/**
 * Undefined when there is no basket, which the rules treat like an empty one.
 */
const useFoodLines = () => useSelector((state: RootState) => selectBasket(state)?.foodLines);

interface BackButtonProps {
  /** A route, or `popToTop`. */
  navigateTo?: string;
  /**
   * Says that the screen belongs to a checkout flow. With an empty basket the arrow then leads to
   * the Home tab, even when navigateTo names a route.
   */
  redirectToCheckout?: boolean;
  /** Runs before the way back is taken. */
  addtionalBackClick?: () => void;
  /** Take a second press only after a moment. */
  applyDebounce?: boolean;
  isOnDark?: boolean;
  /** A web page on the screen goes back through its own history first. */
  webviewRef?: WebViewHandle;
  /**
   * Its canGoBack counts only when navigateTo is empty; a named route wins over the history of the
   * web page.
   */
  navState?: WebViewState;
  /** Not read. */
  hideAddOns?: boolean;
}

export function VynHeaderBackButton({
  navigateTo = '',
  redirectToCheckout = false,
  addtionalBackClick = doNothing,
  applyDebounce = false,
  isOnDark = false,
  webviewRef,
  navState,
}: BackButtonProps) {
  const foodLines = useFoodLines();
  const [isLocked, setLocked] = useState(false);
  const button = useRef<View>(null);
  useScreenReaderFocus(button);

  // Unlocks the button 500 ms after it was locked: a second press after 300 ms is ignored, one
  // after 600 ms counts. The cleanup stops the timer when the header disappears first.
  useEffect(() => {
    if (!isLocked) return;
    const timer = setTimeout(() => setLocked(false), DEBOUNCE_MILLIS);
    return () => clearTimeout(timer);
  }, [isLocked]);

  function press() {
    if (isLocked) return;
    // Without applyDebounce this sets false over false, so no lock and no timer follow. It comes
    // before the callback and the navigation, so the lock is requested even if one of them throws.
    setLocked(applyDebounce);
    addtionalBackClick();
    navigateBack(navigateTo, redirectToCheckout, foodLines, webviewRef, navState);
  }

  return (
    <HeaderIconButton
      ref={button}
      icon={isOnDark ? backButtonWhite : Images.backButton}
      labelKey="goBack"
      testID="btn-goBack"
      onPress={press}
      disabled={isLocked}
    />
  );
}

interface CloseButtonProps {
  navigateTo?: string;
  redirectToCheckout?: boolean;
  /**
   * Overrides the tenant's navigateToHome setting, so that the X goes one step back. It matters
   * only when navigateTo is empty.
   */
  isNavigateBack?: boolean;
}

export function VynHeaderCloseButton({
  navigateTo = '',
  redirectToCheckout = false,
  isNavigateBack = false,
}: CloseButtonProps) {
  const dispatch = useDispatch();
  const foodLines = useFoodLines();
  const isLocalised = useSelector(selectIsLocalized);
  // Each level may be absent; the Boolean calls below turn a missing option into false.
  const options = useTenant().componentOptions?.app;

  // The arguments go by position and several neighbours are booleans, so two swapped ones would
  // still compile. Keep the order of closeModal's parameters.
  const press = () =>
    closeModal(
      navigateTo,
      redirectToCheckout,
      foodLines,
      Boolean(options?.headerComponent?.navigateToHome),
      Boolean(options?.coupons?.scrollAfterNavigation),
      dispatch,
      Boolean(isLocalised),
      Boolean(options?.plp?.showGenericMenu),
      isNavigateBack,
    );

  return <CloseIcon testID="btn-close" onPress={press} />;
}

/**
 * The record is the props object itself. Calling reorderModalBack during rendering only builds the
 * handler; the reorder state is reset on the press, before the step back.
 */
export function VynReorderBackButton(record: ReorderRecord) {
  return (
    <HeaderIconButton
      icon={Images.backButton}
      labelKey="goBack"
      testID="btn-reorderBack"
      onPress={reorderModalBack(record)}
      zoneStyle={headerStyles.iconContainer}
    />
  );
}

/**
 * Resets the same state as the reorder's back arrow, but then goes to the record's navigateTo, or
 * to the Home tab when that is empty.
 */
export function VynReorderCloseButton(record: ReorderRecord) {
  return <CloseIcon testID="btn-reorderClose" onPress={CloseReorderModal(record)} />;
}

/** Leaves the way out to a callback that returns something true. */
export function VynHeaderCloseButtonCallback({
  closeCallback = doNothing,
}: {
  closeCallback?: () => unknown;
}) {
  const press = () => {
    // The default callback returns undefined, so the button goes back. An async callback returns a
    // promise, which is truthy, and would therefore keep the screen open whatever it resolves to.
    if (!closeCallback()) goBack();
  };
  return <CloseIcon testID="btn-headerCloseTCallback" onPress={press} />;
}

export function VynHeaderCloseButtonTwoFactor() {
  return <CloseIcon testID="btn-headerCloseTwoFactor" onPress={goBack} />;
}

/** For dark headers. */
export function VynHeaderCloseButtonDark() {
  return (
    <CloseIcon icon={Images.closeWhiteIcon} testID="btn-headerCloseBtnDark" onPress={goBack} />
  );
}

/**
 * Pops to the top of the stack instead of naming the Home route, as VynHeaderCloseToHomeScreen
 * does.
 */
export function VynHeaderCloseToHome() {
  return <CloseIcon testID="btn-headerCloseToHome" onPress={() => navigation.navigatePopToTop()} />;
}

/** Here `navigateTo` is a flag: go back instead of to the Home tab. */
export function VynHeaderCloseToHomeScreen({ navigateTo = false }: { navigateTo?: boolean }) {
  return <CloseIcon testID="btn-headerCloseToHomeScreen" onPress={navigateTo ? goBack : goHome} />;
}

interface BackToPLPProps {
  onPressCallback?: () => void;
  customStyle?: StyleProp<ViewStyle>;
}

/**
 * A given callback replaces the way to the Order tab altogether, so it has to navigate itself if
 * the screen should close. The custom style comes last and can override the container's margin.
 */
export function VynHeaderBackToPLP({ onPressCallback = goToMenu, customStyle }: BackToPLPProps) {
  return (
    <CloseIcon
      testID="btn-headerBackToPLP"
      onPress={onPressCallback}
      zoneStyle={[headerStyles.iconContainer, customStyle]}
    />
  );
}

export function VynHeaderBackToCheckout() {
  return (
    <CloseIcon
      testID="btn-headerBackToCheckout"
      onPress={goBack}
      zoneStyle={headerStyles.iconContainer}
    />
  );
}

/**
 * These constants may stand below the components that use them, because they are read during
 * rendering, after the module has loaded.
 */
const goHome = () => navigation.navigate(tabNavigation.Home);
const goToMenu = () => navigation.navigate(tabNavigation.Order);

/**
 * Takes the props of HeaderIconButton except the label, so the close buttons share one accessible
 * name and differ in test ID, handler and style.
 */
function CloseIcon({
  icon = Images.closeIcon,
  ...rest
}: Omit<Parameters<typeof HeaderIconButton>[0], 'icon' | 'labelKey'> & {
  icon?: typeof Images.closeIcon;
}) {
  return <HeaderIconButton icon={icon} labelKey="close" {...rest} />;
}
