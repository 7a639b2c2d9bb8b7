import { redact } from '@/platform/monitoring';

/** Headers without credentials and what is the customer's own; the names stay. */
export const filterSensitiveHeadersData = (headers: unknown): unknown => redact(headers || {});

/** A response as a record where it is JSON, else its text. */
export function parseResponseBody(response: unknown): unknown {
  if (!response) return '';
  if (typeof response !== 'string') return response;
  try {
    return JSON.parse(response);
  } catch {
    return response;
  }
}

/** A copy without secrets, at any depth; a body that is no JSON loses what looks like one. */
export const filterSensitiveBodyData = (body: unknown): unknown => redact(body);
