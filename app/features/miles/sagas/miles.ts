/*
 * Finds the member and loads the miles data that belongs to them. The look-up may create an
 * account on the way, and its success action carries the member whose uuid the reads need. Those
 * reads are built from short descriptions by one function, which checks the answer and names the
 * state field that the data is meant for. The past history also needs the start of the ranking
 * period, so the action that starts it has to bring the monthly ranking.
 */
import { put, select } from 'redux-saga/effects';

import endpoints, { type EndpointDescriptor } from '@/api/endpoints';
import { apiWorker, request } from '@/api/worker';
import type { LinkOutcome, MilesUser, MonthlyRanking } from '@/records/miles';
import * as types from '@/store/actionTypes';

import { monthsAgo, pastMonths, yearBefore } from '../rules/dates';
import { type MileageState, selectMileage } from '../slices/loyaltyMileageReducer';

const NOT_FOUND = 404;
const limit = 50;

interface Trigger {
  type: string;
  payload?: { userMiles?: MilesUser; uuid?: string; monthlyRankingData?: MonthlyRanking };
}

const createUserMilesCall = apiWorker<Trigger, LinkOutcome>({
  endpoint: endpoints.createUserMiles,
  headers: () => null,
  body: () => ({}),
  success: ({ success }) => ({
    type: types.CREATE_USER_MILES_SUCCESS,
    payload: { successCreateUserMiles: success === true },
  }),
  failure: types.CREATE_USER_MILES_ERROR,
});

/**
 * Tells apart a member, a service that answered without knowing one, and no usable answer. Only
 * the second may lead to a new account, so a 500 or a lost connection leaves isUnknown false.
 */
function* lookUp(action: Trigger) {
  const { status, response, isRefused } = yield* request<MilesUser>(
    { endpoint: endpoints.getUserInfoFromMiles, headers: null, handles: (s) => s === NOT_FOUND },
    action,
  );
  // No network is a 404 too, but one without a body.
  const hasAnswered = !isRefused && Boolean(response) && (status < 400 || status === NOT_FOUND);
  // A good status with no MilesUUID, such as an empty object, also counts as an unknown member.
  const member = hasAnswered && status < 400 && response?.MilesUUID ? response : undefined;
  return { member, isUnknown: hasAnswered && !member };
}

/** A member whom the service does not know gets an account, and is asked for once more. */
export function* getUserInfoFromMilesCall(action: Trigger) {
  const first = yield* lookUp(action);
  let userMiles = first.member;
  const before: MileageState = yield select(selectMileage);
  // Skipped when the state already says that an account was created, so a member who still cannot
  // be found does not get another.
  if (first.isUnknown && !before.successCreateUserMiles) {
    // The outcome of the creation is not looked at here: the second look-up decides. It is also
    // the last one, so a service that keeps answering 404 gets three requests and no loop.
    yield* createUserMilesCall(action);
    userMiles = (yield* lookUp(action)).member;
  }
  yield put(
    userMiles
      ? { type: types.GET_USER_INFO_FROM_MILES_SUCCESS, payload: { userMiles } }
      : { type: types.GET_USER_INFO_FROM_MILES_ERROR },
  );
}

/**
 * A uuid given outright wins over the member's; with neither it is empty.
 */
const uuidOf = ({ payload }: Trigger) => payload?.uuid ?? payload?.userMiles?.MilesUUID ?? '';

interface Read {
  endpoint: EndpointDescriptor;
  query: (action: Trigger) => object | undefined;
  /**
   * Has to contain _SUCCESS, because the failure type is made by replacing that part. Without it a
   * failure would send the success type.
   */
  success: string;
  field: keyof MileageState;
  isList?: boolean;
  /**
   * For use with isList, since the data is handed over as an array.
   */
  pick?: (list: unknown[]) => unknown;
}

/** These requests get their data in `pickedData`. An address that ends in a slash gets the member's uuid. */
const read = ({ endpoint, query, success, field, isList, pick }: Read) =>
  apiWorker<Trigger, { pickedData?: unknown }>({
    // Escaping keeps the uuid one part of the path: 'u/1' becomes u%2F1. The question mark goes at
    // the end of the address, and the query follows it, as in ?&toIssueDate=20250401.
    endpoint: (action) =>
      endpoint.url.endsWith('/')
        ? { ...endpoint, url: `${endpoint.url}${encodeURIComponent(uuidOf(action))}?` }
        : endpoint,
    query,
    headers: () => null,
    // A list may be empty but has to be an array; other data only has to be truthy.
    succeeds: ({ status, response }) =>
      status < 400 && (isList ? Array.isArray : Boolean)(response?.pickedData),
    success: ({ pickedData }, action) => ({
      type: success,
      payload: { [field]: pick ? pick(pickedData as unknown[]) : pickedData, uuid: uuidOf(action) },
    }),
    failure: () => ({ type: success.replace('_SUCCESS', '_ERROR') }),
  });

export const getUserMilesCall = read({
  endpoint: endpoints.getUserMiles,
  query: (action) => ({ uuid: uuidOf(action) }),
  success: types.GET_USER_MILES_SUCCESS,
  field: 'pickedData',
});

export const getUserMonthlyRankingCall = read({
  endpoint: endpoints.getUserMonthlyRanking,
  query: (action) => ({ uuid: uuidOf(action) }),
  success: types.GET_MONTHLY_RANKING_SUCCESS,
  field: 'monthlyRankingData',
});

export const getUserPastMonthlyRankingCall = read({
  endpoint: endpoints.getUserMonthlyPastRanking,
  query: () => pastMonths(Date.now()),
  success: types.GET_PAST_MONTHLY_RANKING_SUCCESS,
  field: 'pastMonthlyRankingData',
});

export const getRankingViewCall = read({
  endpoint: endpoints.getRankingView,
  // The month before the current one: in January this asks for December of the past year.
  query: () => ({ ym: monthsAgo(1, Date.now()), limit }),
  success: types.GET_RANKING_View_SUCCESS,
  field: 'rankingViewData',
  isList: true,
});

export const getLastMonthRankingViewCall = read({
  endpoint: endpoints.getRankingView,
  // Zero months back is the month still running.
  query: () => ({ ym: monthsAgo(0, Date.now()), limit }),
  success: types.GET_LAST_MONTH_RANKING_View_SUCCESS,
  field: 'lastMonthRankingViewData',
  isList: true,
});

export const getOverallRankingCall = read({
  endpoint: endpoints.getOverallRanking,
  query: () => ({ limit }),
  success: types.GET_OVERALL_RANKING_SUCCESS,
  field: 'overAllRankingData',
  isList: true,
});

export const getUserOverallRankingCall = read({
  endpoint: endpoints.getOverallRanking,
  query: (action) => ({ user_uuid: uuidOf(action), limit: 1 }),
  success: types.GET_USER_OVERALL_RANKING_SUCCESS,
  field: 'userOverAllRankingData',
  isList: true,
  // The list holds the member's own entry alone. An empty list gives an empty object, so the field
  // is set all the same.
  pick: ([own]) => own ?? {},
});

export const getUserMilesHistoryCurrentTabCall = read({
  endpoint: endpoints.getUserMilesHistory,
  query: () => ({ expired: false, show: 0 }),
  success: types.GET_USER_MILES_CURRENT_HISTORY_SUCCESS,
  field: 'currentMilesHisory',
  isList: true,
});

/**
 * A period that starts on 1 April 2025 gives 20240401 to 20250401.
 */
const pastDays = ({ payload }: Trigger) => yearBefore(payload?.monthlyRankingData?.user?.starts_at);

const readPastHistory = read({
  endpoint: endpoints.getUserMilesHistory,
  query: pastDays,
  success: types.GET_USER_MILES_PAST_HISTORY_SUCCESS,
  field: 'pastMilesHisory',
  isList: true,
});

export function* getUserMilesHistoryPastTabCall(action: Trigger) {
  // Without a valid start there are no dates to ask for, so the error is put at once and no
  // request goes out.
  if (pastDays(action)) yield* readPastHistory(action);
  else yield put({ type: types.GET_USER_MILES_PAST_HISTORY_ERROR });
}
