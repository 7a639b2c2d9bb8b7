/*
 * Describes five calls to the server for `apiWorker`: how a store action becomes a query or body,
 * which answers count as a success, and which action carries the result back to the slices. The
 * two subscription calls report to slices of their own, the other three to `preferences`.
 */
import endpointCatalogue from '@/api/endpoints';
import { type Answer, apiWorker } from '@/api/worker';
import type { SubscriptionsReply } from '@/records/profile';

import { plainSubscriptions, preferences, subscriptions } from './slices';

const PREFERENCES_UPDATE_FAILED = 'Could not update the communication preferences';

const isTaken = ({ status }: Answer) => [200, 201, 202].includes(status);
/**
 * A status alone is not enough for a fetch: a null response counts as a failure too.
 */
const isGood = (answer: Answer) => isTaken(answer) && answer.response !== null;

const messageOf = ({ response }: Answer) => (response as { message?: string } | null)?.message;

const noHeaders = () => null;

type Fetch = ReturnType<typeof subscriptions.actions.fetch>;
type PreferencesAction<Name extends keyof typeof preferences.actions> = ReturnType<
  (typeof preferences.actions)[Name]
>;

export const fetchBrazeSubscriptionsV2 = apiWorker<Fetch, SubscriptionsReply>({
  endpoint: endpointCatalogue.brazeSubscriptionsV2,
  query: ({ payload }) => payload,
  headers: noHeaders,
  handles: 'all',
  // An answer without `subscriptions` fails here, so the slice is not given a reply that says
  // nothing about them.
  succeeds: (answer) => isGood(answer) && Boolean(answer.response?.subscriptions),
  success: (reply) => subscriptions.actions.fetchSuccess(reply),
  failure: (answer) => subscriptions.actions.fetchFailed(messageOf(answer)),
});

export const fetchBrazeSubscriptions = apiWorker<Fetch, object>({
  endpoint: endpointCatalogue.brazeSubscriptions,
  headers: noHeaders,
  body: ({ payload }) => payload,
  succeeds: isGood,
  success: (reply) => plainSubscriptions.actions.fetchSuccess(reply),
  failure: (answer) => plainSubscriptions.actions.fetchFailed(messageOf(answer)),
});

const notFetched = (answer: Answer) =>
  preferences.actions.fetchFailed({ message: messageOf(answer) });

export const fetchPreferences = apiWorker<PreferencesAction<'fetch'>, object>({
  endpoint: endpointCatalogue.fetchCommPreferences,
  query: ({ payload }) => payload.params,
  headers: noHeaders,
  succeeds: isGood,
  success: (data) => preferences.actions.fetchSuccess({ data }),
  failure: notFetched,
});

export const updatePreferences = apiWorker<PreferencesAction<'update'>>({
  endpoint: endpointCatalogue.updateCommPreferences,
  query: ({ payload }) => payload.params,
  headers: noHeaders,
  body: ({ payload }) => payload.data,
  // Looser than `isGood`: a null response passes, and only a literal false turns a good status
  // into a failure.
  succeeds: (answer) => isTaken(answer) && answer.response !== false,
  // The reply is ignored; the data that was sent is what the store receives.
  success: (_, { payload }) => preferences.actions.updateSuccess({ data: payload.data }),
  failure: (answer) =>
    preferences.actions.updateFailed({ message: messageOf(answer) ?? PREFERENCES_UPDATE_FAILED }),
});

export const fetchMaskedCustomerId = apiWorker<
  PreferencesAction<'fetchMaskedCustomerId'>,
  { id?: string }
>({
  endpoint: endpointCatalogue.maskedCustomerId,
  query: ({ payload }) => ({ customerId: payload.customerId }),
  headers: ({ payload }) => ({ 'x-api-key': payload.appKey }),
  succeeds: (answer) => isGood(answer) && Boolean(answer.response?.id),
  // No action follows a success: the id is handed over through `reply`, while a failure is still
  // reported to the `preferences` slice.
  success: () => [],
  failure: notFetched,
  reply: ({ id }) => id,
});
