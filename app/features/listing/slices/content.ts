/*
 * Describes two CMS requests, for the listing's disclaimer and for the flags of its product cards,
 * and builds a reducer from each. Both slices have the same shape and start from the same state;
 * they differ in their action types and in what they keep of an answer.
 */
import { type CmsRequest, reducerOf } from '@/content/requests';
import type { CmsPage, Disclaimer } from '@/records/cmsPages';
import type { PlpUIFlags } from '@/records/menu';
import * as types from '@/store/actionTypes';

/** A request that fails leaves the last good answer. */
interface Fetched<Response> {
  /**
   * Partial, because the response is an empty object before the first answer.
   */
  response: Partial<Response>;
  error: boolean;
  isLoading: boolean;
}

type DisclaimerState = Fetched<{ plpDisclaimerResponseData: CmsPage<Disclaimer> }>;
type UIFlagsState = Fetched<{ plpUIFlagResponseData: PlpUIFlags }>;

/**
 * Adds both slices to the shared state type, so selectors elsewhere can read them with their
 * types.
 */
declare module '@/store/types' {
  interface RootState {
    PlpDisclaimerReducerContent: DisclaimerState;
    PlpUIFlagsReducerContent: UIFlagsState;
  }
}

const initialState = { response: {}, error: false, isLoading: false };

export const disclaimerRequest: CmsRequest<DisclaimerState> = {
  watcher: 'plpDisclaimerContentSaga',
  request: types.GET_PLP_DISCLAIMER,
  success: types.PLP_DISCLAIMER_SUCCESS,
  failure: types.PLP_DISCLAIMER_ERROR,
  // Keeps the whole page, under the key that the disclaimer's selector reads.
  keep: (plpDisclaimerResponseData) => ({ plpDisclaimerResponseData }),
  field: 'response',
  loading: 'isLoading',
};

export const uiFlagsRequest: CmsRequest<UIFlagsState> = {
  watcher: 'plpUIFlagsContentSaga',
  request: types.GET_PLP_UI_FLAGS,
  success: types.PLP_UI_FLAGS_SUCCESS,
  failure: types.PLP_UI_FLAGS_ERROR,
  // The flags are not on the page itself but in the first entry linked to it; further entries are
  // ignored. Without an entry it throws, so undefined flags are not returned as an answer.
  keep: ({ includes }) => {
    const [flags] = includes?.Entry ?? [];
    if (!flags) throw new Error('The CMS links no flags for the product cards');
    return { plpUIFlagResponseData: flags.fields };
  },
  field: 'response',
  loading: 'isLoading',
};

export const PlpDisclaimerReducerContent = reducerOf<DisclaimerState>(initialState, [
  disclaimerRequest,
]);
export const PlpUIFlagsReducerContent = reducerOf<UIFlagsState>(initialState, [uiFlagsRequest]);
