import type { Order } from '@/records/order';

/** What may be kept and shown of an order without its customer: enough to tell it and how far it is. */
export function outlineOf(order: Order): Order {
  const { id, basketId, service, status, store, total, isWicodeFinaliseFailed } = order;
  const { orderingDateTime, requestedDateTime, fulfillmentDateTime } = order;
  const { referenceNumber, posOrderId, mfrStatus, deliveryDetails } = order;
  const { riderStatus, estimatedDeliveryTime } = deliveryDetails ?? {};
  return {
    ...{ id, basketId, service, status, total, isWicodeFinaliseFailed, mfrStatus },
    ...{ orderingDateTime, requestedDateTime, fulfillmentDateTime, referenceNumber, posOrderId },
    deliveryDetails: deliveryDetails && { riderStatus, estimatedDeliveryTime },
    store: store && {
      ...{ storeId: store.storeId, name: store.name, timeZoneIANA: store.timeZoneIANA },
    },
    foodLines: [],
  };
}
