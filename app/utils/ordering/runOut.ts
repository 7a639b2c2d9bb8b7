import type { Exclusion } from '@/records/menu';

/**
 * Those entries of a store's list that hold at a moment (epoch seconds): the list also names what runs
 * out later. An entry without a whole period never holds.
 */
export function runOutAt(
  exclusions: Exclusion[] | null | undefined,
  epoch: number,
): Exclusion[] | undefined {
  const holds = ({ startDateInEpoch = Infinity, endDateInEpoch = -Infinity }: Exclusion) =>
    startDateInEpoch <= epoch && epoch <= endDateInEpoch;
  if (!exclusions) return undefined;
  return exclusions.every(holds) ? exclusions : exclusions.filter(holds);
}
