import type { FastifyInstance } from 'fastify';

import type { SavedAddress } from '@/records/place';

import { customerOf, type CustomerRecord } from '../customers/records';
import { newMembers, sampleEmail } from '../identity/members';
import { areasOf, idOf, positionOf } from '../places/gazetteer';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { type Shop, shopsOf } from './stores';

/** Each store once. */
export function addFavourite({ favouriteStores }: CustomerRecord, { id, record }: Shop): void {
  if (favouriteStores.some(({ storeBasic }) => storeBasic.id === id)) return;
  const { name, amenities, addresses, location } = record;
  const address = addresses?.[0].address;
  favouriteStores.push({ storeBasic: { id, dname: name, amenities, address, location } });
}

const ID_START = 'regular-';

interface Entry {
  name: string;
  /** By its place in the gazetteer. */
  area: number;
  flat?: string;
  number?: string;
  isNumberSaved?: boolean;
  /** Of a street that no map service knows; nobody has shown where it is. */
  track?: string;
  /** The suburb has a line of its own, as after an order. */
  namesArea?: boolean;
  placeId?: string;
  isPrimary?: boolean;
}

/**
 * No store delivers to the studio. The gym was saved without place id and number, and the map services have
 * forgotten the id of "Home 10".
 */
const book: Entry[] = [
  { name: 'Work', area: 0, flat: 'Level 4', isPrimary: true },
  { name: 'Home 2', area: 1, flat: '7B', namesArea: true },
  { name: 'Home 10', area: 7, placeId: 'forgotten' },
  { name: 'Gym', area: 0, number: '96', isNumberSaved: false, placeId: '' },
  { name: 'Cottage', area: 0, flat: 'Willow Farm', track: 'Magpie Track', placeId: '' },
  { name: 'Parents', area: 8 },
  { name: 'Studio', area: 12 },
];

function addressesIn(tenantCode: TenantCode): SavedAddress[] {
  const isByPrefecture = tenantRecord(tenantCode).enableAddressLocalisation;
  return book.map((entry, at) => {
    const { name, area: index, flat = '', number = '12', isNumberSaved = true } = entry;
    const { track, namesArea, placeId, isPrimary = false } = entry;
    const area = areasOf(tenantCode)[index];
    const place = { area, street: area.streets[0], number };
    const [state, city] = [area.state.local, area.town.local];
    const street = (!isByPrefecture && track) || place.street.name.local;
    return {
      id: ID_START + at,
      name,
      addressLines: isByPrefecture
        ? [state, city, street, number, '', flat]
        : [
            flat,
            isNumberSaved ? `${number} ${street}` : street,
            ...(namesArea ? [area.name.local] : []),
          ],
      city,
      state,
      pinCode: area.postcode,
      country: area.country.local,
      ...(!track && { location: positionOf(place) }),
      placeId: placeId ?? idOf(place),
      isPrimary,
    };
  });
}

function memberOf(server: FastifyInstance) {
  const tenantCode = server.settings.tenantCode as TenantCode;
  const members = [...server.memory.of(newMembers).values()];
  const member = members.find(({ email }) => email === sampleEmail(tenantCode));
  return { tenantCode, customer: member && customerOf(server, member.id) };
}

export const hasRegular = (server: FastifyInstance): boolean =>
  memberOf(server).customer?.savedAddresses.some(({ id }) => id.startsWith(ID_START)) ?? false;

/** Makes the country's member one who has ordered for years, or one with an empty book again. */
export function setRegular(server: FastifyInstance, on: boolean): void {
  const { tenantCode, customer } = memberOf(server);
  if (!customer) return;
  customer.savedAddresses = on ? addressesIn(tenantCode) : [];
  customer.favouriteStores = [];
  const shops = shopsOf(tenantCode);
  // The chain has closed it for good.
  const closed = { ...shops[5], id: `${tenantCode.toUpperCase()}199` };
  if (on) for (const shop of [shops[7], closed, shops[3]]) addFavourite(customer, shop);
}
