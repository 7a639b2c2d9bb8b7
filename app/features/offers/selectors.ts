import { createSelector } from '@reduxjs/toolkit';

import type { CmsEntry } from '@/records/cms';
import { selectBasket, selectMarket } from '@/store/selectors';
import type { RootState } from '@/store/types';

/* What the offers read of slices that belong to others. */

/** The deals that the basket holds, whether their conditions are met or not. */
export const selectHeldCodes = createSelector(
  (state: RootState) => selectBasket(state)?.discountLines,
  (lines = []) => lines.map(({ couponCode }) => couponCode ?? ''),
);

const NO_ENTRIES: CmsEntry[] = [];

export const selectHomeEntries = (state: RootState): CmsEntry[] =>
  state.contentReducer.response?.homeContentfulResp ?? NO_ENTRIES;

export const selectMinimumAge = (state: RootState): number =>
  selectMarket(state).minAgeRequirement ?? 18;
