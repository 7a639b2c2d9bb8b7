import type { EndpointDescriptor } from '@/api/endpoints';
import type { HttpError } from '@/api/httpClient';
import { failedStatus, failureText } from '@/api/results';
import type { CallData } from '@/api/types';
import { captureEvent, redact, REDACTED } from '@/platform/monitoring';

/** Calls whose failures are expected and too many to report. */
const NOT_REPORTED = ['nearby-stores', 'i18n/dev'];
const PRIVATE_HEADERS = ['authorization', 'x-former-token', 'x-api-key'];

const withoutCredentials = (headers: Record<string, string>): Record<string, string> =>
  Object.fromEntries(
    Object.entries(headers).filter(([name]) => !PRIVATE_HEADERS.includes(name.toLowerCase())),
  );

/** Hides in the path the values that `redact` hides in `queryProps`, where it knows their names. */
function maskPath(url: string, data: CallData | null): string {
  const values = data?.queryProps ?? {};
  const masked = redact(values);
  return Object.keys(values)
    .filter((name) => masked[name] === REDACTED && values[name])
    .reduce((text, name) => {
      return text.replaceAll(encodeURIComponent(String(values[name])), REDACTED);
    }, url);
}

interface FailedCall {
  descriptor: EndpointDescriptor;
  url: string;
  /** The default headers and the caller's. */
  headers: Record<string, string>;
  data: CallData | null;
}

/** Tells error monitoring about a failed request. Never fails itself. */
export function captureInSentry(error: unknown, call: FailedCall): void {
  try {
    const status = failedStatus(error, 444);
    if (status < 400 || NOT_REPORTED.some((part) => call.url.includes(part))) return;

    const { descriptor, data } = call;
    const { response } = error as Partial<HttpError>;
    const value = descriptor.holdsCard ? `HTTP ${status}` : failureText(error);
    captureEvent({
      message: `[${status}] ${descriptor.url} (${descriptor.name})`,
      exception: {
        values: [{ type: 'Error', value, mechanism: { type: 'api-request', handled: true } }],
      },
      fingerprint: [descriptor.url, descriptor.name, descriptor.httpMethod, String(status), value],
      request: {
        url: maskPath(call.url, data),
        method: descriptor.httpMethod,
        headers: withoutCredentials(call.headers),
      },
      contexts: {
        response: {
          status_code: status,
          headers: response?.headers,
          body: descriptor.holdsCard ? REDACTED : response?.text,
        },
        data: descriptor.holdsCard ? {} : { ...data },
        options: { ...descriptor },
      },
      tags: { normalizedUrl: descriptor.url, apiName: descriptor.name },
    });
  } catch {
    // A report that cannot be made must not change what the caller gets.
  }
}
