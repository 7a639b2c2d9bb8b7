import { useEffect, useState } from 'react';

import type { StoreRecord } from '@/records/store';
import { useTenantValue } from '@/store/tenant';

import { storeClock } from './rules/storeClock';
import { getStoreState, type StoreState } from './rules/storeState';

const MINUTE = 60_000;

/** The present time, to the minute: whoever reads it is drawn anew as time passes. */
function useMinute(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return now;
}

/** Whether a store is open and what to say about it; undefined while its status is not known. */
export function useStoreState(store: StoreRecord): StoreState | undefined {
  const now = useMinute();
  const showUntil = useTenantValue('componentOptions.app.storeSearch.showStoreOpenStatus', false);
  return getStoreState(store, storeClock(store.summary?.timeZoneIANA, now), showUntil);
}
