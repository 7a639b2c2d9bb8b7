import type { Dispatch } from 'redux';

import { currentState } from '@/domain/selectors';
import { type FoundPlace, getCurrentAddress, placeOfPhone } from '@/features/addresses';
import { filterValidStoresWithSummary, getBulkStoreStatus } from '@/features/stores';
import { gatherStores, measureStores } from '@/features/storeSearch';
import type { OrderPlace, Point } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { answerTo } from '@/store/answerTo';
import { getGoogleApiConfig } from '@/utils/places/addressTexts';

import {
  attemptsOf,
  candidatesOf,
  delivering,
  type Ending,
  openStoreOf,
  payloadForStoreStaus,
  withStatus,
} from '../rules/nearestStore';
import { selectAutodetectDistance } from '../selectors';

export interface Finding {
  /** The address where the phone is. No slice gets it until the customer has an order for it. */
  place: OrderPlace;
  ending: Ending;
}

/** The stores with their status; nothing where the service did not say. */
async function askStatus(dispatch: Dispatch, stores: StoreRecord[], services: string[]) {
  const { tenantId } = currentState().tenantReducer;
  const data = payloadForStoreStaus(stores, services);
  const { response } = await answerTo<StoreRecord[]>(
    dispatch,
    getBulkStoreStatus({ data, tenantId, directResponse: true, isQuiet: true }),
  );
  if (!Array.isArray(response)) return undefined;
  return withStatus(stores, response.filter(filterValidStoresWithSummary));
}

/**
 * Looks for an open store around the phone, in widening attempts. It ends without a finding where
 * a service fails, no store is in reach, or it is no longer wanted.
 */
export async function findOpenStore(
  dispatch: Dispatch,
  point: Point,
  isWanted: () => boolean,
): Promise<Finding | undefined> {
  const found = await answerTo<FoundPlace>(
    dispatch,
    getCurrentAddress({ ...getGoogleApiConfig(), ...point, directResponse: true }),
  );
  if (!found.ok || !isWanted()) return undefined;
  const tenant = currentState().tenantReducer;
  const place = placeOfPhone(found.response, point, tenant);

  const limits = tenant.storeSearch;
  const { stores: all, isWhole } = await gatherStores(dispatch, tenant, point, isWanted);
  if (all.length === 0) return isWhole ? { place, ending: { kind: 'none' } } : undefined;

  for (const attempt of attemptsOf(selectAutodetectDistance(currentState()), limits, point)) {
    if (!isWanted()) return undefined;
    const isByRoad = attempt.orderType === 'delivery';
    let stores = candidatesOf(all, point, attempt, limits);
    if (isByRoad && stores.length > 0)
      ({ stores } = await measureStores(dispatch, tenant, point, stores));
    if (stores.length === 0) continue;

    const entries = await askStatus(dispatch, stores, attempt.services);
    if (!entries) return undefined;
    const store = openStoreOf(isByRoad ? delivering(entries, limits) : entries, attempt);
    if (store) return { place, ending: { kind: 'store', store, attempt: attempt.number } };
    const farthest = entries.at(-1);
    if (attempt.number === 3 && farthest && isWhole)
      return { place, ending: { kind: 'allClosed', farthest } };
  }
  return undefined;
}
