/*
 * Gathers what a new basket needs into one record, partly from the caller's input and partly from
 * shared state, the customer's token and the platform. Nothing is sent from here: the result is
 * returned to whoever dispatches it. An address is worked out for deliveries alone, and every
 * other order type carries null.
 */
import { Platform } from 'react-native';

import type { NewBasket } from '@/records/basket';
import type { DeliveryAddress } from '@/records/place';
import type { StoreRecord } from '@/records/store';

import { getCustomerIdFromToken } from '../customer/customerClaims';
import { getDeliveryAddress } from '../places/addressTexts';
import { sharedState } from '../sharedState';
import { DayJsUtil } from '../time/dateTime';
import { getBasketRequestedDateTime } from '../time/requestedTime';
import { checkQROrder } from './tableOrder';

type Degrees = number | string;

/** The order that the customer is setting up. */
interface BasketPayloadInput {
  store?: Partial<StoreRecord> | null;
  orderType: string;
  catalogName: string;
  deliveryAddress?: Partial<DeliveryAddress> | '' | null;
  location?: { lat?: Degrees; lng?: Degrees; latitude?: Degrees; longitude?: Degrees } | null;
  /** What the device keeps under "defaultLanguage". */
  defaultLngInfo?: { defaultLanguage?: unknown } | null;
  fulfillment?: { asap?: boolean; scheduled?: { time?: number } | null } | null;
  /** For the first basket of a table: when its code was scanned. */
  qrScannedTime?: number;
}

const getStoreId = (store?: Partial<StoreRecord> | null) => store?.id || store?.storeId || '';

/**
 * An empty string, null and an object without keys all count as no address, so the search below
 * moves on to the next candidate.
 */
const isFilled = (address: BasketPayloadInput['deliveryAddress']): address is DeliveryAddress =>
  Boolean(address) && Object.keys(address as object).length > 0;

/**
 * The address given by the caller wins over the one in shared state, and the store's first address
 * stands in when neither is filled. Coordinates are chosen separately: the location's come first,
 * then those of the chosen address. Turning them into text before the "||" keeps a latitude of 0,
 * since "0" is truthy.
 */
function addressToDeliverTo({ deliveryAddress, store, location }: BasketPayloadInput) {
  const ofOrder = sharedState().storesReducer?.geolocationResult?.[0]?.deliveryAddress;
  const own = [deliveryAddress, ofOrder].find(isFilled);
  return {
    ...(own ?? getDeliveryAddress(store?.addresses?.[0]?.address)),
    location: {
      latitude: String(location?.lat ?? location?.latitude ?? '') || own?.location?.latitude,
      longitude: String(location?.lng ?? location?.longitude ?? '') || own?.location?.longitude,
    },
  };
}

/** What the back end needs to make a basket. */
export function createBasketPayload(input: BasketPayloadInput): NewBasket {
  const { store, orderType, catalogName, defaultLngInfo, fulfillment, qrScannedTime } = input;
  const storeId = getStoreId(store);
  // Read once, so that an order without a scheduled time gets exactly this moment and is not taken
  // for a past one below. With now at 1000, a scheduled 900 becomes 0, while 1200 stays.
  const now = DayJsUtil.nowInEpoch();
  const wanted = fulfillment?.scheduled?.time ?? now;
  return {
    storeId,
    service: orderType,
    channel: 'app',
    requestedDateTime: getBasketRequestedDateTime(
      fulfillment?.asap ?? true,
      wanted < now ? 0 : wanted,
      { orderType, store },
    ),
    customerId: getCustomerIdFromToken(),
    deliveryAddress: orderType === 'delivery' ? addressToDeliverTo(input) : null,
    catalog: catalogName,
    lang: String(defaultLngInfo?.defaultLanguage ?? ''),
    source: Platform.OS === 'ios' ? 'ios' : 'android',
    ...(qrScannedTime
      ? { qrOrder: { isQROrder: true, qrScannedTime } }
      : checkQROrder({ getStoreId, disposition: orderType, storeId })),
  };
}
