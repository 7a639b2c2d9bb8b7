/*
 * A table of loose values under keys that the callers choose, filled and emptied through two
 * actions.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { RootState } from '@/store/types';

interface KeyValueState {
  pwaStorageState: Record<string, unknown>;
}

declare module '@/store/types' {
  interface RootState {
    pwaStoragsReducer: KeyValueState;
  }
}

const sliceName = 'pwaStorageSlice';

const initialState: KeyValueState = { pwaStorageState: {} };

const pwaStorageSlice = createSlice({
  name: sliceName,
  initialState,
  reducers: {
    setPWAstorage: (state, { payload }: PayloadAction<{ key: string; value: unknown }>) => {
      // Immer turns this write into a new state; a second value under the same key replaces the
      // first.
      state.pwaStorageState[payload.key] = payload.value;
    },
    resetPWAstorage: (state, { payload }: PayloadAction<{ key: string }>) => {
      // The key stays with null, so a reader can tell a reset value from one never set, which is
      // undefined.
      state.pwaStorageState[payload.key] = null;
    },
  },
});

export const { setPWAstorage, resetPWAstorage } = pwaStorageSlice.actions;

/** @public */
export const getPWAstorage = (
  state: Partial<RootState>,
): KeyValueState['pwaStorageState'] | undefined => state.pwaStoragsReducer?.pwaStorageState;

export default pwaStorageSlice.reducer;
