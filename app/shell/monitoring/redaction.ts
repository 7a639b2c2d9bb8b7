import { DATADOG_REDACTED } from '@/config/appConstants';
import { redact, redactText } from '@/platform/monitoring';

type Fields = Record<string, unknown>;

const HIDDEN_HEADERS = ['authorization', 'cookie', 'setcookie'];
const HIDDEN_KEYS = [
  'password',
  'token',
  'creditcard',
  'accesstoken',
  'refreshtoken',
  'secret',
  'idtoken',
];

const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** "Access-Token", "access_token" and "accessToken" are one name. */
const isHidden = (name: string, hidden: readonly string[]) =>
  hidden.includes(name.replace(/[-_]/g, '').toLowerCase());

/** What the shared rules find besides (other tokens, codes, card and contact data) goes as well. */
export function filterSensitiveHeadersData(headers: unknown): unknown {
  if (!headers) return {};
  if (!isFields(headers)) return headers;
  return redact(
    Object.fromEntries(
      Object.entries(headers).map(([name, value]) => [
        name,
        isHidden(name, HIDDEN_HEADERS) ? DATADOG_REDACTED : value,
      ]),
    ),
  );
}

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

function withoutHiddenKeys(body: unknown): unknown {
  if (Array.isArray(body)) return body.map(withoutHiddenKeys);
  if (!isFields(body)) return body;
  return Object.fromEntries(
    Object.entries(body).map(([name, value]) => [
      name,
      isHidden(name, HIDDEN_KEYS) ? DATADOG_REDACTED : withoutHiddenKeys(value),
    ]),
  );
}

/** A copy without secrets, at any depth; a body that is no JSON loses what looks like one. */
export function filterSensitiveBodyData(body: unknown): unknown {
  return typeof body === 'string' ? redactText(body) : redact(withoutHiddenKeys(body));
}

/** An address without the values that its query should not have carried. */
export const filterSensitiveUrl = (url: string): string => redactText(url);
