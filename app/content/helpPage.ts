import { GET_HELP_CONTENT } from '@/store/actionTypes';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

import type { CmsClient, CmsQuery, CmsUser } from './entries';

export interface PagePayload {
  object?: CmsClient;
  contentFull: CmsQuery;
  userParams?: CmsUser;
}

/** The answer is stored in `helpReducer`. The request is here because several features use it. */
const getContentHelpCall = (payload: PagePayload) => ({ type: GET_HELP_CONTENT, payload });

export const helpPageRequest = (page: string | undefined, userParams?: CmsUser) =>
  getContentHelpCall({
    object: getContentFulObject(),
    contentFull: { content_type: 'staticLandingPage', 'fields.page': page, include: '5' },
    userParams,
  });
