/*
 * Describes two content requests, each by its action types and the place of its reply, and builds
 * from them one list of watchers and one reducer per request. Both reducers start from the same
 * idle state but are given only their own request.
 */
import { reducerOf, watchersOf, type CmsRequest } from '@/content/requests';
import type { CmsEntries } from '@/records/cms';
import * as types from '@/store/actionTypes';

/**
 * One shape serves both slices, so each reply is optional: a slice's own `keep` fills just one of
 * them.
 */
interface State {
  response: { nutritionAllergenDisclaimerResp?: CmsEntries; naSingleItemResp?: CmsEntries };
  error: boolean;
  isLoading: boolean;
}

declare module '@/store/types' {
  // Merged into the store's `RootState`. These keys have to match those of `nutritionSlices`
  // below.
  interface RootState {
    nutritionAllergenDisclaimerReducer: State;
    naSingleItemReducer: State;
  }
}

const disclaimer: CmsRequest<State> = {
  watcher: 'nutritionAllergenDisclaimerSaga',
  request: types.GET_NUTRITION_ALLERGEN_DISCLAIMER,
  success: types.NUTRITION_ALLERGEN_DISCLAIMER_SUCCESS,
  failure: types.NUTRITION_ALLERGEN_DISCLAIMER_ERROR,
  keep: (nutritionAllergenDisclaimerResp) => ({ nutritionAllergenDisclaimerResp }),
  field: 'response',
  loading: 'isLoading',
};

const singleItem: CmsRequest<State> = {
  watcher: 'naSingleItemSaga',
  request: types.NA_SINGLE_ITEM,
  success: types.NA_SINGLE_ITEM_SUCCESS,
  failure: types.NA_SINGLE_ITEM_ERROR,
  keep: (naSingleItemResp) => ({ naSingleItemResp }),
  field: 'response',
  loading: 'isLoading',
};

const idle: State = { response: {}, error: false, isLoading: false };

/** No screen uses these workers: the nutrition page reads its disclaimer with `useDisclaimer`. */
export const nutritionWatchers = watchersOf([disclaimer, singleItem]);
export const nutritionSlices = {
  nutritionAllergenDisclaimerReducer: reducerOf(idle, [disclaimer]),
  naSingleItemReducer: reducerOf(idle, [singleItem]),
};
