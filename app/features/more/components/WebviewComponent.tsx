/*
 * Shows a web page inside the app, alone or beneath a header. Paths on the chain's site are first
 * turned into full addresses, and anything that is still no web address gets a notice instead of a
 * page. The framed version keeps one handle to the page and one copy of its navigation state; the
 * back button and the arrows act through the handle, while the state tells them whether they can
 * and tells the header which host is open.
 */
import { type RefObject, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import {
  VynHeaderBackButton,
  VynHeaderCloseToHomeScreen,
  VynHeaderCloseButtonCallback,
  headerStyles,
} from '@/components/header';
import { HeaderIconButton } from '@/components/header/HeaderIconButton';
import { PageNotice } from '@/components/messages/PageNotice';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import {
  isWebAddress,
  WebPage,
  type WebPageHandle,
  type WebPageProps,
  type WebPageState,
} from '@/platform/webPage';
import { useTenantValue } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { buildRedirectionUrl } from '@/utils/customer/redirection';
import { translate } from '@/utils/language/translation';

import { shared } from '../styles';
import { SmallPrint } from './parts';

/**
 * Picked from the page's own props, so callers can pass scripts and listeners straight through.
 * The ref is an ordinary prop here and reaches WebPage with the rest of the spread.
 */
type PageProps = Pick<
  WebPageProps,
  'ref' | 'injectedScript' | 'onMessage' | 'onLink' | 'onNavigationStateChange'
> & {
  /** A web address, or a path on the chain's site. */
  address?: string;
  title?: string;
};

const resolved = (address = '') =>
  address.startsWith('/') ? buildRedirectionUrl(address) : address;

/** The page alone. Whatever is no web address is not loaded. */
export function SitePage({ address, title = '', ...props }: PageProps) {
  const uri = resolved(address);
  // The caller's props are spread last, so they reach WebPage unchanged, next to the address
  // resolved here.
  return isWebAddress(uri) ? (
    <WebPage
      uri={uri}
      title={title}
      style={[shared.grow, appStyles.webViewOpacity]}
      testID="webPage"
      {...props}
    />
  ) : (
    <PageNotice
      picture={Images.noInternetConnection}
      title={translate('pageNotLoadedHeader')}
      text={translate('linkLeadsNowhere')}
    />
  );
}

const Title = ({ title = '', lines }: { title?: string; lines: number }) => (
  <Txt look="heading" isCentred aria-level={1} numberOfLines={lines}>
    {title}
  </Txt>
);

/** Where the page is now, which may not be where it began. */
function Host({ url }: { url: string }) {
  // Has to come before new URL, which throws on text it cannot parse.
  if (!isWebAddress(url)) return null;
  // The protocol includes its colon, so the lock test compares with 'https:'. A long host is
  // shortened at its head: of shop.example.com the end, example.com, stays readable, and that is
  // the part which tells whose site it is.
  const { host, protocol } = new URL(url);
  return (
    <View style={styles.host}>
      {protocol === 'https:' && (
        <View testID="img-lock">
          <Icon source={Images.lock} size={12} />
        </View>
      )}
      <SmallPrint
        style={shared.shrink}
        numberOfLines={1}
        ellipsizeMode="head"
        accessibilityLabel={`${translate('morePageSubTitle')} ${host}`}
        testID="txt-host"
      >
        {host}
      </SmallPrint>
    </View>
  );
}

/**
 * Each arrow is grey and disabled while the page has nowhere to go in its direction. With no page
 * mounted, as when the notice is shown, the handle is null and a press does nothing.
 */
const Arrows = ({
  page,
  state,
}: {
  page: RefObject<WebPageHandle | null>;
  state: WebPageState;
}) => (
  <View style={styles.arrows}>
    <HeaderIconButton
      icon={state.canGoBack ? Images.leftBlueArrow : Images.leftGreyArrow}
      labelKey="leftArrowCaps"
      disabled={!state.canGoBack}
      onPress={() => page.current?.goBack()}
      testID="btn-pageBack"
    />
    <HeaderIconButton
      icon={state.canGoForward ? Images.rightBlueArrow : Images.rightGreyArrow}
      labelKey="rightArrowCaps"
      disabled={!state.canGoForward}
      onPress={() => page.current?.goForward()}
      testID="btn-pageForward"
    />
  </View>
);

/** A web page under a header of its own: plain, or like a browser's with host and arrows. */
export function WebviewComponent({
  hideheader,
  onNavigationStateChange,
  ...props
}: Omit<PageProps, 'ref'> & { hideheader?: boolean }) {
  // Shared by the plain header's back button and the arrows, so both steer the same page.
  const page = useRef<WebPageHandle>(null);
  const layout = useTenantValue('componentOptions.app.webView.titleJSX', '');
  // Only the exact value renderTitleIn gives the browser-like frame; any other, the default
  // included, gives the plain one.
  const isPlain = layout !== 'renderTitleIn';
  // Governs the browser-like header and the arrows together. So hideheader removes both in that
  // layout, but has no effect on the plain header.
  const hasArrows = !isPlain && !hideheader;
  // Starts from the resolved address so that the host can be shown before the page reports its
  // first navigation.
  const [state, setState] = useState({
    url: resolved(props.address),
    canGoBack: false,
    canGoForward: false,
  });

  // The keyboard padding is enabled on Android only. The ref and the navigation listener come
  // after the spread props, so those set here win.
  return (
    <SafeAreaView style={shared.page}>
      {isPlain && (
        <View style={styles.header}>
          <VynHeaderBackButton webviewRef={page} navState={state} />
          <View style={shared.grow}>
            <Title title={props.title} lines={2} />
          </View>
          <VynHeaderCloseToHomeScreen />
        </View>
      )}
      {hasArrows && (
        <View style={styles.header}>
          <VynHeaderCloseButtonCallback />
          <View style={shared.grow}>
            <Title title={props.title} lines={1} />
            <Host url={state.url} />
          </View>
          <View style={headerStyles.touchZone}>
            <Icon source={Images.threeDots} />
          </View>
        </View>
      )}
      <KeyboardAvoidingView
        style={shared.grow}
        behavior="padding"
        enabled={Platform.OS === 'android'}
      >
        <SitePage
          {...props}
          ref={page}
          onNavigationStateChange={(now) => {
            // The caller's listener is taken out of the props above and called from here, because
            // this component needs the same event for its own state.
            onNavigationStateChange?.(now);
            setState(now);
          }}
        />
      </KeyboardAvoidingView>
      {hasArrows && <Arrows page={page} state={state} />}
    </SafeAreaView>
  );
}

/**
 * The border sits below the header but above the arrows, so each line faces the page between them.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  host: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  arrows: {
    flexDirection: 'row',
    gap: 24,
    paddingHorizontal: 12,
    borderTopWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
});
