import { sharedConstants } from '@/config/sharedConstants';
import type { MarketingSdk } from '@/platform/marketing';

import type { DataFunction, Payload } from './records';
import { isKnown, showDebugAlert } from './values';

export type BrazeFunction = DataFunction<MarketingSdk>;

/** One event for each item; the payload's other fields are not sent. */
export const brazeDefaultLogEventFn: BrazeFunction = async (kit, eventName, payload) => {
  const items = payload.items as Payload | Payload[] | undefined;
  for (const item of Array.isArray(items) ? items : [items]) kit.logCustomEvent(eventName, item);
  showDebugAlert('braze', eventName, payload);
  return eventName;
};

export const brazeGenericLogFn: BrazeFunction = async (kit, eventName, payload) => {
  await kit.logCustomEvent(eventName, payload);
  showDebugAlert('braze', eventName, payload);
};

/** What tells the marketing platform something about its current user. */
type BrazeUserMethod =
  'changeUser' | 'setFirstName' | 'setLastName' | 'setEmail' | 'setDateOfBirth' | 'setPhoneNumber';

const CHANGE_USER = 'changeUser';
type Operation = ((...values: unknown[]) => unknown) | undefined;
const operationOf = (kit: MarketingSdk, name: string) =>
  kit[name as keyof MarketingSdk] as Operation;

/**
 * Calls one of the kit's user operations with the payload's values, in the order of its fields.
 * Without a real value nothing is called, so that no user is renamed to "NA".
 */
export const getBrazePredefinedFn =
  (method: BrazeUserMethod): BrazeFunction =>
  async (kit, eventName, { userAttributes, ...fields }) => {
    const values = Object.values(fields);
    if (!values.every(isKnown)) return eventName;
    operationOf(kit, method)?.(...values);

    if (method === CHANGE_USER) {
      for (const [name, value] of Object.entries(userAttributes ?? {})) {
        if (isKnown(value)) operationOf(kit, `set${name}`)?.(value);
      }
    }
    showDebugAlert('braze', method, fields);
    return eventName;
  };

export const brazeCustomUserAttributeFn: BrazeFunction = async (kit, eventName, attributes) => {
  const { [sharedConstants.homeCity]: homeCity, ...others } = attributes;
  if (homeCity) await kit.setHomeCity(String(homeCity));
  for (const [name, value] of Object.entries(others)) {
    await kit.setCustomUserAttribute(name, value, () => undefined);
  }
  showDebugAlert('braze', eventName, attributes);
  return eventName;
};
