import type { RootState } from '@/store/types';

/** What flexible pages read of slices that belong to features; any of it may be missing. */

export const selectIsMenuLoading = (state: RootState): boolean =>
  state.menuReducer?.isLoading ?? false;

export const selectIsContentLoading = (state: RootState): boolean =>
  state.contentReducer?.isContentfulLoading ?? false;
