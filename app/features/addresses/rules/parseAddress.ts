import type { DeliveryAddressMapping, TenantRecord } from '@/config/tenants/types';
import type { AddressComponent, DeliveryAddress, GeocodeResult } from '@/records/place';
import { tenantValue } from '@/store/tenant/selectors';
import { flatGoogleAddress } from '@/utils/places/googleAddress';

type ParsedAddress = Omit<DeliveryAddress, 'name' | 'location' | 'customProperties'>;

/**
 * Reads a geocoder's components as the country writes its addresses: "a|b" is the first of these
 * types that has a value, "a+b" all that have one.
 */
export function parseAddress(
  components: AddressComponent[],
  mapping: Partial<DeliveryAddressMapping> = {},
  nameKey: 'long_name' | 'short_name' = 'long_name',
): ParsedAddress {
  const values = flatGoogleAddress(components, nameKey);
  const read = (spec = ''): string => {
    const separator = spec.includes('+') ? '+' : '|';
    const found = spec.split(separator).flatMap((type) => values[type] || []);
    return separator === '+' ? found.join(', ') : (found[0] ?? '');
  };

  const city = read(mapping.city);
  const street = read(mapping.addressLine1) || read(mapping.addressLine1Alt);
  const number = read(mapping.addressLine1Prepend);
  const area = read(mapping.addressLine2);
  return {
    city,
    pinCode: values[mapping.pinCode ?? ''] ?? '',
    state: values[mapping.state ?? ''] ?? '',
    country: values[mapping.country ?? ''] ?? '',
    addressLines: [
      read(mapping.addressLine0),
      number ? `${number} ${street}` : street,
      ...(area && area !== city ? [area] : []),
    ],
  };
}

const PLUS_CODE = 'plus_code';

/** The address of the first result, without the grid code that stands before places off the roads. */
export function removePlusCode(
  { results = [] }: { results?: GeocodeResult[] },
  tenant: TenantRecord,
): string {
  const { formatted_address: address, address_components: components = [] } =
    results[0] ?? ({} as Partial<GeocodeResult>);
  const code = components.find(({ types }) => types[0] === PLUS_CODE)?.long_name;
  const isKept = tenantValue(tenant, 'componentOptions.app.storeSearch.showPlusCode', false);
  if (!address || !code || isKept) return address as string;
  return address.replace(code, '').trimStart().replace(/^,/, '').trim();
}
