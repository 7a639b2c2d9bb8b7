/*
 * Reports an event to AppsFlyer and, when the payload names a real user, sets that user on the kit
 * afterwards.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { AppsFlyer } from '@/platform/analyticsKits';

import type { DataFunction } from './records';
import { isKnown, showDebugAlert } from './values';

export const appsFlyerDefaultLogEventFn: DataFunction<AppsFlyer> = async (
  kit,
  eventName,
  payload,
) => {
  await kit.logEvent(eventName, payload);
  const userId = payload[sharedConstants.userId];
  // A missing id leaves the kit's user unchanged.
  if (isKnown(userId)) await kit.setCustomerUserId(userId);
  showDebugAlert('appsFlyer', eventName, payload);
};
