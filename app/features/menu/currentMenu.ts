import { currentState } from '@/domain/selectors';
import { store } from '@/store/handle';
import { selectDisposition, selectLookedAt, selectStore } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { until } from '@/store/until';
import { getExclusionPayload } from '@/utils/time/requestedTime';

import { fetchMenuAction, type MenuPayload } from './actions';
import { selectOrderFulfillment } from './orderSelectors';

/** The store whose menu is shown. */
const shownStore = (state: RootState) => selectLookedAt(state)?.store ?? selectStore(state);

/** The shown store's menu, or the country's while there is no store. */
export const menuPayloadOf = (state: RootState): Required<MenuPayload> => ({
  tenantId: state.tenantReducer.tenantId,
  catalogName:
    shownStore(state)?.summary?.menu?.catalogs?.[0] ?? state.tenantReducer.genericMenuName ?? '',
});

/**
 * The action that fetches the menu for the order in hand: for its store, its type and its time. The
 * menu of a store that is only looked at is that of the present time.
 */
export function fetchCurrentMenu(onSuccess?: (() => unknown) | null, state = currentState()) {
  const { id, storeId, summary } = shownStore(state) ?? {};
  const looked = selectLookedAt(state);
  const exclusions = getExclusionPayload(
    id || storeId || '',
    looked?.orderType ?? selectDisposition(state),
    summary?.timeZoneIANA,
    looked ? undefined : selectOrderFulfillment(state),
  );
  return fetchMenuAction(menuPayloadOf(state), exclusions, onSuccess);
}

/**
 * Fetches that menu and says whether it came. Screens fetch it too as they open, and the newest fetch
 * ends the others: the answer is then that of the newest.
 *
 * @param hasOwnNotice the caller tells of a missing menu itself, so the error pop-up stays away
 */
export async function loadCurrentMenu({ hasOwnNotice = false } = {}): Promise<boolean> {
  if (!store) return false;
  store.dispatch({ ...fetchCurrentMenu(), hasOwnNotice });
  const { menuReducer } = await until((state) => !state.menuReducer.isLoading);
  return menuReducer.isFetchResponseLoaded;
}
