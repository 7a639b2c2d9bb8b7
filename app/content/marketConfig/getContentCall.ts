import { GET_MORE_CONTENT } from '@/store/actionTypes';

import type { CmsClient, CmsQuery, CmsUser } from '../entries';

interface Payload {
  /** The CMS client. */
  object?: CmsClient;
  contentFull: CmsQuery;
  /** Some callers pass it; the answer is the same for everybody. */
  userParams?: CmsUser;
  successCallback?: () => void;
}

/** Asks for the market configuration. */
export const getContentCall = (payload: Payload) => ({ type: GET_MORE_CONTENT, payload });
