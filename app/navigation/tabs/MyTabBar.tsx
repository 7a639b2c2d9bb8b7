/*
 * Draws the bottom tab bar from a tray of items and turns a tap into a tab change or a pop-up. One
 * situation object, built from the store, the tenant and the tray, feeds both the highlighting and
 * the taps, so the two judge by the same facts. A tap is logged, resolved by tapOutcome and then
 * followed, unless it changes the order while the cart holds something and the tenant wants that
 * cart cleared. In that case the follow-up waits in state until the prompt is answered.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { Platform, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { logEvent } from '@/analytics/events/logEvent';
import { CartClearancePrompt } from '@/features/orderType/components/CartClearancePrompt';
import { EventType } from '@/platform/analyticsKits';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import { SET_PROMOS } from '@/store/actionTypes';
import { selectBasket, selectDisposition, selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';

import { styles } from '../styles';
import { selectShowsPromos, selectIsSecretMenuOpen } from '../selectors';
import { TabIcon } from './TabIcon';
import { isItemActive, tapOutcome, type TapOutcome, type TapSituation } from './tapRules';
import { type TabItem, tabOf, type Tray } from './tray';
import { getCountFromCartItems } from '@/utils/ordering/basketLines';
import { useSession } from './useSession';

/**
 * The fallbacks apply only to null or undefined, so a tenant's explicit false is kept. With
 * nothing configured, showGenericMenu is on while the delivery option and the generic menu for
 * non-localized users are off.
 */
function useSituation({ items }: Tray): TapSituation {
  const tenant = useTenant();
  const localized = useSelector(selectIsLocalized);
  const disposition = useSelector(selectDisposition);
  return {
    localized,
    disposition,
    isDeliveryIconPresent: items.some(({ itemId }) => itemId === tabNavigation.Delivery),
    isOrderIconPresent: items.some(({ itemId }) => itemId === tabNavigation.Order),
    enableDeliveryMenuOption: tenant.enableDeliveryMenuOption ?? false,
    showGenericMenu: tenant.componentOptions?.app?.plp?.showGenericMenu ?? true,
    showGenericMenuForNonLocalizedUsers: tenant.showGenericMenuForNonLocalizedUsers ?? false,
  };
}

/**
 * The rest of a tap, held back until it is known whether the cart is to be cleared.
 */
type FollowUp = (clearsCart: boolean) => void;

/** What a tap does; `askFirst` puts a question before it when food in the cart would have to go. */
function useNavigateOnTap(situation: TapSituation, askFirst: (followUp: FollowUp) => void) {
  const dispatch = useDispatch();
  const showPromos = useSelector(selectShowsPromos);

  // clearsCart matters only for pop-ups, which get it as a parameter; nothing is removed from the
  // cart here.
  function follow(outcome: TapOutcome, clearsCart = false): void {
    if ('tab' in outcome) {
      // Promos are switched off before navigating, and only if they are on, so other taps cause no
      // needless dispatch.
      if (outcome.endsPromos && showPromos) dispatch({ type: SET_PROMOS, bool: false });
      navigation.navigate(outcome.tab as RouteName, outcome.params);
      return;
    }
    const { popUp, params } = outcome;
    // The key is added only when true. Without it the pop-up receives the params of the outcome
    // unchanged.
    navigation.navigateToPopup(popUp, clearsCart ? { ...params, clearsCart } : params);
  }

  return function navigateOnTap({ label, itemId }: TabItem) {
    // Logged before the outcome is known, so a tap counts even if the customer then dismisses the
    // question.
    logEvent('navigationLinkClick', {
      '%navigationLink%': label,
      '%eventType%': EventType.Navigation,
    });
    const outcome = tapOutcome(itemId, situation);
    if ('changesOrder' in outcome && outcome.changesOrder) {
      askFirst((clearsCart) => follow(outcome, clearsCart));
    } else follow(outcome);
  };
}

type TabState = BottomTabBarProps['state'];

/**
 * Falls back to Home if the index points at no route.
 */
const getTabToBeSelected = ({ routes, index }: TabState): string =>
  routes[index]?.name ?? tabNavigation.Home;

interface Props extends BottomTabBarProps {
  tray: Tray;
}

/** An iPhone's home indicator lies over the edge of the bar. Android has buttons there. */
const roomBelow = (inset: number) => (Platform.OS === 'android' ? inset : Math.min(inset, 10));

/** The tab bar: what marketing put into it, and where each item leads now. */
export function MyTabBar({ state, insets, navigation: tabs, tray }: Props) {
  const tenant = useTenant();
  const basket = useSelector(selectBasket);
  const isSecretMenuOpen = useSelector(selectIsSecretMenuOpen);
  // Undefined means no question is open; the prompt's visibility is derived from this alone.
  const [followUp, setFollowUp] = useState<FollowUp>();

  // One count serves both the badge and the question. With 0 items asksFirst is false whatever the
  // tenant has set, and an order change goes straight on.
  const cartCount = getCountFromCartItems(basket, tenant.addLumen, tenant.carryBag);
  const asksFirst =
    cartCount > 0 &&
    (tenant.componentOptions?.app?.scheduledDelivery?.clearCartOnChangeDisposition ?? false);

  const activeTab = getTabToBeSelected(state);
  const situation = useSituation(tray);
  // The function is wrapped because React would take a bare one as a state updater and call it at
  // once, which would navigate before the customer has answered.
  const navigateOnTap = useNavigateOnTap(situation, (next) =>
    asksFirst ? setFollowUp(() => next) : next(false),
  );
  useSession(activeTab);

  function press(item: TabItem) {
    // A second tap on a tab leads to its first page, and to the top of that.
    const tab = state.routes[state.index];
    // Compares route names, since several items may resolve to a tab other than their own id. The
    // event carries the route's key, so only that tab's listeners hear it.
    if (tab?.name === tabOf(item.itemId)) {
      tabs.emit({ type: 'tabPress', target: tab.key, canPreventDefault: true });
    }
    // Runs after a repeated tap too, as the item may now lead to a pop-up or need other params.
    navigateOnTap(item);
  }

  // Must stay below the hooks: React needs the same hooks in the same order whether or not the bar
  // is shown.
  if (isSecretMenuOpen) return null;
  return (
    <View
      style={[styles.parentContainer, { paddingBottom: roomBelow(insets.bottom) }]}
      role="navigation"
    >
      <ShowTabIcons
        tray={tray}
        isActive={({ itemId }) => isItemActive(itemId, activeTab, situation)}
        cartCount={cartCount}
        onPress={press}
      />
      <CartClearancePrompt
        isVisible={followUp !== undefined}
        onDismiss={() => setFollowUp(undefined)}
        onContinue={() => {
          // Closes the prompt first. The call below still works, because followUp is this render's
          // constant and keeps the function after the state is reset.
          setFollowUp(undefined);
          followUp?.(true);
        }}
      />
    </View>
  );
}

interface IconsProps {
  tray: Tray;
  isActive: (item: TabItem) => boolean;
  cartCount: number;
  onPress: (item: TabItem) => void;
}

/**
 * Positions count from 1 for screen readers: the item at index 1 in a tray of five is announced as
 * 2 of 5. Keys are item ids, so an id may occur only once in a tray.
 */
const ShowTabIcons = ({ tray, isActive, cartCount, onPress }: IconsProps) => (
  <View style={styles.innerContainer}>
    {tray.items.map((item, index) => (
      <TabIcon
        key={item.itemId}
        item={item}
        isActive={isActive(item)}
        showLabel={tray.showLabel}
        cartCount={cartCount}
        position={index + 1}
        total={tray.items.length}
        onPress={() => onPress(item)}
      />
    ))}
  </View>
);
