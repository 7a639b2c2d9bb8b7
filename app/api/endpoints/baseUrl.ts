import environment from '@/config/environment';

import { appApiEndpoints } from './appApi';
import { identityEndpoints as identity } from './identity';
import { mapPaths as paths } from './mapPaths';
import { mapsEndpoints as maps } from './maps';
import { paymentsEndpoints as payments } from './payments';
import { pointProgrammeEndpoints } from './pointProgramme';
import { storesEndpoints } from './stores';
import type { EndpointDescriptor } from './types';

type BaseField =
  | 'afrigisBaseUrl'
  | 'afrigisProxyBaseUrl'
  | 'appApiBaseUrl'
  | 'authBaseUrl'
  | 'dgftCreditCardTokenGenerationUrl'
  | 'globalPaymentsVerificationUrl'
  | 'googleBaseUrl'
  | 'guestBaseUrl'
  | 'logoutBaseUrl'
  | 'refreshBaseUrl';

const { storeStatus } = storesEndpoints;
const TOKEN_PATH = '/protocol/openid-connect/token';

/** The base address of each descriptor and a path after it. All others: the ordering service. */
const routes: [descriptors: EndpointDescriptor[], base: BaseField, path?: string][] = [
  [
    [
      ...Object.values(appApiEndpoints),
      storeStatus.orderCapacity,
      storeStatus.specialEventOrderCapacity,
      payments.adyenPayment.paymentInitiation,
    ],
    'appApiBaseUrl',
  ],
  [Object.values(pointProgrammeEndpoints), 'appApiBaseUrl', '/api/v1/jp-loyalty'],

  [[maps.placesAutocomplete], 'googleBaseUrl', paths.placeAutoCompleteURL],
  [[maps.placesGeolocation], 'googleBaseUrl', paths.placeGeolocationURL],
  [[maps.reverseGeocode], 'googleBaseUrl', paths.reverseGeocodeURL],
  [[storeStatus.googleDistance], 'googleBaseUrl', paths.distanceMatrixURL],

  [[maps.placesAutocompleteAfriGis], 'afrigisBaseUrl', paths.afrigisAutoCompleteURL],
  [[maps.placesGeolocationAfriGis], 'afrigisBaseUrl', paths.afrigisGeolocationURL],
  [[maps.placesGeolocationAddressAfriGis], 'afrigisBaseUrl', paths.afrigisGeolocationAddressURL],
  [[maps.reverseGeocodeAfriGis], 'afrigisBaseUrl', paths.afrigisReverseGeocodeURL],
  [[storeStatus.afriGisDistance], 'afrigisBaseUrl', paths.afrigisDistanceURL],

  [[maps.placesAutocompleteAfriGisProxy], 'afrigisProxyBaseUrl', paths.afrigisAutoCompleteURL],
  [[maps.placesGeolocationAfriGisProxy], 'afrigisProxyBaseUrl', paths.afrigisGeolocationURL],
  [
    [maps.placesGeolocationAddressAfriGisProxy],
    'afrigisProxyBaseUrl',
    paths.afrigisGeolocationAddressURL,
  ],
  [[maps.reverseGeocodeAfriGisProxy], 'afrigisProxyBaseUrl', paths.afrigisReverseGeocodeURL],
  [[storeStatus.afriGisDistanceProxy], 'afrigisProxyBaseUrl', paths.afrigisDistanceURL],

  [[identity.authToken, identity.validateToken], 'authBaseUrl'],
  [[identity.refreshToken], 'refreshBaseUrl'],
  [[identity.guestToken], 'guestBaseUrl'],
  [[identity.logout], 'logoutBaseUrl'],

  [[payments.gloablPaymentAddress], 'globalPaymentsVerificationUrl'],
  [[payments.dgftCreditCardGenerateToken], 'dgftCreditCardTokenGenerationUrl'],
];

/**
 * Services of other companies. Their calls carry only what the caller sends: the client adds no
 * token and no headers, which would tell who the customer is.
 */
const foreignBases: BaseField[] = [
  'dgftCreditCardTokenGenerationUrl',
  'globalPaymentsVerificationUrl',
];

const baseByName = new Map(
  routes.flatMap(([descriptors, field, path = '']) =>
    descriptors.map(({ name }) => [name, { field, path }] as const),
  ),
);

/** The ordering service, or an empty text while its address is not known yet. */
export const baseURL = (): string => environment.envVars.oloApiBaseUrl ?? '';

/** The host of the catalogue's pictures, or an empty text while it is not known yet. */
export const imageEndPointURL = (): string => environment.envVars.oloImageBaseUrl ?? '';

/**
 * The address that a descriptor's URL follows, chosen by the descriptor's name. It is empty as long
 * as the configuration that holds it has not arrived: such a call has nowhere to go.
 */
export function getBaseUrl(name: string): string {
  const { envVars } = environment;
  if (name === identity.validateLoyalityUser.name) {
    // The member check is on the same host as the token service.
    return envVars.authBaseUrl?.split(TOKEN_PATH)[0] ?? '';
  }
  const route = baseByName.get(name);
  if (!route) return baseURL();
  const base = envVars[route.field];
  return base ? base + route.path : '';
}

/** The descriptor as it may be sent: other companies get no token and no client headers. */
export function forItsHost(descriptor: EndpointDescriptor): EndpointDescriptor {
  const field = baseByName.get(descriptor.name)?.field;
  if (!field || !foreignBases.includes(field)) return descriptor;
  return {
    ...descriptor,
    isAuthenticated: false,
    isXCorelationEnabled: false,
    allowSiteOrigin: false,
    skipLanguage: true,
  };
}
