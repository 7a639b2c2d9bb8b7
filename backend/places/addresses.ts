/*
 * Turns places of the gazetteer into the texts and answers that a map service gives: written
 * addresses, geocoder results, titles and predictions. `writtenIn` first picks every part in one
 * language, with empty text for what is missing, and the table of countries then says which parts
 * are written, in what order and under which types. Ids and positions come from the gazetteer, so
 * an answer's `place_id` leads back to its place through `placeOf`, except for the grid's.
 */
import type { AddressComponent, GeocodeResult, PlacePrediction } from '@/records/place';
import type { Coordinates } from '@/records/shared';

import type { TenantCode } from '../shared/tenants';
import { boxOf, idOf, type Place, positionOf } from './gazetteer';
import type { Name } from './names';

/** The parts of an address in one language. */
interface Written {
  number: string;
  street: string;
  area: string;
  town: string;
  state: string;
  country: string;
  postcode: string;
}

/** A country's own parts between house and state, each with Google's types, and its way of writing. */
interface Country {
  number: string;
  area: string;
  /**
   * Australia has none, as its suburb already is the locality. `componentsOf` and `titleOf` then
   * leave the town out.
   */
  town?: string;
  write: (address: Written) => string;
}

/**
 * Empty parts are dropped together with their separator, so an address without a house or street
 * shows no stray commas.
 */
const joined = (separator: string, ...parts: string[]) => parts.filter(Boolean).join(separator);

const houseFirst = ({ number, street }: Written) => joined(' ', number, street);

/**
 * Keyed by every tenant code, so a new country does not compile until it has its entry.
 */
const countries: Record<TenantCode, Country> = {
  au: {
    number: 'street_number',
    area: 'locality',
    write: (at) =>
      joined(', ', houseFirst(at), joined(' ', at.area, at.state, at.postcode), at.country),
  },
  ca: {
    number: 'street_number',
    area: 'neighborhood',
    town: 'locality',
    // The neighbourhood is left out here, though it is still among the components.
    write: (at) =>
      joined(', ', houseFirst(at), at.town, joined(' ', at.state, at.postcode), at.country),
  },
  in: {
    number: 'premise',
    area: 'sublocality_level_1',
    town: 'locality',
    write: (at) =>
      joined(
        ', ',
        at.number,
        at.street,
        at.area,
        at.town,
        joined(' ', at.state, at.postcode),
        at.country,
      ),
  },
  jp: {
    number: 'premise',
    area: 'sublocality_level_1',
    town: 'locality',
    // Runs from large to small without separators. A numbered district takes the place of the
    // area's name instead of following it.
    write: (at) =>
      `${at.country}、〒${at.postcode} ${at.state}${at.town}${at.street || at.area}${at.number}`,
  },
  th: {
    number: 'street_number',
    area: 'sublocality_level_2',
    town: 'sublocality_level_1',
    write: (at) => joined(' ', houseFirst(at), at.area, at.town, at.state, at.postcode, at.country),
  },
  za: {
    number: 'street_number',
    area: 'sublocality_level_1',
    town: 'locality',
    // The country is not written, but `componentsOf` still gives it.
    write: (at) => joined(', ', houseFirst(at), at.area, at.town, at.state, at.postcode),
  },
};

function writtenIn(language: string, { area, street, number = '' }: Place): Written {
  // There are just two versions of a name: any kind of English gets the English one, and every
  // other language the local one.
  const write = (name?: Name) => (language.startsWith('en') ? name?.english : name?.local) ?? '';
  const at = {
    number,
    street: write(street?.name),
    area: write(area.name),
    town: write(area.town),
    state: write(area.state),
    country: write(area.country),
    postcode: area.postcode,
  };
  // A road through several areas has no one town or postal code; its houses have.
  return street?.name.lengths && !number ? { ...at, area: '', town: '', postcode: '' } : at;
}

export const addressOf = (place: Place, language: string): string =>
  joined(
    ', ',
    place.building ?? '',
    countries[place.area.tenantCode].write(writtenIn(language, place)),
  );

function componentsOf(place: Place, language: string): AddressComponent[] {
  const { number, area, town } = countries[place.area.tenantCode];
  const at = writtenIn(language, place);
  // A type left out becomes empty text, which marks a part that the country does not have.
  const part = (long_name: string, type = '', ...others: string[]) => ({
    long_name,
    short_name: long_name,
    types: [type, ...others],
  });
  // The filter at the end removes parts without a text, such as the number of a mere street, and
  // parts without a type, such as Australia's town.
  return [
    part(place.building ?? '', 'subpremise'),
    part(at.number, number),
    // A numbered district of Japan is part of its area, not a street.
    part(at.street, place.area.tenantCode === 'jp' ? 'sublocality_level_2' : 'route'),
    part(at.area, area, 'political'),
    part(at.town, town, 'political'),
    part(at.state, 'administrative_area_level_1', 'political'),
    {
      ...part(at.country, 'country', 'political'),
      short_name: place.area.tenantCode.toUpperCase(),
    },
    part(at.postcode, 'postal_code'),
  ].filter(({ long_name, types }) => long_name && types[0]);
}

const typesOf = ({ street, number }: Place): string[] => {
  // Asked first, because a house has a street as well.
  if (number) return ['street_address'];
  return street ? ['route'] : ['sublocality', 'political'];
};

const written = ({ latitude, longitude }: Coordinates) => ({ lat: latitude, lng: longitude });

/** Where a place is, and how far it goes. */
export function placedAt(place: Place) {
  // `boxOf` gives the south-west corner first; the order of these two names depends on that.
  const [southwest, northeast] = boxOf(place).map(written);
  return { location: written(positionOf(place)), viewport: { northeast, southwest } };
}

/** A place as Google's geocoder answers it. */
export function geocodeResult(place: Place, language: string): GeocodeResult {
  return {
    address_components: componentsOf(place, language),
    formatted_address: addressOf(place, language),
    geometry: {
      ...placedAt(place),
      location_type: place.number ? 'ROOFTOP' : 'GEOMETRIC_CENTER',
    },
    place_id: idOf(place),
    types: typesOf(place),
  };
}

/** What stands first for many points: a square of the map's grid, without street or house. */
export function gridResult(place: Place, language: string, at: Coordinates): GeocodeResult {
  const { town, state, country } = writtenIn(language, place);
  // The same for every point; the id and the location are what tell two of these answers apart.
  const code = '3XX2+QP';
  const part = (long_name: string, ...types: string[]) => ({
    long_name,
    short_name: long_name,
    types,
  });
  // The location is the point that was asked for, not the place's own. No country's code is
  // 'grid', so `placeOf` finds nothing for this id.
  return {
    address_components: [
      part(code, 'plus_code'),
      part(town, 'locality', 'political'),
      part(state, 'administrative_area_level_1', 'political'),
      part(country, 'country', 'political'),
    ],
    formatted_address: `${code} ${town}, ${state}, ${country}`,
    geometry: { location: { lat: at.latitude, lng: at.longitude }, location_type: 'ROOFTOP' },
    place_id: `grid.${at.latitude}.${at.longitude}`,
    types: ['plus_code'],
  };
}

/** The name of a place, and where that is. */
export function titleOf(place: Place, language: string): { title: string; surroundings: string } {
  const at = writtenIn(language, place);
  const { tenantCode } = place.area;
  const isJapanese = tenantCode === 'jp';
  // Japanese district and number are written together, elsewhere the number comes first with a
  // space.
  const street = isJapanese ? at.street + at.number : houseFirst(at);
  // Without a street the area itself becomes the title, so it must not be repeated in the
  // surroundings.
  const area = street && !isJapanese ? at.area : '';
  const town = countries[tenantCode].town ? at.town : '';
  const surroundings = joined(', ', area, town, at.state);
  // A building takes over the title and pushes its street and number to the front of the
  // surroundings.
  return place.building
    ? { title: place.building, surroundings: joined(', ', street, surroundings) }
    : { title: street || at.area, surroundings };
}

export function prediction(place: Place, language: string): PlacePrediction {
  const { title, surroundings } = titleOf(place, language);
  return {
    description: joined(', ', title, surroundings),
    place_id: idOf(place),
    structured_formatting: { main_text: title, secondary_text: surroundings },
    types: [...typesOf(place), 'geocode'],
  };
}
