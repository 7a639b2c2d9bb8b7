import type { StoreRecord } from '@/records/store';
import type { RootState } from '@/store/types';

import { getStoreId } from './rules/storeRecords';

/* What this feature reads of slices that belong to others; any of it may be missing. */

export const selectIsFavourite =
  (store: StoreRecord) =>
  ({ profileReducer }: RootState): boolean =>
    profileReducer.favouriteStores?.some(({ storeBasic }) => storeBasic.id === getStoreId(store)) ??
    false;
