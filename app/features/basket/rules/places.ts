import type { AddressComponent } from '@/records/place';
import type { LocalisedText } from '@/records/shared';

/** The house number of a geocoded address; empty where it has none. */
export const getStreetNumber = (components?: readonly AddressComponent[] | null): string =>
  components?.find(({ types }) => types?.[0] === 'street_number')?.long_name ?? '';

export const getStoreName = (name?: readonly LocalisedText[] | null): string | undefined =>
  name?.[0]?.value;
