import type { Dispatch } from 'redux';

import { buildKey, TENANT_CODE } from '@/config/build';
import environment from '@/config/environment';
import { fetchScreenAhead } from '@/navigation/screenOf';
import { stackNavigation } from '@/routes/names';
import { getAppConfigs } from '@/store/appConfigs';
import { setErrorCode } from '@/store/errors';
import { store } from '@/store/handle';
import { getTenantConfig } from '@/store/tenant/actions';
import { loadFonts } from '@/theme/loadFonts';
import { fetchTextsAhead } from '@/utils/language/translation';

import { chooseLanguage, speak } from '../root/language';
import { getUpdatedBaseURL } from './baseUrl';

/** The key of the address service; the slice that keeps map-service tokens takes it. */
const setAfrigisApiKey = (afriGisApiKey?: string) => ({
  type: 'SET_AFRIGIS_API_KEY',
  afriGisApiKey,
});

/** Loads what the first screen also needs, while the configuration is on its way. */
function syncOnAppStart(): void {
  loadFonts().catch(() => undefined);
  fetchScreenAhead(stackNavigation.Home);
  import('@/platform/notifications').catch(() => undefined);
}

/**
 * The same for the texts, once their address is known. The basket is read before they have come, and its dishes
 * have to have their names in this language, too.
 */
async function fetchTexts(): Promise<void> {
  const language = await chooseLanguage(store?.getState().tenantReducer ?? {});
  speak(language);
  fetchTextsAhead(environment.appApiBaseUrl, language);
}

/** Requests the runtime configuration; fails when the build says neither where nor for whom. */
export async function requestConfiguration(dispatch: Dispatch): Promise<void> {
  const baseUrl = await getUpdatedBaseURL();
  if (!TENANT_CODE || !baseUrl) {
    throw new Error('The build keys TENANT_CODE and APP_API_BASE_URL must both have a value.');
  }
  environment.appApiBaseUrl = baseUrl;
  environment.channel = 'mobile';
  dispatch(getAppConfigs({ tenantCode: TENANT_CODE }));
  dispatch(setErrorCode());
}

/** The first steps, taken once, at the first moment that the device is online. */
export async function beginStartUp(dispatch: Dispatch): Promise<void> {
  dispatch(getTenantConfig(TENANT_CODE));
  dispatch(setAfrigisApiKey(buildKey('AFRIGIS_AUTH_KEY')));
  try {
    await requestConfiguration(dispatch);
    void fetchTexts();
  } finally {
    // In a turn of its own, so that the requests above leave first.
    setTimeout(syncOnAppStart, 0);
  }
}
