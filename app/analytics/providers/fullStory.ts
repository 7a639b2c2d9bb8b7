/*
 * Records events in the session recording, either one as it stands or an order followed by its
 * products.
 */
import type { SessionRecording } from '@/platform/sessionRecording';

import type { DataFunction, Payload } from './records';
import { getValue, showDebugAlert } from './values';

type FullStoryFunction = DataFunction<SessionRecording>;

/** The event of each product of an order. */
const PURCHASE_EVENT_NAME = 'Product Purchased';

export const fsDefaultLogEventFn: FullStoryFunction = async (kit, eventName, payload) => {
  kit.event(eventName, payload);
  showDebugAlert('fs', eventName, payload);
};

/**
 * The products are read before the first event, so an order without them fails with nothing
 * recorded. A single product outside a list adds no event of its own.
 */
export const fsLogOrderCompleted: FullStoryFunction = async (kit, eventName, payload) => {
  const products = getValue<Payload | Payload[]>(payload, 'products');
  kit.event(eventName, payload);
  if (Array.isArray(products)) {
    products.forEach((product) => kit.event(PURCHASE_EVENT_NAME, product));
  }
  showDebugAlert('fs', eventName, payload);
};
