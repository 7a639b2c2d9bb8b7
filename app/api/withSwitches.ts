import type { EndpointDescriptor } from '@/api/endpoints';

const SWITCHES = [
  'hasQueryProps',
  'hasNamedProps',
  'isAuthenticated',
  'isXCorelationEnabled',
  'skipLanguage',
  'showLoader',
  'allowSiteOrigin',
  'isAdyenPayment',
] as const;

/**
 * A descriptor with the switches that a payload sets. Nothing else is taken over: a payload must
 * not send the request to another place.
 */
export function withSwitches(descriptor: EndpointDescriptor, payload: unknown): EndpointDescriptor {
  const given = (payload ?? {}) as Record<string, unknown>;
  const set = SWITCHES.filter((name) => typeof given[name] === 'boolean');
  return { ...descriptor, ...Object.fromEntries(set.map((name) => [name, given[name]])) };
}
