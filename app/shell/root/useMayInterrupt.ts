import { useSyncExternalStore } from 'react';

import { isAboutOrder } from '@/navigation/routeOptions';
import { onPageChange, pageInFront } from '@/routes/navigation';
import { isPaying, onPayingChange } from '@/store/paying';

function follow(tell: () => void): () => void {
  const stops = [onPayingChange(tell), onPageChange(tell)];
  return () => stops.forEach((stop) => stop());
}

function mayInterrupt(): boolean {
  const name = pageInFront();
  return !isPaying() && !(name && isAboutOrder({ name }));
}

/** False while the customer pays or looks at an order: nothing may cover that. */
export const useMayInterrupt = (): boolean => useSyncExternalStore(follow, mayInterrupt);
