import type { TenantRecord } from '@/config/tenants';
import type { DispositionContent, OrderTypeEntry } from '@/records/market';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

/** The back end's word for an order type of the CMS. */
export const serviceOf = ({ dispositionType = '' }: OrderTypeEntry): string =>
  dispositionType === 'festive_ordering' ? 'event' : dispositionType;

const OWN_ORDER = ['delivery', 'pickup', 'dine-in'];

/**
 * What this country offers, in the order and words of the CMS. Where that says nothing of use, the
 * country's record and the app's own words stand in: without an order type nobody can order.
 */
export function offeredOrderTypes(
  content: DispositionContent,
  tenant: TenantRecord,
): OrderTypeEntry[] {
  const isOffered: Record<string, boolean> = {
    event: Boolean(tenant.isSpecialEventEnabled),
    'dine-in': Boolean(tenant.isDineInDispositionOptionEnabled),
  };
  const withText = (entry: OrderTypeEntry) => ({
    ...entry,
    buttonText: entry.buttonText || getDisplayDispositionType(serviceOf(entry)),
  });
  const offered = (content.supportedDispositions ?? [])
    .map(({ fields = {} }) => withText(fields))
    .filter(
      (entry) => serviceOf(entry) && entry.buttonText && (isOffered[serviceOf(entry)] ?? true),
    );
  if (offered.length > 0) return offered;
  const allowed: string[] = tenant.basic.allowedServices;
  return OWN_ORDER.filter((service) => allowed.includes(service)).map((dispositionType) =>
    withText({ dispositionType }),
  );
}
