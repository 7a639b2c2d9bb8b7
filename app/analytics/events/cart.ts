/*
 * Turns changes of the basket, a view of it and the step of giving contact details into analytics
 * events. Adding and removing follow one path: the exported function takes the basket's lines,
 * computes a value from the first one, builds the item lists and passes them to a private function
 * that logs the event. Amounts stay in minor units until inMajorUnits converts them on the way
 * out. Adding also reads shared state, for the menu that names the categories and for discounts,
 * so that state must be current when it is called.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import { EventType, ProductActionType } from '@/platform/analyticsKits';
import type { Basket, BasketLine } from '@/records/basket';
import type { MenuCategory } from '@/records/menu';
import { getCategoryName as getCategoryNameOfItem } from '@/utils/ordering/basketLines';
import { sharedState } from '@/utils/sharedState';

import type { EventName } from '../catalogue';
import { NOT_AVAILABLE } from '../providers/values';

import {
  calculateCustomizedPrice,
  firstLineOf,
  inMajorUnits,
  priceWithoutTax,
  userType,
} from './basket';
import { logEvent } from './logEvent';
import { getItemVariant, type ItemMap, type MenuSlice } from './menuLookups';

/** What a change of the basket is reported with. */
interface BasketChange<Data> {
  data: Data & {
    cartData?: Partial<Basket>;
    currencyShortName?: string;
    currencyConversionFactor?: number;
  };
  eventName?: EventName;
  /** Where the customer found the items. */
  itemListName: string;
  /** The number of units that changed; the lines' own quantities without it. */
  customQuantity?: number;
}

/**
 * Zero or a negative customQuantity counts as not given. A line of 3 gives 1 with customQuantity 1
 * and 3 without it; a missing line, or one with quantity 0, gives 1.
 */
const quantityOf = (line: BasketLine | undefined, customQuantity = 0): number =>
  customQuantity > 0 ? customQuantity : line?.quantity || 1;

/**
 * Only null and undefined are replaced, so an empty name is passed on as it is.
 */
const identityOf = ({ item }: BasketLine) => ({
  item_id: item?.id ?? NOT_AVAILABLE,
  item_name: item?.name ?? NOT_AVAILABLE,
});

/** Some providers are told of one product only. */
const firstOf = ([first]: { item_id: string; item_name: string; quantity: number }[]) => ({
  '%item_id%': first?.item_id ?? '',
  '%item_name%': first?.item_name ?? '',
  '%quantity%': first?.quantity ?? 0,
});

// ---- Add to cart

interface AddToCartItems {
  lineItems: BasketLine[];
  itemListName: string;
  /** The list's name in session recordings, where it differs. */
  fullStoryListName?: string;
  /**
   * Left out, the factor is 1, and prices are then told in the unit they came in.
   */
  currencyConversionFactor?: number;
  customQuantity?: number;
}

/** The menu that holds the items. A repeated order has its own. */
function menuOf(itemListName: string): MenuSlice | undefined {
  // State is read on each call, so a menu loaded later is picked up. The choice hangs on the exact
  // list name: a translated or altered 'order it again' name would look in the normal menu.
  const { menuReducer, reorderReducer } = sharedState();
  return itemListName === sharedConstants.orderItAgain ? reorderReducer : menuReducer;
}

export function getAddToCartItems({
  lineItems,
  itemListName,
  fullStoryListName,
  currencyConversionFactor = 1,
  customQuantity,
}: AddToCartItems) {
  // If the menu is not loaded or lacks the item, the category is undefined and the item is still
  // reported.
  const itemMap = menuOf(itemListName)?.flatResponse?.itemMapById;
  const { cartReducer, tenantReducer } = sharedState();
  // The discounts come from the basket in shared state, not from the lines passed in.
  const { discountLines, discountTotal = 0 } = cartReducer?.cartData ?? {};

  // Both lists below start from these objects, which keeps ids, categories and quantities the same
  // in the two. The order matches lineItems, as the second list looks its entry up by position.
  const described = lineItems.map((line) => ({
    ...identityOf(line),
    item_category: itemMap?.[line.item?.id]?.categoryName,
    quantity: quantityOf(line, customQuantity),
  }));
  // In the second map the name line is a position, not a basket line. The index is that of the
  // first line with the same item, so two lines of 'i1' at places 0 and 2 both get 0. The price is
  // for one unit with its added modifiers. The discount is the whole basket's and repeats on each
  // item: 250 × 0.01 gives the text '2.50'.
  return {
    items: described.map((item) => ({ ...item, item_list_name: itemListName })),
    fullstoryItems: lineItems.map(({ item }, line) => ({
      ...described[line],
      item_list_name: fullStoryListName || itemListName,
      item_list_id: item?.categoryId ?? '',
      index: firstLineOf(lineItems, item?.id),
      item_variant: getItemVariant(item?.modGrps),
      currency: tenantReducer?.currencyShortName,
      price: inMajorUnits(
        calculateCustomizedPrice(item, currencyConversionFactor, priceWithoutTax(item)),
        currencyConversionFactor,
      ),
      coupon: discountLines?.[0]?.couponCode ?? '',
      discount: (discountTotal * 0.01).toFixed(2),
    })),
  };
}

/**
 * Built on the return type of getAddToCartItems, so a field added to the item lists there reaches
 * addToCart without a change here.
 */
interface AddToCart extends ReturnType<typeof getAddToCartItems> {
  eventName?: EventName;
  currencyShortName: string;
  priceValue: number;
  couponCode: string;
}

function addToCart(added: AddToCart): void {
  // The default also applies when logAddToCart passes eventName on as undefined.
  const { eventName = 'logAddToCart', items, fullstoryItems } = added;
  // The first item is told twice, inside the list and as single fields. With no items these fields
  // are empty strings and a quantity of 0, and the event is still logged.
  logEvent(eventName, {
    '%currency%': added.currencyShortName,
    '%value%': added.priceValue,
    '%items%': items,
    '%couponCode%': added.couponCode,
    '%fullstoryItems%': fullstoryItems,
    '%product_action_type%': ProductActionType.AddToCart,
    ...firstOf(items),
  });
}

/** Reports lines that the basket has gained. The value is that of the whole first line. */
export function logAddToCart({
  data,
  eventName,
  itemListName,
  customQuantity,
}: BasketChange<{ fullStoryListName?: string }>): void {
  const { cartData, currencyShortName = '', currencyConversionFactor = 1 } = data;
  const lineItems = cartData?.foodLines ?? [];
  // The first discount line alone supplies the coupon: its couponCode if that is not empty,
  // otherwise its paymentDiscountCode, otherwise an empty string.
  const discount = cartData?.discountLines?.[0];
  const item = lineItems[0]?.item;
  // The price without tax serves as the base price too, so a plain and a customized item both
  // start from it. For 500 with two added modifiers at 1.5 and a factor of 100 this gives 800.
  const unitPrice = calculateCustomizedPrice(item, currencyConversionFactor, priceWithoutTax(item));
  // The value uses the line's own quantity on purpose of covering the whole line, so
  // customQuantity goes to the items alone. With a unit price of 450, a line of 3 and
  // customQuantity 1, the value is 13.5 and the item's quantity 1.
  addToCart({
    eventName,
    currencyShortName,
    priceValue: inMajorUnits(unitPrice * quantityOf(lineItems[0]), currencyConversionFactor),
    couponCode: discount?.couponCode || discount?.paymentDiscountCode || '',
    ...getAddToCartItems({
      lineItems,
      itemListName,
      fullStoryListName: data.fullStoryListName,
      currencyConversionFactor,
      customQuantity,
    }),
  });
}

// ---- Remove from cart

interface RemoveFromCartItems {
  lineItems: BasketLine[];
  itemListName: string;
  categories?: MenuCategory[];
  customQuantity?: number;
}

/**
 * Categories are searched for in the list that the caller hands over, not in the menu held in
 * shared state as for added items.
 */
const getRemoveFromCartItems = (removed: RemoveFromCartItems) =>
  removed.lineItems.map((line) => ({
    ...identityOf(line),
    item_category: getCategoryNameOfItem(removed.categories, line.item?.id),
    item_list_name: removed.itemListName,
    quantity: quantityOf(line, removed.customQuantity),
  }));

interface RemoveFromCart {
  eventName?: EventName;
  currencyShortName: string;
  priceValue: number;
  items: ReturnType<typeof getRemoveFromCartItems>;
}

function removeFromCart(removed: RemoveFromCart): void {
  // Callers that give no eventName get the snake_case name, which has to match a key of the
  // catalogue.
  const { eventName = 'remove_from_cart', currencyShortName, priceValue, items } = removed;
  logEvent(eventName, {
    '%currency%': currencyShortName,
    '%value%': priceValue,
    '%items%': items,
    '%product_action_type%': ProductActionType.RemoveFromCart,
    ...firstOf(items),
  });
}

/** Reports lines that the basket has lost. The value is one unit's, without tax and modifiers. */
export function logRemoveFromCart({
  data,
  eventName,
  itemListName,
  customQuantity,
}: BasketChange<{ categories?: MenuCategory[] }>): void {
  // The factor has no default here; undefined is passed on, and inMajorUnits then uses 1. An empty
  // basket gives a value of 0.
  const { cartData, categories, currencyShortName = '', currencyConversionFactor } = data;
  const lineItems = cartData?.foodLines ?? [];
  // Only the nested categories of the first entry are handed on for the search, so an item found
  // under another entry gets no category from them.
  removeFromCart({
    eventName,
    currencyShortName,
    priceValue: inMajorUnits(priceWithoutTax(lineItems[0]?.item), currencyConversionFactor),
    items: getRemoveFromCartItems({
      lineItems,
      itemListName,
      categories: categories?.[0]?.categories,
      customQuantity,
    }),
  });
}

// ---- View cart and shipping information

const getViewCartItems = (
  cartData: Partial<Basket>,
  currencyConversionFactor: number | undefined,
  currencyShortName: string,
  itemMapById: ItemMap = {},
) =>
  (cartData.foodLines ?? []).map(({ item }, index) => {
    // The category doubles as the list name, since a view of the basket has no list of its own.
    // With no item map both are undefined.
    const categoryName = itemMapById[item?.id]?.categoryName;
    // The price is the item's unitPrice, without the modifier sum used for added items: 500 at a
    // factor of 100 gives 5, and a missing price gives 0. Here index is the line's own position,
    // so repeated items keep different ones.
    return {
      item_name: item?.name,
      item_id: item?.id,
      item_list_name: categoryName,
      item_category: categoryName,
      item_list_id: item?.categoryId ?? '',
      quantity: item?.quantity,
      currency: currencyShortName,
      price: inMajorUnits(item?.unitPrice, currencyConversionFactor),
      index,
      coupon: '',
      discount: '',
      item_variant: getItemVariant(item?.modGrps),
    };
  });

export function logViewCartEvent(
  cartData: Partial<Basket>,
  currencyConversionFactor: number | undefined,
  currencyShortName: string,
  itemMapById?: ItemMap,
): void {
  // The total is taken from the basket as it stands and not summed from the items, so it can
  // differ from their prices added up.
  logEvent('viewCart', {
    '%eventType%': EventType.Other,
    '%product_action_type%': ProductActionType.Click,
    '%value%': inMajorUnits(cartData.total, currencyConversionFactor),
    '%currency%': currencyShortName,
    '%items%': getViewCartItems(cartData, currencyConversionFactor, currencyShortName, itemMapById),
  });
}

/** Reports that the customer has given their contact details and places the order. */
export function addContactDetailsAnalytics(
  currencyShortName: string,
  cartData: Partial<Basket>,
  items: readonly object[],
  isMember: boolean,
  tenant: Pick<TenantRecord, 'currencyConversionFactor'>,
): void {
  const { discountLines } = cartData;
  // The value is the subtotal, where the basket view tells the total. An empty list of discount
  // lines is treated like a missing one, which the length check ensures before the first line is
  // read. The items go out just as the caller built them.
  logEvent('logAddShippingInfo', {
    '%currency%': currencyShortName,
    '%value%': inMajorUnits(cartData.subtotal, tenant.currencyConversionFactor),
    '%coupon%': discountLines?.length ? discountLines[0].promoCode : NOT_AVAILABLE,
    '%userType%': userType(isMember),
    '%items%': items,
  });
}
