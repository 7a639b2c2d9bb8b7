import { createSlice, type Draft, type PayloadAction } from '@reduxjs/toolkit';

/** The least that a slice for one request holds. */
export interface RequestState<Response = unknown> {
  loading: boolean;
  error: boolean;
  response: Response;
}

/**
 * A slice for one request. A watcher waits for its `fetch`; the worker answers with `fetchSuccess`
 * or `fetchFailed`. An `error` stays through later successes until `resetReducer`.
 */
export function createGenericSlice<State extends RequestState>(name: string, initialState: State) {
  const write = (state: Draft<State>, changes: Partial<RequestState>) => {
    Object.assign(state, changes);
  };

  return createSlice({
    name,
    initialState,
    reducers: {
      fetch: (state, _action: PayloadAction<object | undefined>) => write(state, { loading: true }),
      fetchSuccess: (state, { payload }: PayloadAction<State['response']>) =>
        write(state, { loading: false, response: payload }),
      fetchFailed: (state, _action: PayloadAction<object | string | undefined>) =>
        write(state, { loading: false, error: true }),
      resetReducer: (state) => {
        const { loading, error, response } = initialState;
        write(state, { loading, error, response });
      },
    },
  });
}
