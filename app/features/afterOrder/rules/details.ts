import { processingArrayStatus } from '@/config/appConstants/orders';
import { cameToNothing, statusWord } from '@/features/orders';
import type { DeliveryAddress } from '@/records/place';

/** A store's tax registration, which changed on a certain day. */
export interface TaxIdentity {
  storeTaxId?: string;
  oldTaxId?: string;
  taxId?: string;
  taxIdChangeDate?: string;
}

/** `dayOfOrder` is "YYYY-MM-DD" on the store's clock. */
export function registrationNumberOf(
  { storeTaxId, oldTaxId, taxId, taxIdChangeDate }: TaxIdentity,
  dayOfOrder: string,
  goesByDate: boolean,
): string | undefined {
  if (!goesByDate) return storeTaxId;
  return taxIdChangeDate && dayOfOrder >= taxIdChangeDate.slice(0, 10) ? taxId : oldTaxId;
}

/** The key of the text for a status in the order's details. */
export function getStatusText(status: string, hasOwnWords = false): string | undefined {
  const word = statusWord(status);
  if (hasOwnWords && word === 'checkedin-closed') return 'checkedIn-closed';
  if (hasOwnWords && word === 'cancelled') return 'cancelled';
  if (processingArrayStatus.some((listed) => statusWord(listed) === word)) return 'processingText';
  // A payment that is not confirmed may still be: it is not called cancelled.
  return cameToNothing(word) ? 'canceled' : undefined;
}

export function storeAddressText(address?: Partial<DeliveryAddress>): string {
  const { addressLines, city, state, country, pinCode } = address ?? {};
  return [addressLines?.[0], city, state, country, pinCode].filter(Boolean).join(', ');
}
