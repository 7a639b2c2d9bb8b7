/*
 * Checks how a URL is made from a descriptor and `queryProps`, and which calls are held back
 * before sending. The cases are pure: they build descriptors with a small factory, call the
 * functions directly and compare strings, with no back end or token involved.
 */
import type { EndpointDescriptor } from '@/api/endpoints';
import { appendFortanixIntoOrdersRequest, getUrl, whyUnsendable } from '@/api/requestUrl';

const BASE = 'https://os.example/';

/**
 * The options are spread last, so a case can switch off `hasQueryProps` or change the method.
 */
const endpoint = (url: string, options: Partial<EndpointDescriptor> = {}): EndpointDescriptor => ({
  name: 'Test',
  httpMethod: 'GET',
  hasQueryProps: true,
  url,
  ...options,
});

const named = { hasNamedProps: true };

// Encoding happens before the next value is filled in: `{other}` turns into `%7Bother%7D`, which
// the later `other` no longer matches. In a query, `b%201` ends as `b+1` because `URLSearchParams`
// rewrites it, while named values skip that step and keep `%20`.
test.each<[string, EndpointDescriptor, object | undefined, string]>([
  ['encodes a value', endpoint('v1/a/{id}'), { id: 'b 1/ä$&' }, 'v1/a/b%201%2F%C3%A4%24%26'],
  ['drops an open end', endpoint('v1/a/{id}/b/{more}'), { id: 7, more: null }, 'v1/a/7/b'],
  ['sends no strangers', endpoint('v1/a/{id}'), { id: 7, tenantId: 'T' }, 'v1/a/7'],
  ['fills once', endpoint('v1/{id}'), { id: '{other}', other: 'x' }, 'v1/%7Bother%7D'],
  [
    'writes the query as a form',
    endpoint('a?id={id}&src={src}'),
    { id: 'b 1', src: 'x&y' },
    'a?id=b+1&src=x%26y',
  ],
  ['empties an open query value', endpoint('a?id={id}&src={src}'), { id: 1 }, 'a?id=1&src='],
  ['drops a second question mark', endpoint('a?b=1?c=2'), {}, 'a?b=1'],
  [
    'appends named values',
    endpoint('json?', named),
    { input: 'a b', types: null },
    'json?&input=a%20b',
  ],
  ['starts a query', endpoint('json', named), { input: 'a', n: 0 }, 'json?input=a&n=0'],
  ['appends nothing', endpoint('json', named), { input: undefined }, 'json'],
  ['leaves a call without values', endpoint('v1/a/{id}'), undefined, 'v1/a/{id}'],
  ['leaves a fixed URL', endpoint('v1/a', { hasQueryProps: false }), { id: 7 }, 'v1/a'],
])('%s', (_rule, descriptor, queryProps, expected) => {
  // An empty object still counts as values and goes through the filling; only undefined becomes
  // null data, which returns the URL untouched.
  const data = queryProps ? { queryProps: queryProps as Record<string, unknown> } : null;
  expect(getUrl(descriptor, BASE + descriptor.url, data)).toBe(BASE + expected);
});

// Without a token the same object comes back, not a copy. With one, the encoded `%3F` keeps the
// token whole when `getUrl` splits the URL at question marks.
test('an order read carries its card token encoded', () => {
  const order = endpoint('v1/orders/{orderId}');
  expect(appendFortanixIntoOrdersRequest(order, undefined)).toBe(order);
  const withToken = appendFortanixIntoOrdersRequest(order, 'a&b=c?d');
  expect(getUrl(withToken, BASE + withToken.url, { queryProps: { orderId: 42 } })).toBe(
    `${BASE}v1/orders/42?CTO=a%26b%3Dc%3Fd`,
  );
});

describe('what must not be sent', () => {
  const remove = endpoint('v1/baskets/{basketId}/line-items/{lineId}', { httpMethod: 'DELETE' });

  // Without `lineId`, `getUrl` would drop the last segment and leave `v1/baskets/B/line-items`.
  // The dots are refused for a GET too, since `encodeURIComponent` leaves them as they are.
  test.each([
    ['a call without an address', endpoint('v1/a'), '', {}],
    ['a DELETE without its last id', remove, BASE, { basketId: 'B' }],
    ['a DELETE with an empty id', remove, BASE, { basketId: 'B', lineId: '' }],
    ['a DELETE without values', remove, BASE, undefined],
    ['an id that climbs out of its place', endpoint('v1/a/{id}/b'), BASE, { id: '..' }],
  ])('%s', (_case, descriptor, base, queryProps) => {
    expect(whyUnsendable(descriptor, base, queryProps ? { queryProps } : null)).toEqual(
      expect.any(String),
    );
  });

  test('anything else may go', () => {
    // Zero is a real id: a check for falsy values would wrongly block this DELETE.
    const values = { queryProps: { basketId: 'B', lineId: 0 } };
    expect(whyUnsendable(remove, BASE, values)).toBeUndefined();
    expect(whyUnsendable(endpoint('v1/a/{id}'), BASE, null)).toBeUndefined();
  });
});
