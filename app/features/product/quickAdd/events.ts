/*
 * Builds and sends the analytics events for items that enter, leave or change in the basket. Some
 * functions read the current state themselves, so they must run once the basket in the store holds
 * the change; the others work only on what the caller passes. Small helpers give the item entry
 * and the parameters of an add one common shape.
 */
import {
  EventType,
  getItemVariant,
  type ItemMap,
  logAddToCart,
  logEvent,
  logRemoveFromCart,
  ProductActionType,
} from '@/analytics';
import { currentState } from '@/domain/selectors';
import { selectFlatMenu, selectMenuState } from '@/features/menu';
import type { Basket } from '@/records/basket';
import type { MenuItem } from '@/records/menu';
import { selectBasket } from '@/store/selectors';
import { currencyFormatWithoutSymbol } from '@/utils/ordering/prices';

import { linesOf } from './order';

/* What the business is told about adds from cards, steppers and offers of add-ons. */

const NOT_KNOWN = 'NA';

interface Named {
  id?: string;
  name?: string;
}
interface Cart {
  cartData?: Partial<Basket>;
}
interface Money {
  currencyShortName?: string;
  currencyConversionFactor?: number;
}

/**
 * A missing id or name becomes an empty string. The category is sent twice, also as the name of
 * the list.
 */
const itemEntry = ({ id = '', name = '' }: Named, category: string, quantity: number) => ({
  item_id: id,
  item_name: name,
  item_category: category,
  item_list_name: category,
  quantity,
});

type ItemEntry = ReturnType<typeof itemEntry>;

/**
 * The value is passed on as it comes, so each caller converts its price first.
 */
const addedParameters = (entry: ItemEntry, currency: string, value: number, coupon: string) => ({
  '%currency%': currency,
  '%value%': value,
  '%item_id%': entry.item_id,
  '%item_name%': entry.item_name,
  '%quantity%': entry.quantity,
  '%couponCode%': coupon,
  '%product_action_type%': ProductActionType.AddToCart,
  '%items%': [entry],
});

/** An item that the basket has just taken from a card, as its first line has it. */
export function logItemAdded(itemId: string, itemCategory?: string): void {
  const state = currentState();
  const { currencyShortName: currency, currencyConversionFactor } = state.tenantReducer;
  const [line] = linesOf(itemId);
  // Without a line for the item or a currency nothing is sent, and the caller is not told.
  if (!line || !currency) return;

  const { item } = line;
  const itemMap = selectFlatMenu(state).itemMapById ?? {};
  const { discountLines, discountTotal = 0 } = selectBasket(state) ?? {};
  // Only the first discount line counts. An empty coupon code falls through to the payment code,
  // and then to an empty string.
  const coupon = discountLines?.[0]?.couponCode || discountLines?.[0]?.paymentDiscountCode || '';
  // The tenant's setting decides between the unit price and the base price; a missing one counts
  // as 0.
  const price = currencyFormatWithoutSymbol(
    (state.tenantReducer.displayPriceWithoutTax ? item.unitPrice : item.basePrice) ?? 0,
    currencyConversionFactor,
  );
  // The caller's category wins unless it is empty; then the menu's is taken. The item's own
  // quantity goes before the line's.
  const entry = itemEntry(
    { id: item.id, name: item.displayName ?? item.name },
    itemCategory || (itemMap[itemId]?.categoryName ?? ''),
    item.quantity ?? line.quantity,
  );
  // The index is the item's place among the keys of the menu map, or -1 if it is not there. The
  // discount is a text with two decimals: a total of 250 gives "2.50".
  logEvent('logAddToCart', {
    ...addedParameters(entry, currency, price, coupon),
    '%fullstoryItems%': {
      ...entry,
      item_list_id: itemMap[itemId]?.categoryId,
      index: Object.keys(itemMap).indexOf(itemId),
      item_variant: getItemVariant(item.modGrps),
      currency,
      price,
      coupon,
      discount: (discountTotal * 0.01).toFixed(2),
    },
  });
}

/** One unit more or less of a line. */
export function updateQuantitySuccess(increment: boolean, lineId: string): void {
  const state = currentState();
  const { currencyShortName = '', currencyConversionFactor = 1 } = state.tenantReducer;
  const basket = selectBasket(state);
  // The basket is narrowed to the one line, so that the event does not report the others. If the
  // id matches none, the list is empty and the list name becomes NOT_KNOWN.
  const foodLines = basket?.foodLines?.filter(({ id }) => id === lineId) ?? [];
  const data = {
    cartData: { ...basket, foodLines },
    categories: selectMenuState(state).response.categories,
    currencyShortName,
    currencyConversionFactor,
  };
  const itemListName =
    selectFlatMenu(state).itemMapById?.[foodLines[0]?.item.id]?.categoryName ?? NOT_KNOWN;
  // The line may hold several units, but one press moves a single one, hence the fixed quantity of
  // 1.
  (increment ? logAddToCart : logRemoveFromCart)({ data, itemListName, customQuantity: 1 });
}

/** The units that an edit has added or taken away. */
export function compareQuantityForAnalyticEvent(
  newQuantity: number,
  oldQuantity: number,
  currency: string,
  item: Named,
  listName: string,
  value: number,
): void {
  if (newQuantity === oldQuantity) return;
  // The sign picks the event and the difference is the quantity: from 3 to 5 reports an add of 2,
  // from 5 to 3 a removal of 2. The value is sent as given, not multiplied by that difference.
  logEvent(newQuantity > oldQuantity ? 'logAddToCart' : 'remove_from_cart', {
    '%currency%': currency,
    '%value%': value,
    '%items%': [itemEntry(item, listName, Math.abs(newQuantity - oldQuantity))],
  });
}

/**
 * An item without an id, or a map not loaded yet, gives an empty category instead of an error.
 */
const categoryOf = ({ id = '' }: Named, itemMap: ItemMap = {}) => itemMap[id]?.categoryName ?? '';

/** An add from the pop-up of add-ons. */
export function addIndulgenteAddOnsItemAnalytics(
  product: Named & Pick<MenuItem, 'availability'>,
  itemMap: ItemMap | undefined,
  { cartData }: Cart,
  { currencyShortName: currency = '' }: Money,
): void {
  const coupon = cartData?.discountLines?.[0]?.promoCode ?? NOT_KNOWN;
  const entry = itemEntry(product, categoryOf(product, itemMap), 1);
  // The price is that of the first availability, divided by 100: 450 is sent as 4.5, and a missing
  // one as 0. The discount is divided alike but sent as text without padding, so 250 becomes
  // "2.5".
  logEvent('logAddToCart', {
    ...addedParameters(entry, currency, (product.availability?.[0]?.price ?? 0) / 100, coupon),
    '%item_category%': entry.item_category,
    '%custom_attributes%': {
      item_list_name: 'pdp cross-sell',
      coupon,
      currency,
      discount: String((cartData?.discountTotal ?? 0) / 100),
    },
  });
}

/** Which add-on was taken, of which that were offered, and with what. */
export function addonAddToCartAnalytics(
  addon: Named,
  itemMap: ItemMap | undefined,
  { cartData }: Cart,
  otherAddons: readonly Named[] = [],
  sourceType = '',
  sourceLocation = '',
  triggerProduct: Named = {},
): void {
  // The add-on that was taken is left out of the others: of a, b and c with b taken, "a,c" is
  // sent. Ids and names are joined from the same list, so their places match; a missing name
  // leaves its place empty.
  const others = otherAddons.filter(({ id }) => id !== addon.id);
  logEvent('logAddonAddToCart', {
    '%addonProductCategory%': categoryOf(addon, itemMap),
    '%addonProductID%': addon.id ?? '',
    '%addonProductName%': addon.name ?? '',
    '%eventType%': EventType.Other,
    '%otherProductIDs%': others.map(({ id }) => id).join(','),
    '%otherProductNames%': others.map(({ name }) => name).join(','),
    '%storeID%': cartData?.store?.storeId ?? '',
    '%triggerProductCategory%': categoryOf(triggerProduct, itemMap),
    '%triggerProductID%': triggerProduct.id ?? '',
    '%triggerProductName%': triggerProduct.name ?? '',
    '%triggerSourceType%': sourceType,
    '%triggerSourceLocation%': sourceLocation,
  });
}
