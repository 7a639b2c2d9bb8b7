import type { LocalisedText } from '@/records/shared';

interface Named {
  dname?: LocalisedText[];
  name?: string;
}

/** The name in the customer's language. Chains with a single one may give the plain name alone. */
export const displayNameOf = (record?: Named | null): string =>
  record?.dname?.[0]?.value || record?.name || '';
