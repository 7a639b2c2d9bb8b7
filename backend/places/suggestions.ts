import type { TenantCode } from '../shared/tenants';
import { type Place, placesNamed } from './gazetteer';

const AT_MOST = 5;
/** What is offered on a street while no number has been typed. */
const HOUSES = ['12', '48', '96'];

/** Google's collections of place types, as far as the app asks for them. */
const collections: Record<string, (place: Place) => boolean> = {
  address: ({ street }) => street !== undefined,
  '(regions)': ({ street }) => street === undefined,
};

function withHouses(place: Place, count: number): Place[] {
  const { isUnnumbered, lengths } = place.street?.name ?? {};
  // On a long road nobody can guess which houses are meant.
  return place.street && !place.number && !isUnnumbered && !lengths
    ? [place, ...HOUSES.slice(0, count).map((number) => ({ ...place, number }))]
    : [place];
}

/** What a customer may mean who has typed so far. */
export function suggest(tenantCode: TenantCode, input: string, types = ''): Place[] {
  const isWanted = collections[types] ?? (() => true);
  const found = placesNamed(tenantCode, input).filter(isWanted);
  const houses = found.length === 1 ? HOUSES.length : 1;
  return found.flatMap((place) => withHouses(place, houses)).slice(0, AT_MOST);
}
