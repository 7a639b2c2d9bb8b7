import type { TenantRecord } from '@/config/tenants';
import {
  formatAdditionalDeliveryInfo,
  formatDeliveryAddressUiDisplay,
  formatSelectedDeliveryAddress,
  isByPrefecture,
  isValidAddressField,
  sanitizeLocationText,
} from '@/features/addresses';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { getFlatNo } from '@/utils/places/addressTexts';

import type { PreSelectedAddress, ScheduleParams } from './scheduleParams';

export function getStoreName(store: StoreRecord | null | undefined, prefersDisplayName = false) {
  const displayName = store?.summary?.displayNames?.[0]?.value;
  const name = store?.name?.[0]?.value || store?.summary?.name;
  return (prefersDisplayName ? displayName || name : name || displayName) ?? '';
}

/** Flat and street; some countries take the street, with its number, from the geocoder's text. */
function linesOf(place: OrderPlace | undefined, flat: string, tenant: TenantRecord): string[] {
  const lines = place?.deliveryAddress?.addressLines ?? [];
  if (!tenant.componentOptions.app.address.includeStreetNumberInAddress) return lines.slice(0, 4);
  const text = place?.formatted_address ?? '';
  const hasFlat = flat !== '' && text.toLowerCase().startsWith(flat.toLowerCase());
  const street = hasFlat ? text.slice(flat.length).replace(/^[\s,]+/, '') : text;
  return [lines[0] ?? '', street.split(',').slice(0, 2).join(',').trim()];
}

/** A delivery address in one line. Its flat stands in front of it once, or is left out. */
function getFormattedAddress(
  place: OrderPlace | undefined,
  flat: string,
  tenant: TenantRecord,
  isFlatShown = true,
): string {
  const { city, state, country, pinCode } = place?.deliveryAddress ?? {};
  const [first, ...lines] = linesOf(place, flat, tenant);
  const parts = [first === flat ? '' : first, ...lines, city, state, country, pinCode];
  const address = parts.filter(isValidAddressField).join(', ');
  if (!address) return sanitizeLocationText(place?.formatted_address).replace('\n', ', ');
  return isFlatShown && flat ? `${flat}, ${address}` : address;
}

/** An order keeps a courier's address in two lines, street and building, without the prefecture. */
function courierLinesOf(place: OrderPlace | undefined): string[] | undefined {
  const { addressLines: lines = [], state } = place?.deliveryAddress ?? {};
  return lines.length === 2 && state && lines[0] !== state ? lines : undefined;
}

const compact = (text: string) => text.replace(/[\s,]/g, '');

/** Joins the parts without blanks, except between two numbers: house 5-1 and room 703 stay apart. */
const runTogether = (parts: string[]) =>
  parts
    .map(compact)
    .filter(Boolean)
    .join(' ')
    .replace(/(\d \d)| /g, '$1');

/** As it is written on a parcel: postal code and area, then the way to the door. */
function courierLocation(place: OrderPlace | undefined, form: PreSelectedAddress): string {
  const { addressLines = [], pinCode, state, city } = place?.deliveryAddress ?? {};
  const kept = courierLinesOf(place);
  const lines = kept ? ['', '', ...kept] : addressLines;
  const firstOf = (...values: unknown[]) => String(values.find(isValidAddressField) ?? '').trim();
  const area = firstOf(form.prefecture, lines[0], state) + firstOf(form.cityTown, lines[1], city);
  const withoutArea = (text: string) => compact(text).replace(compact(area), '');
  const { chome, streetDetailAddress, apartmentName, roomNumber, companyName } = form;
  const parts = [chome, streetDetailAddress, apartmentName, roomNumber, companyName];
  const door = parts.some(isValidAddressField) ? parts : lines.slice(2, 7);
  const way =
    runTogether(door.map((part) => firstOf(part))) ||
    withoutArea(firstOf(place?.formatted_address));
  return [firstOf(form.postalCode, pinCode), area, way].filter(Boolean).join(' ');
}

interface LocationWanted {
  params: ScheduleParams;
  tenant: TenantRecord;
  isUberDirect: boolean;
  flat: string;
  /** The flat has a field of its own. */
  hasFlatField: boolean;
}

/** The delivery address on the schedule screen: its line, and what helps to find the door. */
export function getLocationName(
  place: OrderPlace | undefined,
  { params, tenant, isUberDirect, flat, hasFlatField }: LocationWanted,
): [line: string, details?: string] {
  const form = params.preSelectedAddress ?? {};
  const isEntered = Object.keys(form).length > 0 || courierLinesOf(place);
  const forCourier = isUberDirect && isEntered && courierLocation(place, form);
  if (forCourier) return [forCourier];
  const isOfForm = params.comesFromDeliveryForm || isByPrefecture(place?.deliveryAddress);
  if (isOfForm && !isUberDirect) {
    return [
      formatSelectedDeliveryAddress(place, tenant.postalCodePrefix),
      formatAdditionalDeliveryInfo(place),
    ];
  }
  return [getFormattedAddress(place, flat, tenant, false), hasFlatField ? undefined : flat];
}

/** Where an order goes, as the bars write it. */
export function addressOnBar(place: OrderPlace | undefined, tenant: TenantRecord): string {
  if (!tenant.componentOptions.app.disposition.showPostalAndAddressFormating) {
    return getFormattedAddress(place, getFlatNo(place?.formatted_address?.trim()), tenant);
  }
  const street = compact(courierLinesOf(place)?.[0] ?? '');
  return formatDeliveryAddressUiDisplay(place, tenant.postalCodePrefix) + street;
}
