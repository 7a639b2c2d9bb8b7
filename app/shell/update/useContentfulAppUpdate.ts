/*
 * Fetches the CMS entry for one kind of update prompt and flattens it into plain values for the
 * two components. TanStack Query caches the entry, and each gap in it becomes an empty value, so
 * callers need no checks for missing links. An empty `updateUrl` is their sign to draw nothing.
 */
import { useQuery } from '@tanstack/react-query';
import { Platform } from 'react-native';

import { appendLocaleInCMSRequest } from '@/api/cmsQuery';
import environment from '@/config/environment';
import { CMSManager } from '@/content/CMSManager';
import type { CmsImage } from '@/records/cms';
import type { AppUpdateFields } from '@/records/cmsPages';
import { translate } from '@/utils/language/translation';

const APP_UPDATE_CONTENT_TYPE = 'appUpdate';
const CONTENT_FILTERS = 'fields.updateStatus';
const CONTENT_SELECT = 'sys.id,fields';
const CONTENT_INCLUDE_DEPTH = 5;

type UpdateKind = 'major' | 'minor';

async function fetchAppUpdate(kind: UpdateKind): Promise<AppUpdateFields> {
  const query = appendLocaleInCMSRequest({
    content_type: APP_UPDATE_CONTENT_TYPE,
    [CONTENT_FILTERS]: kind,
    select: CONTENT_SELECT,
    include: CONTENT_INCLUDE_DEPTH,
  });
  const { items } = await CMSManager.getInstance().client.getEntries(query as object);
  // If several entries match, the first counts. The empty object matters when none does, because a
  // query function may not resolve to undefined.
  return items[0]?.fields ?? {};
}

/**
 * Any missing link on the way to the file ends in an empty string.
 */
const addressOf = (picture?: CmsImage) => picture?.fields?.mobileImage?.fields?.file?.url ?? '';
const altTextOf = (picture?: CmsImage) => picture?.fields?.altText ?? '';

/**
 * The texts, pictures and shop address of an update prompt. They are the prompt's own: whatever
 * else the app asks the CMS for cannot replace them.
 */
export function useContentfulAppUpdate(kind: UpdateKind) {
  // Kind and language are part of the key, so the two prompts, and the same prompt in another
  // language, are cached apart.
  const { data: entry = {} } = useQuery({
    queryKey: [APP_UPDATE_CONTENT_TYPE, kind, environment.language],
    queryFn: () => fetchAppUpdate(kind),
  });
  // The update label uses `||`, so a blank text in the CMS also falls back to the app's own
  // translation. The cancel label has no such fallback.
  return {
    updateIconUrl: addressOf(entry.updateIcon),
    updateIconAltTxt: altTextOf(entry.updateIcon),
    updateDescription: entry.updateDescription?.fields ?? {},
    backgroundImageUrl: addressOf(entry.backgroundImage),
    backgroundImageAltTxt: altTextOf(entry.backgroundImage),
    updateBtnLabel: entry.updateButton?.fields?.buttonText || translate('updateApp'),
    cancelBtnLabel: entry.cancelButton?.fields?.buttonText ?? '',
    updateUrl: (Platform.OS === 'ios' ? entry.appStoreUrl : entry.playStoreUrl) ?? '',
  };
}
