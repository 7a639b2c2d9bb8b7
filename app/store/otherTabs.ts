import { followLeadingTab } from '@/platform/otherTabs';
import { TAKE_OVER_STATE } from '@/store/actionTypes';
import { newerSlice, STORED_ROOT } from '@/store/persistence';
import type { SliceKey } from '@/store/sliceKeys';
import type { AppStore, RootState } from '@/store/types';

/** Who the customer is, and what they order. What a tab shows is its own business. */
const shared: SliceKey[] = [
  'authReducer',
  'cartReducer',
  'storesReducer',
  'placesAutocompleteReducer',
  'profileReducer',
];

const parse = (text?: string): unknown => (text === undefined ? undefined : JSON.parse(text));

/** What is newer in the slices that another tab has stored; nothing while it is between two sessions. */
function newerSlices(state: RootState, text: string): Partial<RootState> {
  const stored = JSON.parse(text) as Partial<Record<SliceKey, string>>;
  const session = parse(stored.authReducer) as Partial<RootState['authReducer']> | undefined;
  if (!session?.response?.accessToken) return {};
  const { userStatus } = parse(stored.appStateReducer) as RootState['appStateReducer'];
  const newer = shared
    .map((key) => [key, newerSlice(key, state[key], parse(stored[key]))] as const)
    .filter(([key, slice]) => slice !== state[key]);
  const isSameStatus =
    JSON.stringify(userStatus) === JSON.stringify(state.appStateReducer.userStatus);
  return {
    ...Object.fromEntries(newer),
    ...(!isSameStatus && { appStateReducer: { ...state.appStateReducer, userStatus } }),
  };
}

/**
 * Keeps this tab with the one that the customer uses: each stores all slices, and would undo what the
 * other has done.
 */
export function followOtherTabs(store: AppStore, onChange: () => void): void {
  followLeadingTab(STORED_ROOT, (text) => {
    const slices = newerSlices(store.getState(), text);
    if (Object.keys(slices).length === 0) return;
    store.dispatch({ type: TAKE_OVER_STATE, slices });
    onChange();
  });
}
