import environment from '@/config/environment';
import { showMessage } from '@/platform/dialog';

import type { Payload } from './records';

/** Sent as an event's value where nothing is known. */
export const NOT_AVAILABLE = 'NA';

export const isPresent = (value: unknown): boolean => value !== undefined && value !== null;

/** Whether a value says anything: an id names somebody, an attribute tells something. */
export const isKnown = (value: unknown): boolean =>
  isPresent(value) && value !== '' && value !== NOT_AVAILABLE;

/** Reads a required field: throws if it is missing. */
export function getValue<Value = unknown>(payload: Payload, key: string): Value {
  const value = payload[key];
  if (!isPresent(value)) throw new Error(`'${key}' is required`);
  return value as Value;
}

/** The fields that have a value, under their own names. */
export function pickSet(payload: Payload, keys: readonly string[]): Payload {
  return Object.fromEntries(keys.filter((key) => payload[key]).map((key) => [key, payload[key]]));
}

/** How the settings and the alert below name each provider. */
const labels = {
  ga4: 'Provider: GA4: ',
  braze: 'Provider: Braze: ',
  branch: 'Provider: Branch: ',
  mparticle: 'Provider: MParticle: ',
  fs: 'Provider: FullStory : ',
  appsFlyer: 'Provider: AppsFlyer : ',
};
type ProviderTag = keyof typeof labels;

/** Developers choose the providers whose events they want to see: "ga4,fs". */
function isDebugEnabled(tag: ProviderTag): boolean {
  const { analyticsDebugFlag, debugAnalyticsProviders = '' } = environment.envVars;
  const isOn = analyticsDebugFlag === true || analyticsDebugFlag === 'yes';
  return isOn && debugAnalyticsProviders.toLowerCase().includes(tag.toLowerCase());
}

/** Shows a developer what was sent. */
export function showDebugAlert(
  tag: ProviderTag,
  eventName: string,
  payload?: Payload,
  detail?: string,
): void {
  if (!isDebugEnabled(tag)) return;
  const lines = [
    labels[tag],
    `Event Name: ${eventName}`,
    ...(detail ? [detail] : []),
    ...(payload ? [`Payload:  ${JSON.stringify(payload)}`] : []),
  ];
  showMessage(lines.join('\n'));
}
