import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { sharedConstants } from '@/config/sharedConstants';
import type { StoreDetails, StoreRecord, StoreStatus } from '@/records/store';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { straightLineDistance } from '@/utils/places/geohash';

import { getBulkStoreStatus, getRestaurantDetails } from '../actions';
import type { StoreDetailsParams } from '../links';
import { getStoreName } from '../rules/storePage';
import { isSameStore } from '../rules/storeRecords';

/** Everything about the store that is asked for by its name. */
function useDetails({ storeName, postCode }: StoreDetailsParams, tenantId: string) {
  const dispatch = useDispatch();
  const load = () => {
    dispatch(getRestaurantDetails({ tenantId, storeName: getStoreName(storeName), postCode }));
  };
  // Before anything is painted: the slice still holds the store seen before.
  useLayoutEffect(load, [dispatch, tenantId, storeName, postCode]);

  return {
    details: useSelector(
      ({ storesReducer }: RootState) => storesReducer.selectedRestaurantDetailsDL,
    ),
    isLoading: useSelector(
      ({ storesReducer }: RootState) => storesReducer.isRestaurantDetailsLoading,
    ),
    hasFailed: useSelector(
      ({ storesReducer }: RootState) => storesReducer.selectedRestaurantDetailsDLError,
    ),
    load,
  };
}

/** The status of a store that was opened by a link, which brings none along. */
function useLinkedStatus(storeId: string, tenantId: string) {
  const dispatch = useDispatch();
  const { ask } = useLastAnswer();
  /** A second link may have opened the page of another store meanwhile. */
  const [answered, setAnswered] = useState<{ storeId: string; status?: StoreStatus }>();
  const known = answered?.storeId === storeId ? answered : undefined;
  const load = () => {
    if (!storeId) return;
    dispatch(
      getBulkStoreStatus(
        {
          data: [{ storeId, channel: 'app', service: 'pickup' }],
          tenantId,
          directResponse: true,
          isQuiet: true,
        },
        ask()((answer: unknown) => {
          const entries = Array.isArray(answer) ? (answer as StoreStatus[]) : [];
          setAnswered({
            storeId,
            status: entries.find((entry) => isSameStore(entry, { storeId })),
          });
        }),
      ),
    );
  };
  const loadLinked = useEffectEvent(load);
  useEffect(() => void loadLinked(), [storeId, tenantId]);
  return {
    status: known?.status,
    hasFailed: known !== undefined && !known.status,
    retry: () => {
      setAnswered(undefined);
      load();
    },
  };
}

/** Where the order in hand is to be delivered; undefined for other orders. */
const selectDropOff = ({ storesReducer }: RootState) =>
  storesReducer.disposition === sharedConstants.delivery
    ? storesReducer.geolocationResult[0]?.geometry?.location
    : undefined;

/** How far a store is from there, for a store opened by a link: a card brings its distance along. */
function useDistance({ location }: StoreDetails): number | undefined {
  const dropOff = useSelector(selectDropOff);
  return dropOff && location
    ? straightLineDistance({ latitude: dropOff.lat, longitude: dropOff.lng }, location)
    : undefined;
}

export interface StorePage {
  /** All that is known of the store so far. */
  store: StoreRecord & StoreDetails;
  /** There is enough of it to draw the page. */
  isKnown: boolean;
  isDeepLink: boolean;
  isLoading: boolean;
  hasFailed: boolean;
  /** The page came from a link, and whether the store is open could not be had. */
  hasStatusFailed: boolean;
  retry: () => void;
}

/** The store of the page: what its card knew at once, the rest as it comes in. */
export function useStoreDetails(params: StoreDetailsParams): StorePage {
  const tenantId = useTenantValue('tenantId', '');
  const linkedId = params.storeId ? String(params.storeId) : '';
  const { details, isLoading, hasFailed, load } = useDetails(params, tenantId);
  const linked = useLinkedStatus(linkedId, tenantId);
  const distance = useDistance(details);

  const store = linkedId
    ? {
        ...details,
        storeId: linkedId,
        summary: linked.status?.summary,
        service: sharedConstants.pickup,
        distance,
      }
    : { ...params.data, ...details };
  return {
    store,
    isKnown: Boolean(params.data ?? details.id),
    isDeepLink: linkedId !== '',
    isLoading,
    hasFailed,
    hasStatusFailed: linked.hasFailed,
    retry: () => {
      if (hasFailed) load();
      if (linked.hasFailed) linked.retry();
    },
  };
}
