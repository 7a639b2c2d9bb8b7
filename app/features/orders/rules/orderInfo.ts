import { sharedConstants } from '@/config/sharedConstants';
import type { DeliveryDetails, Order } from '@/records/order';

const pointNamed =
  (name: string) =>
  <Point extends { collectionPointName?: string }>(points?: Point[] | null): Point | null =>
    points?.findLast(({ collectionPointName }) => collectionPointName === name) ?? null;

/** @public */
export const getInstore = pointNamed(sharedConstants.inStore);
/** @public */
export const getDriveThru = pointNamed(sharedConstants.driveThruCollectionPoint);
/** @public */
export const getCurbside = pointNamed(sharedConstants.curbside);

/** A tip takes the place of the one that the total holds already. */
export function getTotalWithDriveTip(
  total: number,
  isTippingEnabled: boolean,
  tip?: number | string | null,
  previousTip?: number | string | null,
): number {
  if (!isTippingEnabled) return total;
  return Number(total) + Number(tip ?? 0) - Math.max(Number(previousTip ?? 0), 0);
}

/** The text at a dotted path, as the country's record names fields of an order; else empty. */
export function textAt(record: unknown, path = ''): string {
  const value = path
    .split('.')
    .reduce((held, key) => (held as Record<string, unknown> | undefined)?.[key], record);
  return typeof value === 'string' || typeof value === 'number' ? String(value) : '';
}

/** What is told of the delivery, or of a pickup: some services name the record otherwise. */
export const deliveryInfoOf = (order: Partial<Order>): DeliveryDetails | undefined =>
  order.deliveryDetails || order.deliveryPartner
    ? { ...order.deliveryPartner, ...order.deliveryDetails }
    : undefined;

/** The text at a path that the country's record gives for a field of an order. */
export const textOfOrder = (order: Partial<Order>, path: string): string =>
  textAt({ ...order, deliveryDetails: deliveryInfoOf(order) }, path);

/** When the customer can expect the food, in epoch seconds. */
export const arrivalOf = (order: Order): number | undefined =>
  deliveryInfoOf(order)?.estimatedDeliveryTime || order.fulfillmentDateTime;

/** How it was paid; for a card, its scheme where that is known. */
export function getPaymentMode({ paymentReferences }: Partial<Order>): string {
  const { paymentType = '', paymentInstrumentType } = paymentReferences?.[0] ?? {};
  return (paymentType === 'credit-card' && paymentInstrumentType) || paymentType;
}
