import { isSameProduct, type Lack } from '@/features/menu';
import type { ProductContent } from '@/records/menu';
import { tenantOption } from '@/utils/sharedState';
import { writeClock } from '@/utils/time/written';

export const getProductContent = (
  itemId: string,
  products?: { id: string; content?: ProductContent }[],
): ProductContent | undefined => products?.find(({ id }) => isSameProduct(id, itemId))?.content;

/** What a card shows of it: a dish that an event can have later names the time. */
export function cardAvailability(lack: Lack | undefined) {
  const format = tenantOption('timeFormat', '') === 'HH:mm' ? 'timeFormat' : 'shortTime';
  return {
    isNotAvailable: lack !== undefined && !lack.from,
    nextAvailableTime: lack?.from ? writeClock(lack.from, format) : '',
  };
}
