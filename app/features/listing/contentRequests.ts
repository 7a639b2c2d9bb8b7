/*
 * Builds the listing's two content requests, which share one query shape and differ in the title
 * they ask for; only the disclaimer's request also carries the user's parameters.
 */
import { sharedConstants } from '@/config/sharedConstants';
import type { CmsUser } from '@/content/entries';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

import { getContentPlpDisclaimer, getContentPlpUIFlags } from './actions';

const supportContent = (title: string) => ({
  object: getContentFulObject(),
  contentFull: {
    content_type: sharedConstants.supportContent,
    'fields.title': title,
    include: '5',
  },
});

export const askForUIFlags = () => getContentPlpUIFlags(supportContent('PlpUIFlags'));

export const askForDisclaimer = (userParams: CmsUser) =>
  getContentPlpDisclaimer({ ...supportContent(sharedConstants.PLPDisclaimer), userParams });
