import { asyncStorageKeys } from '@/config/appConstants';
import { buildKey, replaceBuildKey, type BuildKey } from '@/config/build';
import { getDataFromAsync } from '@/utils/device/storage';

/**
 * The app API's base URL: the build's own, or that of the environment chosen in the developer
 * menu, which then holds for every later reader too. Nothing when the build names none.
 */
export async function getUpdatedBaseURL(): Promise<string | undefined> {
  const stored = await getDataFromAsync<string>(asyncStorageKeys.ENV);
  const environment = stored[asyncStorageKeys.ENV];
  if (!environment) return buildKey('APP_API_BASE_URL');

  const url = buildKey(`APP_API_BASE_URL_${environment}` as BuildKey);
  if (url) replaceBuildKey('APP_API_BASE_URL', url);
  return url;
}
