import { CMSManager } from '@/content/CMSManager';
import { store } from '@/store/handle';

import { chooseLanguage } from '../root/language';

/**
 * Requests what the tab bar and Home need first, all at once. Otherwise they would ask one after
 * the other, and only after the CMS has let the app in.
 */
export async function fetchFirstContent(): Promise<void> {
  const locale = await chooseLanguage(store?.getState().tenantReducer ?? {});
  const { client } = CMSManager.getInstance();
  for (const type of ['marketConfig', 'landingPage']) {
    client.fetchAhead({ content_type: type, 'fields.channel': 'app', include: '5', locale });
  }
}
