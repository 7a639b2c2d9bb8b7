/*
 * Turns the basket and customer held in the store into analytics events, and passes a guest's
 * wishes on to the marketing platform. The basket events read currentState() at the moment of the
 * call instead of taking a basket as argument, so a change must be in the store before its event
 * is logged. Amounts go through inMajorUnits, and item lists come from getAnalyticsItems, which
 * builds two shapes of the same lines. The guest's subscription has an order to keep: changeUser
 * is logged first, then the subscription type is set, and group membership follows in that call's
 * callback.
 */
import {
  addContactDetailsAnalytics,
  EventType,
  getCategoryId,
  getCategoryName,
  getItemIndex,
  getItemVariant,
  logEvent,
  ProductActionType,
} from '@/analytics';
import { buildKey } from '@/config/build';
import { currentState } from '@/domain/selectors';
import { conversionFactor } from '@/features/basket';
import { marketing } from '@/platform/marketing';
import type { Basket } from '@/records/basket';
import { selectIsLoggedIn } from '@/store/selectors';
import { groupsIn } from '@/utils/customer/marketingIdentity';
import { getUpdatedPhoneNumber } from '@/utils/customer/phoneNumbers';
import { translate } from '@/utils/language/translation';
import { captalizeParams } from '@/utils/ordering/dispositions';
import { tenantOption } from '@/utils/sharedState';

import type { Person } from './rules/choices';
import { fullNameOf } from './rules/contact';
import type { Preference } from './rules/guestForm';
import { caller, selectCartData } from './selectors';

/* What the business is told about the way through the checkout. */

const currencyOf = () => tenantOption('currencyShortName', '');
const userTypeOf = () => (selectIsLoggedIn(currentState()) ? 'lo-member' : 'lo-guest');
/**
 * A missing amount counts as 0. With a factor of 100, 1250 becomes "12.50" and then the number
 * 12.5, so trailing zeros are lost here.
 */
const inMajorUnits = (amount = 0) => Number((amount / conversionFactor()).toFixed(2));
/**
 * Only the first discount line is looked at. 'NA' stands in when there is no line or no code, but
 * an empty code is passed on as it is.
 */
const couponOf = ({ discountLines }: Partial<Basket>) => discountLines?.[0]?.promoCode ?? 'NA';
/**
 * The second toFixed turns the number back into text with two decimals, so a discount of 1250 at a
 * factor of 100 is sent as "12.50", while prices and values stay numbers.
 */
const discountOf = ({ discountTotal }: Partial<Basket>) => inMajorUnits(discountTotal).toFixed(2);

/**
 * Maps each food line once into a pair of records and then splits the pairs, so both lists have
 * the same order and length. An absent foodLines gives two empty lists.
 */
function getAnalyticsItems(basket: Partial<Basket>) {
  const { flatResponse, response } = currentState().menuReducer;
  // The category helpers get an empty list when the menu has no response yet, so a basket can be
  // logged before the menu is there.
  const menu = { flatResponse, response: { categories: response?.categories ?? [] } };
  const isWithoutTax = tenantOption('displayPriceWithoutTax', false);
  const takesCartCoupon = tenantOption('sendCartCouponWithItemforPurchaseEvent', false);
  const shared = { currency: currencyOf(), discount: discountOf(basket) };

  const entries = (basket.foodLines ?? []).map(
    ({ item, quantity, unitPrice, discountComponents }) => {
      const category = getCategoryName(item.id, menu);
      const named = { item_name: item.name, item_category: category, item_list_name: category };
      // The price without tax is taken from the item, the other from the basket line itself.
      const price = inMajorUnits(isWithoutTax ? item.unitPrice : unitPrice);
      // Finds the first discount line whose itemPromo names this item; it stays undefined when the
      // discounts don't mention the item.
      const covering = basket.discountLines?.find(({ itemPromo }) =>
        itemPromo?.some(({ itemId }) => itemId === item.id),
      );
      // The line's own promo code wins. The covering discount's couponCode is used only when the
      // tenant option asks for it, and otherwise the coupon stays undefined.
      const coupon =
        discountComponents?.[0]?.promoCode ?? (takesCartCoupon ? covering?.couponCode : undefined);
      return {
        commerce: {
          item_sku: item.id,
          ...named,
          value: price,
          item_quantity: quantity,
          custom_attributes: { item_list_name: category, coupon, ...shared },
        },
        neutral: {
          item_id: item.id,
          ...named,
          item_list_id: getCategoryId(item.id, menu),
          index: getItemIndex(item.id, menu),
          item_variant: getItemVariant(item.modGrps),
          price,
          quantity,
          coupon: couponOf(basket),
          ...shared,
        },
      };
    },
  );
  return {
    items: entries.map(({ commerce }) => commerce),
    ga4Items: entries.map(({ neutral }) => neutral),
  };
}

/** 1: the checkout has opened. 2: the handover is settled. 3: a way of paying is chosen. */
export function logBeginCheckoutAnalytics(step: 1 | 2 | 3, paymentType = ''): void {
  const basket = selectCartData(currentState());
  const { items, ga4Items } = getAnalyticsItems(basket);
  // The event type is picked by step - 1, so step 2 reads index 1, 'add_shipping_info'. The names
  // must stay in step order.
  const common = {
    '%userType%': userTypeOf(),
    '%currency%': currencyOf(),
    '%value%': inMajorUnits(basket.subtotal),
    '%couponCode%': couponOf(basket),
    '%coupon%': couponOf(basket),
    '%items%': items,
    '%ga4Items%': ga4Items,
    '%discount%': discountOf(basket),
    '%checkout_step%': step,
    '%service%': captalizeParams(basket.service ?? ''),
    '%product_action_type%':
      step === 1 ? ProductActionType.Checkout : ProductActionType.CheckoutOption,
    '%commerce_event_type%': ['begin_checkout', 'add_shipping_info', 'add_payment_info'][step - 1],
  };
  // Only step 3 carries a payment type; a paymentType given with step 1 or 2 is dropped.
  if (step === 3) logEvent('logAddPaymentInfo', { ...common, '%payment_type%': paymentType });
  else logEvent(step === 1 ? 'logBeginCheckout' : 'logAddShippingInfo', common);
}

/** Used where the order is made only at the press that pays: its event has fewer parameters. */
export function logTenderChosen(tenderType: string): void {
  const basket = selectCartData(currentState());
  // Here '%items%' holds the ga4Items records, whereas logBeginCheckoutAnalytics puts the commerce
  // records under that key and sends ga4Items separately.
  logEvent('logAddPaymentInfo', {
    '%userType%': userTypeOf(),
    '%currency%': currencyOf(),
    '%value%': inMajorUnits(basket.subtotal),
    '%coupon%': couponOf(basket),
    '%payment_type%': tenderType,
    '%items%': getAnalyticsItems(basket).ga4Items,
  });
}

export function logShippingInfo(): void {
  const state = currentState();
  // The basket, login flag and tenant data are read from one state snapshot, so they agree with
  // each other.
  const basket = selectCartData(state);
  addContactDetailsAnalytics(
    currencyOf(),
    basket,
    getAnalyticsItems(basket).ga4Items,
    selectIsLoggedIn(state),
    state.tenantReducer,
  );
}

/**
 * The order value is the basket's total, not the subtotal that the checkout steps report.
 */
export const logSignUpClick = () =>
  logEvent('signUpClick', {
    '%orderValue%': inMajorUnits(selectCartData(currentState()).total),
    '%eventType%': EventType.UserContent,
  });

export const logPaymentFailure = (message: string) =>
  logEvent('transactionFail', { '%eventType%': EventType.Other, '%errorMessage%': message });

/** For a guest who wants to hear from us. */
export function logGuestCheckout(guest: Person): void {
  // The opt-in below is a constant true, so the caller must have checked the guest's wish; this
  // guard only keeps signed-in customers out.
  if (selectIsLoggedIn(currentState())) return;
  logEvent('guestCheckout', {
    '%name%': fullNameOf(guest),
    '%phone%': guest.phoneNumber,
    '%email%': guest.email,
    '%marketing_opt_in%': true,
  });
}

/**
 * flatMap joins what groupsIn gives for the two keys into one flat list, so a key may yield
 * several groups or none.
 */
const subscriptionGroups = () =>
  [
    buildKey('BRAZE_EMAIL_SUBSCRIPTION_GROUP_ID'),
    buildKey('BRAZE_SMS_SUBSCRIPTION_GROUP_ID'),
  ].flatMap(groupsIn);

/** Makes a guest known to the marketing platform, with what they want to hear from it. */
export function marketingCommunicationSubscription(
  guest: Person,
  optsIn: boolean,
  preferences: Preference[],
): void {
  const { customerId } = caller();
  const phone = getUpdatedPhoneNumber(guest.phoneNumber);
  // Logged before the subscription calls below, because those calls name no user themselves.
  logEvent('changeUser', {
    '%email%': guest.email,
    '%userId%': customerId,
    '%customerId%': customerId,
    '%userAttributes%': {
      FirstName: guest.firstName,
      LastName: guest.lastName,
      MobileNumber: phone,
      PhoneNumber: phone,
      Email: guest.email,
      customer_id: customerId,
    },
  });

  // With preferences given, only the email type is set and the groups are left alone. An opt-in
  // with an empty list falls through to the general case below. The label is compared with
  // translated text, so preferences must carry labels in the current language.
  if (optsIn && preferences.length > 0) {
    // Said either way: a guest who ticks the box late has been unsubscribed before.
    const refusesMail = preferences.some(
      ({ label, checked }) => label === translate('emailLabel') && !checked,
    );
    marketing.setEmailNotificationSubscriptionType(refusesMail ? 'unsubscribed' : 'subscribed');
    return;
  }
  // The groups are changed inside the callback, so that step waits until the platform calls back.
  marketing.setEmailNotificationSubscriptionType(optsIn ? 'subscribed' : 'unsubscribed', () => {
    for (const group of subscriptionGroups()) {
      if (optsIn) marketing.addToSubscriptionGroup(group);
      else marketing.removeFromSubscriptionGroup(group);
    }
  });
}
