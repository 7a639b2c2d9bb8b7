import { storeDispositionsErrorCodes } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import { valueAt } from '@/config/tenants/merge';
import type { Basket, BasketLine } from '@/records/basket';
import type { DeliveryAddress } from '@/records/place';

import { checkForChangedDeliveryAddress } from './address';

/** Where a basket shall be. */
interface Destination {
  storeId: string;
  orderType: string;
  /** For a delivery. */
  address?: DeliveryAddress;
}

export const isBasketAt = (basket: Partial<Basket> | null | undefined, to: Destination): boolean =>
  basket?.store?.storeId === to.storeId && basket?.service === to.orderType;

/** The request that brings the basket there, if one is allowed. An empty basket is always made anew. */
export function basketStep(
  basket: Partial<Basket> | undefined,
  to: Destination,
  tenant: TenantRecord,
): 'create' | 'move' | 'retime' | undefined {
  if (!basket?.id || !basket.foodLines?.length) return 'create';
  const needsMove =
    !isBasketAt(basket, to) ||
    !tenant.orderReadyDateTimeUpdate ||
    checkForChangedDeliveryAddress(
      to.address,
      basket.deliveryAddress,
      tenant.enableAddressLocalisation,
    );
  const mayMove = valueAt(tenant, 'componentOptions.app.storeDispositionUpdated') ?? true;
  if (needsMove && mayMove) return 'move';
  // A new time alone would leave the basket at another store than the order.
  return tenant.orderReadyDateTimeUpdate && isBasketAt(basket, to) ? 'retime' : undefined;
}

/** The back end's error about a request. It comes in place of the basket, or as fields on it. */
export interface Objection {
  errorCode?: string;
  errors?: unknown[];
}

export const isAboutItems = (reply: Objection | null | undefined): boolean =>
  storeDispositionsErrorCodes.includes(reply?.errorCode ?? '');

/** The options that the new store lacks, and the sentence that says so. */
export function missingItemsOf(reply: Objection | null | undefined) {
  const text = typeof reply?.errors?.[1] === 'string' ? reply.errors[1] : '';
  return {
    unAvailableModifiers: text
      .split(' ')
      .filter((word) => word.includes('M-'))
      .map((word) => word.replace(/[.,;]+$/, '')),
    errMessage: text.split('.')[0],
  };
}

/** How many things to eat a basket holds: a donation or a bag alone leaves it empty. */
export const getFoodItemCount = (lines: BasketLine[] = [], ...notFood: (string | undefined)[]) =>
  lines
    .filter(({ item }) => !notFood.includes(item?.name ?? ''))
    .reduce((count, { quantity }) => count + (quantity || 0), 0);
