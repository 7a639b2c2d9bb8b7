import type { TenantRecord } from '@/config/tenants';
import type { Order } from '@/records/order';

import { tenantValue } from './selectors';

/* Settings that only work together. They are read here, so that no caller forgets one of them. */

/** Customers who eat in enter the number of their table. */
export const asksForTable = (tenant?: TenantRecord): boolean =>
  tenantValue(tenant, 'componentOptions.app.checkout.displayTableField', false) &&
  tenantValue(tenant, 'componentOptions.app.checkout.showTableNumber', false);

/** Customers choose, at the checkout or later, how to collect an order; its page shows it. */
export const goesByCollectionPoint = (tenant: TenantRecord): boolean =>
  Boolean(tenant.enablePickupMethodDuringCheckout || tenant.enablePickupMethodChangePostOrder);

/** The order is brought to the customer's car, or the customer can still choose that. */
export const isBroughtToCars = (tenant: TenantRecord, { collectionPoint }: Order): boolean =>
  collectionPoint?.name === 'curb-side' ||
  Boolean(
    tenant.enablePickupMethodChangePostOrder &&
    (tenant.componentOptions.app.pickupTracking.showCollectionMethodCTA ?? true),
  );
