import type { CmsEntries, CmsEntry } from '@/records/cms';
import type {
  ChargeContent,
  CmsPage,
  FoodDonationContent,
  StatusContent,
  UtensilContent,
} from '@/records/cmsPages';
import { FIELD_ICON_AND_IMAGE_TYPE, REWARDS_APP_IMAGES_AND_ICONS } from '@/store/actionTypes';
import { createGenericSlice, type RequestState } from '@/store/genericSlice';
import type { RootState } from '@/store/types';

import type { CmsClient, CmsQuery } from '../entries';
import type { PageKey } from './keys';

interface KnownPages {
  foodDonation?: CmsPage<FoodDonationContent>;
  freeDeliveryContent?: CmsEntries<CmsEntry<ChargeContent>>;
  orderTracking?: CmsPage<StatusContent, { service?: string }>;
  utensils?: CmsPage<UtensilContent>;
}

/** The answers by key. An answer without a key is stored beside them, with its `items`. */
export type KeyedContent = CmsEntries &
  KnownPages & { [Key in Exclude<PageKey, keyof KnownPages>]?: CmsEntries };

interface ContentfulState extends RequestState<KeyedContent> {
  other: boolean;
}

declare module '@/store/types' {
  interface RootState {
    contentfulReducer: ContentfulState;
  }
}

export interface FetchPayload {
  contentful?: CmsClient;
  query: CmsQuery;
}

const sliceName = 'Contentful';

const initialState: ContentfulState = {
  loading: false,
  error: false,
  response: {},
  other: false,
};

/** Small pages of the CMS, each needed by one screen. */
const contentfulSlice = createGenericSlice(sliceName, initialState);

export const contentfulActions = {
  ...contentfulSlice.actions,
  /** A newer request cancels a pending one, so request two pages one after the other. */
  fetch: (payload: FetchPayload) => contentfulSlice.actions.fetch(payload),
};
export const fetchType = contentfulSlice.actions.fetch.type;

export const selectContentfulResponse = (state: RootState): KeyedContent =>
  state.contentfulReducer.response;

export const rewardsPicturesQuery = {
  content_type: 'imageMapComponent',
  [FIELD_ICON_AND_IMAGE_TYPE]: REWARDS_APP_IMAGES_AND_ICONS,
  include: '5',
};

export const fetchRewardsAppImagesAndIcons = (contentful?: CmsClient) =>
  contentfulActions.fetch({ contentful, query: rewardsPicturesQuery });

export default contentfulSlice.reducer;
