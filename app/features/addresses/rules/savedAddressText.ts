import type { DeliveryAddress, SavedAddress } from '@/records/place';

import { isValidAddressField } from './cleanAddress';

interface Layout {
  /** All lines, one below the other, from the prefecture to the note. */
  isByPrefecture: boolean;
  /** The flat has a row of its own. */
  hasFlatRow: boolean;
}

const joined = (separator: string, ...parts: unknown[]) =>
  parts.filter(isValidAddressField).join(separator);

/** An address in one line, without its flat unless another `line` is given for the street. */
export function addressLineText(
  address: Partial<DeliveryAddress>,
  line = address.addressLines?.[1],
): string {
  const { city, state, pinCode, country } = address;
  return joined(', ', line, joined(' ', city, state, pinCode), country);
}

/** A saved address as the address book shows it, in lines. */
export function savedAddressText(
  { addressLines = [], city, state, pinCode }: SavedAddress,
  { isByPrefecture, hasFlatRow }: Layout,
): string {
  if (isByPrefecture) return joined('\n', ...addressLines);
  const [flat, street] = addressLines;
  const first = hasFlatRow ? joined('', street) : joined(', ', flat, street);
  return joined('\n', first, joined(', ', city, state, pinCode));
}
