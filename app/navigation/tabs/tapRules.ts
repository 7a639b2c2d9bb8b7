import { sharedConstants } from '@/config/sharedConstants';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import type { PopUpName } from '@/routes/params';

const { delivery, dineIn, pickup } = sharedConstants;

/** What decides where an item of the tab bar leads. */
export interface TapSituation {
  /** The user has chosen a store or an address. */
  localized: boolean;
  /** The order type in force. */
  disposition: string;
  /** The tray has an item for delivery, one for the menu. */
  isDeliveryIconPresent: boolean;
  isOrderIconPresent: boolean;
  /** The order and delivery items share the menu, each for its order type. */
  enableDeliveryMenuOption: boolean;
  showGenericMenu: boolean;
  showGenericMenuForNonLocalizedUsers: boolean;
}

export type TapOutcome =
  | {
      tab: string;
      params?: { selectFirstTab: true };
      /** Removes promotions that were shown in front of the menu. */
      endsPromos?: true;
    }
  | {
      popUp: PopUpName;
      params?: { orderType: string };
      /** The order type may change, so food in the cart may have to be removed first. */
      changesOrder?: true;
    };

const menuFromItsStart = { tab: tabNavigation.Order, params: { selectFirstTab: true } } as const;

/** With a delivery item in the bar, the order item is only for orders that customers collect. */
function forSharedMenu(itemId: string, situation: TapSituation): TapOutcome | undefined {
  const { localized, disposition, showGenericMenuForNonLocalizedUsers } = situation;
  const isDelivery = localized && disposition === delivery;

  if (itemId === tabNavigation.Order) {
    const isReady = localized ? disposition === pickup : showGenericMenuForNonLocalizedUsers;
    if (isReady) return menuFromItsStart;
    if (isDelivery && situation.isDeliveryIconPresent) {
      return {
        popUp: popUpNavigation.ModalStoreSelection,
        params: { orderType: pickup },
        changesOrder: true,
      };
    }
  }
  if (itemId === tabNavigation.Delivery) {
    return isDelivery
      ? { tab: tabNavigation.Order }
      : { popUp: popUpNavigation.ModalDeliveryAddressSearch, changesOrder: true };
  }
  return undefined;
}

/** Where a tap on an item leads. */
export function tapOutcome(itemId: string, situation: TapSituation): TapOutcome {
  const shared = situation.enableDeliveryMenuOption && forSharedMenu(itemId, situation);
  if (shared) return shared;

  if (itemId === tabNavigation.Order) {
    if (situation.showGenericMenuForNonLocalizedUsers || situation.showGenericMenu) {
      return menuFromItsStart;
    }
    return situation.localized
      ? { ...menuFromItsStart, endsPromos: true }
      : { popUp: popUpNavigation.ModalSelectOrderType };
  }
  return { tab: itemId === tabNavigation.PromosZA ? tabNavigation.Promos : itemId };
}

/** Whether an item of the tab bar belongs to the tab in front. */
export function isItemActive(itemId: string, activeTab: string, situation: TapSituation): boolean {
  const { localized, disposition, isDeliveryIconPresent, enableDeliveryMenuOption } = situation;
  const isMenuOpen = activeTab === tabNavigation.Order;
  if (itemId === tabNavigation.PromosZA) return activeTab === tabNavigation.Promos;
  if (enableDeliveryMenuOption && isDeliveryIconPresent) {
    if (!situation.isOrderIconPresent) {
      return itemId === tabNavigation.Delivery ? isMenuOpen : activeTab === itemId;
    }
    if (itemId === tabNavigation.Delivery) {
      return isMenuOpen && localized && disposition === delivery;
    }
    if (itemId === tabNavigation.Order) {
      return isMenuOpen && (!localized || disposition === pickup || disposition === dineIn);
    }
  }
  return activeTab === itemId;
}
