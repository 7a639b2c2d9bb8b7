/*
 * Turns changes in the cart into analytics events. Additions, whether one more of a line or a
 * suggestion, are reduced to the same `Added` shape and go through `logAdded`; removals choose
 * between a plain event and one that also lists the add-ons that went with the dish. Cart, menu
 * and categories are read from the current state at the moment of the call, so what is logged
 * depends on whether the store has been updated by then. Nothing here changes the state.
 */
import { calculateCustomizedPrice, getItemVariant, logEvent, ProductActionType } from '@/analytics';
import { currentState } from '@/domain/selectors';
import { conversionFactor, selectCart } from '@/features/basket';
import { selectFlatMenu, selectMenuCategories } from '@/features/menu';
import type { Basket, BasketItem, BasketLine } from '@/records/basket';
import type { MenuItem } from '@/records/menu';
import { captalizeParams } from '@/utils/ordering/dispositions';
import { tenantOption } from '@/utils/sharedState';

/* What the business is told about changes made in the cart. */

const currencyOf = () => tenantOption('currencyShortName', '');
/**
 * An absent amount counts as 0, so the event never carries NaN for it. With a conversion factor of
 * 100, 1250 becomes 12.5.
 */
const inMajorUnits = (amount = 0) => amount / conversionFactor();
/**
 * Undefined when the menu is not loaded or no longer has the item; callers fall back to empty
 * texts.
 */
const onMenu = (itemId: string) => selectFlatMenu(currentState()).itemMapById?.[itemId];

/**
 * The category is looked up in the menu rather than taken from the line, and serves as the list
 * name too. An item that is not on the menu gets an empty string for both.
 */
function entryOf(item_id: string, item_name: string, quantity: number) {
  const category = onMenu(item_id)?.categoryName ?? '';
  return { item_id, item_name, item_category: category, item_list_name: category, quantity };
}

/** The place of a line's product in its category. */
export function getItemIndex({ id, categoryName }: BasketItem): number {
  // Searched from the end, so if two categories share a name, the last one is used.
  const category = selectMenuCategories(currentState()).findLast(
    ({ name }) => name === categoryName,
  );
  // A product matches if any of its items has the id, so all sizes of a product share one index. A
  // product that is not found gives -1, which is raised to 0, and a missing category gives 0 as
  // well; 0 therefore means either first or unknown.
  return Math.max(
    0,
    category?.products?.findLastIndex(({ items }) => items.some((item) => item.id === id)) ?? 0,
  );
}

/**
 * What differs between the two kinds of addition. `value` is already in major units, and
 * `attributes` are laid over the shared custom attributes, so a key given here wins.
 */
interface Added {
  id: string;
  name: string;
  value: number;
  coupon: string;
  variant: string;
  attributes: Record<string, string>;
}

/**
 * Logs a single unit, whatever quantity the line has. The `index` inside the Fullstory items is
 * the position of the first cart line with this id, and -1 if the cart has lines but none of this
 * item; it is unrelated to the index from `getItemIndex`. There `item_list_name` comes after the
 * spread entry, so 'cart' replaces the category.
 */
function logAdded({ id, name, value, coupon, variant, attributes }: Added): void {
  const { service = '', discountTotal = 0, foodLines } = selectCart(currentState()).cartData;
  const entry = entryOf(id, name, 1);
  const shared = { coupon, currency: currencyOf(), discount: String(discountTotal / 100) };
  logEvent('logAddToCart', {
    '%currency%': currencyOf(),
    '%value%': value,
    '%item_id%': id,
    '%item_name%': name,
    '%quantity%': 1,
    '%item_category%': entry.item_category,
    '%product_action_type%': ProductActionType.AddToCart,
    '%disposition%': captalizeParams(service),
    '%couponCode%': coupon,
    '%items%': [entry],
    '%custom_attributes%': { ...shared, ...attributes },
    '%fullstoryItems%': {
      ...entry,
      ...shared,
      item_list_name: 'cart',
      item_list_id: onMenu(id)?.categoryId,
      index: foodLines?.findIndex(({ item }) => item.id === id) ?? 0,
      item_variant: variant,
      price: value,
    },
  });
}

/** One more of a line. */
export function fireAnalyticsForCartItem({ item }: BasketLine): void {
  // Only the first discount line is reported. An empty coupon code falls through to the payment
  // discount code because of `||`.
  const [discount] = selectCart(currentState()).cartData.discountLines ?? [];
  logAdded({
    id: item.id,
    name: item.displayName ?? '',
    value: inMajorUnits(calculateCustomizedPrice(item, conversionFactor(), item.unitPrice ?? 0)),
    coupon: discount?.couponCode || discount?.paymentDiscountCode || '',
    variant: getItemVariant(item.modGrps),
    attributes: {
      item_list_name: 'cart page',
      index: String(getItemIndex(item)),
      item_variant: item.modGrps?.map(({ name }) => name).join(',') || 'NA',
    },
  });
}

/** A suggestion that was taken. The event's value is the price divided by 100 in every country. */
export function addToCartAnalytics({ id, name = '', availability }: MenuItem): void {
  // The first availability entry sets the price, and an item without one is logged with the value
  // 0. A price of 450 is logged as 4.5.
  const value = (availability?.[0]?.price ?? 0) / 100;
  const coupon = selectCart(currentState()).cartData.discountLines?.[0]?.promoCode ?? 'NA';
  const attributes = { item_list_name: 'cart cross-sell' };
  logAdded({ id, name, value, coupon, variant: '', attributes });
}

function logRemovalWithAddOns({ item, quantity }: BasketLine, after: Partial<Basket>): void {
  const addOns = after.removedAddOnItems ?? [];
  // The dish is given the shape of a removed add-on, so that one mapping below serves both. Its
  // variant is nested twice because add-ons hold lists of lists, which `flat` and `join` turn into
  // text. The dish stands first and so has index 0.
  const dish = {
    itemId: item.id,
    itemName: item.name,
    price: item.unitPrice,
    quantity,
    itemVariant: [[getItemVariant(item.modGrps)]],
    coupon: addOns[0]?.coupon,
    discount: after.discountTotal,
  };
  logEvent('remove_multiple_from_cart', {
    '%product_action_type%': ProductActionType.RemoveFromCart,
    '%items%': [dish, ...addOns].map((removed, index) => {
      const { categoryId = '', categoryName = '' } = onMenu(removed.itemId) ?? {};
      return {
        item_name: removed.itemName,
        item_sku: removed.itemId,
        item_category: categoryName,
        item_quantity: removed.quantity,
        currency: currencyOf(),
        value: inMajorUnits(removed.price),
        index,
        item_variant: removed.itemVariant?.flat().join(', ') ?? '',
        coupon: removed.coupon?.join(', ') ?? '',
        custom_attributes: {
          item_list_id: categoryId,
          item_list_name: categoryName,
          discount: String((removed.discount ?? 0) / 100),
        },
      };
    }),
  });
}

/** A line that has gone, or one unit of it where `left` says how many stay. */
export function removeItemAnalytics(line: BasketLine, after: Partial<Basket>, left?: number): void {
  const { item, quantity } = line;
  // A line with a `parentId` is itself an add-on and keeps the plain event, even if the basket
  // reports removed add-ons.
  if (after.removedAddOnItems?.length && !item.parentId) return logRemovalWithAddOns(line, after);
  // Suppose one of three units goes and `left` is 2: the entry says 2, what stays, while
  // `%quantity%` says 1, what went. Without `left` both give the line's full quantity. `??` keeps
  // a `left` of 0.
  const entry = entryOf(item.id, item.name, left ?? quantity);
  logEvent('remove_from_cart', {
    '%currency%': currencyOf(),
    '%value%': inMajorUnits(item.unitPrice),
    '%items%': [entry],
    '%item_id%': item.id,
    '%item_name%': item.name,
    '%item_category%': entry.item_category,
    '%quantity%': left === undefined ? quantity : 1,
    '%custom_attributes%': {
      item_list_name: 'cart page',
      item_variant: getItemVariant(item.modGrps),
    },
    '%product_action_type%': ProductActionType.RemoveFromCart,
  });
}

/**
 * One event for the whole cart, valued at its subtotal. It needs the basket as it was before
 * emptying, since the lines are taken from the argument.
 */
export function removeAllAnalytics({ subtotal, foodLines = [] }: Partial<Basket>): void {
  logEvent('remove_from_cart', {
    '%currency%': currencyOf(),
    '%value%': inMajorUnits(subtotal),
    '%items%': foodLines.map(({ item, quantity }) => entryOf(item.id, item.name, quantity)),
  });
}
