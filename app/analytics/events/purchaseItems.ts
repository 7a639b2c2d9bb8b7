/*
 * Turns an order's food lines into the item lists that purchase events carry, each in its own
 * shape. `describe` first gathers the facts of a line and converts its amounts, and small
 * functions then rename those facts for each list, so the lists agree on price, quantity and
 * category. All lists keep the sequence of the food lines, so the same index means the same line
 * in each. The part of the day and the weekday come from the clock at the time of the call, not
 * from the order.
 */
import { days } from '@/config/appConstants';
import { sharedConstants } from '@/config/sharedConstants';
import type { Basket, BasketLine } from '@/records/basket';
import type { StoreRecord } from '@/records/store';
import { getDisplayDispositionType, getStoreDetails } from '@/utils/ordering/dispositions';
import { DayJsUtil } from '@/utils/time/dateTime';

import { NOT_AVAILABLE } from '../providers/values';

import { firstLineOf, inMajorUnits } from './basket';
import { getAppliedPromoName, type CouponLists } from './general';
import type { ItemMap } from './menuLookups';

/** The parts of the basket's slice that tell about discounts. */
interface CartSlice extends CouponLists {
  /**
   * May be null or missing; coupon lookups then find nothing and the discount total counts as 0.
   */
  cartData?: Partial<Basket> | null;
}

interface PurchaseItemsInput {
  foodLines: BasketLine[];
  itemMapById?: ItemMap;
  /** The menu of an order that was placed again. */
  reorderItemMapById?: ItemMap;
  store?: Partial<StoreRecord>;
  storeEntities?: Record<string, string>;
  currencyConversionFactor?: number;
  currencyShortName?: string;
  /** Where the customer found the items; each item's category without it. */
  itemListName?: string;
  couponCode?: string;
  disposition?: string;
  phoneNumber?: string;
  displayPriceWithoutTax?: boolean;
  cartReducer?: CartSlice;
  sendCartCouponWithItem?: boolean;
}

/** The first modifier of each group, each followed by a comma. */
function modifierSummary({ modGrps }: BasketLine['item']): string {
  // An item without groups gives NOT_AVAILABLE, but one whose groups are all empty gives an empty
  // text.
  if (!modGrps) return NOT_AVAILABLE;
  // Groups without modifiers are dropped first, so that index 0 exists in the rest. Groups that
  // start with 'Spicy' and 'Large' give "Spicy, Large, ", with the comma and space kept at the
  // end, unlike `getItemVariant`, which joins every modifier.
  return modGrps
    .filter(({ modifiers }) => modifiers?.length)
    .map(({ modifiers }) => `${modifiers[0].name}, `)
    .join('');
}

/** The basket's coupon that holds for an item. */
const cartCouponOf = (cartReducer: CartSlice | undefined, itemId: string) =>
  cartReducer?.cartData?.discountLines?.find(({ itemPromo }) =>
    itemPromo?.some((promo) => promo.itemId === itemId),
  )?.couponCode;

/** A line of the order in the words that the providers' lists share. */
function describe(line: BasketLine, input: PurchaseItemsInput) {
  const { foodLines, itemMapById, reorderItemMapById, cartReducer } = input;
  const { item, discountComponents } = line;
  const toMajor = (amount?: number) => inMajorUnits(amount, input.currencyConversionFactor);

  const id = item.id ?? NOT_AVAILABLE;
  // The current menu goes before that of the repeated order. An item on neither gets NOT_AVAILABLE
  // as its category and category id.
  const onMenu = itemMapById?.[id] ?? reorderItemMapById?.[id];
  const category = onMenu?.categoryName ?? NOT_AVAILABLE;
  const ownPrice = toMajor(item.unitPrice);
  // The line's own promo code wins, and the basket is searched only when the country allows it.
  // The line's coupon code is kept apart as `lineCoupon`, which only the GA4 list falls back on.
  const coupon =
    discountComponents?.[0]?.promoCode ||
    (input.sendCartCouponWithItem ? cartCouponOf(cartReducer, id) : undefined);

  // The surcharge is what the line's unit price adds to the item's own, and never below 0: 600
  // against 500 gives 1 in major units at 100 to one. The position counts from 1 and depends on
  // the item's id, so two lines of the same item share it. A missing quantity counts as 1.
  return {
    id,
    name: item.name,
    displayName: item.dname?.[0]?.value ?? '',
    variant: modifierSummary(item),
    tags: item.content?.allergenList ?? [],
    category,
    categoryId: onMenu?.categoryId ?? NOT_AVAILABLE,
    listName: input.itemListName ?? category,
    ownPrice,
    price: input.displayPriceWithoutTax ? ownPrice : toMajor(line.unitPrice),
    surcharge: toMajor(Math.max(0, line.unitPrice - Number(item.unitPrice))),
    quantity: line.quantity ?? 1,
    position: String(firstLineOf(foodLines, item.id) + 1),
    coupon,
    lineCoupon: discountComponents?.[0]?.couponCode,
    promoTitle: getAppliedPromoName(coupon, cartReducer).promoTitle,
  };
}

type Line = ReturnType<typeof describe>;

/** The general list, which most providers take from. */
const generalItem = (line: Line) => ({
  item_sku: line.id,
  item_name: line.displayName,
  item_category: line.category,
  item_list_name: line.category,
  list_name: line.category,
  item_list_id: line.categoryId,
  item_category_id: line.categoryId,
  index: line.position,
  value: line.price,
  price: line.price,
  originalPrice: line.ownPrice,
  discount: line.surcharge.toFixed(2),
  item_quantity: line.quantity,
  quantity: line.quantity,
  item_product_tags: line.tags,
  couponCode: line.coupon,
  promo_name: line.promoTitle,
  item_variant: line.variant,
});

/**
 * Takes the item's `name`, where the general list takes the display name. A line without any
 * coupon sends an empty text and not NOT_AVAILABLE.
 */
const ga4Item = (line: Line) => ({
  item_id: line.id,
  item_name: line.name,
  item_category: line.category,
  item_list_name: line.category,
  item_list_id: line.categoryId,
  price: line.price,
  item_variant: line.variant,
  quantity: line.quantity,
  coupon: line.coupon || line.lineCoupon || '',
  index: line.position,
});

/**
 * Quantity and price go out as text, 3 as '3'. The index is the item's place among the keys of the
 * current menu's map, so it is −1 for an item found only on the menu of a repeated order. The
 * discount is the basket's total, repeated on each line.
 */
const fullStoryItem = (line: Line, input: PurchaseItemsInput) => ({
  item_name: line.name ?? NOT_AVAILABLE,
  item_id: line.id,
  item_list_name: line.listName,
  item_list_id: line.categoryId,
  index: Object.keys(input.itemMapById ?? {}).indexOf(line.id),
  item_variant: line.variant,
  item_category: line.category,
  quantity: String(line.quantity),
  currency: input.currencyShortName ?? NOT_AVAILABLE,
  price: String(line.price),
  coupon: line.coupon || NOT_AVAILABLE,
  discount: input.cartReducer?.cartData?.discountTotal ?? 0,
});

/** What the marketing platform learns of the order with each of its products. */
function orderProperties(input: PurchaseItemsInput, dayPart: string) {
  const { storeId, storeName, storeCity, storeEntity } = getStoreDetails(
    input.store,
    input.storeEntities,
  );
  // `getDay` gives 0 for Sunday, so `days` must start with Sunday. Below, a name such as 'MONDAY'
  // becomes 'Monday'.
  const weekDay = days[new Date().getDay()];
  return {
    external_id: input.phoneNumber || NOT_AVAILABLE,
    store_id: storeId || NOT_AVAILABLE,
    store_name: storeName || NOT_AVAILABLE,
    store_city: storeCity || NOT_AVAILABLE,
    store_entity: storeEntity || NOT_AVAILABLE,
    store_type: NOT_AVAILABLE,
    order_channel: sharedConstants.app,
    order_type: getDisplayDispositionType(input.disposition ?? '') || NOT_AVAILABLE,
    order_source: sharedConstants.app,
    DayPart: dayPart,
    WeekDay: weekDay[0] + weekDay.slice(1).toLowerCase(),
    promo: input.couponCode || NOT_AVAILABLE,
  };
}

/**
 * The order's properties are the same for each line and are spread first, so a key of the line
 * would win over one of the same name.
 */
const brazeItem = (line: Line, order: object) => ({
  item_price: String(line.price),
  name: line.name ?? NOT_AVAILABLE,
  product_amount: line.price,
  quantity: line.quantity,
  category: line.category,
  item_category: line.category,
  productId: line.id,
  purchaseProperties: {
    ...order,
    category_id: line.categoryId,
    item_name: line.name ?? NOT_AVAILABLE,
    item_variant: line.variant,
    item_list_name: line.listName,
    item_category: line.category,
    item_list_id: line.categoryId,
    productId: line.id,
  },
});

/** The lines of an order as each provider wants them, and the part of the day. */
export function getPurchaseItems(input: PurchaseItemsInput) {
  // Taken once, so that the part of the day returned here equals the one inside each of
  // `brazeItems`.
  const dayPart = DayJsUtil.getDayPart(new Date());
  const order = orderProperties(input, dayPart);
  const lines = input.foodLines.map((line) => describe(line, input));
  return {
    items: lines.map(generalItem),
    ga4Items: lines.map(ga4Item),
    fullStoryItems: lines.map((line) => fullStoryItem(line, input)),
    brazeItems: lines.map((line) => brazeItem(line, order)),
    dayPart,
  };
}

/**
 * Derived from the function, so a field added to one of the lists reaches the payload's types by
 * itself.
 */
export type PurchaseItems = ReturnType<typeof getPurchaseItems>;
