/*
 * Wires the account part of the store: three slice reducers, each wrapped in leavingWithMember,
 * and the watchers that tie a slice's actions to sagas. A dispatched action goes to the saga named
 * beside it. The plain and the V2 subscriptions have separate slices, actions and sagas, so
 * fetching one does not start the other's saga.
 */
import { defineSubsystem, latest } from '@/store/subsystem';

import * as sagas from './sagas';
import { leavingWithMember, plainSubscriptions, preferences, subscriptions } from './slices';

export const accountSubsystem = defineSubsystem({
  name: 'account',
  slices: {
    brazeSubscriptionReducer: leavingWithMember(plainSubscriptions.reducer),
    brazeSubscriptionReducerV2: leavingWithMember(subscriptions.reducer),
    commPreferencesReducer: leavingWithMember(preferences.reducer),
  },
  watchers: [
    latest(
      'brazeSubscriptionsSaga',
      plainSubscriptions.actions.fetch,
      sagas.fetchBrazeSubscriptions,
    ),
    latest(
      'brazeSubscriptionsSagaV2',
      subscriptions.actions.fetch,
      sagas.fetchBrazeSubscriptionsV2,
    ),
    latest('fetchCommPreferencesSaga', preferences.actions.fetch, sagas.fetchPreferences),
    latest('updateCommPreferencesSaga', preferences.actions.update, sagas.updatePreferences),
    latest(
      'fetchMaskedCustomerIdSaga',
      preferences.actions.fetchMaskedCustomerId,
      sagas.fetchMaskedCustomerId,
    ),
  ],
});
