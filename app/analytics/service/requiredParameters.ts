/*
 * Completes the parameters of an event before a payload is made of them, so its keys are
 * placeholders, percent signs included, and must match the catalogue's texts exactly. Values from
 * the caller win.
 */
import { EventType, ProductActionType, PromotionActionType } from '@/platform/analyticsKits';

import { isPresent } from '../providers/values';

import type { Parameters } from './placeholders';

const productAction = (action: keyof typeof ProductActionType): Parameters => ({
  '%product_action_type%': ProductActionType[action],
});
const promotionAction = (action: keyof typeof PromotionActionType): Parameters => ({
  '%promotion_action_type%': PromotionActionType[action],
});

const actions: Partial<Record<string, Parameters>> = {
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
 * mParticle loses an event that does not say of what kind it is. This says it for reporters who
 * leave it out.
 */
export function withRequiredParameters(eventKey: string, parameters: Parameters): Parameters {
  const { Other } = EventType;
  // An action comes on top of the types: logPurchase without parameters gets both types as Other
  // and the Purchase action. For an event outside the table, spreading undefined adds nothing.
  const required = { '%eventType%': Other, '%event_type%': Other, ...actions[eventKey] };
  // Null counts as missing, but 0 does not, so a type or action of 0 is kept.
  const missing = Object.entries(required).filter(([name]) => !isPresent(parameters[name]));
  return { ...parameters, ...Object.fromEntries(missing) };
}
