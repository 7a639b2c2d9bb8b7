/*
 * Completes a payload for mParticle once its placeholders are filled: events in the table get a
 * product or promotion action, others an event type. The mParticle manager uses it in place of the
 * usual completion.
 */
import { EventType, ProductActionType, PromotionActionType } from '@/platform/analyticsKits';

import type { Payload } from '../providers/records';
import { isPresent } from '../providers/values';

const productAction = (action: keyof typeof ProductActionType): Payload => ({
  product_action_type: ProductActionType[action],
});
const promotionAction = (action: keyof typeof PromotionActionType): Payload => ({
  promotion_action_type: PromotionActionType[action],
});

const actions: Partial<Record<string, Payload>> = {
  view_promotion: promotionAction('View'),
  select_promotion: promotionAction('Click'),
  selectItem: productAction('Click'),
  logSelectItem: productAction('ViewDetail'),
  logAddToCart: productAction('AddToCart'),
  remove_from_cart: productAction('RemoveFromCart'),
  remove_multiple_from_cart: productAction('RemoveFromCart'),
  logBeginCheckout: productAction('Checkout'),
  addPaymentInfo: productAction('CheckoutOption'),
  logPurchase: productAction('Purchase'),
};

/**
 * mParticle drops events without a type. This adds one where neither the caller nor the catalogue
 * gives it.
 */
export function withKind(eventKey: string, payload: Payload): Payload {
  // One or the other: logAddToCart may gain product_action_type but no eventType, while
  // trackOrder, which is not in the table, gets Other.
  const kind = actions[eventKey] ?? { eventType: EventType.Other };
  const missing = Object.entries(kind).filter(([field]) => !isPresent(payload[field]));
  // The missing fields come last, so they replace keys that an unfilled placeholder left
  // undefined. The given payload is not changed.
  return { ...payload, ...Object.fromEntries(missing) };
}
