import { selectIsLocalized, selectStore } from '@/domain/state';
import type { RootState } from '@/store/types';

/** What flexible pages read of slices that belong to features; any of it may be missing. */

export { selectIsLocalized };

export const selectIsLoggedIn = (state: RootState): boolean =>
  state.appStateReducer?.userStatus?.loggedIn ?? false;

export const selectStoreId = (state: RootState): string => {
  const { id, storeId } = (selectStore(state) ?? {}) as { id?: string; storeId?: string };
  return id ?? storeId ?? '';
};

/** The order type in force. */
export const selectDisposition = (state: RootState): string =>
  (state.storesReducer as { disposition?: string } | undefined)?.disposition ?? '';

export const selectIsMenuLoading = (state: RootState): boolean =>
  (state.menuReducer as { isLoading?: boolean } | undefined)?.isLoading ?? false;

export const selectIsContentLoading = (state: RootState): boolean =>
  state.contentReducer?.isContentfulLoading ?? false;
