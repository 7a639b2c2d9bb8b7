/*
 * Loads the market configuration with the client that the action carries and reports the outcome
 * to the store. The worker takes the first entry of the answer, puts it with its id, and then
 * tells the caller. Without an answer it puts the error action and the callback is not reached.
 */
import { call, put } from 'redux-saga/effects';

import { appendLocaleInCMSRequest } from '@/api/cmsQuery';
import type { CMSManager } from '@/content/CMSManager';
import {
  GET_MORE_CONTENT,
  MORE_CONTENT_API_ERROR,
  MORE_CONTENT_API_SUCCESS,
} from '@/store/actionTypes';
import { notifySuccess } from '@/store/callbacks';

import type { MarketConfigEntry } from './slice';

interface Payload {
  /** The CMS client. */
  object: Pick<CMSManager['client'], 'getEntries'>;
  contentFull: Record<string, string>;
  successCallback?: () => void;
}

/** Asks for the market configuration. */
export const getContentCall = (payload: Payload) => ({ type: GET_MORE_CONTENT, payload });

interface Entries {
  items?: MarketConfigEntry[];
}

export function* contentCall(action: ReturnType<typeof getContentCall>) {
  const { object: client, contentFull: query } = action.payload;
  const answer: Entries | undefined = yield call(
    [client, client.getEntries],
    appendLocaleInCMSRequest(query),
  );
  if (!answer) {
    yield put({ type: MORE_CONTENT_API_ERROR });
    return;
  }
  const moreContent = answer.items?.[0];
  // An answer with no items still counts as a success, with a null id.
  const response = { rootSysId: moreContent?.sys?.id ?? null, moreContent };
  yield put({ type: MORE_CONTENT_API_SUCCESS, response });
  notifySuccess(action);
}
