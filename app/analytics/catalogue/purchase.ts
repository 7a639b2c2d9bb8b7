/*
 * Describes how a finished order is told to the providers. The main entry, logPurchase, turns one
 * set of caller values into six routes, which differ in event name, field names and log function.
 * The caller must supply the values that those routes read between them, because a route only
 * renames or passes on what it is given. The Braze route also updates user attributes, and the
 * Branch route gets two extra builders from branchEvents. The remaining entries are narrower
 * reports for one provider each, apart from purchaseOrder and order_completed, which have two.
 */
import { brazeGenericLogFn } from '../providers/braze';
import { brazeLogPurchase } from '../providers/brazePurchase';
import { fsLogOrderCompleted } from '../providers/fullStory';
import { mParticleLogCommerceEventProduct } from '../providers/mParticle';

import { logPurchaseItems, logPurchaseParams } from './branchEvents';
import {
  AppsFlyer,
  bothBraze,
  Branch,
  braze,
  EnhancedBraze,
  events,
  fields,
  fullStory,
  GA4,
  GTM,
  MParticle,
  mParticle,
  userAttributes,
} from './notation';

/**
 * The order's value shows the renaming in logPurchase: 13.5 reaches GA4 as value, Braze as price,
 * mParticle as revenue, Branch as both revenue and value, and AppsFlyer as af_revenue. Item lists
 * come from separate placeholders, ga4Items for GA4, fullStoryItems for FullStory and items for
 * Braze, mParticle and Branch, so filling one leaves the others unset. The keys order_completed,
 * Completed_Order, orderCompleted and order_Completed differ by little more than case but lead to
 * different providers and fields, so a caller has to match the spelling exactly. The last of them
 * sends GTM the lower-case name as a literal field.
 */
export const purchaseEvents = events({
  purchaseOrder: [{ providers: [GTM, EnhancedBraze] }],
  logPurchase: [
    {
      providers: [GA4],
      eventName: 'purchase',
      data: fields(
        'order_id=%orderId% transaction_id=%transactionId% value currency tax',
        'coupon=%couponCode% shipping items=%ga4Items% user_type=%userType% payment_data',
        'bottle_deposit storeID=%store_id% payment_type state=%store_state%',
        'storeName=%store_name% orderTime=%order_time% orderHour=%order_hour%',
        'orderTimeMinutes=%order_time_minutes% disposition purchase_day',
        'promo_name=%promo_title% user_id',
      ),
    },
    {
      providers: bothBraze(brazeLogPurchase),
      data: fields(
        'currency price=%value% quantity=%item_quantity% disposition',
        'currencyCode=%currency% products skipLogPurchase isItemLevelPurchaseLog items',
        'useNewParams user_type=%userType% transactionID=%transactionId% custom_properties',
      ),
      ...userAttributes(
        fields(
          'store_id first_purchase total_purchase store_city last_purchase',
          'user_type=%userType%',
        ),
      ),
    },
    {
      providers: [mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'currency product_action_type items revenue=%value% tax shipping discount',
        'transaction_id=%transactionId% couponCode=%coupon% promo_name=%promoName%',
        'bottle_deposit tip_selection tip_amount payment_data disposition',
      ),
    },
    {
      providers: [Branch],
      eventName: 'Purchase',
      data: fields(
        'currency user_id user_type=%userType% storeID=%store_id% payment_type',
        'province=%store_state% orderTime=%order_hour%',
        'orderTimeMinutes=%order_time_minutes% items revenue=%value% value disposition',
        'shipping tax coupon=%couponCode% transaction_id=%transactionId%',
        'transactionID=%transactionId% timestamp',
        { buos: logPurchaseItems, eventParams: logPurchaseParams },
      ),
    },
    {
      providers: [AppsFlyer],
      eventName: 'af_purchase',
      data: fields(
        'af_content_id=%item_sku% af_content_type=%item_category% af_currency=%currency%',
        'af_revenue=%value% af_price=%item_price% af_quantity=%item_quantity%',
      ),
    },
    {
      providers: [fullStory(fsLogOrderCompleted)],
      eventName: 'Order Completed',
      data: fields(
        'orderId tax shipping coupon=%couponCode% value currency products=%fullStoryItems%',
      ),
    },
  ],
  order_completed: [
    {
      providers: [EnhancedBraze],
      data: fields(
        'eventType storeID payment_type storeName disposition transaction_id tax shipping',
        'coupon promo_name value currency fulfillment_date items',
      ),
    },
    {
      providers: [MParticle],
      data: fields(
        'eventType storeID payment_type storeName disposition transaction_id tax shipping',
        'coupon promo_name value currency items',
      ),
    },
  ],
  Completed_Order: [
    {
      providers: [braze(brazeGenericLogFn)],
      data: fields(
        'Currency=%currency% Price=%price% Quantity=%quantity% disposition payment_type',
        'store_id coupon state city order_time daypart purchase_day store_name',
      ),
    },
  ],
  orderCompleted: [
    {
      providers: [fullStory(fsLogOrderCompleted)],
      eventName: 'Order Completed',
      data: fields(
        'orderId_str checkout_id affiliation_str total_real subtotal_real revenue_real',
        'shipping_real tax_real discount_real coupon_str currency_str products',
      ),
    },
  ],
  order_Completed: [
    {
      providers: [GTM],
      data: fields(
        { event: 'order_completed' },
        'orderId_str disposition storeId payment_type revenue items',
      ),
    },
  ],
});
