import { defineEndpoints } from './types';

/** The menu of a store, what is sold out, and favourite items. */
export const menuEndpoints = defineEndpoints({
  menu: {
    name: 'Menu',
    httpMethod: 'GET',
    url: 'v1/catalogs/{tenantId}/{catalogName}',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  exclusions: {
    name: 'Exclusions',
    httpMethod: 'GET',
    url: 'v1/stores/{storeId}/{channel}/{service}/item-exclusions',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  futureExclusions: {
    name: 'Future Exclusions',
    httpMethod: 'POST',
    url: 'v1/stores/future-item-exclusions',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  itemDetails: {
    name: '',
    httpMethod: 'GET',
    url: 'v1/catalogs/{tenantId}/{catalogName}/items/{itemId}',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  recommendedProducts: {
    name: 'Recommendations',
    httpMethod: 'GET',
    url: 'v1/recommended-products/{channel}/{service}',
    hasQueryProps: true,
    isXCorelationEnabled: true,
  },
  addItemToFav: {
    name: 'Add Item to favourites',
    httpMethod: 'POST',
    url: 'v1/customers/{customerId}/favourite-items',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  removeFavItem: {
    name: 'Remove favourite item',
    httpMethod: 'DELETE',
    url: 'v1/customers/{customerId}/favourite-items/{itemId}',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
});
