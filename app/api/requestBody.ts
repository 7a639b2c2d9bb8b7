import type { EndpointDescriptor } from '@/api/endpoints';

/**
 * The body that a method sends. Nothing is sent unless the caller gives a body; a POST may replace
 * its JSON text by a ready-made one, which is how forms are posted. A function is asked for the body
 * now, as the request leaves: it may have waited for the token of a customer whom nobody knew before.
 */
export function getInvokeOptionsForHTTPMethod(
  { httpMethod }: EndpointDescriptor,
  body: unknown,
  rawBody: string | null,
): { body?: string } {
  if (body === null || body === undefined || httpMethod === 'GET') return {};
  return {
    body:
      httpMethod === 'POST' && rawBody
        ? rawBody
        : JSON.stringify(typeof body === 'function' ? body() : body),
  };
}
