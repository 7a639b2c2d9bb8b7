/*
 * Refreshes single CMS entries in place instead of loading whole pages. The action brings two
 * lists of ids with their positions, one request fetches them all, and the splice functions sort
 * the answer back to its lists. One success action then carries both results to the reducers.
 */
import { call, put, select } from 'redux-saga/effects';

import { appendLocaleInCMSRequest } from '@/api/cmsQuery';
import type { CmsEntries } from '@/records/cms';
import {
  CONTENTFUL_ENTRY,
  CONTENTFUL_ENTRY_FAILURE,
  CONTENTFUL_ENTRY_SUCCESS,
} from '@/store/actionTypes';
import type { UserStatus } from '@/store/appState';
import { latest } from '@/store/subsystem';
import type { RootState } from '@/store/types';

import type { CmsClient } from '../entries';
import type { HomeSyncList, MoreSyncList } from './changes';
import {
  determineContentfulDataForUserType,
  updatedHomeResponseForReplacing,
  updatedMoreResponseForReplacing,
} from './splice';

interface RefreshAction {
  type: typeof CONTENTFUL_ENTRY;
  homeSyncIds?: HomeSyncList;
  moreSyncIds?: MoreSyncList;
  contentClient: CmsClient;
}

/** Fetches the entries of both lists at once and puts them where the old ones stand. */
function* fetchContentEntry({ homeSyncIds, moreSyncIds, contentClient }: RefreshAction) {
  // A missing list counts as empty, so either side can be refreshed alone.
  const pairs = [...(homeSyncIds?.syncList ?? []), ...(moreSyncIds?.syncList ?? [])];
  if (pairs.length === 0) {
    yield put({ type: CONTENTFUL_ENTRY_FAILURE });
    return;
  }
  // Two changed slides can list the same carousel twice; the set asks for it once.
  const ids = [...new Set(pairs.map(({ id }) => id))];
  const query = appendLocaleInCMSRequest({ 'sys.id[in]': ids.join(','), include: '5' });
  const entries: CmsEntries | undefined = yield call(
    [contentClient, contentClient.getEntries],
    query as object,
  );
  if (!entries) return;

  let updatedHomeResponse = updatedHomeResponseForReplacing(entries, homeSyncIds);
  // Only a changed page depends on the user, since it has to choose its components anew.
  if (updatedHomeResponse.hasRootChange) {
    // Read now, because the user may have signed in during the request.
    const user: UserStatus = yield select((state: RootState) => state.appStateReducer.userStatus);
    updatedHomeResponse = determineContentfulDataForUserType(user, updatedHomeResponse);
  }
  const updatedMoreResponse = updatedMoreResponseForReplacing(entries, moreSyncIds);
  // A list that was empty gives an empty result, which replaces nothing in the stored content.
  yield put({ type: CONTENTFUL_ENTRY_SUCCESS, updatedHomeResponse, updatedMoreResponse });
}

export const fetchContentEntrySaga = latest(
  'fetchContentEntrySaga',
  CONTENTFUL_ENTRY,
  fetchContentEntry,
  { failure: CONTENTFUL_ENTRY_FAILURE },
);
