import type { Order } from '@/records/order';

import { deliveryInfoOf } from './orderInfo';

/** All that is shown of a member's order without a sign-in. */
export interface Outline extends Order {
  needsSignIn?: boolean;
}

/** What may be kept and shown of an order without its customer: which one it is, and how far. */
export function outlineOf(order: Order): Order {
  const { id, service, status, store, total, isWicodeFinaliseFailed } = order;
  const { orderingDateTime, requestedDateTime, fulfillmentDateTime } = order;
  const { referenceNumber, posOrderId, mfrStatus } = order;
  const delivery = deliveryInfoOf(order);
  return {
    ...{ id, service, status, total, isWicodeFinaliseFailed, mfrStatus },
    ...{ orderingDateTime, requestedDateTime, fulfillmentDateTime, referenceNumber, posOrderId },
    deliveryDetails: delivery && {
      riderStatus: delivery.riderStatus,
      estimatedDeliveryTime: delivery.estimatedDeliveryTime,
    },
    store: store && {
      ...{ storeId: store.storeId, name: store.name, timeZoneIANA: store.timeZoneIANA },
    },
    foodLines: [],
  };
}
