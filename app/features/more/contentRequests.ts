/*
 * Describes the CMS requests of the More pages as data and derives a reducer and a saga watcher
 * from each description. Help has a state shape and a reducer of its own; the other pages share
 * `response`, `error` and a loading flag whose name the row chooses. In each description, `keep`
 * cuts the CMS's answer down to the part that the page needs.
 */
import { type CmsRequest, reducerOf, watchersOf } from '@/content/requests';
import type { CmsEntries } from '@/records/cms';
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import type { Entry } from './rules/content';

interface HelpState {
  /**
   * `Help` is missing at the start and undefined after an answer without items, so readers must
   * cope with both.
   */
  helpResponse: { Help?: Entry };
  helpError: boolean;
}

/**
 * Merges into the store's own interface, for the type checker only. The name has to equal the key
 * in `contentSlices`, which is what creates the slice.
 */
declare module '@/store/types' {
  interface RootState {
    helpReducer: HelpState;
  }
}

const helpRequest: CmsRequest<HelpState> = {
  watcher: 'helpSaga',
  request: types.GET_HELP_CONTENT,
  success: types.HELP_CONTENT_API_SUCCESS,
  failure: types.HELP_CONTENT_API_ERROR,
  // An empty answer is no error here, unlike in `firstEntryAs`.
  keep: ({ items }) => ({ Help: items?.[0] }),
  field: 'helpResponse',
};

const helpReducer = reducerFrom<HelpState>(
  { helpResponse: {}, helpError: false },
  {
    // A success also clears the error that an earlier attempt may have left.
    [helpRequest.success]: (_, { response }: { response: HelpState['helpResponse'] }) => ({
      helpResponse: response,
      helpError: false,
    }),
    [helpRequest.failure]: () => ({ helpError: true }),
  },
);

/**
 * Open to any key, because the loading flag is not called the same in every row.
 */
type PageState = { error: boolean } & Record<string, unknown>;

/**
 * Keeps the entries untouched, even an empty list, under a name of the page's own: 'contactUsResp'
 * gives `{ contactUsResp: entries }`.
 */
const wholeAnswerAs = (name: string) => ({
  keep: (entries: CmsEntries) => ({ [name]: entries }),
  field: 'response',
  loading: 'isLoading',
});

/**
 * Keeps only the first entry's fields, so 'headerData' gives `{ headerData: items[0].fields }`.
 */
const firstEntryAs = (name: string, loading: string) => ({
  keep: ({ items }: CmsEntries) => {
    // Without this check the next line would fail on `undefined` with a message that says nothing
    // about the CMS.
    if (!items?.[0]) throw new Error('The CMS has no such page');
    return { [name]: items[0].fields };
  },
  field: 'response',
  loading,
  isInDefaultLocale: true,
});

/** By the slice that each fills. */
const pageRequests: Record<string, CmsRequest<PageState> & { loading: string }> = {
  ourFaqReducer: {
    watcher: 'ourAdSaga',
    request: types.GET_FAQ,
    success: types.GET_FAQ_SUCCESS,
    failure: types.GET_FAQ_ERROR,
    ...wholeAnswerAs('ourFaqResp'),
  },
  contactUsReducer: {
    watcher: 'contactUsSaga',
    request: types.GET_CONTACT_US,
    success: types.GET_CONTACT_US_SUCCESS,
    failure: types.GET_CONTACT_US_ERROR,
    ...wholeAnswerAs('contactUsResp'),
  },
  termsOfUseReducer: {
    watcher: 'termsOfUseSaga',
    request: types.GET_TERMS_OF_USE,
    success: types.TERMS_OF_USE_SUCCESS,
    failure: types.TERMS_OF_USE_ERROR,
    ...wholeAnswerAs('termsResponseData'),
  },
  privacyPolicyReducer: {
    watcher: 'privacyPolicySaga',
    request: types.GET_PRIVACY_POLICY,
    success: types.PRIVACY_POLICY_SUCCESS,
    failure: types.PRIVACY_POLICY_ERROR,
    ...wholeAnswerAs('privacyPolicyResp'),
  },
  protectedDisclosureReducer: {
    watcher: 'protectedDisclosureSaga',
    request: types.GET_PROTECTED_DISCLOSURE,
    success: types.PROTECTED_DISCLOSURE_SUCCESS,
    failure: types.PROTECTED_DISCLOSURE_ERROR,
    ...wholeAnswerAs('protectedDisclosureResp'),
  },
  brandPageReducer: {
    watcher: 'brandPageSaga',
    request: types.GET_BRAND_PAGE_CONTENT,
    success: types.BRAND_PAGE_CONTENT_API_SUCCESS,
    failure: types.BRAND_PAGE_CONTENT_API_ERROR,
    ...firstEntryAs('headerData', 'isBrandPageContentLoading'),
  },
  appRatingsReducer: {
    watcher: 'appRatingsSaga',
    request: types.GET_APP_RATINGS_CONTENT,
    success: types.APP_RATINGS_CONTENT_SUCCESS,
    failure: types.APP_RATINGS_CONTENT_ERROR,
    ...firstEntryAs('data', 'isAppRatingsContentLoading'),
  },
};

/**
 * The row's flag becomes a key of the starting state: the brand page begins with
 * `isBrandPageContentLoading: false`, next to an empty `response` and no error.
 */
const sliceOf = (row: (typeof pageRequests)[string]) =>
  reducerOf<PageState>({ response: {}, error: false, [row.loading]: false }, [row]);

/**
 * The keys of `pageRequests` become the slice names, so renaming a row there moves its state.
 */
export const contentSlices = {
  helpReducer,
  ...Object.fromEntries(Object.entries(pageRequests).map(([key, row]) => [key, sliceOf(row)])),
};

/**
 * A new row in `pageRequests` gets its slice and its watcher without further work; `helpRequest`
 * stands outside that table and is listed by hand.
 */
export const contentWatchers = [
  ...watchersOf([helpRequest]),
  ...watchersOf(Object.values(pageRequests)),
];
