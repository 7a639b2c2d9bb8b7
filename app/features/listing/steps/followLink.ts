import type { Dispatch } from 'redux';

import {
  CATEGORY,
  dispositionTypeEvent,
  MENU_CHANGE_MODAL,
  PDP_UNAVAILABLE_MODAL,
} from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import { currentState } from '@/domain/surroundings';
import { lackOf, loadCurrentMenu, selectShelf } from '@/features/menu';
import { ASAP, confirmOrder } from '@/features/orderType';
import {
  checkAndShowCategoryExpiredModal,
  checkAndShowItemExpiredModal,
  chooseEventStore,
  getExpiredCategoryIdFromUrl,
  quickAdd,
} from '@/features/product';
import { getStoreDetails } from '@/features/stores';
import type { StoreDetails } from '@/records/store';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenParams } from '@/routes/params';
import { answerTo } from '@/store/answerTo';
import { selectIsLocalized } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';

import { readStatusMessage } from '../rules/closure';
import { type MenuLink, type Situation, wayOfLink } from '../rules/links';
import { findProduct, findSection, productsOf, titleOf } from '../rules/sections';
import { currentSections } from '../surroundings';
import { keepWish } from './keepWish';
import { navigateToPDP } from './openProduct';
import { statusOf } from './storeStatus';

/** The one sheet that lies over the listing. */
export type Prompt =
  | { kind: 'offline'; reason: string; storeName?: string }
  | { kind: 'notAvailable'; what: typeof CATEGORY | 'item' }
  | { kind: 'switchToEvent' | 'reschedule' };

interface Listing {
  dispatch: Dispatch;
  /** False once the customer has left, or a newer link has come. */
  isWanted: () => boolean;
  prompt: (prompt: Prompt) => void;
  tell: (message: string) => void;
  scrollTo: (category: string) => void;
}

export function navigateToSelectOrderType(
  orderType?: string,
  params?: ScreenParams['ModalSelectOrderType'],
): void {
  if (orderType === dispositionTypeEvent) chooseEventStore();
  else navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, params);
}

/**
 * Begins an order at the link's store. Customers who already have an order are only offered this one: a
 * link is no confirmation. True when the link's menu is there.
 */
async function startAtLinkedStore(link: MenuLink, listing: Listing): Promise<boolean> {
  const { storeid: storeId = '', ordertype: orderType = '' } = link;
  const { tenantId } = currentState().tenantReducer;
  const [status, record] = await Promise.all([
    statusOf(storeId, orderType),
    answerTo<StoreDetails>(dispatchPlain, getStoreDetails({ storeId, tenantId })),
  ]);
  // With its name, address and number, as the search has it: help and checkout show them.
  const store = status && { ...(record.ok && record.response), ...status };
  if (!listing.isWanted()) return false;
  if (!store) {
    navigation.navigate(tabNavigation.Home);
    return false;
  }
  const { status: now, name: storeName } = store.summary;
  if (now?.currentStatus === 'CLOSED') {
    if (orderType === sharedConstants.dineIn && tenantOption('dineInAsapCheck', false)) {
      const { reason } = readStatusMessage(now.message);
      listing.prompt({ kind: 'offline', reason, storeName });
    } else navigateToSelectOrderType();
    return false;
  }
  // A store may take orders only for later: then a time has to be chosen, too.
  if (selectIsLocalized(currentState()) || !store.summary.timings?.asap?.isAvailable) {
    const { categoryName, itemName, action } = link;
    const wish = categoryName ? { categoryName, itemName, action } : undefined;
    const choice = { orderType, storeData: store, wish };
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, choice);
    return false;
  }
  const confirmed = await confirmOrder(listing.dispatch, { store, orderType, time: ASAP });
  if (!confirmed.ok) listing.tell(translate('linkedStoreRefused'));
  return confirmed.ok;
}

/** True when a pop-up has said that the category's or the item's hours are over. */
export const hasExpired = (categoryUrl?: string, itemUrl?: string | null): boolean =>
  checkAndShowCategoryExpiredModal(
    getExpiredCategoryIdFromUrl(categoryUrl),
    itemUrl ? PDP_UNAVAILABLE_MODAL : MENU_CHANGE_MODAL,
  ) || Boolean(itemUrl && checkAndShowItemExpiredModal(itemUrl));

async function showInMenu(link: MenuLink, listing: Listing): Promise<void> {
  const { categoryName, itemName, action, isFromMarketingHero } = link;
  if (!categoryName || !(await loadCurrentMenu({ hasOwnNotice: true })) || !listing.isWanted())
    return;
  if (hasExpired(categoryName, itemName)) return;

  const section = findSection(currentSections(), categoryName);
  const product = section && itemName ? findProduct(section, itemName) : undefined;
  if (section) listing.scrollTo(categoryName);
  if (isFromMarketingHero && (!section || (itemName && !product))) {
    listing.prompt({ kind: 'notAvailable', what: section ? 'item' : CATEGORY });
  }
  if (!section || !product) return;

  const [item] = product.items;
  const { id, customizable, availability } = item;
  const place = { parentID: product.id, categoryId: section.id };
  const title = titleOf(
    section,
    tenantOption('componentOptions.app.plp.showCategoryLocalTitle', false),
  );
  if (action !== 'addtocart' || customizable) {
    const itemIndex = productsOf(section).indexOf(product);
    navigateToPDP(product, { categoryName: title, itemIndex, isFromMarketingHero });
  } else if (lackOf({ ...item, ...place }, selectShelf(currentState()))) {
    listing.prompt({ kind: 'notAvailable', what: 'item' });
  } else {
    await quickAdd({ id, availability, sectionName: section.id, itemCategory: title }, listing);
  }
}

/** Does what a link to the menu asks for, one step after the other. */
export async function followLink(link: MenuLink, situation: Situation, listing: Listing) {
  switch (wayOfLink(link, situation)) {
    case 'toLinkedStore':
      if (await startAtLinkedStore(link, listing)) await showInMenu(link, listing);
      return;
    case 'chooseOrderTypeThere': {
      keepWish(link);
      const store = { storeData: { storeId: link.storeid }, isStoreChosen: true };
      return navigateToSelectOrderType(undefined, store);
    }
    case 'inThisMenu':
      return showInMenu(link, listing);
    case 'lookOnly':
      keepWish(link);
      return showInMenu({ categoryName: link.categoryName }, listing);
    case 'chooseOrderType':
      keepWish(link);
      return navigateToSelectOrderType(link.ordertype);
    case 'askToSwitchToEvent':
      return listing.prompt({ kind: 'switchToEvent' });
    case 'nowhere':
  }
}
