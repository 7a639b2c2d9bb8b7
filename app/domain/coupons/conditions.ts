import type { PromotionCondition } from './backEndRecords';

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

/** The products of which the basket has to hold one. */
export function requiredItems(conditions: PromotionCondition[]): { itemId?: string }[] | undefined {
  const condition = conditions.find(({ name }) => name === 'IsItemExist');
  return (parameterOf(condition) as { items?: { itemId?: string }[] } | undefined)?.items;
}

export const messageOf = ({ displayMessage }: PromotionCondition): string | undefined =>
  displayMessage?.[0]?.value || undefined;
