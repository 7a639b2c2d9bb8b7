/*
 * Downloads a store's menu and what the store has run out of, cuts the menu to the order's moment
 * and puts the result in the store. `fetchMenu` prepares the descriptor, `fetchBoth` gets the two
 * answers and `buildMenu` derives the lists from them. A catalogue already in the store is reused
 * when the back end answers that it is unchanged. Without a catalogue the run ends in an error;
 * without exclusions it goes on.
 */
import { shallowEqual } from 'react-redux';
import { all, call, put, select } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import endpointCatalogue from '@/api/endpoints';
import { request } from '@/api/worker';
import environment from '@/config/environment';
import type { Exclusion, ExclusionDescriptor, MenuCatalogue } from '@/records/menu';
import { FETCH_MENU_ERROR, FETCH_MENU_SUCCESS } from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { selectStoreZone } from '@/store/selectors';
import { tenantValue } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';
import { SharedUtils } from '@/utils/SharedUtils';
import { DayJsUtil } from '@/utils/time/dateTime';

import type { fetchMenuAction } from '../actions';
import { selectMenuTime } from '../orderSelectors';
import {
  filterCatalogByExclusionAndAvailability,
  getAllProductsFromCategories,
  rootCategories,
} from '../rules/filter';
import { createFlatList } from '../rules/flatten';
import { menuMoment, type MenuMoment } from '../rules/windows';
import type { BuiltMenu, MenuDownload } from '../slices/state';

type FetchMenu = ReturnType<typeof fetchMenuAction> & { hasOwnNotice?: boolean };

const NOT_MODIFIED = 304;

/**
 * The name of the failed catalogue goes along because the reducer takes the old menu away only
 * when that menu is a different one.
 */
export const menuFailure = (_: unknown, { menuPayload }: FetchMenu) => ({
  type: FETCH_MENU_ERROR,
  catalogName: menuPayload?.catalogName,
});

/** What a store has run out of for an order; nothing when it could not be asked. */
export function* fetchExclusions(
  descriptor: ExclusionDescriptor,
  tenantId: string | undefined,
  action: { type: string },
) {
  const { storeId, channel, service } = descriptor;
  // Without a store there is nothing to ask. The empty list is a known answer that `areSame` can
  // match, unlike the undefined of a failure.
  if (!storeId) return [];
  const { tenantReducer }: RootState = yield select();
  const schedulable = tenantValue(
    tenantReducer,
    'componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions',
    [],
  );
  // The call for a future order carries the whole descriptor in its body; the other needs just
  // three fields in the query.
  const asked = SharedUtils.futureMenuExclusionCall(descriptor, schedulable)
    ? { endpoint: endpointCatalogue.futureExclusions, query: {}, body: descriptor }
    : { endpoint: endpointCatalogue.exclusions, query: { storeId, channel, service } };
  const { status, response } = yield* request<Exclusion[]>(
    { ...asked, headers: tenantHeaders({ tenantId }) },
    action,
  );
  // Undefined means "not known", which differs from "nothing is missing". `areSame` never matches
  // it, on either side.
  return status < 400 && Array.isArray(response) ? response : undefined;
}

/**
 * Compares by position and one level deep. [A, B] against [B, A] counts as a change, which costs
 * no more than a full download. Two empty lists are the same.
 */
const areSame = (some?: Exclusion[], others?: Exclusion[]): boolean =>
  some !== undefined &&
  some.length === others?.length &&
  some.every((entry, index) => shallowEqual(entry, others[index]));

/** The download in hand, if it is of this catalogue and the back end can be asked whether it has changed. */
function storedDownload({ menuReducer }: RootState, { menuPayload }: FetchMenu) {
  const { menuResponse: stored, lastModified } = menuReducer;
  const isSame =
    stored?.response.id === menuPayload.catalogName &&
    stored?.language === environment.envVars.language;
  // `buildMenu` writes an empty `lastModified` when the download had no such header, and then
  // there is no date to ask with.
  return isSame && lastModified !== '' ? stored : undefined;
}

/** The catalogue as the back end has it: the stored one if that is unchanged, nothing on a failure. */
function* fetchCatalogue(action: FetchMenu, stored?: MenuDownload) {
  const { tenantId, catalogName } = action.menuPayload;
  const { menuReducer }: RootState = yield select();
  const { language } = environment.envVars;

  // The condition is sent only along with a stored download, so a 304 can be answered by handing
  // that download back.
  const { status, response, headers, isRefused } = yield* request<MenuCatalogue>(
    {
      endpoint: endpointCatalogue.menu,
      query: { tenantId, catalogName },
      headers: stored ? { 'If-Modified-Since': menuReducer.lastModified } : null,
      handles: action.hasOwnNotice ? 'all' : [],
    },
    action,
  );
  // This has to come before the check of the body: a 304 brings none and would pass for a failure.
  if (status === NOT_MODIFIED) return stored;
  if (isRefused || status >= 400 || !Array.isArray(response?.categories)) return undefined;
  // The language was read before the request. It is kept with the download so that
  // `storedDownload` passes over it once the app's language differs.
  return { status, response, headers, language };
}

/** Always from the whole download, so that what was once sold out or out of its hours comes back. */
export function buildMenu(
  download: MenuDownload,
  exclusions: Exclusion[] | undefined,
  moment: MenuMoment,
): BuiltMenu {
  const response = filterCatalogByExclusionAndAvailability(download.response, exclusions, moment);
  // Taken from the unfiltered download, so the time-specific lists below also hold what the filter
  // has just left out.
  const categories = rootCategories(download.response);
  const items = getAllProductsFromCategories(categories).flatMap((product) => product.items ?? []);
  return {
    menuResponse: download,
    response,
    flatResponse: createFlatList(response, response.id),
    lastModified: download.headers?.['last-modified'] ?? '',
    exclusionsResponse: exclusions,
    timeSpecificResponse: categories.filter(({ isTimeSpecific }) => isTimeSpecific),
    timeSpecificItemResponse: items.filter(({ isTimeSpecific }) => isTimeSpecific),
  };
}

type Fetched = [Exclusion[] | undefined, MenuDownload | undefined];

/** Only a stored catalogue waits for the exclusions: it may be reused while they are the same. */
function* fetchBoth(action: FetchMenu, descriptor: ExclusionDescriptor) {
  const { tenantId } = action.menuPayload;
  const state: RootState = yield select();
  const stored = storedDownload(state, action);
  if (!stored) {
    // With nothing stored, neither request depends on the other, so they run side by side.
    const both: Fetched = yield all([
      call(fetchExclusions, descriptor, tenantId, action),
      call(fetchCatalogue, action),
    ]);
    return both;
  }
  const exclusions = yield* fetchExclusions(descriptor, tenantId, action);
  // If the exclusions differ or could not be fetched, the catalogue is asked for without a
  // condition and comes whole.
  const canReuse = areSame(exclusions, state.menuReducer.exclusionsResponse);
  return [exclusions, yield* fetchCatalogue(action, canReuse ? stored : undefined)];
}

export function* fetchMenu(action: FetchMenu) {
  const { itemExclusionPayload, ...outer } = action.exclusionPayload ?? {};
  // The inner payload is spread last, so its fields win over outer ones of the same name. With no
  // payload at all the descriptor is empty and `fetchExclusions` returns an empty list.
  const descriptor = { ...outer, ...itemExclusionPayload };
  const [exclusions, download]: Fetched = yield call(fetchBoth, action, descriptor);
  if (!download) {
    yield put(menuFailure(undefined, action));
    return notifyError(action);
  }

  // Read after the downloads, so an order time or store zone that changed meanwhile is the one
  // that counts.
  const state: RootState = yield select();
  const now = DayJsUtil.nowInEpoch();
  const asked = Number(descriptor.startDateInEpoch);
  // A start date counts only if it lies ahead. With now at 1000, 1600 is used, while 400 gives way
  // to the menu time of the state. A missing date becomes NaN, which is never greater, and gives
  // way too.
  const wanted = asked > now ? asked : selectMenuTime(state);
  const menu = buildMenu(download, exclusions, menuMoment(wanted, now, selectStoreZone(state)));
  yield put({
    type: FETCH_MENU_SUCCESS,
    ...menu,
    tenantDateFormat: state.tenantReducer.dateFormat,
  });
  notifySuccess(action);
}
