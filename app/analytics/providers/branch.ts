/*
 * Turns an event into a Branch event and logs it. The payload may carry two builder functions,
 * which receive that same payload and make the event's content items and parameters.
 */
import type { BranchAnalytics, BranchMain, UniversalObject } from '@/platform/analyticsKits';

import type { DataFunction, Payload } from './records';
import { showDebugAlert } from './values';

/** Makes the things that an event is about. */
export type ContentItemsBuilder = (
  branch: BranchMain,
  payload: Payload,
) => Promise<UniversalObject[]>;
export type EventParamsBuilder = (eventName: string, payload: Payload) => Payload;

interface BranchPayload {
  buos?: ContentItemsBuilder;
  eventParams?: EventParamsBuilder;
}

export const branchDefaultLogEventFn: DataFunction<BranchAnalytics> = async (
  { branch, BranchEvent },
  eventName,
  payload,
) => {
  const standardEvents = BranchEvent as unknown as Record<string, string | undefined>;
  const { buos, eventParams } = payload as BranchPayload;
  // A name that BranchEvent knows becomes its standard event, and any other is sent as it stands.
  // Without builders both arguments are undefined.
  const event = new BranchEvent(
    standardEvents[eventName] ?? eventName,
    await buos?.(branch, payload),
    eventParams?.(eventName, payload),
  );
  await event.logEvent();
  showDebugAlert('branch', eventName, payload);
};
