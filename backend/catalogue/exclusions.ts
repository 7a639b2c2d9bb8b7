import type { Exclusion } from '@/records/menu';

/** What stores have run out of, by store id; the empty id stands for all others. */
export const newExclusions = () => new Map<string, string[]>([['', ['choc-sundae']]]);

/** From midnight on, for two days. */
export function exclusionsOf(all: Map<string, string[]>, storeId: string): Exclusion[] {
  const dayBegins = Math.floor(Date.now() / 86_400_000) * 86_400;
  return (all.get(storeId) ?? all.get('') ?? []).map((itemId) => ({
    itemId,
    entityType: 'item',
    startDateInEpoch: dayBegins,
    endDateInEpoch: dayBegins + 2 * 86_400,
    nonAvailabilityCode: 'NA',
  }));
}
