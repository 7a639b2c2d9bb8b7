/*
 * Fetches one small CMS page and merges the answer into the content already held. The key from
 * `keyOf` decides whether the answer joins the other pages or replaces them. An error thrown on
 * the way ends in `fetchFailed` with its message.
 */
import { call, put, select } from 'redux-saga/effects';

import { appendLocaleInCMSRequest } from '@/api/cmsQuery';
import type { CmsEntries } from '@/records/cms';
import { latest } from '@/store/subsystem';

import { keyOf } from './keys';
import {
  contentfulActions,
  type FetchPayload,
  fetchType,
  type KeyedContent,
  selectContentfulResponse,
} from './slice';

function* fetchContent({ payload }: { type: string; payload: FetchPayload }) {
  const { contentful, query } = payload;
  if (!contentful) throw new Error('The CMS was asked without a client');
  const held: KeyedContent = yield select(selectContentfulResponse);
  // Undefined for an unlisted title; the answer then becomes the whole response.
  const key = keyOf(query);
  const entries: CmsEntries = yield call(
    [contentful, contentful.getEntries],
    appendLocaleInCMSRequest(query) as object,
  );
  yield put(contentfulActions.fetchSuccess(key ? { ...held, [key]: entries } : entries));
}

export const contentfulSaga = latest('contentfulSaga', fetchType, fetchContent, {
  failure: (error) => contentfulActions.fetchFailed((error as Error).message),
});
