import type { AddressComponent, GeocodeResult, PlacePrediction } from '@/records/place';

import { isHouseNumber } from './door';

/*
 * AfriGis, the map service of South Africa, answers in a form of its own. Everything else in the app
 * reads the form of Google's answers, so its answers are reshaped as soon as they arrive.
 */

interface AfriGisReply<Result> {
  /** 200 when all is well. */
  code?: number;
  result?: Result;
}

interface AfriGisPrediction {
  description: string;
  place_id: string;
  title: string;
  types: string[];
}

interface AfriGisPlace {
  formatted_address: string;
  country?: string;
  address_components?: AddressComponent[];
  location: { lat: number; lng: number };
  location_type?: string;
  bounds?: unknown;
  viewport?: GeocodeResult['geometry']['viewport'];
  place_id: string;
  types?: string[];
}

interface PredictionsReply {
  predictions?: PlacePrediction[];
  status?: string;
}

export interface GeocodeReply {
  results?: GeocodeResult[];
  status?: string;
  /** Left in an answer without results: 404 says that there is no such place. */
  code?: number;
}

const SOUTH_AFRICA = 'South Africa';
const JOHANNESBURG = 'City of Johannesburg Metropolitan Municipality';

const toGoogleStatus = (code?: number) => (code === 200 ? 'OK' : 'ERROR');

const SEPARATOR = ', ';

/** The title and the parts after it, each with its place in the description. */
function termsOf({ title, description }: AfriGisPrediction) {
  let offset = 0;
  return [title, ...description.split(SEPARATOR).slice(1)].map((value) => {
    const term = { offset, value };
    offset += value.length + SEPARATOR.length;
    return term;
  });
}

export function transformAfriGisAutocompleteResponse(
  reply: AfriGisReply<AfriGisPrediction[]>,
): PredictionsReply {
  if (!reply.result) return reply as PredictionsReply;
  return {
    status: toGoogleStatus(reply.code),
    predictions: reply.result.map((entry) => ({
      description: entry.description,
      place_id: entry.place_id,
      reference: entry.place_id,
      structured_formatting: {
        main_text: entry.title,
        main_text_matched_substrings: [],
        secondary_text: entry.description.replace(entry.title + SEPARATOR, ''),
      },
      terms: termsOf(entry),
      types: entry.types,
      matched_substrings: [],
    })),
  };
}

const getAddressParts = (address: string): string[] =>
  address.split(',').map((part) => part.trim());

const STREET_TO_PROVINCE = 4;

/**
 * Street, suburb, town, province, postal code; a short address ends in its code all the same. The name
 * of a building, or a unit in it, may stand before the street.
 */
function readParts(address: string) {
  const parts = getAddressParts(address);
  const endsInCode = parts.length > 1 && /^\d+$/.test(parts[parts.length - 1]);
  const postalCode = (endsInCode ? parts.pop() : parts[4]) ?? '';
  const [isFirstNumbered, isSecondNumbered] = parts.map((text) => /^\d[\d/-]*[a-z]?\s/i.test(text));
  // A municipality may make the address as long as a building does.
  const hasBuilding =
    isSecondNumbered || (endsInCode && !isFirstNumbered && parts.length > STREET_TO_PROVINCE);
  const building = hasBuilding ? parts.shift() : undefined;
  const [street, suburb = '', town = '', province = ''] = parts;
  const [first, ...others] = street.split(' ');
  const hasNumber = isHouseNumber(first) && others.length > 0;
  const [number, road] = hasNumber ? [first, others.join(' ')] : ['', street];
  return { building, number, road, suburb, town, province, postalCode };
}

const part = (long_name: string, types: string[], short_name = long_name): AddressComponent => ({
  long_name,
  short_name,
  types,
});

const areaParts = ({ suburb, town }: { suburb: string; town: string }) => [
  part(suburb, ['political', 'sublocality', 'sublocality_level_1']),
  part(town, ['locality', 'political']),
];

const provincePart = (province: string) =>
  part(province, ['administrative_area_level_1', 'political'], province.slice(0, 2).toUpperCase());

const countryPart = (country = '') =>
  part(country, ['country', 'political'], country === SOUTH_AFRICA ? 'ZA' : country);

const wayParts = ({ building, number, road }: ReturnType<typeof readParts>) => [
  ...(building ? [part(building, ['subpremise'])] : []),
  part(number, ['street_number']),
  part(road, ['route']),
];

function buildAddressComponentsFromAfriGis({
  formatted_address: address,
  country,
}: AfriGisPlace): AddressComponent[] {
  const parts = readParts(address);
  const isInJohannesburg = /johannesburg/i.test(address);
  return [
    ...wayParts(parts),
    ...areaParts(parts),
    ...(isInJohannesburg ? [part(JOHANNESBURG, ['administrative_area_level_2', 'political'])] : []),
    provincePart(parts.province),
    countryPart(country),
    part(parts.postalCode, ['postal_code']),
  ];
}

function mapReverseAddressComponents({
  formatted_address: address,
  country,
}: AfriGisPlace): AddressComponent[] {
  const parts = readParts(address);
  // One word alone is the name of a place, not of a street.
  const isStreet = parts.number !== '' || parts.road.includes(' ');
  return [
    ...(isStreet ? wayParts(parts) : [part(parts.road, ['premise'])]),
    ...areaParts(parts),
    provincePart(parts.province),
    countryPart(country),
    part(parts.postalCode, ['postal_code']),
  ].filter(({ long_name }) => long_name);
}

/** The service spells the country's code in three ways. */
const withCountryCode = (component: AddressComponent): AddressComponent =>
  component.types.includes('country') &&
  component.long_name === SOUTH_AFRICA &&
  ['ZAF', SOUTH_AFRICA].includes(component.short_name)
    ? { ...component, short_name: 'ZA' }
    : component;

export function transformAfriGisGeolocationResponse(
  reply: AfriGisReply<AfriGisPlace | AfriGisPlace[]>,
): GeocodeReply {
  if (!reply.result) return reply as GeocodeReply;
  return {
    status: toGoogleStatus(reply.code),
    results: [reply.result].flat().map((place) => ({
      address_components: (
        place.address_components ?? buildAddressComponentsFromAfriGis(place)
      ).map(withCountryCode),
      formatted_address: place.formatted_address,
      geometry: {
        location: { lat: place.location.lat, lng: place.location.lng },
        location_type: place.location_type ?? 'ROOFTOP',
        ...(place.bounds ? { bounds: place.bounds } : {}),
        ...(place.viewport ? { viewport: place.viewport } : {}),
      },
      place_id: place.place_id,
      types: place.types ?? ['premise', 'street_address'],
    })),
  };
}

export function transformAfriGisReverseGeocodeResponse(
  reply: AfriGisReply<AfriGisPlace[]>,
): GeocodeReply {
  if (!reply.result) return reply as GeocodeReply;
  return {
    status: toGoogleStatus(reply.code),
    results: reply.result.map((place) => ({
      address_components: mapReverseAddressComponents(place),
      formatted_address: place.formatted_address,
      geometry: {
        location: { lat: place.location.lat, lng: place.location.lng },
        location_type: 'ROOFTOP',
      },
      place_id: place.place_id,
      types: place.types ?? ['street_address'],
    })),
  };
}
