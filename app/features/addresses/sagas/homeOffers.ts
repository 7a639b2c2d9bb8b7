/*
 * Builds two workers that turn an action's payload into a back-end request and name what follows
 * success and failure. For offers, the disposition picks the page and the mode picks the web or
 * app set of endpoints; past orders have one fixed endpoint.
 */
import endpointCatalogue from '@/api/endpoints';
import { apiWorker } from '@/api/worker';
import * as types from '@/store/actionTypes';

interface HomeOffersRequest {
  type: string;
  payload: { tenantId: string; userParams?: { mode?: string; disposition?: string } };
}

const pages = {
  pickup: 'localizedPickup',
  delivery: 'localizedDelivery',
  dineIn: 'localizedDineIn',
} as const;

/**
 * Looks at own keys only, so a disposition such as 'toString' does not pass for a page.
 */
const isLocalized = (disposition: string): disposition is keyof typeof pages =>
  Object.hasOwn(pages, disposition);

/** The offers for an order type, or those for everybody. */
export const getHomeOffers = apiWorker<HomeOffersRequest>({
  endpoint: ({ payload: { userParams = {} } }) => {
    const { mode, disposition = '' } = userParams;
    const { couponsDeals, couponsDealsWeb } = endpointCatalogue;
    // With 'dineIn' this is 'localizedDineIn'; with 'event', or no disposition, it is
    // 'nonLocalized'.
    const page = isLocalized(disposition) ? pages[disposition] : 'nonLocalized';
    return (mode === 'Web' ? couponsDealsWeb : couponsDeals)[page];
  },
  query: ({ payload }) => ({ tenantId: payload.tenantId }),
  success: types.OFFER_AND_DEALS_SUCCESS,
  failure: types.OFFER_AND_DEALS_ERROR,
});

interface PastOrdersRequest {
  type: string;
  payload: { tenantId: string; customerId: string };
}

export const getPastOrders = apiWorker<PastOrdersRequest>({
  endpoint: endpointCatalogue.reOrderAndRecommendations,
  query: ({ payload }) => ({ customerId: payload.customerId }),
  success: types.SAVE_PAST_ORDERS_REDUCER,
  failure: () => [],
});
