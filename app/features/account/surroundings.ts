/*
 * Selectors that read state held in the profile, home content and market content reducers, with
 * the shapes of the market fields.
 */
import type { CmsEntry } from '@/content/entries';
import type { RootState } from '@/store/types';

export const selectBasic = ({ profileReducer }: RootState) => profileReducer.basic;

/** The customer has agreed to what the marketing platform needs. */
export const selectHasConsent = ({ profileReducer }: RootState) =>
  profileReducer.brazeSdkEnabled ?? true;

export const selectHomeBlocks = ({ contentReducer }: RootState): CmsEntry[] | null | undefined =>
  contentReducer.response.homeContentfulResp;

export interface ClubPreference {
  code: string;
  value: string;
  subValue?: string;
}

interface MarketFields {
  minAgeRequirement?: number;
  communicationPreferences?: { fields?: ClubPreference }[];
  account?: {
    fields?: {
      pageLink?: { fields?: { desktopImage?: { fields?: { file?: { url?: string } } } } }[];
    };
  };
}

/**
 * The cast is not checked at run time, and the result is undefined while there is no moreContent.
 * MarketFields has only optional members, so each step into it needs its own check.
 */
export const selectMarket = ({ moreReducer }: RootState) =>
  moreReducer.response.moreContent?.fields as MarketFields | undefined;
