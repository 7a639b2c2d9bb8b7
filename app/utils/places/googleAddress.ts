import type { AddressComponent } from '@/records/place';

/** A geocoder's components by their types; of two with one type the later counts. */
export function flatGoogleAddress(
  components: AddressComponent[],
  field: 'long_name' | 'short_name',
): Record<string, string> {
  const entries = components.flatMap((part) => part.types.map((type) => [type, part[field]]));
  return Object.fromEntries(entries);
}
