/*
 * Asks the CMS for the `app` channel's market configuration, with linked entries resolved up to
 * five levels deep, on behalf of the given user.
 */
import type { CmsUser } from '@/content/entries';
import { getContentCall } from '@/content/marketConfig/getContentCall';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

export const marketConfigRequest = (userParams?: CmsUser) =>
  getContentCall({
    object: getContentFulObject(),
    contentFull: { content_type: 'marketConfig', 'fields.channel': 'app', include: '5' },
    userParams,
  });
