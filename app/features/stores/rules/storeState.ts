import { sharedConstants } from '@/config/sharedConstants';
import type { StoreRecord } from '@/records/store';

import {
  deliveryUnavailable,
  getStatusText,
  onlineOrderUnavailable,
  type StatusText,
} from './openState';
import type { StoreClock } from './storeClock';

/** How a store's status is shown. */
export interface StoreState {
  dot: 'open' | 'closingSoon' | 'closed';
  /** Says "closed" before the text. */
  label?: 'closed' | 'storeClosedStatusMessage';
  text?: StatusText;
  isOpen: boolean;
  /** The text stands out as something that keeps the customer from ordering. */
  isWarning: boolean;
}

/** Undefined while the status of the store is not known. */
export function getStoreState(
  store: StoreRecord,
  clock: StoreClock,
  showUntil?: boolean,
): StoreState | undefined {
  const { currentStatus, message } = store.summary?.status ?? {};
  if (!currentStatus) return undefined;

  const text = getStatusText(store, clock, showUntil);
  const isOpen = currentStatus.toLowerCase() === sharedConstants.open;
  const isWithoutDelivery = deliveryUnavailable(currentStatus, store.service);
  // The restaurant itself may well be open while it takes no orders from the app.
  const seemsOpen = isOpen || onlineOrderUnavailable(message);
  const isClosed = isWithoutDelivery || !seemsOpen;
  return {
    dot: isClosed ? 'closed' : text?.key === 'closingSoon' ? 'closingSoon' : 'open',
    label: isClosed && !isWithoutDelivery ? closedLabel(message) : undefined,
    text,
    isOpen,
    isWarning: isClosed,
  };
}

const closedLabel = (message?: string) => (message ? 'closed' : 'storeClosedStatusMessage');
