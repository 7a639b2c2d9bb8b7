import { accessToken } from '@/api/tokenProvider';
import type { Basket } from '@/records/basket';
import type { DeliveryAddress, GeocodeResult } from '@/records/place';
import type { Fulfillment, StoreRecord } from '@/records/store';
import {
  BASKET_DETAILS,
  CREATE_BASKETS_REQUEST,
  CUSTOMER_ID_UPDATED,
  STORE_STATUS,
  UPDATE_CUSTOMER_ID,
} from '@/store/actionTypes';

import { getCustomerIdFromToken } from '../customer/customerClaims';
import { getDataFromAsync } from '../device/storage';
import { authentication } from '../ports';
import { dispatchPlain, sharedState, tenantOption } from '../sharedState';

type Dispatcher = (action: { type: string; payload: Record<string, unknown> }) => unknown;
type Cart = Partial<Omit<Basket, 'store'>> & { store?: { storeId?: string; id?: string } };
type Store = Partial<StoreRecord> | null | undefined;

/** The id of the basket's store, or else of the chosen one: a text, whatever an older version has stored. */
export function selectedStoreId(store: Store, cart?: Cart | null): string {
  return String(cart?.store?.storeId || cart?.store?.id || store?.id || store?.storeId || '');
}

let newestSync = 0;

/**
 * Reads the basket again from the back end, once there is a valid token. Does nothing if the
 * customer has another basket by then.
 */
export function syncBasket(
  dispatch: Dispatcher,
  _isDirty: boolean,
  tenantId?: string,
  basketId?: string,
): void {
  if (!tenantId || !basketId) return;
  const sync = ++newestSync;
  const payload = { tenantId, basketId };
  const read = () => dispatch({ type: BASKET_DETAILS, payload });

  if (authentication().isAccessTokenInvalidOrExpired?.() === false) {
    read();
    return;
  }
  accessToken({ asHeld: false }).then(
    () => {
      if (sync === newestSync && sharedState().cartReducer?.cartData?.id === basketId) read();
    },
    // No token came in time. The next start, or the next basket, reads it.
    () => undefined,
  );
}

/** Asks for the state of the basket's store where that is not the chosen one. */
export function syncStore(
  dispatch: Dispatcher,
  cart: Cart | null | undefined,
  store: Store,
  tenantId?: string,
): void {
  const storeId = selectedStoreId(null, cart);
  const isChosen = storeId === selectedStoreId(store) && cart?.service === store?.service;
  if (!tenantId || !cart || !storeId || isChosen) return;

  const {
    addressLines = [],
    city = '',
    state = '',
    pinCode = '',
    location,
  } = cart.deliveryAddress ?? {};
  const [first = '', second] = addressLines;
  const dropoffAddress = {
    city,
    state,
    street: second ? `${first},${second}` : first,
    zipcode: pinCode,
    ...(tenantOption(
      'componentOptions.app.storeSearch.addPickupAndDropoffLatLngInStatusApi',
      false,
    ) && {
      latitude: location?.latitude,
      longitude: location?.longitude,
    }),
  };
  dispatch({
    type: STORE_STATUS,
    payload: {
      data: [{ storeId, channel: cart.channel, service: cart.service, dropoffAddress }],
      tenantId,
      isFavoritePage: true,
    },
  });
}

/** What the payload builder of a new basket is told of the order that the customer is setting up. */
interface BasketContext {
  store?: StoreRecord | null;
  orderType: string;
  catalogName: string;
  deliveryAddress: DeliveryAddress | '';
  location: Partial<GeocodeResult['geometry']['location']>;
  defaultLngInfo: Record<string, unknown>;
  fulfillment?: Fulfillment;
}

/** Begins a new basket for the order that is being set up. The caller sees to it that there is one. */
export async function recreateBasketIfUserIsLocalized(
  buildPayload?: (context: BasketContext) => unknown,
): Promise<void> {
  const defaultLngInfo = await getDataFromAsync('defaultLanguage');
  const { storesReducer, placesAutocompleteReducer } = sharedState();
  const { store, disposition = '', fulfillment, geolocationResult } = storesReducer ?? {};
  const data = buildPayload?.({
    store,
    orderType: disposition,
    catalogName: store?.summary?.menu?.catalogs?.[0] ?? tenantOption('genericMenuName', ''),
    deliveryAddress: placesAutocompleteReducer?.deliveryAddress ?? '',
    location: geolocationResult?.[0]?.geometry?.location ?? {},
    defaultLngInfo,
    fulfillment,
  });
  dispatchPlain({
    type: CREATE_BASKETS_REQUEST,
    payload: { data, tenantId: tenantOption('tenantId', '') },
  });
}

/** Writes the signed-in customer into the basket that they began as a guest. */
export async function updateCustomerInfo(): Promise<void> {
  const { cartReducer, profileReducer } = sharedState();
  const basketId = cartReducer?.cartData?.id;
  const markUpdated = () => dispatchPlain({ type: CUSTOMER_ID_UPDATED, payload: true });
  if (!basketId || !profileReducer?.customerIdUpdated) {
    markUpdated();
    return;
  }
  dispatchPlain({
    type: UPDATE_CUSTOMER_ID,
    payload: {
      tenantId: tenantOption('tenantId', ''),
      basketId,
      customerId: getCustomerIdFromToken(),
      postUpdateCallBack: markUpdated,
    },
  });
}
