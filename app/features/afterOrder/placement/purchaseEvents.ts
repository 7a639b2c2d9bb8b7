/*
 * Builds the analytics events for a completed order, and the facts for the survey that may follow
 * it. Each exported function takes the order and a snapshot of the state, and changes neither.
 * Amounts come in the currency's small unit and are divided by the tenant's factor in
 * `majorUnits`, except for tips, which go through `moneyText`. The snapshot matters for the
 * purchase event, which reads cart, menu and tip selection, so it has to be taken before the cart
 * is reset.
 */
import {
  EventType,
  getAppliedPromoName,
  getPurchaseItems,
  logEvent,
  type PaymentAnalyticsData,
  purchaseEventPayload,
} from '@/analytics';
import { sharedConstants } from '@/config/sharedConstants';
import { isChosen } from '@/features/basket';
import { getTotalItemCount, moneyText, orderMoment } from '@/features/orders';
import { installedVersion } from '@/platform/deviceInfo';
import type { BasketLine } from '@/records/basket';
import type { Order, TippingOption } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { days } from '@/config/appConstants/storeHours';
import { config } from '@/config/reader';
import { DayJsUtil } from '@/utils/time/dateTime';
import { captalizeParams } from '@/utils/ordering/dispositions';
import { authentication } from '@/utils/ports';
import { Platform } from 'react-native';

import { storeAddressText } from '../rules/details';

const NA = 'NA';

/**
 * With a factor of 100, 1230 becomes 12.3: `toFixed` rounds to two places and `Number` drops the
 * trailing zero. A factor of 0 or none counts as 1, and a missing amount as 0.
 */
const majorUnits =
  ({ tenantReducer }: RootState) =>
  (amount = 0) =>
    Number((amount / (tenantReducer.currencyConversionFactor || 1)).toFixed(2));

/**
 * The two special names are tested first because they hold whatever the charge type is. For an
 * absolute tip, selection and amount are the same text. Otherwise a `value` of 15 gives "15%" as
 * the selection, and the amount comes from `calculatedValue`.
 */
function getTipSelection({ driverTippingChargeType: type }: Order, option: Partial<TippingOption>) {
  const { name, value = 0, calculatedValue } = option;
  if (name === 'Not Now') return { tipSelection: name, tipAmount: 0 };
  if (name === 'Other') return { tipSelection: name, tipAmount: moneyText(value) };
  if (!type || !name) return { tipSelection: NA, tipAmount: 0 };
  return type === 'absolute'
    ? { tipSelection: moneyText(value), tipAmount: moneyText(value) }
    : { tipSelection: `${value}%`, tipAmount: moneyText(calculatedValue) };
}

function getAnalyticsPayment({
  requestedDateTime,
  store,
  tenders,
  service,
}: Order): PaymentAnalyticsData {
  // An order without a requested time counts as one for now. `futureDateTime` is in epoch seconds,
  // hence the factor of 1000 below.
  const { isForNow = true, futureDateTime = 0 } = requestedDateTime ?? {};
  const moment = DayJsUtil.tz(isForNow ? undefined : futureDateTime * 1000, store?.timeZoneIANA);
  // Hour, minute and weekday follow the store's time zone, while `timestamp` is the same moment in
  // UTC. An order for 18:05 at the store gives "18:05", 18 and 5.
  return {
    storeid: store?.storeId,
    payment_type: tenders?.[0]?.type,
    storeState: store?.address?.state,
    orderTime: moment.format('HH:mm'),
    orderHour: moment.hour(),
    orderTimeMinutes: moment.minute(),
    disposition: captalizeParams(service),
    purchase_day: days[moment.day()].toLowerCase(),
    timestamp: moment.toISOString(),
  };
}

function transactionIdOf(order: Order, { postOrderReducer }: RootState) {
  const { paymentType, transactionId } = order.paymentReferences?.[0] ?? {};
  // This tender goes by the order's own id, even if a payment reference has a transaction id.
  if (order.tenders?.[0]?.type === 'truemoneywallet') return order.id;
  const ofCash = postOrderReducer.cashTranscationResponse.transactionId;
  // A cash payment prefers the id from the cash response. If that is empty, or the payment was not
  // in cash, the reference's id is used, and then NA.
  return (paymentType === sharedConstants.payByCash && ofCash) || transactionId || NA;
}

/** `state` is the one from before the basket was emptied. */
export function logPurchaseEventAnalytics(
  order: Order,
  state: RootState,
  tip?: Partial<TippingOption>,
) {
  const { tenantReducer: tenant, storesReducer, cartReducer } = state;
  const { currencyConversionFactor, currencyShortName } = tenant;
  // Further discount lines are not looked at: the first one supplies the code for the whole event.
  const [discount] = order.discountLines ?? [];
  const couponCode = discount?.promoCode || discount?.couponCode || '';
  const { isItemPromo, promoTitle: title } = getAppliedPromoName(couponCode, cartReducer);
  const promoTitle = isItemPromo ? '' : title;
  const payment = getAnalyticsPayment(order);
  const shared = { store: storesReducer.store, currencyConversionFactor, currencyShortName };
  // The items get NA when there is no promo code, whereas the event itself gets an empty string or
  // the coupon's code.
  const items = getPurchaseItems({
    ...shared,
    foodLines: order.foodLines,
    itemMapById: state.menuReducer.flatResponse?.itemMapById,
    couponCode: discount?.promoCode ?? NA,
    disposition: storesReducer.disposition,
    phoneNumber: order.customer?.phoneNumber,
    storeEntities: tenant.storeSearch?.storeEntities,
    displayPriceWithoutTax: tenant.displayPriceWithoutTax,
    cartReducer,
    sendCartCouponWithItem: tenant.sendCartCouponWithItemforPurchaseEvent,
  });
  // This order is taken out of the past orders, since the profile may list it already and it would
  // then count as its own predecessor.
  const base = purchaseEventPayload({
    ...shared,
    ...items,
    total: order.total,
    taxTotal: order.inclusiveTaxTotal,
    additionalChargeTotal: order.additionalChargeTotal,
    couponCode,
    orderAccepted: order,
    loggedIn: selectIsLoggedIn(state),
    pastOrders: (state.profileReducer.pastOrders ?? []).filter(({ id }) => id !== order.id),
    tenantReducer: tenant,
    paymentAnalyticsData: payment,
    promoTitle,
  });

  // Zero and undefined pass through unformatted, so that each use can pick its own fallback with
  // `||`. With a factor of 100, 250 becomes "2.50", while 0 gives a discount of 0 and a bottle
  // deposit of "".
  const text = (amount?: number) => amount && majorUnits(state)(amount).toFixed(2);
  // A tip that was handed over counts if it has a name; otherwise the selection in the state is
  // used.
  const { tipSelection, tipAmount } = getTipSelection(
    order,
    tip?.name ? tip : state.orderReducer.selectedTippingOption,
  );
  logEvent('logPurchase', {
    ...base,
    '%discount%': text(order.discountTotal) || 0,
    '%transactionId%': transactionIdOf(order, state),
    '%bottle_deposit%': text(order.bottleDepositChargeTotal) || '',
    '%tip_selection%': tipSelection,
    '%tip_amount%': tipAmount,
    '%couponCode%': couponCode,
    '%payment_data%': payment,
    '%promoName%': promoTitle,
  });
  // The second event is sent for tenants with this setting. It repeats the payload of the first,
  // with NA for facts that are missing.
  if (!tenant.analyticsSkipEvents?.isCompletedOrderCustomEvent) return;
  logEvent('Completed_Order', {
    ...base,
    '%price%': base['%value%'] ?? NA,
    '%daypart%': items.dayPart || NA,
    '%state%': base['%store_state%'] ?? NA,
    '%city%': base['%store_city%'] ?? NA,
  });
}

/**
 * Undefined when the menu is not loaded or does not hold the item, so callers need a fallback of
 * their own.
 */
const menuEntryOf = ({ menuReducer }: RootState, { item }: BasketLine) =>
  menuReducer.flatResponse?.itemMapById?.[item.id];

/**
 * Joins the chosen modifiers of all groups, as in "Large, Extra cheese". Without any the result is
 * empty, which the caller turns into NA.
 */
const variantOf = ({ item }: BasketLine) =>
  (item.modGrps ?? [])
    .flatMap(({ modifiers }) => modifiers.filter(isChosen).map(({ name }) => name))
    .join(', ');

export function logOrderCompleted(order: Order, state: RootState) {
  // Unlike its namesake in the purchase event, this one formats zero and missing amounts too, as
  // "0.00".
  const text = (amount?: number) => majorUnits(state)(amount).toFixed(2);
  const [discount] = order.discountLines ?? [];
  const coupon = discount?.promoCode || NA;
  // Shipping here is the first delivery charge alone; `logFSOrderCompleted` sends the total of the
  // additional charges instead.
  const fee = order.additionalChargeLines?.find(
    ({ chargeType }) => chargeType === 'delivery-charge',
  );
  const tellsDate =
    state.tenantReducer.includeFulfillmentDateInOrderComplete && order.service === 'event';
  // Without the setting, or for anything but an event, this is falsy, and the spread below then
  // leaves the key out altogether.
  const date =
    tellsDate && orderMoment(order, order.fulfillmentDateTime)?.format('YYYY-MM-DDTHH:mm:ssZ');
  logEvent('order_completed', {
    '%eventType%': EventType.Other,
    '%storeID%': order.store?.storeId ?? NA,
    '%payment_type%': order.tenders?.[0]?.type ?? NA,
    '%storeName%': order.store?.name ?? NA,
    '%disposition%': order.service,
    '%transaction_id%': order.id,
    '%value%': text(order.total),
    '%currency%': state.tenantReducer.currencyShortName || NA,
    '%tax%': text(order.inclusiveTaxTotal),
    '%shipping%': text(fee?.amount),
    '%coupon%': coupon,
    '%promo_name%': discount?.promoAction?.actionName ?? NA,
    ...(date && { '%fulfillment_date%': date }),
    '%items%': order.foodLines.map((line) => {
      // An item's discount is how far the unit price lies below the base price: 500 and 450 give
      // "0.50" with a factor of 100. A higher unit price gives "0.00", not a negative amount.
      const { categoryName = NA, categoryId = NA } = menuEntryOf(state, line) ?? {};
      return {
        item_name: line.item.name || NA,
        item_id: line.item.id || NA,
        quantity: String(line.quantity ?? 1),
        price: text(line.unitPrice),
        item_list_name: categoryName,
        item_category: categoryName,
        item_list_id: categoryId,
        item_variant: variantOf(line) || NA,
        coupon,
        discount: text(Math.max((line.basePrice ?? 0) - line.unitPrice, 0)),
      };
    }),
  });
}

export function logFSOrderCompleted(order: Order, state: RootState) {
  const real = majorUnits(state);
  // The defaults keep the revenue from becoming NaN. It is worked out in the small unit and
  // converted afterwards: 1200 less 200 of charges and 100 of tax is 900, sent as 9 with a factor
  // of 100.
  const { total, additionalChargeTotal = 0, inclusiveTaxTotal = 0, store } = order;
  logEvent('orderCompleted', {
    '%orderId_str%': order.id,
    '%checkout_id%': order.referenceNumber ?? '',
    '%affiliation_str%': store?.name || storeAddressText(store?.address),
    '%total_real%': real(total),
    '%subtotal_real%': real(order.subTotal),
    '%revenue_real%': real(total - additionalChargeTotal - inclusiveTaxTotal),
    '%shipping_real%': real(additionalChargeTotal),
    '%tax_real%': real(inclusiveTaxTotal),
    '%discount_real%': real(order.discountTotal),
    '%coupon_str%': order.discountLines?.[0]?.promoCode ?? '',
    '%currency_str%': state.tenantReducer.currencyShortName,
    '%products%': order.foodLines.map((line) => ({
      productId_str: line.id,
      sku_str: line.item.id,
      name_str: line.item.name,
      price_real: real(line.amount),
      quantity_real: line.item.quantity ?? 0,
      category_str: menuEntryOf(state, line)?.categoryName ?? '',
    })),
  });
}

/** The facts that are sent along with the survey after an order. */
export function getOrderQualtricsEmbeddedData(order: Order, state: RootState) {
  // A delivery is placed by where it went, any other order by its store.
  const address = order.service === 'delivery' ? order.deliveryAddress : order.store?.address;
  // Numbers and booleans are sent as text, and a missing fact as an empty string.
  return {
    appVersion: installedVersion(),
    environment: config('APP_ENVIRONMENT', ''),
    operatingSystem: Platform.OS,
    loggedIn: String(selectIsLoggedIn(state)),
    email: authentication().email ?? '',
    basketSize: String(getTotalItemCount(order.foodLines)),
    city: address?.city ?? '',
    country: address?.country ?? '',
    serviceMode: order.service,
    store: order.store?.name ?? '',
    paymentType: order.paymentReferences?.[0]?.paymentType ?? order.tenders?.[0]?.type ?? '',
  };
}
