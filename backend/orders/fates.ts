/**
 * Ties each unusual outcome of an order to a title and to the kind of service it can strike. The
 * table is the single source: the union of names, the list of names and the check are all derived
 * from it, so a new entry extends all three.
 */
type Kind = 'any' | 'pickup' | 'delivery';

/** Everything unusual that can happen to an order, and to which orders. */
export const fates = {
  'till-refused': { title: 'Refused by the till', befalls: 'any' },
  'payment-failed': { title: 'Payment failed', befalls: 'any' },
  'never-answered': { title: 'Never answered', befalls: 'any' },
  'voucher-failed': { title: 'Voucher failed', befalls: 'any' },
  cancelled: { title: 'Cancelled', befalls: 'any' },
  refunded: { title: 'Refunded', befalls: 'any' },
  remade: { title: 'Remade', befalls: 'pickup' },
  'not-collected': { title: 'Not collected', befalls: 'pickup' },
  abandoned: { title: 'Abandoned', befalls: 'pickup' },
  'courier-cancelled': { title: 'Cancelled by the courier', befalls: 'delivery' },
  'no-rider': { title: 'No rider for 31 minutes', befalls: 'delivery' },
  'no-courier': { title: 'Never handed to a courier', befalls: 'delivery' },
  unassigned: { title: 'Rider replaced (CA)', befalls: 'delivery' },
  undelivered: { title: 'First try failed (CA)', befalls: 'delivery' },
} satisfies Record<string, { title: string; befalls: Kind }>;

export type Fate = keyof typeof fates;

export const fateNames = Object.keys(fates) as Fate[];

/**
 * A fate marked 'any' passes whatever the service is. canBefall('remade', 'delivery') is false, as
 * 'pickup' is neither 'any' nor 'delivery'.
 */
export const canBefall = (fate: Fate, service: string): boolean =>
  ['any', service].includes(fates[fate].befalls);
