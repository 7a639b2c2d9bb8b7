import { buildKey } from '@/config/build';
import environment from '@/config/environment';
import { stackNavigation } from '@/routes/names';
import navigationService from '@/routes/navigation';

import { sharedState } from '../sharedState';

const FAQ_TITLE = 'external faq link';

const APP_SCHEME = 'vyn://';

/** Addresses that come from outside lead only back into the app or on to a secure page. */
export function isTrustedAddress(url: string): boolean {
  return url.startsWith(APP_SCHEME) || url.startsWith('https://');
}

/** A configured link: a whole address, or a path on the app's own service. */
export function buildRedirectionUrl(pathOrUrl: string): string {
  const base = environment.appApiBaseUrl || buildKey('APP_API_BASE_URL', '');
  const isWhole = isTrustedAddress(pathOrUrl) || (base !== '' && pathOrUrl.startsWith(base));
  return isWhole ? pathOrUrl : `${base}${pathOrUrl}`;
}

/** Opens the FAQ page of the CMS, or the app's own help where there is none. */
export function navigateToFaqHelp(disposition: string, vyn?: boolean): void {
  const faq = sharedState().contentReducer?.response?.homeContentfulResp?.find(
    ({ fields }) => String(fields?.title).trim().toLowerCase() === FAQ_TITLE,
  );
  if (faq) navigationService.navigate(stackNavigation.MoreOptionExplore, faq.fields);
  else navigationService.navigate(stackNavigation.Help, { disposition, vyn });
}

interface Focusable {
  navigation?: { isFocused?: () => boolean };
}

export function isComponentFocused(props: Focusable | null | undefined): boolean {
  return props?.navigation?.isFocused?.() ?? false;
}
