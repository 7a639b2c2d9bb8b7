/*
 * Passes events and user changes to Google Analytics. Each function awaits the kit before showing
 * the debug alert, so a call that fails shows none.
 */
import type { GoogleAnalytics } from '@/platform/analyticsKits';

import type { DataFunction } from './records';
import { NOT_AVAILABLE, showDebugAlert } from './values';

type Ga4Function = DataFunction<GoogleAnalytics>;

export const ga4DefaultLogEventFn: Ga4Function = async (kit, eventName, payload) => {
  await kit.logEvent(eventName, payload);
  showDebugAlert('ga4', eventName, payload);
};

/** Hands the payload to one of the kit's own operations. */
export const getGa4PredefinedFn =
  (method: keyof GoogleAnalytics): Ga4Function =>
  async (kit, _eventName, payload = {}) => {
    // Calling through kit[method] keeps the kit as this for the operation.
    const result = await kit[method](payload);
    showDebugAlert('ga4', method, payload);
    return result;
  };

/** A sign-out passes an empty id, which removes the user. */
export const ga4SetUserId: Ga4Function = async (kit, _eventName, payload) => {
  const values = Object.values(payload);
  // One unavailable value is enough to leave the current user as it is.
  if (values.includes(NOT_AVAILABLE)) return undefined;
  const result = await kit.setUserId(...values);
  showDebugAlert('ga4', 'setUserId', payload);
  return result;
};

/**
 * The payload is ignored, since null alone clears the user.
 */
export const ga4LogoutFtn: Ga4Function = async (kit) => {
  await kit.setUserId(null);
  showDebugAlert('ga4', 'setUserId');
};
