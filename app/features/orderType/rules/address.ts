import type { TenantRecord } from '@/config/tenants';
import {
  companyOf,
  getPreferredValue,
  getSelectedDeliveryAddressDataUber,
  mergeUberAddressWithFallback,
  sanitizeDeliveryAddressData,
} from '@/features/addresses';
import type { DeliveryAddress, OrderPlace } from '@/records/place';
import { getFlatNo, mapAddress } from '@/utils/places/addressTexts';
import { hasPinMoved } from '@/utils/places/sameAddress';

import {
  placesOf,
  type Position,
  type PreSelectedAddress,
  type ScheduleParams,
} from './scheduleParams';

type Address = Omit<Partial<DeliveryAddress>, 'location'> & { location?: Position | null };
type Point = { lat: number; lng: number };

/** A position as numbers. Undefined where it is out of range, or 0, which stands for a missing one. */
function pointOf(position: Position | null | undefined): Point | undefined {
  const lat = Number(position?.lat ?? position?.latitude);
  const lng = Number(position?.lng ?? position?.longitude);
  return lat && lng && Math.abs(lat) <= 90 && Math.abs(lng) <= 180 ? { lat, lng } : undefined;
}

/** Where the customer asked the order to go. */
export const chosenPoint = (place?: OrderPlace, form?: PreSelectedAddress): Point | undefined =>
  pointOf(place?.geometry?.location) ?? pointOf(form) ?? pointOf(form?.location);

/** An address as a basket takes it: without placeholders, and with its position as texts. */
export function addressForBasket(address: Address = {}, point?: Point): DeliveryAddress {
  const { latitude, longitude } = address.location ?? {};
  const location = {
    latitude: getPreferredValue(point && String(point.lat), latitude),
    longitude: getPreferredValue(point && String(point.lng), longitude),
  };
  return sanitizeDeliveryAddressData({ ...address, location } as DeliveryAddress);
}

/** The address for the courier. The basket's own counts only where no new one was chosen. */
export function courierAddress(
  place: OrderPlace | undefined,
  form: PreSelectedAddress = {},
  ofBasket?: Address | null,
): Address {
  if (Object.keys(form).length === 0) return place?.deliveryAddress ?? ofBasket ?? {};
  const { country } = mapAddress(place?.address_components);
  const entered = getSelectedDeliveryAddressDataUber(form, {}, country);
  // Without the geocoder's lines, which name no building and no room: a longer list replaces the
  // form's.
  const found = { ...place?.deliveryAddress, addressLines: [] };
  return mergeUberAddressWithFallback({ ...entered, location: undefined }, found);
}

/** Whether the basket needs the new address. Addresses by prefecture have everything in their lines. */
export function checkForChangedDeliveryAddress(
  address: Address | undefined,
  ofBasket: Address | null | undefined,
  isByPrefecture = false,
): boolean {
  if (!address || Object.keys(address).length === 0) return false;
  if (!ofBasket) return true;
  const { addressLines: lines, pinCode = '' } = address;
  const fields = isByPrefecture ? [] : (['city', 'state', 'country'] as const);
  return (
    pinCode !== (ofBasket.pinCode ?? '') ||
    !lines ||
    lines.length !== ofBasket.addressLines?.length ||
    lines.some((line, index) => line !== ofBasket.addressLines?.[index]) ||
    fields.some((field) => (address[field] ?? '') !== (ofBasket[field] ?? '')) ||
    // Not every basket says what was sent beside the lines.
    (Boolean(ofBasket.customProperties?.length) && companyOf(address) !== companyOf(ofBasket)) ||
    hasPinMoved(address.location, ofBasket.location)
  );
}

/** The first value of the field for flat and floor. */
export const getAdditionalAddress = (place: OrderPlace | undefined): string =>
  getFlatNo(place?.formatted_address) ||
  place?.address_components?.find(({ types }) => types[0] === 'subpremise')?.long_name ||
  (place?.deliveryAddress?.addressLines?.[0] ?? '');

/** The place with the typed flat before its text, and where the country wants it, as its first line. */
export function updateAddressWithAdditionalDetails(
  place: OrderPlace,
  flat: string,
  isFirstLine: boolean,
): OrderPlace {
  const { formatted_address: text = '', deliveryAddress } = place;
  const [before = flat, ...lines] = deliveryAddress?.addressLines ?? [];
  const [firstPart, ...parts] = text.split(', ');
  const withoutFlat = isFirstLine && firstPart === before ? parts.join(', ') : text;
  const rest = text.includes('\n') ? text.slice(text.indexOf('\n') + 1) : withoutFlat;
  return {
    ...place,
    formatted_address: `${flat}\n${rest}`.trim(),
    ...(isFirstLine &&
      deliveryAddress && {
        deliveryAddress: { ...deliveryAddress, addressLines: [flat, ...lines] },
      }),
  };
}

/** The places, the first with the flat that is typed for it, where there is a field for one. */
export function placesWithFlat(
  params: ScheduleParams,
  { componentOptions }: TenantRecord,
  flat: string | undefined,
): OrderPlace[] {
  const [place, ...others] = placesOf(params);
  if (!place || flat === undefined) return placesOf(params);
  const { hideFlatNumberFromDeliveryAddressPrefix: isFirstLine = false } =
    componentOptions.app.scheduledDelivery;
  return [updateAddressWithAdditionalDetails(place, flat.trim(), isFirstLine), ...others];
}
