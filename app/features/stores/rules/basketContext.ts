import type { TenantRecord } from '@/config/tenants';
import type { Basket } from '@/records/basket';
import type { DeliveryAddress, OrderPlace } from '@/records/place';
import type { Fulfillment, StoreRecord } from '@/records/store';
import { DayJsUtil } from '@/utils/time/dateTime';

import type { OrderContextPayload } from '../actions';
import { getStoreId } from './storeRecords';

type BasketPart = Partial<Basket> | null | undefined;

/** The time that a basket was made for, with the date that it has at the store. */
export function fulfillmentOf(basket: BasketPart, zone?: string): Fulfillment {
  const { isForNow, futureDateTime: time = 0 } = basket?.requestedDateTime ?? {};
  const date = DayJsUtil.tz(DayJsUtil.getUnix(time), zone).format('YYYY-MM-DD');
  return { asap: isForNow, scheduled: { date, key: '', time } };
}

/** The place at this address, under this name. */
export function placeAt(deliveryAddress: DeliveryAddress, formatted_address: string): OrderPlace {
  const { latitude, longitude } = deliveryAddress.location ?? {};
  const isPlaced = latitude !== undefined && longitude !== undefined;
  return {
    formatted_address,
    ...(isPlaced && {
      geometry: { location: { lat: Number(latitude), lng: Number(longitude) } },
    }),
    place_id: '',
    deliveryAddress,
    customProperties: [],
  };
}

/** The order as the basket on the back end has it. */
export function getPayload(
  cartData: BasketPart,
  statusList: StoreRecord[] = [],
): OrderContextPayload {
  const { service = '', store } = cartData ?? {};
  const name = store?.name ?? '';
  const summary = statusList[0]?.summary;
  const deliveryAddress = (cartData?.deliveryAddress ?? {}) as DeliveryAddress;
  return [
    { disposition: service },
    {
      store: {
        name: [{ value: name }],
        addresses: [{ address: deliveryAddress }],
        summary,
        storeId: store?.storeId,
      },
    },
    { fulfillment: fulfillmentOf(cartData, summary?.timeZoneIANA) },
    { geolocationResult: [placeAt(deliveryAddress, name)] },
  ];
}

/**
 * Whether the basket's store replaces the chosen one. In some countries it does when a status comes in
 * for the basket's store alone.
 */
export function isBasketAhead(
  statusList: StoreRecord[],
  chosen: StoreRecord,
  cartData: BasketPart,
  tenant: Pick<TenantRecord, 'updateStoreDataFromBasket'>,
): boolean {
  const [answered] = statusList;
  const [chosenId, answeredId] = [getStoreId(chosen), getStoreId(answered)];
  return Boolean(
    tenant.updateStoreDataFromBasket &&
    statusList.length === 1 &&
    chosenId &&
    answeredId &&
    answeredId === cartData?.store?.storeId &&
    chosenId !== answeredId,
  );
}
