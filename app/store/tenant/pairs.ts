import type { TenantRecord } from '@/config/tenants';
import type { Order } from '@/records/order';

import { tenantValue } from './selectors';

/* Settings that only work together: each pair is asked here, as one. */

/** Customers who eat in say at which table they sit. */
export const asksForTable = (tenant?: TenantRecord): boolean =>
  tenantValue(tenant, 'componentOptions.app.checkout.displayTableField', false) &&
  tenantValue(tenant, 'componentOptions.app.checkout.showTableNumber', false);

/** How an order is collected is chosen, at the checkout or afterwards, and its page goes by that. */
export const goesByCollectionPoint = (tenant: TenantRecord): boolean =>
  Boolean(tenant.enablePickupMethodDuringCheckout || tenant.enablePickupMethodChangePostOrder);

/** What was chosen at the checkout can be done afterwards too. */
export const isBroughtToCars = (tenant: TenantRecord, { collectionPoint }: Order): boolean =>
  collectionPoint?.name === 'curb-side' ||
  Boolean(
    tenant.enablePickupMethodChangePostOrder &&
    (tenant.componentOptions.app.pickupTracking.showCollectionMethodCTA ?? true),
  );
