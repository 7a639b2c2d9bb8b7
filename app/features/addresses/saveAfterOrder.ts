import type { Dispatch } from 'redux';

import { PLACE_ID } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants/types';
import type { Order } from '@/records/order';
import type { OrderPlace, SavedAddress } from '@/records/place';
import { UPDATE_CART_ADDRESS_FLAG } from '@/store/actionTypes';
import { tenantValue } from '@/store/tenant/selectors';

import { addNewAddress, type AddressBody } from './actions';
import { readPoint } from './rules/addressInfo';
import { getUniqueAddressName } from './rules/nickNames';
import { addressToUpdate, haveEqualLines } from './rules/savedPlace';

/** What the member chose at the checkout; the cart carries it to the end of the order. */
export interface CartAddressFlags {
  /** Null until the box has been shown. */
  isSaveAddressChecked?: boolean | null;
  addressNickName?: string;
  /** The name was made from the default one. */
  isAddressNickNameGenerated?: boolean;
}

export function dispatchAddressData(dispatch: Dispatch, payload: CartAddressFlags = {}): void {
  dispatch({ type: UPDATE_CART_ADDRESS_FLAG, payload });
}

interface Member {
  customerId: string;
  basic?: { phone?: string };
  savedAddresses?: SavedAddress[];
}

interface AddressChoice {
  place?: OrderPlace;
  /** The address that changes. */
  saved?: SavedAddress;
  addressName: string;
  /** Of a new address. */
  isPrimary: boolean;
}

function getAddressPayload(
  { deliveryAddress, customProperties }: Pick<Order, 'deliveryAddress' | 'customProperties'>,
  { place, saved, addressName, isPrimary }: AddressChoice,
): AddressBody {
  const placeId = customProperties?.find(({ key }) => key === PLACE_ID)?.value;
  const location = readPoint(deliveryAddress?.location);
  return {
    addressName,
    city: deliveryAddress?.city,
    postalCode: deliveryAddress?.pinCode,
    state: deliveryAddress?.state,
    country: deliveryAddress?.country,
    isPrimary: saved?.isPrimary ?? isPrimary,
    addressLines: [...(deliveryAddress?.addressLines ?? [])],
    PlaceId: place?.place_id || placeId || '',
    ...(location?.latitude && location.longitude && { location }),
    // The back end replaces the whole address: what the order does not say has to go along.
    ...(saved && {
      addressId: saved.id,
      deliveryOptions: saved.deliveryOptions,
      deliveryInstructions: saved.deliveryInstructions,
    }),
  };
}

/**
 * Keeps the address of an accepted delivery: as a new one when the member asked for that, or in the
 * place of the saved one whose lines the member has changed for this order.
 */
export function addOrUpdateAddress(
  dispatch: Dispatch,
  member: Member,
  tenant: TenantRecord,
  order: Pick<Order, 'deliveryAddress' | 'customProperties'>,
  cart: CartAddressFlags,
  stores: { geolocationResult?: OrderPlace[] },
  isPrimary = false,
  isSignedIn = false,
): void {
  const isOffered = tenantValue(
    tenant,
    'componentOptions.checkout.enableSaveAddressFeature',
    false,
  );
  const lines = order.deliveryAddress?.addressLines;
  const place = stores.geolocationResult?.[0];
  const { savedAddresses = [] } = member;
  const saved = isSignedIn ? addressToUpdate(place, lines, tenant, savedAddresses) : undefined;
  const hasChanged = saved !== undefined && !haveEqualLines(saved.addressLines, lines);
  if (!isOffered || !(cart.isSaveAddressChecked || hasChanged)) return;

  const addressName =
    cart.addressNickName || saved?.name || getUniqueAddressName(savedAddresses, '', true);
  dispatch(
    addNewAddress({
      customerId: member.customerId,
      tenantId: tenant.tenantId,
      phoneNumber: member.basic?.phone,
      data: getAddressPayload(order, { place, saved, addressName, isPrimary }),
    }),
  );
  dispatchAddressData(dispatch, { addressNickName: '', isSaveAddressChecked: null });
}
