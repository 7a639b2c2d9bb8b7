import type { TenantRecord } from '@/config/tenants';
import type { DispositionContent, OrderTypeEntry } from '@/records/market';

/** The back end's word for an order type of the CMS. */
export const serviceOf = ({ dispositionType = '' }: OrderTypeEntry): string =>
  dispositionType === 'festive_ordering' ? 'event' : dispositionType;

const wordKeys = { delivery: 'delivery', pickup: 'takeAway', 'dine-in': 'dineIn' } as const;

/** What the country's record offers, for a chooser that has not heard from the CMS. */
export const ownOrderTypes = (
  { basic }: TenantRecord,
  translate: (key: string) => string,
): OrderTypeEntry[] =>
  Object.entries(wordKeys)
    .filter(([service]) => (basic.allowedServices as string[]).includes(service))
    .map(([dispositionType, key]) => ({ dispositionType, buttonText: translate(key) }));

/** The entries that this country offers, in the order of the CMS. */
export function offeredOrderTypes(content: DispositionContent, tenant: TenantRecord) {
  const isOffered: Record<string, boolean> = {
    event: Boolean(tenant.isSpecialEventEnabled),
    'dine-in': Boolean(tenant.isDineInDispositionOptionEnabled),
  };
  return (content.supportedDispositions ?? [])
    .map(({ fields = {} }) => fields)
    .filter((entry) => isOffered[serviceOf(entry)] ?? true);
}
