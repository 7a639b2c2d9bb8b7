import type { Dispatch } from 'redux';

import type { CmsUser } from '@/content/entries';
import { getContentCall, getDynamicMenuAlertContent } from '@/content/home/actions';
import { getContentCall as getMoreContent } from '@/content/marketConfig/getContentCall';
import { askForUIFlags } from '@/features/listing';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

const entries = (type: string, filter: Record<string, string>) => ({
  object: getContentFulObject(),
  contentFull: { content_type: type, ...filter, include: '5' },
});

const OF_APP = { 'fields.channel': 'app' };

/** The action that asks for the home page of this kind of customer. */
export const getContentfulData = (userParams: CmsUser) =>
  getContentCall({ ...entries('landingPage', OF_APP), userParams });

/** What the screens after the home page will want. */
export function askForSupportContent(dispatch: Dispatch): void {
  dispatch(getMoreContent(entries('marketConfig', OF_APP)));
  dispatch(askForUIFlags());
  dispatch(getDynamicMenuAlertContent(entries('supportContent', { 'fields.title': 'Alerts' })));
}
