import type { Changes } from '@/store/reducerFrom';

import type { StoresState } from './state';

/** An action that brings what a request was answered. */
export interface Answered<Response> {
  response: Response;
}

type FlagsOf = {
  [Field in keyof StoresState]: StoresState[Field] extends boolean | undefined ? Field : never;
}[keyof StoresState];

interface RequestRow {
  /** The three actions: a request, its success and its failure. */
  actions: [request: string, success: string, failure: string];
  loading: NonNullable<FlagsOf>;
  error: NonNullable<FlagsOf>;
  /** Where the answer goes. */
  field: keyof StoresState;
  /** What the action calls it; `response` if not said. */
  from?: 'payload';
}

/** The changes around a request that keeps its answer: loading, answered, failed. */
export const changesOfRequest = ({
  actions: [request, success, failure],
  loading,
  error,
  field,
  from,
}: RequestRow): Changes<StoresState> => ({
  [request]: () => ({ [loading]: true, [error]: false }),
  [success]: (_: StoresState, action: { response?: unknown; payload?: unknown }) => ({
    [field]: action[from ?? 'response'],
    [error]: false,
    [loading]: false,
  }),
  [failure]: () => ({ [loading]: false, [error]: true }),
});
