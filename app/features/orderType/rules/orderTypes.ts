import type { TenantRecord } from '@/config/tenants';

interface Entry<Fields> {
  fields?: Fields;
}

export interface OrderTypeEntry {
  Id?: string;
  buttonText?: string;
  dispositionType?: string;
  displayIcon?: boolean;
  image?: Entry<{ file?: { url?: string } }>;
}

/** What the CMS says about a chooser, a picker or a bar. */
export interface DispositionContent {
  title?: string;
  name?: string;
  headline?: Entry<{ headline?: string; subHeadline?: string }>[];
  supportedDispositions?: Entry<OrderTypeEntry>[];
  /** The order type whose button stands out. */
  colorfulButton?: string;
  showDispositionImage?: boolean;
}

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
