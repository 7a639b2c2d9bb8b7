/*
 * Keeps what the CMS answers for the home page, the navigation links and three further requests. A
 * table drives it: a row names its three actions, how to turn the answer into state, and the
 * fields that hold the result and the loading flag. `reducerOf` makes a reducer from that table,
 * and `contentReducer` wraps it to work in refreshed entries, whose action is not in a row.
 */
import type { CmsEntries, CmsEntry } from '@/records/cms';
import * as types from '@/store/actionTypes';
import type { AppAction } from '@/store/types';

import type { CmsUser } from '../entries';
import { updateNewEntry, type HomeResult } from '../refresh/splice';
import { reducerOf, type CmsRequest } from '../requests';
import { componentsFor, type HomeContent } from './page';

export interface NavigationLinks {
  fields?: CmsEntry['fields'][];
}

interface ContentState {
  response: HomeContent;
  navigationLinkResponse: NavigationLinks;
  guestContentData: CmsEntries;
  findAVynContentData: { findAVynResp?: CmsEntries };
  dynamicMenuAlertData: CmsEntries;
  error: boolean;
  /** The home page or the navigation links are on their way. */
  isContentfulLoading: boolean;
  isGetGuestDetailsLoading: boolean;
  isLoading: boolean;
}

/**
 * Adds this slice to the shared state type, so selectors can read it with types. This has no
 * effect at run time: the reducer still has to be registered under the same name.
 */
declare module '@/store/types' {
  interface RootState {
    contentReducer: ContentState;
  }
}

const initialState: ContentState = {
  response: {},
  navigationLinkResponse: {},
  guestContentData: {},
  findAVynContentData: {},
  dynamicMenuAlertData: {},
  error: false,
  isContentfulLoading: false,
  isGetGuestDetailsLoading: false,
  isLoading: false,
};

/**
 * A link that the page lacks, or whose entry has no fields, becomes null instead of undefined.
 */
const linkedFields = (page: CmsEntry, name: string) =>
  (page.fields?.[name] as CmsEntry | undefined)?.fields ?? null;

/** The home page for the user that the request names. */
function parseContentResponse(
  { userParams }: { userParams?: CmsUser },
  { items }: CmsEntries,
): HomeContent {
  const page = items?.[0];
  // An empty answer has no entry to read, and without the user `componentsFor` could not choose
  // between the guest and member lists, so both cases end in an error.
  if (!page || !userParams) throw new Error('The CMS has no home page for this user');
  return {
    rootSysId: page.sys?.id ?? null,
    homeContentfulResp: componentsFor(page, userParams),
    smartBanner: linkedFields(page, 'smartBanner'),
    seoStructureData: linkedFields(page, 'seoStructureData'),
  };
}

/**
 * Rows share loading flags: the home page and the links use `isContentfulLoading`, the last two
 * `isLoading`, so a flag does not tell which of its requests is running.
 */
export const homeRequests: CmsRequest<ContentState>[] = [
  {
    watcher: 'contentSaga',
    request: types.GET_CONTENT,
    success: types.CONTENT_API_SUCCESS,
    failure: types.CONTENT_API_ERROR,
    keep: (entries, payload) => parseContentResponse(payload, entries),
    field: 'response',
    loading: 'isContentfulLoading',
  },
  {
    watcher: 'navigationLinkContentSaga',
    request: types.NAVIGATION_LINK_CONTENT.GET_CONTENT,
    success: types.NAVIGATION_LINK_CONTENT.GET_CONTENT_SUCCESS,
    failure: types.NAVIGATION_LINK_CONTENT.GET_CONTENT_ERROR,
    // An answer without items gives an empty list of fields, not an error.
    keep: ({ items = [] }) => ({ fields: items.map(({ fields }) => fields) }),
    field: 'navigationLinkResponse',
    loading: 'isContentfulLoading',
  },
  {
    watcher: 'getGuestContentSaga',
    request: types.GUEST_CONTENT_CHECKOUT,
    success: types.GET_GUEST_CONTENT_SUCCESS,
    failure: types.GET_GUEST_CONTENT_FAILURE,
    keep: (entries) => entries,
    field: 'guestContentData',
    loading: 'isGetGuestDetailsLoading',
  },
  {
    watcher: 'findAVynContentSaga',
    request: types.FIND_A_VYN,
    success: types.FIND_A_VYN_SUCCESS,
    failure: types.FIND_A_VYN_ERROR,
    keep: (findAVynResp) => ({ findAVynResp }),
    field: 'findAVynContentData',
    loading: 'isLoading',
  },
  {
    watcher: 'getDynMenuAlert',
    request: types.DYNAMIC_MENU_ALERT_CONTENT,
    success: types.DYNAMIC_MENU_ALERT_SUCCESS,
    failure: types.DYNAMIC_MENU_ALERT_ERROR,
    keep: (entries) => entries,
    field: 'dynamicMenuAlertData',
    loading: 'isLoading',
  },
];

const pages = reducerOf(initialState, homeRequests);

/** Pages and texts of the CMS. A request that fails leaves the last good ones. */
export function contentReducer(state: ContentState | undefined, action: AppAction): ContentState {
  // The table's reducer runs first, so that a refreshed entry is worked into its result and not
  // into the state from before.
  const next = pages(state, action);
  return action.type === types.CONTENTFUL_ENTRY_SUCCESS
    ? { ...next, response: updateNewEntry(next.response, action.updatedHomeResponse as HomeResult) }
    : next;
}
