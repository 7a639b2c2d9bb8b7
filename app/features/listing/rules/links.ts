import { dispositionTypeEvent } from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import type { MenuItem } from '@/records/menu';
import type { StoreRecord } from '@/records/store';

const { delivery, dineIn, pickup } = sharedConstants;

/** What an address can say: "/menu/{categoryName}/{itemName}?storeid=…&ordertype=…&action=…". */
export interface MenuLink {
  /** Category and item go by their `url` in the menu. */
  categoryName?: string | null;
  itemName?: string | null;
  storeid?: string;
  ordertype?: string;
  action?: string;
  /** Only set by the home page's hero: if its category or dish cannot be had, a pop-up says so. */
  isFromMarketingHero?: boolean;
}

/** What the listing can be opened with. It takes each off its route and acts on it once. */
export interface ListingParams extends MenuLink {
  /** A category by its name. */
  categoryToScroll?: string;
  selectFirstTab?: boolean;
  fromBrowseGenericMenu?: boolean;
  isOrderDateTimePassed?: boolean;
  /** The store turned out to be closed. */
  isFromPDPError?: boolean;
  showIndulgentAddOns?: boolean;
  itemSelectedId?: string;
  recommendedAddonsProductsData?: MenuItem[];
  isShowToast?: boolean;
  /** With `isShowToast` the order type; without it a ready message, and the store is given up. */
  selectedDisposition?: string;
  storeData?: StoreRecord;
}

export const isLink = (params: MenuLink = {}): boolean =>
  Boolean(params.categoryName || params.itemName || params.storeid || params.ordertype);

export interface Situation {
  localized: boolean;
  storeId: string;
  orderType: string;
  hasFood: boolean;
  /** Customers without a store may see the country's menu … */
  mayBrowse: boolean;
  /** … and follow links to its products. */
  showDeeplinkPDPForNonLocalizedUsers: boolean;
  /** A link may take a customer who has a store to another. */
  mayChangeStore: boolean;
}

type Way =
  /** An order begins at the link's store, or is offered there to whoever has one already. */
  | 'toLinkedStore'
  /** The link names a store and no order type. */
  | 'chooseOrderTypeThere'
  /** The order stays; the link's category and product are looked up in its menu. */
  | 'inThisMenu'
  /** The country's menu opens at the link's place, but no product does. */
  | 'lookOnly'
  /** The link is for another order than the customer's, and may not change it. */
  | 'nowhere'
  | 'chooseOrderType'
  | 'askToSwitchToEvent';

/** Whether there is any menu to show this customer. */
export const hasMenu = (situation: Situation): boolean =>
  (situation.localized && Boolean(situation.storeId && situation.orderType)) ||
  situation.showDeeplinkPDPForNonLocalizedUsers ||
  situation.mayBrowse;

function wayOfStoreLink({ storeid, ordertype }: MenuLink, situation: Situation): Way {
  const { localized, storeId, orderType, mayChangeStore } = situation;
  // Only these orders need nothing but a store.
  const isStoreBound = ordertype === pickup || ordertype === dineIn;
  if (localized && storeid === storeId && (ordertype || orderType) === orderType) {
    return 'inThisMenu';
  }
  if (!ordertype) return 'chooseOrderTypeThere';
  if (!localized) return isStoreBound ? 'toLinkedStore' : 'chooseOrderType';
  return isStoreBound && mayChangeStore ? 'toLinkedStore' : 'nowhere';
}

/** What a link asks for, of a customer in this situation. */
export function wayOfLink(link: MenuLink, situation: Situation): Way {
  const { storeid, ordertype, categoryName } = link;
  const { localized, storeId, orderType, hasFood } = situation;
  if (storeid && (ordertype || !categoryName)) return wayOfStoreLink(link, situation);

  const wantsEvent = ordertype === dispositionTypeEvent && orderType !== dispositionTypeEvent;
  if (ordertype === delivery || (wantsEvent && !hasFood)) return 'chooseOrderType';
  if (wantsEvent && localized) return 'askToSwitchToEvent';
  if (localized && storeId && orderType) return 'inThisMenu';
  if (situation.showDeeplinkPDPForNonLocalizedUsers) return 'inThisMenu';
  return situation.mayBrowse ? 'lookOnly' : 'chooseOrderType';
}
