import { capitalizeFirstChar } from '@/utils/language/texts';

import type { PromotionCondition } from '@/records/coupon';

import { allowedServices, messageOf } from './conditions';
import { CouponRemediation } from './Coupon';

interface Situation {
  /** The basket holds the coupon, in effect or not. */
  isInBasket: boolean;
  conflictingCouponNames: string[];
  conditions: PromotionCondition[];
  isLoggedIn: boolean;
  /** The basket's order type. */
  service?: string;
}

/** The condition's own message, or else the app's text that is named after the condition. */
function explain(condition: PromotionCondition) {
  const message = messageOf(condition);
  return [{ translationKey: message ?? `remediation${condition.name}` }, !message] as const;
}

function remedyFor(
  condition: PromotionCondition,
  { isLoggedIn, service = '' }: Situation,
): CouponRemediation[] {
  if (condition.name === 'IsRegisterUser' && !isLoggedIn) {
    const then = { translationKey: 'toRedeemNow' };
    return [new CouponRemediation(...explain(condition), 'signInOrUp', '/login', then, 'warn')];
  }
  const services = allowedServices(condition);
  if (services.length > 0 && !services.includes(service)) {
    const action = `change${capitalizeFirstChar(services[0])}`;
    return [
      new CouponRemediation(...explain(condition), action, '/modifyOrder', undefined, 'warn'),
    ];
  }
  return [];
}

/** What the customer has to know or do about a coupon, most important first. */
export function remediationsFor(situation: Situation): CouponRemediation[] {
  const { isInBasket, conflictingCouponNames, conditions } = situation;
  const cartLink = ['viewCart', '/cart', undefined] as const;
  const inBasket = { translationKey: 'haveDealInCart' };
  const conflict = {
    translationKey: 'conflictingCouponsAlert',
    params: { couponName: conflictingCouponNames[0] },
  };
  return [
    ...(isInBasket ? [new CouponRemediation(inBasket, true, ...cartLink, 'success')] : []),
    ...(conflictingCouponNames.length > 0
      ? [new CouponRemediation(conflict, true, ...cartLink, 'warn')]
      : []),
    ...conditions.flatMap((condition) => remedyFor(condition, situation)),
  ];
}
