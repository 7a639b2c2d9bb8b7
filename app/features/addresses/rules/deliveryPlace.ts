import { chomeCode, cityCode } from '@/config/appConstants';
import type { GeocodeResult, OrderPlace } from '@/records/place';
import type { StoreStatusRequest } from '@/records/store';

import { type District, linesOf } from './districts';
import type { PrefectureAddress } from './prefectureAddress';

/** An address by prefecture that an order shall go to. */
export interface ChosenAddress {
  address: PrefectureAddress;
  district: District;
  /** Of a saved address. */
  name?: string;
}

/** Asks whether the district's store delivers there. */
export const deliveryQuestion = ({ address, district }: ChosenAddress): StoreStatusRequest => ({
  storeId: district[0] ?? '',
  channel: 'app',
  service: 'delivery',
  dropoffAddress: {
    city: district[4] || address.cityTown,
    state: district[3] || address.prefecture,
    street: `${address.chome} ${address.streetDetailAddress}`.trim(),
    zipcode: address.postalCode,
  },
});

/** The text for the geocoder: the address down to the house, without flat or company. */
export const lookupText = ({ address }: ChosenAddress): string =>
  [
    address.postalCode,
    address.prefecture,
    address.cityTown,
    address.chome,
    address.streetDetailAddress,
  ]
    .filter(Boolean)
    .join(' ');

export const districtCodes = ([, chome = '', city = '']: District) => [
  { key: cityCode, value: city },
  { key: chomeCode, value: chome },
];

/** The form as the pages after it read it. */
interface FormAddress extends Omit<PrefectureAddress, 'prefecture' | 'cityTown' | 'postalCode'> {
  name?: string;
  state: string;
  city: string;
  pincode: string;
  cityId: string;
  chomeId: string;
}

interface DeliveryPlace extends OrderPlace {
  form_address: FormAddress;
}

/** The place of the order: where the geocoder found it, with the address as the customer chose it. */
export function deliveryPlace(
  { address, district, name }: ChosenAddress,
  { formatted_address, geometry, place_id }: GeocodeResult,
): DeliveryPlace {
  const { prefecture: state, cityTown: city, postalCode: pincode, ...rest } = address;
  const [, chomeId = '', cityId = ''] = district;
  return {
    formatted_address,
    geometry: { location: geometry.location },
    place_id,
    deliveryAddress: {
      name,
      addressLines: linesOf(address),
      city,
      state,
      country: '',
      customProperties: districtCodes(district),
      pinCode: pincode,
    },
    customProperties: [],
    form_address: { name, state, city, pincode, ...rest, chomeId, cityId },
  };
}
