/*
 * Translates the app's payloads into mParticle's events, commerce events and sign-ins. The
 * commerce functions first read the action they need, then build products and attributes, let the
 * kit create the event, and log it with extra fields. Required values are read before the kit is
 * called, so an incomplete payload rejects with nothing sent.
 */
import {
  ProductActionType,
  PromotionActionType,
  type CommerceEvent,
  type MParticle,
  type ProductAction,
  type PromotionAction,
  type TransactionAttributes,
} from '@/platform/analyticsKits';

import { getMParticleProduct } from './mParticleProducts';
import type { DataFunction, Payload } from './records';
import { getValue, isKnown, isPresent, pickSet, showDebugAlert } from './values';

type MParticleFunction = DataFunction<MParticle>;

export const mParticleDefaultLogEventFn: MParticleFunction = async (kit, eventName, payload) => {
  const eventType = getValue(payload, 'eventType');
  kit.logEvent(eventName, eventType, payload);
  showDebugAlert('mparticle', eventName, payload, `Event Type: ${eventType}`);
  return eventName;
};

/** The fields that are present, under the names that the provider gives them. */
function renamed(payload: Payload, names: Record<string, string>): Payload {
  // names maps the provider's name to the payload's key, so { transactionId: 'transaction_id' }
  // turns transaction_id 't1' into transactionId 't1'. Absent fields get no key at all.
  return Object.fromEntries(
    Object.entries(names)
      .filter(([, key]) => isPresent(payload[key]))
      .map(([name, key]) => [name, payload[key]]),
  );
}

function transactionOf(payload: Payload): TransactionAttributes {
  const { shipping, tax, ...others } = renamed(payload, {
    transactionId: 'transaction_id',
    affiliation: 'affiliation',
    couponCode: 'couponCode',
    shipping: 'shipping',
    tax: 'tax',
    revenue: 'revenue',
  });
  // Shipping and tax may come as text, and parseFloat reads the leading number: '4.50 flat'
  // becomes 4.5. Absent amounts are left out, as parsing them would give NaN.
  return {
    ...others,
    ...(isPresent(shipping) && { shipping: parseFloat(String(shipping)) }),
    ...(isPresent(tax) && { tax: parseFloat(String(tax)) }),
  };
}

/** A later group of attributes may replace an earlier one; the last three are always added. */
function eventAttributesOf(payload: Payload): Payload | undefined {
  // With payment_type 'card' and tip_amount 2, the tip group replaces the payment group, so
  // payment_type is not among the attributes.
  const { tip_selection, tip_amount, payment_data } = payload;
  let attributes: Payload | undefined;
  if (payload.payment_type) attributes = pickSet(payload, ['payment_type']);
  if (payload.product_action_type === ProductActionType.Click) {
    attributes = pickSet(payload, ['item_list_id', 'content_type']);
  }
  if (tip_selection || tip_amount) attributes = { tip_selection, tip_amount };

  const added = {
    ...pickSet(payload, ['disposition', 'promo_name']),
    ...(payment_data as Payload),
  };
  // The condition is "attributes or something added", because || binds tighter than the ternary.
  // With neither, the event gets undefined instead of an empty object.
  return attributes || Object.keys(added).length > 0 ? { ...attributes, ...added } : undefined;
}

/** Steps before the payment have no transaction yet. */
const BLANK_TRANSACTION = ' ';

export const mParticleLogCommerceEventProduct: MParticleFunction = async (
  kit,
  eventName,
  payload,
) => {
  // getValue throws without an action, before any product is made.
  const action = getValue<ProductAction>(payload, 'product_action_type');
  const items = Object.values((payload.items ?? []) as Payload[]);
  // With items, the payload is the context that supplies currency and discount to checkout and
  // purchase products. Without items, the payload itself is the one product and there is no
  // context.
  const products =
    items.length > 0
      ? items.map((item) => getMParticleProduct(item, payload))
      : [getMParticleProduct(payload)];

  const transaction = transactionOf(payload);
  const { Checkout, CheckoutOption } = ProductActionType;
  // Overrides an id that the payload did bring: 't1' is sent as a blank.
  if (action === Checkout || action === CheckoutOption)
    transaction.transactionId = BLANK_TRANSACTION;

  // The fields after the spread win over those the kit has set. Empty currency and step values
  // become undefined.
  const event: CommerceEvent = {
    ...kit.createProductActionEvent(action, products, transaction),
    customFlags: renamed(payload, {
      'GA4.CommerceEventType': 'commerceEventType',
      'GA4.PaymentType': 'payment_type',
      'GA4.ShippingTier': 'shippingTier',
    }),
    customAttributes: eventAttributesOf(payload),
    currency: payload.currency || undefined,
    checkoutStep: payload.checkout_step || undefined,
  };
  kit.logCommerceEvent(event);
  showDebugAlert('mparticle', eventName, payload, `Product Action Type: ${action}`);
  return eventName;
};

export const mParticleLogCommerceEventPromotion: MParticleFunction = async (
  kit,
  eventName,
  payload,
) => {
  const action = getValue<PromotionAction>(payload, 'promotion_action_type');
  const { promotion_id: id, promotion_name: name, creative_name: creative } = payload;
  const event = kit.createPromotionEvent(action, [
    { id, name, creative, position: payload.location_id },
  ]);
  // Only a click carries the user and promotion types; other actions keep the attributes that the
  // kit made.
  if (action === PromotionActionType.Click) {
    const { user_type, promo_type, disposition } = payload;
    event.customAttributes = { user_type, promo_type, disposition };
  }
  kit.logCommerceEvent(event);
  showDebugAlert('mparticle', eventName, payload, `Promotion Action Type: ${action}`);
  return eventName;
};

export const mParticleLogCommerceEventImpression: MParticleFunction = async (
  kit,
  eventName,
  payload,
) => {
  // The payload serves as both the list and its single product.
  const event = kit.createImpressionEvent([
    { name: payload.item_list_name, products: [getMParticleProduct(payload)] },
  ]);
  kit.logCommerceEvent({ ...event, currency: payload.currency || undefined });
  showDebugAlert('mparticle', eventName, payload);
  return eventName;
};

/**
 * Both a missing customer id and an unknown one reject here, before the kit is asked to log in.
 */
async function login(kit: MParticle, payload: Payload): Promise<void> {
  const customerId = getValue<string>(payload, 'customerId');
  if (!isKnown(customerId)) throw new Error('Nobody has signed in');
  const user = await kit.login({ customerId, ...pickSet(payload, ['email']) });
  // The attributes belong to whoever has just signed in, not to the user before.
  for (const [name, value] of Object.entries((payload.userAttributes ?? {}) as Payload)) {
    // Names that the kit lists are translated to its own attribute type; others are used
    // unchanged. Unknown values are skipped, so they overwrite nothing.
    if (isKnown(value)) user.setUserAttribute(kit.userAttributeTypes[name] ?? name, value);
  }
}

/** Tells mParticle who the user is from now on, or that they have signed out. */
export const getMParticleAuthFn =
  (kind: 'login' | 'logout' | 'modify'): MParticleFunction =>
  async (kit, eventName, payload) => {
    // 'modify' fits the type but ends in the error. As the function is async, callers see a
    // rejected promise, not a synchronous throw.
    if (kind === 'login') await login(kit, payload);
    else if (kind === 'logout') await kit.logout();
    else throw new Error("Invalid auth function. Only 'login' and 'logout' are allowed");
    showDebugAlert('mparticle', kind, payload);
    return eventName;
  };
