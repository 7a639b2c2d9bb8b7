/*
 * Builds the stores of all countries once, when the module loads, by joining three lists by
 * position: the plan says how a store works, the place gives its name and street, and the named
 * area may give its town. The lookups below search that one list and hand out the same objects, so
 * a change to a shop is seen by every caller.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { DeliveryAddress } from '@/records/place';
import type { LocalisedText } from '@/records/shared';
import type { StoreRecord } from '@/records/store';

import { tenantCodes, tenantRecord, type TenantCode } from '../shared/tenants';
import { namedAreas } from '../places/names';
import { type Plan, plans } from './plans';
import { towns } from './places';

const KILOMETRES_A_DEGREE = 111.32;
/** Half the side of the square around a store in which it delivers, in degrees. */
const DELIVERY_REACH = 0.06;

/** A store of ours: its public record, and how it works. */
export interface Shop {
  tenantCode: TenantCode;
  id: string;
  plan: Plan;
  record: StoreRecord;
  services: string[];
}

/** The point so many kilometres north and east of a country's default location. */
export function pointAt(tenantCode: TenantCode, [north, east]: Plan['at']) {
  const { lat, lng } = tenantRecord(tenantCode).defaultLocation;
  // A degree of longitude shrinks towards the poles. At 60 degrees of latitude it is about 55.66
  // kilometres, so a kilometre east is twice as many degrees as a kilometre north.
  const length = KILOMETRES_A_DEGREE * Math.cos((lat * Math.PI) / 180);
  const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;
  return {
    latitude: round(lat + north / KILOMETRES_A_DEGREE),
    longitude: round(lng + east / length),
  };
}

function makeShop(tenantCode: TenantCode, plan: Plan, index: number): Shop {
  // Numbers start at 101 in each country, and the code in front keeps ids apart between countries:
  // index 3 in "za" gives ZA104.
  const id = `${tenantCode.toUpperCase()}${101 + index}`;
  const town = towns[tenantCode];
  const place = town.places[index];
  const district = namedAreas[tenantCode][index].town;
  const { allowedLanguages, allowedServices } = tenantRecord(tenantCode).basic;
  // A plan's own list replaces the country's altogether; `holdsEvents` then adds nothing, so such
  // a list has to name "event" itself.
  const services = plan.services ?? [...allowedServices, ...(plan.holdsEvents ? ['event'] : [])];
  const { deliveryReach = DELIVERY_REACH } = plan;
  const hasCourier = tenantRecord(tenantCode).isUberServiceableEnabled;

  const names: LocalisedText[] = [];
  const addresses: { lang: string; address: DeliveryAddress }[] = [];
  for (const { key: lang = '' } of allowedLanguages) {
    const isEnglish = lang.startsWith('en');
    // English texts are used only where the place has them; otherwise the local ones stand in, so
    // every allowed language gets a name and an address.
    const { name, street } = (isEnglish && place.english) || place;
    const { state, country, ...rest } = (isEnglish && town.english) || town;
    const city = district?.[isEnglish ? 'english' : 'local'] ?? rest.city;
    names.push({ lang, value: name });
    addresses.push({
      lang,
      address: { addressLines: [street], city, state, country, pinCode: place.postcode },
    });
  }

  const location = pointAt(tenantCode, plan.at);
  const { latitude, longitude } = location;
  // In order around the square, so that joining them one after another draws its outline and not
  // two crossed triangles.
  const corners = [
    [1, 1],
    [1, -1],
    [-1, -1],
    [-1, 1],
  ];
  // Where the country has no courier, the plan is copied before the partner is taken out, because
  // all countries share the same plan objects.
  return {
    tenantCode,
    id,
    plan: hasCourier ? plan : { ...plan, deliveryPartner: undefined },
    services,
    record: {
      id,
      name: names,
      addresses,
      location,
      availableServicesPerChannel: [
        { channel: 'app', services },
        { channel: 'web', services },
      ],
      additionalAttributes: [
        {
          key: sharedConstants.deliveryDistance,
          value: String((tenantCode === 'in' && plan.longRides) || 6000),
        },
        { key: sharedConstants.pickupDistance, value: '15000' },
      ],
      polygons: corners.map(([north, east]) => ({
        lat: latitude + north * deliveryReach,
        long: longitude + east * deliveryReach,
      })),
      amenities: plan.amenities ?? [],
      contacts: [{ key: 'phoneNumber', value: town.phone + String(index + 10) }],
    },
  };
}

/**
 * The number of places decides how many plans a country uses, so there must be a plan and a named
 * area for each place.
 */
const shops: Shop[] = tenantCodes.flatMap((code) =>
  towns[code].places.map((_, index) => makeShop(code, plans[index], index)),
);

export const shopsOf = (tenantCode: TenantCode): Shop[] =>
  shops.filter((shop) => shop.tenantCode === tenantCode);

export const findShop = (id: string): Shop | undefined => shops.find((shop) => shop.id === id);

/**
 * Whoever builds an address must spell names in this way, as the lookup below compares them
 * exactly.
 */
const inAddress = (text: string) => text.toLowerCase().replaceAll(' ', '-');

/** By the name in an address, in whichever language, and the postal code. */
export const findShopByName = (
  tenantCode: TenantCode,
  name: string,
  postCode: string,
): Shop | undefined =>
  shopsOf(tenantCode).find(
    ({ record: { name: names = [], addresses = [] } }) =>
      names.some(({ value }) => inAddress(value) === name) &&
      addresses[0].address.pinCode === postCode,
  );
