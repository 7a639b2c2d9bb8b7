import type { Exclusion } from '@/records/menu';

import { storeTime } from '../availability/clock';
import type { Kitchen } from './kitchen';

interface Shortage {
  id: string;
  type?: Exclusion['entityType'];
  /** Removed from the menu instead of being shown as sold out. */
  isRemoved?: boolean;
  service?: string;
  /** The end of the id of the only store that has it. */
  store?: string;
  beginsTomorrow?: boolean;
}

const WELL_STOCKED_STORE = '108';
const DAYS = 60;

const shortages: Shortage[] = [
  { id: 'choc-sundae' },
  { id: 'custard', isRemoved: true },
  { id: 'prawn-pizza-prod', type: 'product' },
  { id: 'corn-pizza-prod', type: 'product', isRemoved: true },
  { id: 'pizza', type: 'category', store: '102' },
  { id: 'kids', type: 'category', store: '102', isRemoved: true },
  { id: 'shaved-ice', service: 'delivery' },
  { id: 'berry-cake', beginsTomorrow: true },
  // Pineapple, an ingredient; the rye roll, a required default; a wrap's sauce, a default that nobody
  // needs; all fillings of the dumplings.
  { id: 'M-305' },
  { id: 'M-151' },
  { id: 'M-431' },
  { id: 'M-221' },
  { id: 'M-222' },
];

interface ExclusionQuestion {
  storeId: string;
  service?: string;
}

/**
 * What a store has run out of, now or later: each entry has its period. Periods begin at midnight,
 * so answers stay the same during a day.
 */
export function exclusionsOf(
  { tenantCode, changes }: Kitchen,
  { storeId, service }: ExclusionQuestion,
): Required<Exclusion>[] {
  const today = storeTime(Date.now() / 1000, tenantCode)
    .startOf('day')
    .unix();
  const switched = [...(changes?.soldOut ?? [])].map((id): Shortage => ({ id }));
  return [...switched, ...(storeId.endsWith(WELL_STOCKED_STORE) ? [] : shortages)]
    .filter((one) => storeId.endsWith(one.store ?? '') && (one.service ?? service) === service)
    .map(({ id, type = 'item', isRemoved, beginsTomorrow }) => ({
      itemId: id,
      entityType: type,
      startDateInEpoch: today + (beginsTomorrow ? 86_400 : 0),
      endDateInEpoch: today + DAYS * 86_400,
      nonAvailabilityCode: isRemoved ? 'DISCONTINUED' : 'NA',
    }));
}
