/*
 * Holds the request state for marketing subscriptions and communication preferences. The two
 * subscription slices come from a shared factory, while the preferences slice is written out
 * because it tracks reading and updating separately. The reducers only record progress and
 * results; they send nothing themselves. The wrapper at the end passes an undefined state on when
 * the customer info is reset, which makes the wrapped reducer start again from its initial state.
 */
import { createSlice, type PayloadAction, type Reducer } from '@reduxjs/toolkit';

import type { SubscriptionsReply } from '@/records/profile';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { createGenericSlice, type RequestState } from '@/store/genericSlice';

/**
 * `updating` is separate from `loading`, so that a running change can be told from a running read.
 */
interface PreferencesState extends RequestState<object> {
  updating: boolean;
}

/**
 * Adds these keys to the shared state type only. The reducers must be mounted under exactly these
 * names, or selectors will compile and find nothing.
 */
declare module '@/store/types' {
  interface RootState {
    brazeSubscriptionReducer: RequestState<object>;
    brazeSubscriptionReducerV2: RequestState<SubscriptionsReply>;
    commPreferencesReducer: PreferencesState;
  }
}

/**
 * The response starts as an empty object, so its fields can be read before any answer has come.
 */
const idle = { loading: false, error: false, response: {} };

export const subscriptions = createGenericSlice<RequestState<SubscriptionsReply>>(
  'BrazeSubscriptionV2',
  idle,
);

/** The older request, which knows no groups. */
export const plainSubscriptions = createGenericSlice<RequestState<object>>(
  'BrazeSubscription',
  idle,
);

interface Asked {
  params: { customerId: string; src: string; smsSubscriptionGroupId: string };
}
type Stored = PayloadAction<{ data: object }>;
type Failed = PayloadAction<{ message?: string }>;

const noPreferences: PreferencesState = { ...idle, updating: false };

export const preferences = createSlice({
  name: 'CommPreferencesSlice',
  initialState: noPreferences,
  reducers: {
    // The reducer ignores the payload, which is typed for whoever handles the action. The earlier
    // response stays in place while loading.
    fetch: (state, _: PayloadAction<Asked>) => ({ ...state, loading: true }),
    fetchSuccess: (state, { payload }: Stored) => ({
      ...state,
      loading: false,
      response: payload.data,
    }),
    fetchFailed: (state, _: Failed) => ({ ...state, loading: false, error: true }),
    update: (state, _: PayloadAction<Asked & { data: object }>) => ({ ...state, updating: true }),
    updateSuccess: (state, { payload }: Stored) => ({
      ...state,
      updating: false,
      response: payload.data,
    }),
    // Keeps the response, so a failed change leaves the last known preferences in the state.
    updateFailed: (state, _: Failed) => ({ ...state, updating: false, error: true }),
    // Replaces the whole state, so flags, error and response go together.
    resetReducer: () => noPreferences,
    // Shares `loading` with `fetch`. No action here ends it alone: `fetchSuccess`, `fetchFailed`
    // or `resetReducer` does.
    fetchMaskedCustomerId: (state, _: PayloadAction<{ customerId: string; appKey?: string }>) => ({
      ...state,
      loading: true,
    }),
  },
});

/** The next person on this phone must not see what the last one subscribed to. */
export const leavingWithMember =
  <State>(reducer: Reducer<State>): Reducer<State> =>
  (state, action) =>
    reducer(action.type === RESET_CUSTOMER_INFO ? undefined : state, action);
