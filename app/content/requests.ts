import type { Action } from 'redux';
import { call, put } from 'redux-saga/effects';

import { appendLocaleInCMSRequest } from '@/api/cmsQuery';
import type { CmsEntries } from '@/records/cms';
import { notifySuccess } from '@/store/callbacks';
import { latest } from '@/store/subsystem';

import type { CmsClient, CmsQuery, CmsUser } from './entries';

/** Requests use different names for the client and the query. */
interface Payload {
  object?: CmsClient;
  cmsClient?: CmsClient;
  contentful?: CmsClient;
  contentFull?: CmsQuery;
  query?: CmsQuery;
  userParams?: CmsUser;
}

type RequestAction = Action<string> & { payload: Payload };

/** One request to the CMS: the actions around it, what is kept of the answer, and where. */
export interface CmsRequest<State> {
  watcher: string;
  request: string;
  success: string;
  failure: string;
  /** What the slice keeps. Throws when the answer lacks what screens cannot do without. */
  keep: (entries: CmsEntries, payload: Payload) => unknown;
  field: keyof State;
  /** The flag that is up while the request runs. */
  loading?: keyof State;
  /** Asked for without the customer's language. */
  isInDefaultLocale?: boolean;
}

/** The worker of every request; when it throws, its watcher puts the failure. */
function* fetchEntries<State>(
  { success, keep, isInDefaultLocale }: CmsRequest<State>,
  action: RequestAction,
): Generator<unknown, void, CmsEntries | undefined> {
  const { payload } = action;
  const client = payload.object ?? payload.cmsClient ?? payload.contentful;
  if (!client) throw new Error(`${action.type} came without a CMS client`);

  const asked = payload.contentFull ?? payload.query ?? {};
  const query = isInDefaultLocale ? asked : appendLocaleInCMSRequest(asked);
  const entries = yield call([client, client.getEntries], query);
  if (!entries) throw new Error(`The CMS gave no answer to ${action.type}`);
  const response = keep(entries, payload);
  yield put({ type: success, response });
  notifySuccess(action, response);
}

export const watchersOf = <State>(requests: CmsRequest<State>[]) =>
  requests.map((row) =>
    latest(row.watcher, row.request, (action: RequestAction) => fetchEntries(row, action), {
      failure: row.failure,
    }),
  );

/** The slice that its requests fill. A request that fails leaves the content that is there. */
export const reducerOf =
  <State extends { error: boolean }>(initialState: State, requests: CmsRequest<State>[]) =>
  (state: State = initialState, action: Action<string> & { response?: unknown }): State => {
    for (const { request, success, failure, field, loading } of requests) {
      const loadingIs = (isLoading: boolean) => (loading ? { [loading]: isLoading } : {});
      if (action.type === request && loading) return { ...state, ...loadingIs(true) };
      if (action.type === success) {
        return { ...state, [field]: action.response, error: false, ...loadingIs(false) };
      }
      if (action.type === failure) return { ...state, error: true, ...loadingIs(false) };
    }
    return state;
  };
