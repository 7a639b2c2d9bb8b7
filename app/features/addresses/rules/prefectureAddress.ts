import { chomeCode, cityCode } from '@/config/appConstants/profile';
import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants/types';
import type { DeliveryAddress } from '@/records/place';
import type { Coordinates } from '@/records/shared';
import { tenantOption } from '@/utils/sharedState';

/*
 * Addresses that go from the large to the small: prefecture, city or town, district (chome), then
 * the house. The customer picks the first three from lists and types the rest.
 */

/** An empty form. */
export const basicAddressData = {
  prefecture: '',
  cityTown: '',
  chome: '',
  postalCode: '',
  streetDetailAddress: '',
  apartmentName: '',
  roomNumber: '',
  companyName: '',
  specialNote: '',
};

export type PrefectureAddress = typeof basicAddressData;
export type PrefectureField = keyof PrefectureAddress;

/** Whether an address has all the lines of this form. A courier's address has fewer. */
export const isByPrefecture = (address?: DeliveryAddress): address is DeliveryAddress =>
  address?.addressLines?.length === 8;

/** The form for deliveries by the courier service also knows the districts' codes. */
export interface CourierAddressForm extends PrefectureAddress {
  addressName: string;
  cityId: string;
  chomeId: string;
}

export interface AddressTextField {
  /** Also the translation key of its label. */
  title: PrefectureField;
  isRequired: boolean;
  maxLength: number;
}

const { prefecture, cityTown, chome, postalCode, companyName, specialNote } = sharedConstants;

const defaultFieldsOrder: PrefectureField[] = [prefecture, cityTown, chome];

const additionalTextFields: { values: AddressTextField[] } = {
  values: [
    { title: 'streetDetailAddress', isRequired: true, maxLength: 12 },
    { title: 'apartmentName', isRequired: false, maxLength: 24 },
    { title: 'roomNumber', isRequired: false, maxLength: 12 },
    { title: 'companyName', isRequired: false, maxLength: 12 },
    { title: 'specialNote', isRequired: false, maxLength: 100 },
  ],
};

/** @public */
export const getLocalisationFieldOrder = (field: string): number =>
  (defaultFieldsOrder as string[]).indexOf(field);

export interface DeliveryAddressSearchType {
  id: string;
  /** Translation key of the tab's name. */
  title: string;
  dropdownFieldOrder: PrefectureField[];
  textFieldOrder: AddressTextField[];
}

/** The two ways to search the lists. The courier service takes no note. */
export function getDeliveryAddressSearchTypes(): DeliveryAddressSearchType[] {
  const isCourier = tenantOption('isUberServiceableEnabled', false);
  const textFieldOrder = additionalTextFields.values.filter(
    ({ title }) => !isCourier || title !== specialNote,
  );
  return [
    {
      id: postalCode,
      title: postalCode,
      dropdownFieldOrder: [postalCode, chome],
      textFieldOrder,
    },
    {
      id: sharedConstants.address,
      title: 'addressLabel',
      dropdownFieldOrder: defaultFieldsOrder,
      textFieldOrder,
    },
  ];
}

const joined = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(' ');

/** The courier service's form as a delivery address. */
export function getSelectedDeliveryAddressDataUber(
  form: Partial<CourierAddressForm>,
  { latitude, longitude }: Partial<Coordinates>,
  country: string,
) {
  const room = form.roomNumber ? `, ${form.roomNumber}` : '';
  return {
    name: form.addressName,
    addressLines: [joined(form.chome, form.streetDetailAddress), (form.apartmentName ?? '') + room],
    city: form.cityTown ?? '',
    state: form.prefecture ?? '',
    country,
    customProperties: [
      { key: cityCode, value: form.cityId ?? '' },
      { key: chomeCode, value: form.chomeId ?? '' },
      { key: companyName, value: form.companyName ?? '' },
    ],
    pinCode: form.postalCode ?? '',
    location: { latitude: latitude || '', longitude: longitude || '' },
  };
}

/** Whether an address by prefecture has been put into the two lines that a courier gets. */
export const isForCourier = (
  address: Partial<DeliveryAddress> | null | undefined,
  { enableAddressLocalisation }: Pick<TenantRecord, 'enableAddressLocalisation'>,
): boolean => Boolean(enableAddressLocalisation) && address?.addressLines?.length === 2;

/** A courier's two lines have no room for it. */
export const companyOf = ({ customProperties }: Pick<DeliveryAddress, 'customProperties'>) =>
  customProperties?.find(({ key }) => key === companyName)?.value ?? '';

/** The form from which a courier's address was made. Its district has no blanks inside. */
export function readCourierAddress(address: Partial<DeliveryAddress>): PrefectureAddress {
  // Services can answer null for an empty line.
  const [street = '', building = ''] = address.addressLines?.map((line) => line ?? '') ?? [];
  const [chome, ...house] = street.trim().split(/\s+/);
  const room = building.lastIndexOf(', ');
  return {
    ...basicAddressData,
    prefecture: address.state ?? '',
    cityTown: address.city ?? '',
    chome,
    postalCode: address.pinCode ?? '',
    streetDetailAddress: house.join(' '),
    apartmentName: room < 0 ? building : building.slice(0, room),
    roomNumber: room < 0 ? '' : building.slice(room + 2),
    companyName: companyOf(address),
  };
}

type Named = Pick<DeliveryAddress, 'name'> & { isPrimary?: boolean };

function compareSaved(a: Named, b: Named): number {
  const areMarked = a.isPrimary !== undefined && b.isPrimary !== undefined;
  const primaryFirst = areMarked ? Number(b.isPrimary) - Number(a.isPrimary) : 0;
  const options = { numeric: true, sensitivity: 'base' } as const;
  return primaryFirst || (a.name ?? '').localeCompare(b.name ?? '', undefined, options);
}

/** A sorted copy: the default address first, then by name, "Home 2" before "Home 10". */
export const sortSavedAddress = <Address extends Named>(addresses: Address[]): Address[] =>
  [...addresses].sort(compareSaved);
