/*
 * Turns two descriptions of content requests into watchers. Each names the action that asks and
 * the actions that report the outcome, while keep picks from the answer what goes into the state
 * under field.
 */
import { type CmsRequest, watchersOf } from '@/content/requests';
import * as types from '@/store/actionTypes';

import { sortPrefectures } from '../rules/prefectures';
import type { StoresState } from '../slices/state';

const POSTAL_CODES = 'postcodes';

type Table = Record<string, unknown>;

/** What the content system knows about stores. */
const requests: CmsRequest<StoresState>[] = [
  {
    watcher: 'getStoreDetailsContentFullData',
    request: types.GET_STORES_DETAILS_CONTENT_FULL,
    success: types.GET_STORES_DETAILS_CONTENT_FULL_SUCCESS,
    failure: types.GET_STORES_DETAILS_CONTENT_FULL_FAILURE,
    keep: ({ items }) => ({ details: items?.[0] }),
    field: 'storeDetailsContentFull',
  },
  {
    watcher: 'getDeliveryLocationLocalizationData',
    request: types.GET_DELIVERY_LOCATION_LOCALIZATION,
    success: types.GET_DELIVERY_LOCATION_LOCALIZATION_SUCCESS,
    failure: types.GET_DELIVERY_LOCATION_LOCALIZATION_FAILURE,
    // Where two entries share a key the later one wins, and an entry without data adds nothing.
    keep: ({ items = [] }, { contentFull }) => {
      // Large countries spread a table over several entries.
      const table: Table = Object.assign({}, ...items.map(({ fields }) => fields?.data));
      // The slug of the request decides which table this is. Returning one key leaves the other
      // table untouched.
      return contentFull?.['fields.slug'] === POSTAL_CODES
        ? { postalCodes: table }
        : { prefectures: sortPrefectures(table) };
    },
    field: 'deliveryLocalization',
  },
];

export const contentWatchers = watchersOf(requests);
