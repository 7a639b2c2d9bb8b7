/*
 * Describes the CMS request for delivery aggregators as data, from which the reducer is built here
 * and the watcher in the feature's store setup. The action types and state fields are thus named
 * once for both.
 */
import { type CmsRequest, reducerOf } from '@/content/requests';
import type { CmsEntries, CmsEntry } from '@/records/cms';
import type { DeliveryAggregator } from '@/records/cmsPages';
import * as types from '@/store/actionTypes';

interface DeliveryAggregatorState {
  response: { deliveryAggregators?: CmsEntries<CmsEntry<DeliveryAggregator>> };
  error: boolean;
  isLoading: boolean;
}

declare module '@/store/types' {
  interface RootState {
    deliveryAggregatorReducer: DeliveryAggregatorState;
  }
}

export const deliveryAggregatorRequests: CmsRequest<DeliveryAggregatorState>[] = [
  {
    watcher: 'deliveryAggregatorSaga',
    request: types.GET_DELIVERY_AGGREGATOR,
    success: types.GET_DELIVERY_AGGREGATOR_SUCCESS,
    failure: types.GET_DELIVERY_AGGREGATOR_ERROR,
    // Wraps the entries to fit the shape of response, where deliveryAggregators is absent until a
    // first reply has come.
    keep: (deliveryAggregators) => ({ deliveryAggregators }),
    field: 'response',
    loading: 'isLoading',
  },
];

export const deliveryAggregatorReducer = reducerOf<DeliveryAggregatorState>(
  { response: {}, error: false, isLoading: false },
  deliveryAggregatorRequests,
);
