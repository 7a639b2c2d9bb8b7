import { appApiEndpoints } from './appApi';
import { baseURL, forItsHost, getBaseUrl, imageEndPointURL } from './baseUrl';
import { basketEndpoints } from './basket';
import { getXCorelationHeader } from './correlation';
import { couponsEndpoints } from './coupons';
import { customersEndpoints } from './customers';
import { giftCardsEndpoints } from './giftCards';
import { identityEndpoints } from './identity';
import { mapPaths } from './mapPaths';
import { mapsEndpoints } from './maps';
import { menuEndpoints } from './menu';
import { ordersEndpoints } from './orders';
import { paymentsEndpoints } from './payments';
import { pointProgrammeEndpoints } from './pointProgramme';
import { storesEndpoints } from './stores';
import { tenantEndpoints } from './tenant';
import { transactionEndpoints } from './transactions';
import type { EndpointDescriptor } from './types';

export type { EndpointDescriptor } from './types';
export { baseURL, forItsHost, getBaseUrl, getXCorelationHeader, imageEndPointURL };

/** Every call that the app makes to a back end, by key. */
const endpointCatalogue = {
  ...basketEndpoints,
  ...couponsEndpoints,
  ...menuEndpoints,
  ...tenantEndpoints,
  ...storesEndpoints,
  ...ordersEndpoints,
  ...customersEndpoints,
  ...paymentsEndpoints,
  ...transactionEndpoints,
  ...giftCardsEndpoints,
  ...appApiEndpoints,
  ...identityEndpoints,
  ...mapsEndpoints,
  ...pointProgrammeEndpoints,
  ...mapPaths,
  getBaseUrl,
  baseURL,
  imageEndPointURL,
  getXCorelationHeader,
};

export default endpointCatalogue;

const isDescriptor = (value: unknown): value is EndpointDescriptor =>
  typeof value === 'object' && value !== null && Object.hasOwn(value, 'httpMethod');

/**
 * The descriptor at a key path such as `storeStatus.bulkStore`, for callers that learn the path at
 * run time (a payment provider names its group). Nothing when the path leads to no descriptor.
 */
export function findEndpoint(path: string): EndpointDescriptor | undefined {
  let value: unknown = endpointCatalogue;
  for (const key of path.split('.')) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, key)) return undefined;
    value = (value as Record<string, unknown>)[key];
  }
  return isDescriptor(value) ? value : undefined;
}
