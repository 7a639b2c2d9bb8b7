/*
 * Checks the assembled catalogue as data, without sending a request. `descriptors` flattens the
 * nested tables into pairs of key path and descriptor, and the tests on keys, placeholders and
 * base URLs work on that one list. The environment is shared state: the address cases fill it and
 * don't put it back, so the check of the unconfigured state has to run first.
 */
import environment from '@/config/environment';

import endpointCatalogue, { getBaseUrl, getXCorelationHeader } from './index';
import type { EndpointDescriptor } from './types';

/** Every descriptor under its key path. */
const descriptors = (table: object, prefix = ''): [string, EndpointDescriptor][] =>
  Object.entries(table).flatMap(([key, value]) => {
    // The catalogue also carries functions such as `getBaseUrl` and the path strings of
    // `mapPaths`; they aren't calls and must not be counted.
    if (typeof value !== 'object') return [];
    const path = prefix + key;
    // `httpMethod` tells a descriptor from a group. A group is searched again with its key as
    // prefix, which gives `paygate.transactionRequest`.
    return 'httpMethod' in value ? [[path, value]] : descriptors(value, `${path}.`);
  });

const all = descriptors(endpointCatalogue);

test('the catalogue is whole: a key used by two groups would hide one of its calls', () => {
  // A spread replaces an earlier key silently, so a clash shows only as a smaller total. Nested
  // calls count too: `couponsDeals` adds 4. Change the number with each call added or removed.
  expect(all).toHaveLength(192);
});

test('placeholders are filled only where the descriptor asks for it', () => {
  const unfillable = all.filter(
    ([, { url, hasQueryProps }]) => url.includes('{') && !hasQueryProps,
  );
  expect(unfillable).toEqual([]);
});

describe('base URL', () => {
  // Keep before the addresses are set: the environment is one for the whole run.
  test('is empty while the configuration has not arrived, never the text "undefined"', () => {
    expect(new Set(all.map(([, { name }]) => getBaseUrl(name)))).toEqual(new Set(['']));
  });

  test.each([
    ['menu', 'olo/v1/catalogs/{tenantId}/{catalogName}'],
    ['itemDetails', 'olo/v1/catalogs/{tenantId}/{catalogName}/items/{itemId}'],
    ['paygate.transactionRequest', 'olo/v1/payment-service/paymentinitiation'],
    ['appConfigsV2', 'api/api/v2/configs/{tenantCode}'],
    ['adyenPayment.paymentInitiation', 'api/api/v1/payment-service/adyen/payment-initiation'],
    ['storeStatus.orderCapacity', 'api/api/v1/capacity/timeslots/{storeId}/{dateTimeEpoch}'],
    ['storeStatus.googleDistance', 'google/maps/api/distancematrix/json?'],
    ['placesAutocomplete', 'google/maps/api/place/autocomplete/json?'],
    ['placesGeolocationAfriGis', 'afrigis/places-details/api/v3/details?'],
    ['storeStatus.afriGisDistanceProxy', 'afrigis-proxy/routing/GetDistanceMatrixAG?'],
    ['validateToken', 'auth/realm/protocol/openid-connect/token'],
    ['validateLoyalityUser', 'auth/realm/api-nxt/customer-info'],
    ['refreshToken', 'refresh'],
    ['guestToken', 'guest'],
    ['logout', 'logout'],
    ['gloablPaymentAddress', 'verification'],
    ['dgftCreditCardGenerateToken', 'dgft/4gtoken'],
    ['linkCard', 'api/api/v1/jp-loyalty/user/link/{cardToLink}'],
    ['deleteOfflineCoupon', 'api/api/v1/jp-loyalty/coupons/usage'],
  ])('%s goes to %s', (path, address) => {
    // `validateLoyalityUser` shows that a base may be derived: its URL is
    // `/api-nxt/customer-info`, so the token address set here must be cut back to `auth/realm`.
    environment.envVars = {
      ...environment.envVars,
      oloApiBaseUrl: 'olo/',
      appApiBaseUrl: 'api',
      googleBaseUrl: 'google',
      afrigisBaseUrl: 'afrigis',
      afrigisProxyBaseUrl: 'afrigis-proxy',
      authBaseUrl: 'auth/realm/protocol/openid-connect/token',
      refreshBaseUrl: 'refresh',
      guestBaseUrl: 'guest',
      logoutBaseUrl: 'logout',
      globalPaymentsVerificationUrl: 'verification',
      dgftCreditCardTokenGenerationUrl: 'dgft',
    };
    const endpoint = new Map(all).get(path);
    // A mistyped key path gives `undefined`, which fails against the address instead of throwing.
    expect(endpoint && getBaseUrl(endpoint.name) + endpoint.url).toBe(address);
  });
});

test('each request has its own id, all requests of a run share the session', () => {
  const [first, second] = [getXCorelationHeader(), getXCorelationHeader()];
  expect(first['x-correlation-request-id']).toBeTruthy();
  expect(first['x-correlation-request-id']).not.toBe(second['x-correlation-request-id']);
  expect(first['x-correlation-session-id']).toBe(second['x-correlation-session-id']);
});
