import type { TenantRecord } from '@/config/tenants';
import type { DispositionContent, OrderTypeEntry } from '@/records/market';
import { getDisplayDispositionType, takesOrderType } from '@/utils/ordering/dispositions';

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
  const nameOf = (entry: OrderTypeEntry) => getDisplayDispositionType(serviceOf(entry));
  const offered = (content.supportedDispositions ?? [])
    .map(({ fields = {} }) => fields)
    .filter((entry) => nameOf(entry) !== '' && takesOrderType(serviceOf(entry), tenant));
  const allowed: string[] = tenant.basic.allowedServices;
  const own = OWN_ORDER.filter((service) => allowed.includes(service));
  const entries =
    offered.length > 0 ? offered : own.map((dispositionType) => ({ dispositionType }));
  return entries.map((entry: OrderTypeEntry) => ({
    ...entry,
    buttonText: entry.buttonText || nameOf(entry),
  }));
}
