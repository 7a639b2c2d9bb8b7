import type { TenantPath, TenantValueAt } from '@/config/tenants/paths';
import type { TenantRecord } from '@/config/tenants/types';
import type { Basket } from '@/records/basket';
import type { DeliveryAddress, OrderPlace } from '@/records/place';
import type { Fulfillment, StoreRecord } from '@/records/store';
import { store } from '@/store/handle';
import { tenantValue } from '@/store/tenant/selectors';

/**
 * What these helpers read of slices that features own. Everything may be absent: helpers run before
 * the store exists, and on slices that an older version of the app has stored.
 */
interface SharedState {
  tenantReducer?: TenantRecord;
  appStateReducer?: {
    userStatus?: { loggedIn?: boolean; localized?: boolean };
    screenName?: string;
  };
  storesReducer?: {
    store?: StoreRecord | null;
    disposition?: string;
    fulfillment?: Fulfillment;
    geolocationResult?: OrderPlace[];
  };
  placesAutocompleteReducer?: {
    geolocationResult?: OrderPlace[];
    deliveryAddress?: DeliveryAddress | null;
  };
  cartReducer?: { cartData?: Partial<Basket> | null; qrCodeScanTime?: number };
  profileReducer?: { customerIdUpdated?: boolean };
  contentReducer?: {
    response?: { homeContentfulResp?: { fields?: { title?: string } & Record<string, unknown> }[] };
  };
  _persist?: { rehydrated?: boolean };
}

export function sharedState(): SharedState {
  return (store?.getState() ?? {}) as SharedState;
}

/** A value of the tenant record in the store, or the default where it has none. */
export function tenantOption<P extends TenantPath>(
  path: P,
  fallback: NonNullable<TenantValueAt<P>>,
): NonNullable<TenantValueAt<P>> {
  return tenantValue(sharedState().tenantReducer as TenantRecord, path, fallback);
}

/** The zone of the chosen store; undefined, for the device's own, while there is none. */
export function selectedStoreZone(): string | undefined {
  return sharedState().storesReducer?.store?.summary?.timeZoneIANA;
}

/** Sends a plain action: the creators belong to features, which stand above these helpers. */
export function dispatchPlain(action: { type: string } & Record<string, unknown>): void {
  store?.dispatch(action);
}
