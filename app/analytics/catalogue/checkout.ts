import { getGa4PredefinedFn } from '../providers/googleAnalytics';
import { mParticleLogCommerceEventProduct } from '../providers/mParticle';

import { logBeginCheckoutItems, logBeginCheckoutParams } from './branchEvents';
import {
  Branch,
  Braze,
  EnhancedBraze,
  events,
  fields,
  FullStory,
  GA4,
  ga4,
  GTM,
  MParticle,
  mParticle,
} from './notation';

export const checkoutEvents = events({
  checkoutClick: [{ providers: [GTM, GA4, EnhancedBraze] }],
  beginCheckout: [{ data: fields('currency value coupons=%coupon% items') }],
  beginCheckoutPwa: [{ providers: [GTM] }],
  logBeginCheckout: [
    {
      providers: [GA4],
      eventName: 'begin_checkout',
      data: fields('userType currency value coupon=%couponCode% items=%ga4Items%'),
    },
    {
      providers: [Braze, EnhancedBraze, mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'currency userType product_action_type items revenue=%value% couponCode',
        'checkout_step discount shippingTier=%service%',
        'commerceEventType=%commerce_event_type% disposition=%service%',
      ),
    },
    {
      providers: [Branch],
      eventName: 'logBeginCheckout',
      data: fields(
        'userType disposition timestamp store_id items value coupon=%couponCode% discount',
        'currency',
        { buos: logBeginCheckoutItems, eventParams: logBeginCheckoutParams },
      ),
    },
  ],
  guestCheckout: [{ providers: [GA4], data: fields('name phone email marketing_opt_in') }],
  guestContactDetails: [
    { providers: [GTM, EnhancedBraze], data: fields('event marketingEmails receiveSMS') },
    { providers: [GA4] },
  ],
  guestContactDetailsRna: [{ providers: [GTM] }],
  AddContactDetails: [{ data: fields('currency value coupon items') }],
  addContactInfo: [{ providers: [GTM] }],
  addDeliveryInfo: [{ providers: [GA4], data: fields('disposition userType') }],
  logAddShippingInfo: [
    {
      providers: [GA4, EnhancedBraze],
      eventName: 'add_shipping_info',
      data: fields('currency value coupon items userType'),
    },
  ],
  addPaymentInfo: [
    {
      providers: [ga4(getGa4PredefinedFn('logAddPaymentInfo'))],
      data: fields('currency value coupon=%couponCode% payment_type items=%ga4Items%'),
    },
    {
      providers: [EnhancedBraze, mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'currency product_action_type items revenue=%value% payment_type couponCode',
        'checkout_step discount commerceEventType=%commerce_event_type%',
      ),
    },
  ],
  logAddPaymentInfo: [
    {
      providers: [GA4],
      eventName: 'add_payment_info',
      data: fields('userType currency value coupon payment_type items'),
    },
  ],
  paymentInfoClick: [{ providers: [GTM] }],
  signUpClick: [
    { providers: [GTM], data: fields('event orderValue') },
    { providers: [EnhancedBraze, MParticle], data: fields('orderValue eventType') },
  ],
  transactionFail: [
    { data: fields('errorMessage') },
    { providers: [Braze, EnhancedBraze, MParticle, GA4], data: fields('eventType errorMessage') },
    { providers: [FullStory], data: fields('eventType errorMessage') },
  ],
  transactionFailed: [{ providers: [GTM], data: fields('event errorMessage') }],
});
