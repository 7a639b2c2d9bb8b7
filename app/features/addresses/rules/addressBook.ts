import { regExforEnglishWithJapanAndNumber } from '@/config/expressions';
import type { SavedAddress } from '@/records/place';
import { translate } from '@/utils/language/translation';

import type { AddressBody } from '../actions';
import { linesOf } from './districts';
import type { PrefectureAddress } from './prefectureAddress';

/** The key of what is wrong with the name that an address shall get; an empty text if nothing is. */
export function validateAddressName(name: string, saved: Pick<SavedAddress, 'name'>[]): string {
  if (!name) return '';
  if (saved.some((address) => address.name === name)) return 'nameExistMsgSaved';
  return regExforEnglishWithJapanAndNumber.test(name) ? '' : 'specialCharErr';
}

/** "Address 3" for the third address, or the next number that no address has. */
export function nextAddressName(saved: Pick<SavedAddress, 'name'>[]): string {
  const names = new Set(saved.map(({ name }) => name));
  const write = (number: number) => `${translate('defaultAddressName')} ${number}`;
  let number = saved.length + 1;
  while (names.has(write(number))) number++;
  return write(number);
}

interface NamedAddress {
  address: PrefectureAddress;
  /** May be empty. */
  name: string;
  isPrimary: boolean;
  /** Of the address that is changed; none for a new one. */
  addressId?: string;
}

/** An address by prefecture, as the address book keeps it. */
export function prefectureAddressBody(
  { address, name, isPrimary, addressId }: NamedAddress,
  saved: Pick<SavedAddress, 'name'>[],
): AddressBody {
  return {
    postalCode: address.postalCode,
    addressName: name || nextAddressName(saved),
    isPrimary,
    addressLines: linesOf(address),
    ...(addressId && { addressId }),
  };
}
