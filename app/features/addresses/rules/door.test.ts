/*
 * Checks how a house is read from what a customer types, and how it is then told apart among the
 * geocoder's answers. The first tables feed text alone to `houseNumber` and `numberTyped`. The
 * later ones build map answers with `place`, which puts them on one meridian so that distances can
 * be given in kilometres. Three streets, short, long and without a box, serve as the reference for
 * the tests of matching, of the query text and of what counts as located.
 */
import { initialState } from '@/config/tenants';
import type { GeocodeResult } from '@/records/place';

import {
  addressOfHouse,
  findHouse,
  houseNumber,
  isAtStreet,
  isLocated,
  isLong,
  numberTyped,
  placeOfPhone,
} from './door';
import { parseAddress } from './parseAddress';

// A number counts if it begins a part between commas or follows another number. In "Unit 3, 14"
// the 3 follows a word and drops out, while 14 begins its part. Joined numbers such as "3-5" are
// listed before the plain ones and the last in the list wins, so "14, Units 3-5" still gives 14;
// alone, "12-14" is cut down to what follows its last hyphen or slash.
test.each([
  // Units, flats and floors before the house …
  ['14', '14'],
  ['14b', '14b'],
  ['2/14', '14'],
  ['2 / 14', '14'],
  ['A2/14', '14'],
  ['Unit 2/14', '14'],
  ['Flat G3/14b', '14b'],
  ['Apt 1203-14', '14'],
  ['B-14', '14'],
  ['Units 3-5, 14', '14'],
  ['Unit 3 14', '14'],
  ['Unit 3, 14', '14'],
  ['Floor 2, 14', '14'],
  ['Villa 3, 14', '14'],
  ['Ste 200, 14', '14'],
  ['5th floor 14', '14'],
  ['2e étage 14', '14'],
  ['Level 5, Unit 2, 14', '14'],
  ['Flat 2 House 14', '14'],
  // … or behind it.
  ['14 Flat 5', '14'],
  ['14, Floor 2', '14'],
  ['14 - Unit 5', '14'],
  ['14, Units 3-5', '14'],
  ['14 Apt 4/5', '14'],
  ['14 The Willows', '14'],
  ['14 The Willows Flat 5', '14'],
  ['14 Tower B 1203', '14'],
  ['14 étage 2', '14'],
  ['14 Lvl 2', '14'],
  ['14 buzzer 1203', '14'],
  ['14 condo 5', '14'],
  ['14 town house 5', '14'],
  ['14 Town house no. 5', '14'],
  ['14 and 16', '14'],
  ['No. 14', '14'],
  ['House 14', '14'],
  ['numéro 14', '14'],
  ['N14', '14'],
  ['N/14', '14'],
  ['Huis 14', '14'],
  ['14-b', '14b'],
  ['14 1/2', '14'],
  // A building's last number is its own, too; in Canada 5-14 is flat 5 of house 14.
  ['12-14', '14'],
  ['1203-14', '14'],
  ['2/12-14', '14'],
  // Either of two bare numbers may be the flat's.
  ['14 5', undefined],
  ['3, 14', undefined],
  // … and the road's either of those around a name.
  ['5 The Willows 600', undefined],
  ['Unit 2/5 Willows 600', undefined],
  ['5 Willows House 600', undefined],
  // New estates, farms, malls, highways and corners have no number in the street.
  ['Lot 14', undefined],
  ['Erf 1402', undefined],
  ['Portion 3 of Farm 27', undefined],
  ['Portion 3/27', undefined],
  ['The Willows', undefined],
  ['Shop 14', undefined],
  ['Km 14', undefined],
  ['Corner Main and 3rd', undefined],
])('of "%s" the house has the number %s', (door, number) => {
  expect(houseNumber(door)).toBe(number);
});

test.each([
  // Whoever types the road, too, may go on with a flat or a postal code …
  ['20 Northbourne Ave 2601', 'Northbourne Avenue', '20'],
  ['20 Northbourne Ave, 2601', 'Northbourne Avenue', '20'],
  ['Shop 4, 20 Northbourne Ave, 2601', 'Northbourne Avenue', '20'],
  ['Unit 5 Northbourne Ave, 20', 'Northbourne Avenue', '20'],
  ['Unit 3/20 northbourne avenue 2601', 'Northbourne Avenue', '20'],
  ['20 Main Reef Rd 2001', 'Main Reef Road', '20'],
  ['20 Eglinton Ave W M4P 1E4', 'Eglinton Avenue West', '20'],
  // … but buildings are named after their road.
  ['5 Northbourne Towers 600', 'Northbourne Avenue', undefined],
  ['5 The Willows 600', 'Northbourne Avenue', undefined],
])('of "%s" on %s the house has the number %s', (door, road, number) => {
  // A typed word matches a word of the road if both start with the same letter and the road's word
  // contains all its letters: "Ave" fits "Avenue", "Towers" does not. Parts up to the road are
  // searched first, otherwise 2601 would win in "20 Northbourne Ave, 2601". "Unit 5 Northbourne
  // Ave, 20" has no house number up to there, so the search goes on through all parts.
  expect(houseNumber(door, road)).toBe(number);
});

test.each([
  ['12a City Walk', 'City Walk', '12a'],
  ['1st Avenue', 'First Avenue', ''],
  ['12 1st Avenue', 'First Avenue', '12'],
  ['4de Laan', 'Fourth Avenue', ''],
])('of "%s" in %s the house has "%s"', (typed, street, number) => {
  // Only the first word is looked at, and an ordinal is never a house number, so "1st Avenue"
  // gives an empty string although the street is called "First Avenue".
  expect(numberTyped(typed, street)).toBe(number);
});

const part = (long_name: string, ...types: string[]) => ({
  long_name,
  short_name: long_name,
  types,
});
/**
 * One degree of latitude is about 111.2 kilometres, so `at(3.6)` lies 3.6 kilometres north of
 * `at(0)`.
 */
const at = (kilometres: number) => ({ lat: kilometres / 111.2, lng: 20 });
/**
 * Both corners share a longitude, so the diagonal that `lengthOf` measures is just the given
 * length.
 */
const boxOf = (kilometres: number) => ({
  southwest: at(-kilometres / 2),
  northeast: at(kilometres / 2),
});

interface Given {
  number?: string;
  /**
   * "premise" files the name as that of a building instead of a street number.
   */
  numberType?: string;
  building?: string;
  road?: string;
  suburb?: string;
  /** Kilometres from the middle of the street. */
  away?: number;
  /**
   * Kilometres between the corners of the box. Without it the place has no viewport and its length
   * is unknown.
   */
  length?: number;
}
/**
 * A part with an empty name stays in the list, but `namesOf` skips it, so an empty string means
 * that the map service does not know that part.
 */
const place = ({
  number = '',
  numberType = 'street_number',
  building = '',
  road = 'Fourth Avenue',
  suburb = 'Melville',
  away = 0,
  length,
}: Given): GeocodeResult => ({
  address_components: [
    part(building, 'premise'),
    part(number, numberType),
    part(road, 'route'),
    part(suburb, 'political', 'sublocality', 'sublocality_level_1'),
    part('Johannesburg', 'locality', 'political'),
    part('2109', 'postal_code'),
  ],
  formatted_address: '',
  geometry: { location: at(away), viewport: length ? boxOf(length) : undefined },
  place_id: '',
  types: [],
});

/**
 * One kilometre is below the 2000 metres from which a street counts as long, ten are above.
 */
const short = place({ length: 1 });
const long = place({ length: 10 });
const unmeasured = place({});

test.each([
  ['14', { number: '14' }, true],
  ['14', { number: '12-14' }, true],
  ['13', { number: '12-14' }, true],
  ['14b', { number: '14' }, true],
  ['Floor 2, 14', { number: '14' }, true],
  ['the willows', { number: 'The Willows', numberType: 'premise' }, true],
  ['Lot 14', { number: 'LOT 14' }, true],
  ['14', { number: '16' }, false],
  ['14', {}, false],
  ['2/14', { number: '2' }, false],
  ['14', { number: '14', building: 'Tower 5' }, true],
  ['5', { number: '14', building: 'Tower 5' }, false],
  ['14 5', { number: '145' }, false],
  ['Lot 14', { number: '14' }, false],
  ['Lot 14', { number: '12-14' }, false],
  ['14', { number: '14', road: 'Fourth Avenue West' }, false],
  // 2109 is the postal code there.
  ['14 4th Ave 2109', { number: '14' }, true],
  ['14 Melville, 2109', { number: '14' }, true],
  ['The Willows 2109', { building: 'The Willows' }, true],
  ['2109', { number: '2109' }, true],
  ['14 Melville 2110', { number: '14' }, false],
])('for "%s" the answer %j is the house: %s', (door, answer: Given, isFound) => {
  // The answers lie at the street's own point, so the typed door decides, except in the row with
  // another road. A range such as "12-14" takes in 13. "14 5" has no clear number and no letter,
  // so it cannot pass as the name "145". The postal code is cut off only after a blank, which
  // leaves a bare "2109" as a house number.
  expect(findHouse([place(answer)], door, short) !== undefined).toBe(isFound);
});

test.each([
  ['in the next suburb', short, { away: 3.6, suburb: 'Linden' }, false],
  ['beyond the end of its street', short, { away: 3.6 }, false],
  ['at the end of a long road, in another suburb', long, { away: 5, suburb: 'Linden' }, true],
  ['in the suburb of a street without a box', unmeasured, { away: 0.5 }, true],
  [
    'in another suburb, and nobody says how long its street is',
    unmeasured,
    { suburb: 'Linden' },
    false,
  ],
])('the same number %s', (_, street, answer: Given, isFound) => {
  const house = place({ ...answer, number: '14' });
  // With a box, the distance from the street's point decides and the suburb does not matter: 3.6
  // kilometres exceed a length of 1, while 5 are within 10. Without a box, the answer must name
  // every area of the street, however near it is.
  expect(findHouse([house], '14', street)).toBe(isFound ? house : undefined);
});

test('the service is asked for the number alone, with suburb and town', () => {
  const surroundings = 'Fourth Avenue, Melville, Johannesburg';
  expect(addressOfHouse('Floor 2, 14', short)).toBe(`14 ${surroundings}`);
  // "Lot 14" has no house number, so the whole text is sent; a door without digits is set off by a
  // comma instead.
  expect(addressOfHouse('Lot 14', short)).toBe(`Lot 14 ${surroundings}`);
  expect(addressOfHouse('The Willows', short)).toBe(`The Willows, ${surroundings}`);
});

test('only the point of a street itself is too little, and only if the street is long', () => {
  const point = { latitude: 0, longitude: 20 };
  expect(isAtStreet(point, short)).toBe(true);
  // 0.001 degrees are about 111 metres, more than the 30 by which a street's point may differ.
  expect(isAtStreet({ ...point, latitude: 0.001 }, short)).toBe(false);
  expect(isAtStreet(point, place({ number: '14' }))).toBe(false);
  // An unknown length counts as zero, so a street without a box is not long.
  expect([short, long, unmeasured].map(isLong)).toEqual([false, true, false]);
});

test.each([
  ['a house', place({ number: '14', length: 10 }), true],
  ['a building', place({ building: 'Melville Centre', road: '' }), true],
  ['a street', short, true],
  ['a road that is kilometres long', long, false],
  ['a suburb', place({ road: '' }), false],
])('whether %s that the map service finds is the place itself', (_, answer, isFound) => {
  // A house number or building is enough even in a box of ten kilometres; a road must also be
  // short.
  expect(isLocated(answer)).toBe(isFound);
});

test.each([
  [0, 5, '12, Temple Road, Melville', 'Nr 12'],
  [40, 5, '12, Temple Road, Melville', 'Nr 12'],
  [60, 5, 'Temple Road, Melville', 'Temple Road, Melville, Johannesburg 2109'],
  [5600, 5, 'Temple Road, Melville', 'Temple Road, Melville, Johannesburg 2109'],
  [0, 1500, 'Melville', 'Melville, Johannesburg 2109'],
])(
  'a phone %d metres from a known house, right within %d, is at %s',
  (metres, accuracy, line, text) => {
    // The text "Nr 12" is unlike what is built from the components, so it shows whether the
    // nearest house was kept as it is. That takes a precise position within 50 metres: 40 keeps
    // it, 60 drops the house, and an accuracy of 1500 drops the road as well, even at no distance.
    const nearest = {
      ...place({ building: '12', road: 'Temple Road', away: metres / 1000 }),
      formatted_address: 'Nr 12',
    };
    const { deliveryAddressMapping } = initialState.in;
    const deliveryAddress = parseAddress(nearest.address_components, deliveryAddressMapping);
    const found = { results: [nearest], deliveryAddress, deliveryAddressPlaceId: '' };
    const point = { ...at(0), accuracy };
    // The location stays the phone's own point, with its accuracy, whichever house is nearest.
    expect(placeOfPhone(found, point, initialState.in)).toMatchObject({
      geometry: { location: point },
      formatted_address: text,
      deliveryAddress: { addressLines: ['', line] },
    });
  },
);
