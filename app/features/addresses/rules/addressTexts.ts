import { sharedConstants } from '@/config/sharedConstants';
import type { DeliveryAddress, OrderPlace } from '@/records/place';
import { translate } from '@/utils/language/translation';
import { removeCommaFromString } from '@/utils/places/addressTexts';
import { tenantOption } from '@/utils/sharedState';

import { isValidAddressField } from './cleanAddress';
import type { PrefectureAddress } from './prefectureAddress';

/*
 * How addresses by prefecture and those of the courier service are written on screens. Lines 0 to 7
 * are: prefecture, city or town, district, street detail, building, room, company, special note.
 */

type AddressParts = Partial<DeliveryAddress>;
type Holder = Pick<OrderPlace, 'deliveryAddress'> | null | undefined;

const partsOf = (holder: Holder) => {
  const { pinCode = '', addressLines = [] } = holder?.deliveryAddress ?? {};
  return { pinCode, line: (index: number) => addressLines[index] || '' };
};

const oneBlank = (text: string) => text.replace(/\s+/g, ' ').trim();

const companyOf = ({ customProperties }: AddressParts): string | undefined =>
  customProperties?.findLast(({ key }) => key === sharedConstants.companyName)?.value;

const isText = (value: unknown): value is string =>
  typeof value === 'string' && isValidAddressField(value);

/** Where the order goes, on the narrow bars: the postal code, or else prefecture and city. */
export function formatDeliveryAddressUiDisplay(holder: Holder, postalMark = ''): string {
  const { pinCode, line } = partsOf(holder);
  const area = pinCode ? postalMark + pinCode : line(0) + line(1);
  return (area + line(2) + line(3)).trimEnd();
}

export function formatSelectedDeliveryAddress(holder: Holder, postalMark = ''): string {
  const { pinCode, line } = partsOf(holder);
  const code = pinCode ? postalMark + pinCode : '';
  const area = line(0) ? line(0) + line(1) : '';
  return (code + area + line(2) + line(3)).trimEnd();
}

/** What helps to find the door. */
export function formatAdditionalDeliveryInfo(holder: Holder): string {
  const { line } = partsOf(holder);
  const note = line(7) ? `\n${translate('specialNoteDetail')} ${line(7)}` : '';
  return [line(4), line(5), line(6), note].join(' ').trim();
}

/** The whole address in one line, with the company where the courier service delivers. */
export function getDeliveryFullAddress(
  addressLines: unknown[] | null | undefined,
  address: AddressParts = {},
  withCompany = false,
): string {
  const { pinCode, state, city } = address;
  const hasCompany = withCompany && tenantOption('isUberServiceableEnabled', false);
  const parts = [
    pinCode,
    state,
    city,
    // The form's first two lines are the prefecture and the town again.
    ...(addressLines ?? []).filter(isText).filter((line) => line !== state && line !== city),
    hasCompany ? companyOf(address) : '',
  ];
  const text = parts
    .map((part) => part?.trim())
    .filter(Boolean)
    .join(' ');
  return oneBlank(hasCompany ? removeCommaFromString(text) : text);
}

/** The courier form as it is being filled in. */
export const getUberDirectAddress = (form: Partial<PrefectureAddress>): string =>
  [
    form.postalCode,
    form.prefecture,
    form.cityTown,
    form.chome,
    form.streetDetailAddress,
    form.apartmentName,
    form.roomNumber,
    form.companyName,
  ]
    .map((value) => value ?? '')
    .join(' ')
    .trimEnd();

/** A courier delivery's address on the basket. */
export function getUberDirectCartDeliveryAddress(address: AddressParts = {}): string {
  const { pinCode, state, city, addressLines } = address;
  const lines = (addressLines ?? []).filter(isText).map(removeCommaFromString);
  return oneBlank([pinCode, state, city, ...lines, companyOf(address)].filter(isText).join(' '));
}
