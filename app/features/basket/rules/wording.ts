import type { Basket } from '@/records/basket';
import type { DeliveryAddress } from '@/records/place';
import { isSameAddress } from '@/utils/places/sameAddress';

type Address = Partial<DeliveryAddress> | null | undefined;

const flatOf = (address: Address) => address?.addressLines?.[0]?.toLowerCase() ?? '';

/** Whether both lead to the same door. */
export const isSameDoor = (one: Address, other: Address): boolean =>
  flatOf(one) === flatOf(other) && isSameAddress(one, other);

/** Whether an answer with this address says nothing else than that the food goes to the known one. */
export const leadsTo = (known: Address, address: Address): boolean =>
  !address?.addressLines?.length || isSameDoor(address, known);

/** The address that the app holds, where an answer means the same by its own or leaves it out. */
function knownAddress(now: Partial<Basket>, held: Partial<Basket>): Partial<Basket> {
  const { deliveryAddress: address, service } = now;
  const isKnown =
    service === 'delivery' && held.service === service && leadsTo(held.deliveryAddress, address);
  return isKnown ? { deliveryAddress: held.deliveryAddress } : {};
}

/**
 * The basket of an answer, so that what means the same also reads the same. Services may estimate a time for
 * "as soon as possible", and write an address shorter or in capitals at the next read.
 *
 * @param held what the app holds, unless the customer has asked for a change: it may be of the address
 */
export const inKnownWords = (
  now: Partial<Basket>,
  held: Partial<Basket> = {},
): Partial<Basket> => ({
  ...now,
  ...(now.requestedDateTime?.isForNow && {
    requestedDateTime: { isForNow: true, futureDateTime: 0 },
  }),
  ...knownAddress(now, held),
});
