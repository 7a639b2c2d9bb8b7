/**
 * Takes out of a report what must not leave the phone: tokens, card values, one-time and voucher
 * codes, e-mail addresses, phone numbers and whereabouts. Names of fields tell most of it, the look
 * of a value the rest.
 */

export const REDACTED = '***REDACTED***';

/** Names of credentials. Their values are removed, even whole records. */
const CREDENTIALS =
  /token|authorization|password|secret|apikey|^key$|cookie|verifier|challenge|signature|creditcard/;

/** Names of values that are the customer's own. */
const PERSONAL_VALUES = new RegExp(
  [
    'email|phone|mobile|msisdn',
    'card(no|num|holder|pin|exp)|cvv|cvc|cvn|securitycode|passcode|expir(y|ation)(date|month|year)?$|^pan$',
    'certificate|pontaaccountid',
    // Where somebody lives or is, and what a map service is asked about it.
    'addressline|latitude|longitude|^(lat|lng|latlng|address|placeid|reference)$',
    '^(input|query|origins|destinations)$',
    'otp|pin$|^cto$|(coupon|promo|voucher|auth|authorization|verification)code|giftcard$',
  ].join('|'),
);

const EMAIL = /[^\s@"'<>:=&?/,;()]+(@|%40)[^\s@"'<>&?/,;()]+\.[a-z]{2,}/gi;
const JWT = /\beyJ[\w-]+(\.[\w-]*)+/g;
const BEARER = /\bBearer\s+\S+/gi;
const CARD_GROUPS = /(?<!\w)\d{4}([ -]\d{4}){2,3}([ -]\d{1,4})?(?!\w)/g;
const INTERNATIONAL_PHONE = /(\+|%2B)\d[\d ()-]{6,}\d/gi;
/** "416-555-0132", "(416) 555 0132", "0412 345 678", "03-1234-5678"; a date has shorter groups. */
const GROUPED_PHONE = /(?<![\w.-])(\(\d{2,5}\) ?|\d{2,5}[ .-])\d{3,4}[ .-]\d{3,4}(?![\w-])/g;
/** Card and phone numbers written in one go; so are some ids, which a report can do without. */
const LONG_NUMBER = /(?<![\w.-])\d{9,19}(?![\w-])/g;
/** A point service's certificate has no name in an address: only its place tells it. */
const CERTIFICATE = /(\/loyaltypoints\/)[^/\s]+(?=\/[^/\s]*\/getMemberId)|(\?w=)[^&\s"']+/g;
const NAMED_VALUE = /([\w-]+)=([^&\s"']+)/g;
/** "card_expire: 07/31" */
const TOLD_VALUE = /([\w-]+): ?([^\s"',;:]+)(?![\w:-])/g;
/** "cvv 123", "the expiry 07/31": a service's own words about a card. */
const TOLD_OF_CARD =
  /\b(cv[vcn]2?|pin|passcode|security code|expir[ey]\w*)((?:\W+(?:date|number|is|was|of))*\W{1,3})\d[\d/ -]*/gi;
/** A field of JSON that can't be read: cut off, or in the middle of a page. */
const JSON_FIELD = /"([\w-]+)"\s*:\s*(?:"((?:[^"\\]|\\.)*)"?|([\w.+-]+))/g;

/** A plain `code` names a business error as well as a password: the look of it decides. */
const isSecretCode = (name: string, value: unknown): boolean =>
  name === 'code' && /^\d{4,}$|^.{24,}$/.test(String(value));

/** "Access-Token", "access_token" and "accessToken" are one name. */
function isSecret(fieldName: string, value: unknown): boolean {
  const name = fieldName.replace(/[^a-z0-9]/gi, '').toLowerCase();
  if (CREDENTIALS.test(name)) return true;
  const isPlain = [value].flat().every((entry) => typeof entry !== 'object');
  return isPlain && (PERSONAL_VALUES.test(name) || isSecretCode(name, value));
}

const parseRecord = (text: string): object | undefined => {
  if (!/^\s*[[{]/.test(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

export function redactText(text: string): string {
  const record = parseRecord(text);
  if (record) return JSON.stringify(redact(record));
  return text
    .replace(BEARER, `Bearer ${REDACTED}`)
    .replace(NAMED_VALUE, (pair, name, value) =>
      isSecret(name, value) ? `${name}=${REDACTED}` : pair,
    )
    .replace(TOLD_VALUE, (pair, name, value) =>
      isSecret(name, value) ? `${name}: ${REDACTED}` : pair,
    )
    .replace(TOLD_OF_CARD, `$1$2${REDACTED}`)
    .replace(JSON_FIELD, (field, name, text, plain) =>
      isSecret(name, text ?? plain) ? `"${name}":"${REDACTED}"` : field,
    )
    .replace(CERTIFICATE, `$1$2${REDACTED}`)
    .replace(JWT, REDACTED)
    .replace(EMAIL, REDACTED)
    .replace(INTERNATIONAL_PHONE, REDACTED)
    .replace(CARD_GROUPS, REDACTED)
    .replace(GROUPED_PHONE, REDACTED)
    .replace(LONG_NUMBER, REDACTED);
}

/** A copy of any value that a report may carry. */
export function redact<Value>(value: Value, seen: object[] = []): Value {
  if (typeof value === 'string') return redactText(value) as Value;
  if (typeof value !== 'object' || value === null) return value;
  if (seen.includes(value)) return '[circular]' as Value;

  const path = [...seen, value];
  if (Array.isArray(value)) return value.map((entry) => redact(entry, path)) as Value;
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [
      name,
      entry !== null && isSecret(name, entry) ? REDACTED : redact(entry, path),
    ]),
  ) as Value;
}
