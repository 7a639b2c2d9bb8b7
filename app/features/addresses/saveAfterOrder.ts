import type { Dispatch } from 'redux';

import { PLACE_ID } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants/types';
import type { Order } from '@/records/order';
import type { OrderPlace, SavedAddress } from '@/records/place';
import { UPDATE_CART_ADDRESS_FLAG } from '@/store/actionTypes';
import { tenantValue } from '@/store/tenant/selectors';
import { readPoint } from '@/utils/places/geohash';

import { addNewAddress, type AddressBody } from './actions';
import { linesToSave } from './rules/districts';
import { getUniqueAddressName } from './rules/nickNames';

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
  addressName: string;
  isPrimary: boolean;
  tenant: TenantRecord;
}

function getAddressPayload(
  { deliveryAddress, customProperties }: Pick<Order, 'deliveryAddress' | 'customProperties'>,
  { place, addressName, isPrimary, tenant }: AddressChoice,
): AddressBody {
  const placeId = customProperties?.find(({ key }) => key === PLACE_ID)?.value;
  const location = readPoint(deliveryAddress?.location);
  return {
    addressName,
    city: deliveryAddress?.city,
    postalCode: deliveryAddress?.pinCode,
    state: deliveryAddress?.state,
    country: deliveryAddress?.country,
    isPrimary,
    addressLines: linesToSave({ ...place?.deliveryAddress, ...deliveryAddress }, tenant),
    PlaceId: place?.place_id || placeId || '',
    ...(location?.latitude && location.longitude && { location }),
  };
}

/**
 * Saves the address of an accepted delivery as a new one, if the member has ticked that. It never
 * changes a saved one: what was typed for this order may be meant for it alone.
 */
export function addOrUpdateAddress(
  dispatch: Dispatch,
  member: Member,
  tenant: TenantRecord,
  order: Pick<Order, 'deliveryAddress' | 'customProperties'>,
  cart: CartAddressFlags,
  stores: { geolocationResult?: OrderPlace[] },
  isPrimary = false,
): void {
  const isOffered = tenantValue(
    tenant,
    'componentOptions.checkout.enableSaveAddressFeature',
    false,
  );
  if (!isOffered || !cart.isSaveAddressChecked) return;

  const place = stores.geolocationResult?.[0];
  const addressName =
    cart.addressNickName || getUniqueAddressName(member.savedAddresses ?? [], '', true);
  dispatch(
    addNewAddress({
      customerId: member.customerId,
      tenantId: tenant.tenantId,
      phoneNumber: member.basic?.phone,
      data: getAddressPayload(order, { place, addressName, isPrimary, tenant }),
    }),
  );
  dispatchAddressData(dispatch, { addressNickName: '', isSaveAddressChecked: null });
}
