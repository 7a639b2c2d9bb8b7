import type { EndpointDescriptor } from '@/api/endpoints';
import type { CallData } from '@/api/types';

const PLACEHOLDER = /\{([^{}]*)\}/g;

const isSet = (value: unknown): boolean => value !== null && value !== undefined;

const encode = (value: unknown): string => encodeURIComponent(String(value));

const setValues = (data: CallData | null): [name: string, value: unknown][] =>
  Object.entries(data?.queryProps ?? {}).filter(([, value]) => isSet(value));

function appendQuery(url: string, values: [string, unknown][]): string {
  const query = values.map(([name, value]) => `${encode(name)}=${encode(value)}`).join('&');
  if (!query) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${query}`;
}

/** A placeholder without a value goes with its slash, which makes the last segments optional. */
function fillPlaceholders(url: string, values: [string, unknown][]): string {
  const filled = values
    .reduce((text, [name, value]) => text.replace(`{${name}}`, () => encode(value)), url)
    .replace(/\/\{[^{}]*\}/g, '')
    .replace(PLACEHOLDER, '');
  const [path, query = ''] = filled.split('?');
  const pairs = new URLSearchParams(query).toString();
  return pairs ? `${path}?${pairs}` : path;
}

/** Lays a call's `queryProps` over its URL, as the descriptor asks. */
export function getUrl(descriptor: EndpointDescriptor, url: string, data: CallData | null): string {
  if (!descriptor.hasQueryProps || !data?.queryProps) return url;
  const values = setValues(data);
  return descriptor.hasNamedProps ? appendQuery(url, values) : fillPlaceholders(url, values);
}

/**
 * Why a call must not be sent, or nothing when it may. A DELETE that lacks an id would reach the
 * collection above it, and a value of dots would climb out of its place in the path.
 */
export function whyUnsendable(
  { httpMethod, url }: EndpointDescriptor,
  base: string,
  data: CallData | null,
): string | undefined {
  if (!base) return 'The address of the service is not known yet';
  for (const [, name] of url.matchAll(PLACEHOLDER)) {
    const value = data?.queryProps?.[name];
    if (/^\.{1,2}$/.test(String(value))) return `No id: {${name}} is "${value}"`;
    if (httpMethod === 'DELETE' && (!isSet(value) || value === '')) {
      return `{${name}} has no value, which would delete more than one thing`;
    }
  }
  return undefined;
}

/** The descriptor of an order read with the card token that the payment page handed over. */
export function appendFortanixIntoOrdersRequest(
  descriptor: EndpointDescriptor,
  value?: string | null,
): EndpointDescriptor {
  return value ? { ...descriptor, url: `${descriptor.url}?CTO=${encode(value)}` } : descriptor;
}
