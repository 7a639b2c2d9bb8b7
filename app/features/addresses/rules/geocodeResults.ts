import type { DeliveryAddress, GeocodeResult } from '@/records/place';

interface Point {
  lat: number | '';
  lng: number | '';
}

interface FormattedAddress {
  formattedAddress: string;
  placeID: string;
  location: Point;
}

const readResult = ({
  formatted_address: formattedAddress,
  place_id: placeID,
  geometry,
}: GeocodeResult): FormattedAddress => {
  const { lat, lng } = geometry.location;
  return { formattedAddress, placeID, location: { lat, lng } };
};

/**
 * The result for a place, or else for a point. The last match counts: geocoders list what is more
 * general first for such points. Without a match it is the first result.
 */
export function getFormatedAddress(
  results: GeocodeResult[] | null | undefined,
  point: Partial<Point> = {},
  placeId = '',
): FormattedAddress {
  const isMatch = ({ place_id: id, geometry: { location } }: GeocodeResult) =>
    id === placeId || (!placeId && location.lat === point.lat && location.lng === point.lng);
  const match = results?.findLast(isMatch);
  const chosen = match?.formatted_address ? match : results?.[0];
  return chosen
    ? readResult(chosen)
    : { formattedAddress: '', placeID: '', location: { lat: '', lng: '' } };
}

const STREET_OR_BUILDING = ['route', 'premise'];

/**
 * The results for a point, that of its street or building first: geocoders may list a square of the
 * map's grid before it.
 */
export function bestFirst(results: GeocodeResult[]): GeocodeResult[] {
  const best =
    results.find(({ address_components: components }) =>
      components.some(({ types }) => types.some((type) => STREET_OR_BUILDING.includes(type))),
    ) ?? results.find(({ types }) => !types.includes('plus_code'));
  return best ? [best, ...results.filter((result) => result !== best)] : results;
}

/** Whether the address says all that a courier needs; its first line may be empty. */
export function validateDeliveryAddress(
  address: Partial<DeliveryAddress> | null | undefined,
): boolean {
  const { city, state, pinCode, country, addressLines } = address ?? {};
  return Boolean(city && state && pinCode && country && addressLines?.[1]);
}
