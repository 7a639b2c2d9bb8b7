import { homeRedirectUri } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenantValue } from '@/store/tenant';
import { getLanguage } from '@/utils/language/translation';

import { WebviewComponent } from '../components/WebviewComponent';
import { isSiteRoot, pageAddress } from '../rules/pageAddress';

interface Params {
  externalurl?: string;
  linkText?: string;
  faqOption?: string;
  /** A member's cards and profile. The frame runs scripts only at the origin that was opened. */
  giftData?: object;
}

/** Opens the app's own Home when the page leads to that of the site. */
function leaveForHome(url: string): boolean {
  const isHome =
    isSiteRoot(url, buildKey('APP_API_BASE_URL', '')) || url.startsWith(homeRedirectUri);
  if (isHome) navigation.navigate(tabNavigation.Home);
  return isHome;
}

/** One of the chain's web pages. */
export default function MoreOptionExplore({ route }: ScreenProps<Params | undefined>) {
  const { externalurl, linkText, faqOption, giftData } = route.params ?? {};
  const formatFaqUrl = useTenantValue('componentOptions.app.more.formatFaqUrl', false);
  return (
    <WebviewComponent
      address={pageAddress({ externalurl, faqOption, formatFaqUrl, language: getLanguage() })}
      title={linkText}
      injectedScript={giftData && `window.giftData = ${JSON.stringify(giftData)};`}
      onLink={leaveForHome}
      onNavigationStateChange={({ url }) => leaveForHome(url)}
    />
  );
}
