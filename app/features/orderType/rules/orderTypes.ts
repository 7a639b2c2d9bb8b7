import type { TenantRecord } from '@/config/tenants';
import type { DispositionContent, OrderTypeEntry } from '@/records/market';

/** The back end's word for an order type of the CMS. */
export const serviceOf = ({ dispositionType = '' }: OrderTypeEntry): string =>
  dispositionType === 'festive_ordering' ? 'event' : dispositionType;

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
