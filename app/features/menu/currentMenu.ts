import { currentState } from '@/domain/surroundings';
import { store } from '@/store/handle';
import { selectDisposition, selectStore, selectStoreZone } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getExclusionPayload } from '@/utils/time/requestedTime';

import { fetchMenuAction, type MenuPayload } from './actions';
import { selectOrderFulfillment } from './surroundings';

/** The chosen store's menu, or the country's while there is none. */
export const menuPayloadOf = (state: RootState): Required<MenuPayload> => ({
  tenantId: state.tenantReducer.tenantId,
  catalogName:
    selectStore(state)?.summary?.menu?.catalogs?.[0] ?? state.tenantReducer.genericMenuName ?? '',
});

/** The action that fetches the menu for the order in hand: its store, its type and its time. */
export function fetchCurrentMenu(onSuccess?: (() => unknown) | null, state = currentState()) {
  const { id, storeId } = selectStore(state) ?? {};
  const exclusions = getExclusionPayload(
    id || storeId || '',
    selectDisposition(state),
    selectStoreZone(state),
    selectOrderFulfillment(state),
  );
  return fetchMenuAction(menuPayloadOf(state), exclusions, onSuccess);
}

/**
 * Fetches that menu and says whether it came. Screens fetch it too as they open, and the newest fetch
 * ends the others: the answer is then that of the newest.
 *
 * @param hasOwnNotice the caller tells of a missing menu itself, so the error pop-up stays away
 */
export function loadCurrentMenu({ hasOwnNotice = false } = {}): Promise<boolean> {
  return new Promise((resolve) => {
    if (!store) return resolve(false);
    store.dispatch({ ...fetchCurrentMenu(), hasOwnNotice });
    const look = () => {
      const { isLoading, isFetchResponseLoaded } = currentState().menuReducer;
      if (isLoading) return;
      stop();
      resolve(isFetchResponseLoaded);
    };
    const stop = store.subscribe(look);
    look();
  });
}
