import {
  CONTENT_API_ERROR,
  CONTENT_API_SUCCESS,
  DYNAMIC_MENU_ALERT_CONTENT,
  FIND_A_VYN,
  GET_CONTENT,
  GUEST_CONTENT_CHECKOUT,
  NAVIGATION_LINK_CONTENT,
} from '@/store/actionTypes';

import type { CmsClient, CmsQuery, CmsUser } from '../entries';
import type { HomeContent } from './page';
import type { NavigationLinks } from './slice';

interface PageRequest {
  object?: CmsClient;
  contentFull: CmsQuery;
}

/** Asks for the home page of this kind of user. */
export const getContentCall = (payload: PageRequest & { userParams: CmsUser }) => ({
  type: GET_CONTENT,
  payload,
});
/** @public */
export const getContentApiSuccess = (response: HomeContent) => ({
  type: CONTENT_API_SUCCESS,
  response,
});
/** @public */
export const getContentApiError = () => ({ type: CONTENT_API_ERROR });

/** @public */
export const getNavigationLinkContent = (payload: { cmsClient?: CmsClient; query: CmsQuery }) => ({
  type: NAVIGATION_LINK_CONTENT.GET_CONTENT,
  payload,
});
/** @public */
export const getNavigationLinkContentSuccess = (response: NavigationLinks) => ({
  type: NAVIGATION_LINK_CONTENT.GET_CONTENT_SUCCESS,
  response,
});
/** @public */
export const getNavigationLinkContentError = () => ({
  type: NAVIGATION_LINK_CONTENT.GET_CONTENT_ERROR,
});

/** @public */
export const getGuestContentData = (payload: { contentful?: CmsClient; query: CmsQuery }) => ({
  type: GUEST_CONTENT_CHECKOUT,
  payload,
});

/** @public */
export const getFindAVynContentData = (payload: PageRequest) => ({ type: FIND_A_VYN, payload });

/** Asks for what customers read when a menu that is served for some hours only ends. */
export const getDynamicMenuAlertContent = (payload: PageRequest) => ({
  type: DYNAMIC_MENU_ALERT_CONTENT,
  payload,
});
