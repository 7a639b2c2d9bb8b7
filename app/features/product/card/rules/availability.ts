import { isSameProduct, type Lack } from '@/features/menu';
import type { ProductContent } from '@/records/menu';
import { writeClock } from '@/utils/time/written';

export const getProductContent = (
  itemId: string,
  products?: { id: string; content?: ProductContent }[],
): ProductContent | undefined => products?.find(({ id }) => isSameProduct(id, itemId))?.content;

/** What a card shows of it: a dish that an event can have later names the time. */
export const cardAvailability = (lack: Lack | undefined) => ({
  isNotAvailable: lack !== undefined && !lack.from,
  nextAvailableTime: lack?.from ? writeClock(lack.from, 'shortTime') : '',
});
