/*
 * Turns an accepted order into the `logPurchase` event. `createAnalyticsEvent` gathers the order,
 * store, customer and country record, has `getPurchaseItems` turn the food lines into item lists,
 * and hands everything to `logPurchaseEvent`, which goes on only when the purchase is complete.
 * `purchaseEventPayload` then maps that input to the event's parameters. Order totals are
 * converted to major units while the payload is built, whereas the item lists arrive converted and
 * must not be converted again. Nothing here remembers which orders were reported, so the caller
 * decides how often that happens.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import { ProductActionType } from '@/platform/analyticsKits';
import type { Order } from '@/records/order';
import type { StoreRecord } from '@/records/store';
import type { AppState } from '@/store/appState';
import { getStoreDetails } from '@/utils/ordering/dispositions';
import { sum } from '@/utils/ordering/prices';
import { DayJsUtil } from '@/utils/time/dateTime';

import { NOT_AVAILABLE } from '../providers/values';

import { inMajorUnits, userType } from './basket';
import { logEvent } from './logEvent';
import type { ItemMap } from './menuLookups';
import type { EventParameters } from './parameters';
import { getPurchaseItems, type PurchaseItems } from './purchaseItems';

type TransactionIds = { transactionId?: string }[];

interface CashReply {
  transactionId?: string;
}

/** The followed order, as its slice holds it. */
interface PostOrderSlice {
  /**
   * Missing as long as no order is accepted, and then no purchase is reported.
   */
  orderAccepted?: Partial<Order>;
  cashTranscationResponse?: CashReply;
}

/** When and how an order was paid for, in its store's time. */
export interface PaymentAnalyticsData {
  storeid?: string;
  payment_type?: string;
  storeState?: string;
  /** "HH:mm". */
  orderTime?: string;
  orderHour?: number;
  orderTimeMinutes?: number;
  disposition?: string;
  purchase_day?: string;
  timestamp?: string | number;
}

interface PurchaseInput extends Pick<PurchaseItems, 'items' | 'ga4Items' | 'fullStoryItems'> {
  /**
   * In minor units, as are `taxTotal` and `additionalChargeTotal`; `currencyConversionFactor`
   * belongs to all three.
   */
  total?: number;
  transactionIds?: TransactionIds;
  currencyConversionFactor?: number;
  currencyShortName: string;
  taxTotal?: number;
  couponCode?: string;
  additionalChargeTotal?: number;
  orderAccepted: Partial<Order>;
  loggedIn: boolean;
  /** Newest first; `orderedOn` in epoch seconds. */
  pastOrders: { orderedOn?: number }[];
  store?: Partial<StoreRecord>;
  tenantReducer: Pick<TenantRecord, 'analyticsSkipEvents'>;
  paymentAnalyticsData?: PaymentAnalyticsData;
  dayPart?: string;
  promoTitle?: string;
}

export function getTransactionIds(
  cashReply: CashReply | undefined,
  paymentType: string | undefined,
  paymentReferences: Order['paymentReferences'],
): TransactionIds | undefined {
  // For a cash payment the id comes from the cash reply, which wins over the references; with any
  // other payment type the reply is ignored. Without references the result is undefined, which
  // `logPurchaseEvent` takes as no transaction.
  if (cashReply && paymentType === sharedConstants.payByCash) {
    return [{ transactionId: cashReply.transactionId }];
  }
  return paymentReferences?.map(({ transactionId }) => ({ transactionId }));
}

type Items = PurchaseItems['items'];

/** Single values for an order of one item, lists for any other. */
function getAppsFlyerData(items: Items) {
  // Only a length of exactly 1 is unwrapped: one item with quantity 3 gives 3, two such items give
  // [3, 3], and an order without items gives an empty list.
  const valuesOf = <Key extends keyof Items[number]>(key: Key) =>
    items.length === 1 ? items[0][key] : items.map((item) => item[key]);
  // `itemSku` carries the item's display name, such as 'Big burger', and not its id.
  return {
    itemSku: valuesOf('item_name'),
    itemCat: valuesOf('item_category'),
    itemPrice: valuesOf('value'),
    itemQuantity: valuesOf('item_quantity'),
  };
}

/**
 * Takes epoch seconds, not milliseconds. Both 0 and undefined count as no date. 1,700,000,000
 * gives a text of the form "2023-11-14 22:13:20", with day and hour depending on the time zone.
 */
const dateText = (seconds?: number): string => {
  const { dateFormatYYYYMMDD, timeFormatWithSecs24 } = sharedConstants;
  return seconds
    ? DayJsUtil.getUnix(seconds).format(`${dateFormatYYYYMMDD} ${timeFormatWithSecs24}`)
    : NOT_AVAILABLE;
};

/** The whole order as one product, for the marketing platform. */
function orderProduct(input: PurchaseInput, currency: string) {
  const { items, couponCode, currencyConversionFactor, transactionIds } = input;
  // An empty id falls through as a missing one does: order 'o1' gives "ORDER_o1", and an order
  // without an id but with transaction 't9' gives "ORDER_t9".
  const id = input.orderAccepted.id || transactionIds?.[0]?.transactionId || NOT_AVAILABLE;
  // The product's price is the order's total, so its quantity below stays 1; multiplying by the
  // number of items would count them twice.
  const price = inMajorUnits(input.total, currencyConversionFactor);
  // These go out twice: as they are under `properties`, and with the order's id and counts added
  // under `purchaseProperties`. There `item_count` counts lines and `total_quantity` counts
  // pieces, so one line of 3 burgers gives 1 and 3.
  const properties = {
    tax: inMajorUnits(input.taxTotal, currencyConversionFactor),
    shipping: inMajorUnits(input.additionalChargeTotal, currencyConversionFactor),
    coupon: couponCode || NOT_AVAILABLE,
    items: items.map((item) => ({
      item_name: item.item_name || NOT_AVAILABLE,
      item_id: item.item_sku,
      category: item.item_category,
      quantity: item.item_quantity,
      price: item.value,
    })),
  };
  const name = 'Completed Order';
  return {
    product_id: `ORDER_${id}`,
    productId: id,
    price,
    product_amount: price,
    item_price: String(price),
    currency,
    quantity: 1,
    name,
    category: name,
    item_category: name,
    properties,
    purchaseProperties: {
      ...properties,
      order_id: input.orderAccepted.id || NOT_AVAILABLE,
      item_count: items.length,
      total_quantity: sum(items.map((item) => item.item_quantity)),
    },
  };
}

/** The order's circumstances, where the country's record asks for them. */
function orderCircumstances(input: PurchaseInput) {
  // Missing payment data becomes an empty object, so the check below treats missing and empty data
  // alike.
  const { paymentAnalyticsData: payment = {}, couponCode, dayPart } = input;
  const { useNewParams } = input.tenantReducer.analyticsSkipEvents?.EnhancedBraze ?? {};
  // The circumstances need both the country's switch and some payment data. `createAnalyticsEvent`
  // passes no payment data, so its events carry an empty object here.
  if (!useNewParams || Object.keys(payment).length === 0) return {};
  const { storeCity, storeName } = getStoreDetails(input.store);
  return {
    payment_type: payment.payment_type,
    state: payment.storeState,
    order_time: payment.orderTime,
    purchase_day: payment.purchase_day,
    disposition: payment.disposition,
    coupon: couponCode,
    city: storeCity,
    store_name: storeName,
    dayPart,
    store_id: payment.storeid,
  };
}

/** What the events of a purchase tell; those of a completed order take from it too. */
export function purchaseEventPayload(
  input: PurchaseInput,
): EventParameters<'logPurchase' | 'Completed_Order'> {
  const { items, orderAccepted, pastOrders, loggedIn, currencyConversionFactor } = input;
  const { paymentAnalyticsData: payment = {} } = input;
  const skipEvents = input.tenantReducer.analyticsSkipEvents;
  // A country without these settings gets undefined for each switch, which counts as off.
  const { skipLogPurchase, useNewParams, forceCurrencyCodeUSD } = skipEvents?.EnhancedBraze ?? {};
  // Chosen once and handed on to `orderProduct`, so that the event and the product inside it name
  // the same currency.
  const currency = forceCurrencyCodeUSD ? 'USD' : input.currencyShortName;
  const { storeId, storeCity, storeName } = getStoreDetails(input.store);
  const { itemSku, itemCat, itemPrice, itemQuantity } = getAppsFlyerData(items);
  const lastPurchase = dateText(orderAccepted.orderingDateTime);
  // With no past orders, the present order is the first purchase as well as the last. Otherwise
  // the oldest one counts, at the end of the list; if it has no date, the result is NOT_AVAILABLE
  // and not the present order's date.
  const firstPurchase =
    pastOrders.length > 0 ? dateText(pastOrders.at(-1)?.orderedOn) : lastPurchase;

  // First purchase and total number are told for logged-in customers only. The total adds 1 for
  // the present order, so `pastOrders` must not contain it yet: two past orders give 3. The
  // order's hour and minutes use `??`, which keeps a 0 as '0' and turns only a missing value into
  // an empty text.
  return {
    '%userType%': userType(loggedIn),
    '%transactionId%': input.transactionIds?.[0]?.transactionId ?? NOT_AVAILABLE,
    '%value%': inMajorUnits(input.total, currencyConversionFactor),
    '%currency%': currency,
    '%tax%': inMajorUnits(input.taxTotal, currencyConversionFactor),
    '%coupon%': input.couponCode ?? '',
    '%shipping%': inMajorUnits(input.additionalChargeTotal, currencyConversionFactor),
    '%items%': items,
    '%ga4Items%': input.ga4Items,
    '%fullStoryItems%': input.fullStoryItems,
    '%products%': [orderProduct(input, currency)],
    '%product_action_type%': ProductActionType.Purchase,
    '%skipLogPurchase%': skipLogPurchase ?? false,
    '%useNewParams%': useNewParams ?? false,
    '%isItemLevelPurchaseLog%': skipEvents?.isItemLevelPurchaseLog ?? false,
    '%store_id%': storeId ?? '',
    '%store_name%': storeName,
    '%store_city%': storeCity || NOT_AVAILABLE,
    '%store_state%': payment.storeState,
    '%first_purchase%': loggedIn ? firstPurchase : NOT_AVAILABLE,
    '%last_purchase%': lastPurchase,
    '%total_purchase%': loggedIn ? pastOrders.length + 1 : NOT_AVAILABLE,
    '%item_sku%': itemSku,
    '%item_category%': itemCat,
    '%item_price%': itemPrice,
    '%item_quantity%': itemQuantity,
    '%quantity%': sum(items.map((item) => item.item_quantity)),
    '%orderId%': orderAccepted.id,
    '%custom_properties%': orderCircumstances(input),
    '%payment_type%': payment.payment_type,
    '%disposition%': payment.disposition,
    '%purchase_day%': payment.purchase_day,
    '%timestamp%': payment.timestamp,
    '%order_time%': payment.orderTime,
    '%order_hour%': String(payment.orderHour ?? ''),
    '%order_time_minutes%': String(payment.orderTimeMinutes ?? ''),
    '%promo_title%': input.promoTitle ?? '',
    '%user_id%': orderAccepted.customer?.id ?? '',
  };
}

/** Reports a purchase once there is an order, an amount and a transaction. */
function logPurchaseEvent({
  postOrderReducer,
  ...input
}: PurchaseInput & { postOrderReducer: PostOrderSlice }): void {
  // The order is looked up in the slice and not in the input, because `createAnalyticsEvent`
  // replaces a missing order with an empty object, which would pass this check. A total of 0 also
  // stops the report, as does an empty list of transactions.
  const isComplete = postOrderReducer.orderAccepted && input.total && input.transactionIds?.length;
  if (isComplete) logEvent('logPurchase', purchaseEventPayload(input));
}

/** What the delivery-tracking page knows about its order. */
interface TrackedOrder {
  postOrderReducer: PostOrderSlice;
  itemMapById?: ItemMap;
  reorderItemMapById?: ItemMap;
  storeReducer: { store?: Partial<StoreRecord>; disposition?: string };
  tenantReducer: TenantRecord;
  /** Where the customer found the items. */
  cartListName?: string;
  setCartItemsListName?: (listName?: string) => void;
  appState: Pick<AppState, 'userStatus'>;
  customerInfo: { pastOrders?: { orderedOn?: number }[] };
}

export function createAnalyticsEvent(tracked: TrackedOrder): void {
  const { postOrderReducer, storeReducer, tenantReducer, itemMapById, reorderItemMapById } =
    tracked;
  // The empty default lets the fields below be read without further checks when no order is
  // accepted; `logPurchaseEvent` still sees the original slice and reports nothing.
  const { orderAccepted = {}, cashTranscationResponse } = postOrderReducer;
  const { currencyShortName, currencyConversionFactor } = tenantReducer;
  const { store, disposition } = storeReducer;
  const discount = orderAccepted.discountLines?.[0];
  // Only the first discount line is considered, and its promo code goes before its coupon code. An
  // empty code falls through like a missing one, so the result is never empty.
  const couponCode = discount?.promoCode || discount?.couponCode || NOT_AVAILABLE;
  const { paymentReferences } = orderAccepted;

  // Called without a name, even if the purchase then proves incomplete. The items' list name is
  // read from `tracked` after this call, so `tracked` must be a snapshot that the setter does not
  // change.
  tracked.setCartItemsListName?.();
  logPurchaseEvent({
    postOrderReducer,
    ...getPurchaseItems({
      foodLines: orderAccepted.foodLines ?? [],
      itemMapById,
      reorderItemMapById,
      store,
      storeEntities: tenantReducer.storeSearch?.storeEntities,
      currencyConversionFactor,
      currencyShortName,
      itemListName: tracked.cartListName,
      couponCode,
      disposition,
      phoneNumber: orderAccepted.customer?.phoneNumber,
      sendCartCouponWithItem: tenantReducer.sendCartCouponWithItemforPurchaseEvent,
    }),
    total: orderAccepted.total,
    taxTotal: orderAccepted.taxTotal,
    additionalChargeTotal: orderAccepted.additionalChargeTotal,
    transactionIds: getTransactionIds(
      cashTranscationResponse,
      paymentReferences?.[0]?.paymentType,
      paymentReferences,
    ),
    currencyConversionFactor,
    currencyShortName,
    couponCode,
    orderAccepted,
    loggedIn: tracked.appState.userStatus.loggedIn,
    pastOrders: tracked.customerInfo.pastOrders ?? [],
    store,
    tenantReducer,
  });
}
