import { GET_HELP_CONTENT } from '@/store/actionTypes';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

import type { CmsClient, CmsQuery, CmsUser } from './entries';

export interface PagePayload {
  object?: CmsClient;
  contentFull: CmsQuery;
  userParams?: CmsUser;
}

/** The answer stands in `helpReducer`. Several features ask for it, so it stands below them. */
const getContentHelpCall = (payload: PagePayload) => ({ type: GET_HELP_CONTENT, payload });

export const helpPageRequest = (page: string | undefined, userParams?: CmsUser) =>
  getContentHelpCall({
    object: getContentFulObject(),
    contentFull: { content_type: 'staticLandingPage', 'fields.page': page, include: '5' },
    userParams,
  });
