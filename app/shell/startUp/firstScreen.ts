import { CMSManager } from '@/content/CMSManager';
import { store } from '@/store/handle';

import { chooseLanguage } from '../root/language';

/**
 * The tab bar and Home would ask for their content one after the other, and only once the CMS has
 * let the app in. None of the three needs another's answer.
 */
export async function fetchFirstContent(): Promise<void> {
  const locale = await chooseLanguage(store?.getState().tenantReducer ?? {});
  const { client } = CMSManager.getInstance();
  for (const type of ['marketConfig', 'landingPage']) {
    client.fetchAhead({ content_type: type, 'fields.channel': 'app', include: '5', locale });
  }
}
