import type { Dispatch } from 'redux';

import {
  CATEGORY,
  dispositionTypeEvent,
  MENU_CHANGE_MODAL,
  PDP_UNAVAILABLE_MODAL,
} from '@/config/appConstants';
import { sharedConstants, storeClosedErrorCode } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { lackOf, loadCurrentMenu, selectFlatMenu, selectShelf } from '@/features/menu';
import { ASAP, confirmOrder } from '@/features/orderType';
import {
  checkAndShowCategoryExpiredModal,
  checkAndShowItemExpiredModal,
  chooseEventStore,
  getExpiredCategoryIdFromUrl,
  quickAdd,
} from '@/features/product';
import { getStoreDetails, refusesStores, takesOrdersNow } from '@/features/stores';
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
import { findProduct, findSection, hasItem, productsOf, titleOf } from '../rules/sections';
import { currentSections } from '../selectors';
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
  /** Takes the link off the route. */
  dropLink: () => void;
  mayChangeBasket: () => Promise<boolean>;
}

export function navigateToSelectOrderType(
  orderType?: string,
  params?: ScreenParams['ModalSelectOrderType'],
): void {
  if (orderType === dispositionTypeEvent) chooseEventStore();
  else navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, params);
}

/** "failed": a request did not go through, and the link can be followed again. */
type Outcome = 'atStore' | 'over' | 'failed';

/**
 * Begins an order at the link's store. Customers who already have an order are only offered this one: a
 * link is no confirmation.
 */
async function startAtLinkedStore(link: MenuLink, listing: Listing): Promise<Outcome> {
  const { storeid: storeId = '', ordertype: orderType = '' } = link;
  const { tenantId } = currentState().tenantReducer;
  const [answer, record] = await Promise.all([
    statusOf(storeId, orderType),
    answerTo<StoreDetails>(dispatchPlain, getStoreDetails({ storeId, tenantId })),
  ]);
  if (!listing.isWanted()) return 'over';
  if (!answer.ok && !refusesStores(answer.response)) return 'failed';
  const status = answer.ok ? answer.response[0] : undefined;
  if (!status) {
    navigation.navigate(tabNavigation.Home);
    return 'over';
  }
  // With its name, address and number, as the search has it: help and checkout show them.
  const store = { ...(record.ok && record.response), ...status };
  const { status: now, name: storeName } = store.summary;
  if (now?.currentStatus === 'CLOSED') {
    if (orderType === sharedConstants.dineIn && tenantOption('dineInAsapCheck', false)) {
      const { reason } = readStatusMessage(now.message);
      listing.prompt({ kind: 'offline', reason, storeName });
    } else {
      keepWish(link);
      navigateToSelectOrderType();
    }
    return 'over';
  }
  // A store may take orders only for later: then a time has to be chosen, too.
  if (selectIsLocalized(currentState()) || !takesOrdersNow(store.summary)) {
    const { categoryName, itemName, action } = link;
    const wish = categoryName ? { categoryName, itemName, action } : undefined;
    const choice = { orderType, storeData: store, wish };
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, choice);
    return 'over';
  }
  const confirmed = await confirmOrder(listing.dispatch, { store, orderType, time: ASAP });
  if (confirmed.ok) return 'atStore';
  if (!storeClosedErrorCode.includes(confirmed.errorCode ?? '')) return 'failed';
  listing.tell(translate('linkedStoreRefused'));
  return 'over';
}

/** True when a pop-up has said that the category's or the item's hours are over. */
export const hasExpired = (categoryUrl?: string, itemUrl?: string | null): boolean =>
  checkAndShowCategoryExpiredModal(
    getExpiredCategoryIdFromUrl(categoryUrl),
    itemUrl ? PDP_UNAVAILABLE_MODAL : MENU_CHANGE_MODAL,
  ) || Boolean(itemUrl && checkAndShowItemExpiredModal(itemUrl));

async function showInMenu(link: MenuLink, listing: Listing): Promise<Outcome> {
  if (!link.categoryName) return 'over';
  const hasMenu = await loadCurrentMenu({ hasOwnNotice: true });
  if (!listing.isWanted()) return 'over';
  if (!hasMenu) return 'failed';
  await showPlace(link, listing);
  return 'over';
}

/** Scrolls to the link's category, and opens or adds its dish. */
async function showPlace(link: MenuLink, listing: Listing): Promise<void> {
  const { categoryName = '', itemName, action, isFromMarketingHero } = link;
  if (!categoryName || hasExpired(categoryName, itemName)) return;

  const section = findSection(currentSections(), categoryName);
  const product = section && itemName ? findProduct(section, itemName) : undefined;
  if (section) listing.scrollTo(categoryName);
  const { items = [] } = selectFlatMenu(currentState());
  const isMissing = itemName ? !hasItem(items, itemName) : !section;
  if (isFromMarketingHero && isMissing) {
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
    // Now, not when it is there: a browser that loads the page again must not add it again.
    listing.dropLink();
    await quickAdd({ id, availability, sectionName: section.id, itemCategory: title }, listing);
  }
}

/** Does what a link to the menu asks for, one step after the other. */
export async function followLink(
  link: MenuLink,
  situation: Situation,
  listing: Listing,
): Promise<Outcome> {
  const way = wayOfLink(link, situation);
  if (way === 'toLinkedStore') {
    const outcome = await startAtLinkedStore(link, listing);
    return outcome === 'atStore' ? showInMenu(link, listing) : outcome;
  }
  if (way === 'inThisMenu') return showInMenu(link, listing);
  if (way === 'lookOnly') {
    keepWish(link);
    return showInMenu({ categoryName: link.categoryName }, listing);
  }

  if (way === 'chooseOrderTypeThere') {
    keepWish(link);
    const store = { storeData: { storeId: link.storeid }, isStoreChosen: true };
    navigateToSelectOrderType(undefined, store);
  } else if (way === 'chooseOrderType') {
    keepWish(link);
    navigateToSelectOrderType(link.ordertype);
  } else if (way === 'askToSwitchToEvent') listing.prompt({ kind: 'switchToEvent' });
  return 'over';
}
