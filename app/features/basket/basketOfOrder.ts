/*
 * Gathers the chosen store, order type, address and time from the shared state, and the language
 * and district codes from the device's storage, into the body for a new basket.
 */
import { asyncStorageKeys } from '@/config/appConstants';
import type { KeyValue } from '@/records/shared';
import { getDataFromAsync } from '@/utils/device/storage';
import { createBasketPayload } from '@/utils/ordering/basketPayload';
import { sharedState, tenantOption } from '@/utils/sharedState';

/** The body of the request that makes a basket for the order in hand. */
export async function basketOfOrder() {
  const defaultLngInfo = await getDataFromAsync(asyncStorageKeys.DEFAULT_LANGUAGE);
  const key = asyncStorageKeys.UBER_ADDRESS_CUSTOM_PROPERTIES;
  const { [key]: districtCodes } = await getDataFromAsync<KeyValue[]>(key);
  // Read after both waits, so a store chosen in the meantime is the one that counts.
  const {
    store,
    disposition = '',
    fulfillment,
    geolocationResult,
  } = sharedState().storesReducer ?? {};
  const data = createBasketPayload({
    store,
    orderType: disposition,
    catalogName: store?.summary?.menu?.catalogs?.[0] ?? tenantOption('genericMenuName', ''),
    deliveryAddress: geolocationResult?.[0]?.deliveryAddress,
    location: geolocationResult?.[0]?.geometry?.location,
    defaultLngInfo,
    fulfillment,
  });
  // Stored codes only fill a gap: an address that already has custom properties keeps them, while
  // an empty list counts as having none.
  if (data.deliveryAddress && districtCodes && !data.deliveryAddress.customProperties?.length) {
    data.deliveryAddress.customProperties = districtCodes;
  }
  return data;
}
