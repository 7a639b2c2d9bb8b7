import type { EndpointDescriptor } from '@/api/endpoints';

/**
 * The body that a method sends. Nothing is sent unless the caller gives a body; a POST may replace
 * its JSON text by a ready-made one, which is how forms are posted.
 */
export function getInvokeOptionsForHTTPMethod(
  { httpMethod }: EndpointDescriptor,
  body: unknown,
  rawBody: string | null,
): { body?: string } {
  if (body === null || body === undefined || httpMethod === 'GET') return {};
  return { body: httpMethod === 'POST' && rawBody ? rawBody : JSON.stringify(body) };
}
