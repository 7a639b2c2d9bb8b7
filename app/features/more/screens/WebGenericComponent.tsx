import { Linking } from 'react-native';

import { homeRedirectUri } from '@/config/appConstants';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import type { RouteName } from '@/routes/params';
import { getMicPermissions } from '@/utils/device/devicePermissions';

import { WebviewComponent } from '../components/WebviewComponent';

interface Params {
  externalurl?: string;
  title?: string;
  hideheader?: boolean;
  /** Where the page may send the customer when it is done. */
  redirectRoute?: string;
}

/** A browser has no settings to open. */
const openSettings = () => Linking.openSettings?.().catch(() => undefined);

/** A web page that talks back. The frame hears it only while it is at the origin that was opened. */
export default function WebGenericComponent({ route }: ScreenProps<Params | undefined>) {
  const { externalurl = '', title, hideheader, redirectRoute } = route.params ?? {};

  function redirect() {
    if (redirectRoute) navigation.navigate(redirectRoute as RouteName);
  }

  function noticeHome(url: string): boolean {
    const isHome = url.includes(homeRedirectUri);
    if (isHome) redirect();
    return isHome && Boolean(redirectRoute);
  }

  function hear(message: string) {
    if (message === 'go to settings') void openSettings();
    if (message === 'redirect to app') redirect();
    if (message === 'audio permission') void getMicPermissions();
  }

  return (
    <WebviewComponent
      address={externalurl.replace(/\/$/, '')}
      title={title}
      hideheader={hideheader}
      onMessage={hear}
      onLink={noticeHome}
      onNavigationStateChange={({ url }) => noticeHome(url)}
    />
  );
}
