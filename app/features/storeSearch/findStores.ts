import type { Dispatch } from 'redux';

import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import {
  firstOfEach,
  getBulkStoreStatus,
  getDistanceGoogleApi,
  getNearbyStores,
  getStoreId,
  getStores,
  isServing,
  resetStores,
  setGeoHashCount,
  statusRequestFor,
} from '@/features/stores';
import type { DeliveryAddress, Point } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { answerTo, type Outcome } from '@/store/answerTo';
import { getGoogleApiConfig } from '@/utils/places/addressTexts';
import { calculateDistance, calculateGH } from '@/utils/places/geoToSearch';

import { isSchedulable } from './rules/card';
import {
  chooseStores,
  delivers,
  type Found,
  getNoOfStores,
  listable,
  noStoreError,
  withinDrive,
} from './rules/eligibility';

export interface StoreQuestion {
  point: Point;
  orderType: string;
  deliveryAddress?: DeliveryAddress;
  /** Whether a store has the food when it is wanted; by default now. */
  suits?: (store: StoreRecord) => boolean;
}

interface Gathered {
  stores: StoreRecord[];
  /** Every request was answered. Otherwise an empty list does not prove that no store is there. */
  isWhole: boolean;
}

const joined = (answers: Outcome<StoreRecord[]>[]): Gathered => ({
  stores: answers.flatMap((answer) => (answer.ok ? answer.response : [])),
  isWhole: answers.every(({ ok }) => ok),
});

const UNKNOWN: Found = { error: 'somethingWentWrongMessage' };

/** The stores of the cells around a point. */
export async function gatherStores(
  dispatch: Dispatch,
  { storeSearch }: TenantRecord,
  { lat, lng }: Point,
  isWanted: () => boolean,
): Promise<Gathered> {
  const cells = calculateGH({
    lat,
    lon: lng,
    distanceFromCurrentLoc: (storeSearch.boundingBoxSizeMeters || 10_000) / 1000,
    geoHashPrecision: storeSearch.geohashprecision,
    callApi: false,
  });
  dispatch(resetStores());
  dispatch(setGeoHashCount(cells.length));
  const ask = (cell: string) => answerTo<StoreRecord[]>(dispatch, getNearbyStores(cell));
  let answers = await Promise.all(cells.map(ask));
  // Cells that failed are asked once more: the list would look complete without their stores, which may
  // be the nearest.
  if (answers.some(({ ok }) => ok) && isWanted()) {
    answers = await Promise.all(
      answers.map((answer, index) => (answer.ok ? answer : ask(cells[index]))),
    );
  }
  const { stores, isWhole } = joined(answers);
  return { stores: firstOfEach(stores, getStoreId), isWhole };
}

/** The stores with their road distance and drive time; those that could not be measured are left out. */
export async function measureStores(
  dispatch: Dispatch,
  { useAfriGis, storeSearch }: TenantRecord,
  { lat, lng }: Point,
  stores: StoreRecord[],
): Promise<Gathered> {
  const { originCoords, storesSets, destinationsCoordsList } = calculateDistance({
    origin: { lat, lon: lng },
    stores,
  });
  const requests = useAfriGis
    ? [{ origin: originCoords, destination: destinationsCoordsList.join('|'), store: stores }]
    : storesSets.map((store, index) => ({
        origin: destinationsCoordsList[index],
        destination: originCoords,
        store,
      }));
  const shared = {
    googleConfig: getGoogleApiConfig(),
    distanceMetrics: storeSearch.distanceMetrics,
  };
  const answers = await Promise.all(
    requests.map((request) =>
      answerTo<StoreRecord[]>(dispatch, getDistanceGoogleApi({ ...request, ...shared })),
    ),
  );
  return joined(answers);
}

/** Which of these stores can take the order, by their roads and their status. */
async function askStores(
  dispatch: Dispatch,
  tenant: TenantRecord,
  nearest: StoreRecord[],
  { point, orderType, deliveryAddress }: StoreQuestion,
  isWanted: () => boolean,
): Promise<Found> {
  let none: Found = { error: noStoreError(orderType, tenant) };
  let store = nearest;
  const isByRoad = tenant.useAfriGis || tenant.storeSearch.shouldCallGoogleDistanceApi;
  if (orderType === sharedConstants.delivery && isByRoad) {
    const measured = await measureStores(dispatch, tenant, point, store);
    if (!measured.isWhole) none = UNKNOWN;
    store = withinDrive(measured.stores, tenant);
  } else if (tenant.useAfriGis) {
    // Nothing waits for this: the cards read the distance from the slice once it is there.
    void measureStores(dispatch, tenant, point, store);
  }
  if (store.length === 0 || !isWanted()) return none;

  const dropoff = { deliveryAddress, geometry: { location: point } };
  const data = store.map((each) => statusRequestFor(getStoreId(each), orderType, dropoff));
  const { tenantId } = tenant;
  const status = await answerTo<StoreRecord[]>(
    dispatch,
    getBulkStoreStatus({ data, store, tenantId, tellsFailure: true, isQuiet: true }),
  );
  if (!status.ok) return UNKNOWN;
  const stores = listable(status.response, orderType, tenant);
  return stores.length > 0 ? { stores } : none;
}

/**
 * The nearest stores that can take the order. Where none of them delivers in time, because they have closed
 * or their riders don't come so far, all others in reach are asked at once. Those that do come first.
 */
async function servingStores(
  dispatch: Dispatch,
  tenant: TenantRecord,
  allStores: StoreRecord[],
  question: StoreQuestion,
  isWanted: () => boolean,
): Promise<Found> {
  const { point, orderType, suits = isServing } = question;
  if (!isWanted()) return { error: noStoreError(orderType, tenant) };
  const nearest = chooseStores(allStores, point, orderType, tenant);
  if (nearest.error) return nearest;
  const delivering = ({ stores = [] }: Found) => stores.filter((store) => delivers(store, tenant));
  const first = await askStores(dispatch, tenant, nearest.stores, question, isWanted);
  const isEnough =
    orderType !== sharedConstants.delivery || delivering(first).some(suits) || first === UNKNOWN;
  if (isEnough || !isWanted()) return first;

  const asked = nearest.stores.map(getStoreId);
  const others = allStores.filter((store) => !asked.includes(getStoreId(store)));
  const next = chooseStores(others, point, orderType, tenant, others.length);
  if (next.error) return first;
  const second = await askStores(dispatch, tenant, next.stores, question, isWanted);
  const suiting = delivering(second).filter(suits);
  const forLater = delivering(first);
  // Food for later comes from the nearest store, also if the others have not answered.
  if (suiting.length === 0 && forLater.length > 0) return first;
  if (second === UNKNOWN) return second;
  const alsoLater = isSchedulable(orderType, tenant) ? forLater : [];
  const stores = suiting.length > 0 ? [...suiting, ...alsoLater] : delivering(second);
  const most = getNoOfStores(orderType, tenant);
  return stores.length > 0 ? { stores: stores.slice(0, most) } : first;
}

/**
 * The stores that serve a point, with their status, or why there are none. It always ends. Only one
 * search may run at a time: before another starts, `isWanted` of the first must give false, and the
 * caller ignores its answer.
 */
export async function findStores(
  dispatch: Dispatch,
  tenant: TenantRecord,
  question: StoreQuestion,
  isWanted: () => boolean = () => true,
): Promise<Found> {
  dispatch(getStores(true));
  const { stores, isWhole } = await gatherStores(dispatch, tenant, question.point, isWanted);
  const found = await servingStores(dispatch, tenant, stores, question, isWanted);
  if (isWanted()) dispatch(getStores(false));
  if (found.error) return isWhole ? found : UNKNOWN;
  return { stores: found.stores.slice(0, tenant.storeSearch.numOfStoresToShow) };
}
