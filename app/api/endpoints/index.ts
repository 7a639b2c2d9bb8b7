/*
 * Merges the tables of the groups into one catalogue, in which `couponsDeals` or `paygate` stay a
 * level down. When two groups use the same key, the later spread wins without an error, so the
 * order would then decide which call survives. Helpers and map paths sit beside the descriptors,
 * so code that walks the catalogue must tell them apart.
 */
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

export type { EndpointDescriptor } from './types';
/**
 * The same helpers are members of the default export, so both ways of reaching them give the same
 * function or value.
 */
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
