import type { OSCouponDataModel, PromotionCondition } from '@/records/coupon';
import { takesOrderType } from '@/utils/ordering/dispositions';

import { dealText } from './texts';

/** The JSON of a condition's parameter; nothing when it cannot be read. */
function parameterOf(condition: PromotionCondition | undefined): unknown {
  try {
    return JSON.parse(condition?.parameter ?? '');
  } catch {
    return undefined;
  }
}

/** The order types that a condition allows; empty when it is about something else. */
export function allowedServices(condition: PromotionCondition): string[] {
  const services = condition.name === 'ValidService' && parameterOf(condition);
  return Array.isArray(services) ? services : [];
}

/** Lists name deals of the whole chain: one for an order type that the country lacks is for nobody. */
export const isForCountry = (
  { promotionDetails }: OSCouponDataModel,
  tenant: Parameters<typeof takesOrderType>[1],
): boolean =>
  (promotionDetails?.conditions ?? [])
    .map(allowedServices)
    .every(
      (services) =>
        services.length === 0 || services.some((service) => takesOrderType(service, tenant)),
    );

export const getItemConditionsData = (conditions: PromotionCondition[] = []): PromotionCondition =>
  conditions.find(({ name }) => name === 'IsItemExist') ?? {};

/** The products of a deal, and how many of each it takes. */
interface DealProducts {
  items?: { itemId: string; quantity?: number; maxQuantity?: number }[];
}

export const getProductDataFromLegacyConditions = (conditions?: PromotionCondition[]) =>
  (parameterOf(getItemConditionsData(conditions)) ?? {}) as DealProducts;

/** The products of which the basket has to hold one. */
export const requiredItems = (conditions: PromotionCondition[]) =>
  getProductDataFromLegacyConditions(conditions).items;

export const messageOf = ({ displayMessage }: PromotionCondition): string | undefined =>
  dealText(displayMessage) || undefined;
