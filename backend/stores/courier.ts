import type { StoreStatusRequest, StoreSummary } from '@/records/store';

const RIDE_MINUTES = 40;
/** No courier comes to a street with this number in it. */
const OUT_OF_REACH = '999';

/** When a courier would be at the door; an empty text where none goes. */
export function withArrival(
  summary: StoreSummary,
  { dropoffAddress }: StoreStatusRequest,
  seconds: number,
): StoreSummary {
  if (!summary.deliveryPartner) return summary;
  const arrival = new Date((Math.ceil(seconds / 60) + RIDE_MINUTES) * 60_000).toISOString();
  return { ...summary, dropoffEtaUD: dropoffAddress?.street.includes(OUT_OF_REACH) ? '' : arrival };
}
