/*
 * Shows a gateway's payment page and reports how it ended through finish. Each address the page
 * reaches is searched for a marker, either as a link or as a navigation, depending on
 * returnsByLink. A page may also end the payment with a message, by failing to load, or by the
 * customer pressing close. A script that comes with the page is run once, after the first load.
 */
import { useRef, useState } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { WEBVIEW_ACTIONS } from '@/config/appConstants';
import { hasTestSheets, parseMessage } from '@/platform/paymentKits/testSheet';
import { WebPage, type WebPageHandle } from '@/platform/webPage';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { type Errand, useErrand } from '../errand';
import { markerIn, nameOfApp, type PageEnding, type PaymentPage } from '../pages/paymentPage';

/** The gateway's server has failed: the customer sees nothing, or a line that does not help. */
const isGatewayDown = (error: unknown) =>
  ((error as { nativeEvent?: { statusCode?: number } }).nativeEvent?.statusCode ?? 0) >= 500;

/** A gateway's page, until it reaches an address that tells how the payment ended. */
export function PaymentWebView(props: ScreenProps<Errand<PaymentPage, PageEnding>>) {
  const [{ html, uri, script, markers, returnsByLink }, finish] = useErrand(props);
  const page = useRef<WebPageHandle>(null);
  // A ref, because the handlers must see the new value at once and nothing drawn depends on it.
  const hasLoaded = useRef(false);
  const [missingApp, setMissingApp] = useState('');

  // The result tells the caller whether the address ended the payment.
  const reach = (url: string) => {
    const marker = markerIn(url, markers);
    // The script may hold a card: it must not run in a page that the gateway has led to.
    if (marker) hasLoaded.current = true;
    // The url goes along with the marker, so that the receiver can read more from the address.
    if (marker) finish({ marker, url });
    return Boolean(marker);
  };
  // Later loads find hasLoaded set, so the script goes into the first page only and not into those
  // the gateway moves on to.
  const loaded = () => {
    if (script && !hasLoaded.current) page.current?.runScript(script);
    hasLoaded.current = true;
  };

  // Closing calls finish with no ending at all, while a failed page gives an empty one, so the
  // receiver can tell the two apart. The name of a missing app is kept only to show the notice;
  // the page stays open, and the customer can choose another way on it.
  return (
    <SafeAreaView style={looks.page}>
      <View style={styles.header}>
        <Pressable
          style={looks.icon}
          onPress={() => finish()}
          role="button"
          aria-label={translate('close')}
          testID="btn-closePayment"
        >
          <VynImage
            source={Images.closeIcon}
            isSvgImage
            svgWidth={18}
            svgHeight={18}
            {...hiddenFromReaders}
          />
        </Pressable>
        <VynImage
          source={Images.lock}
          isSvgImage
          svgWidth={14}
          svgHeight={14}
          {...hiddenFromReaders}
        />
        <Txt look="note" tone="grey" style={looks.fill}>
          {translate('doNotPressBack')}
        </Txt>
      </View>
      {missingApp !== '' && (
        <InlineAlertComponent
          type="error"
          message={translate('paymentAppMissing', { app: nameOfApp(missingApp) })}
        />
      )}
      <View style={looks.fill} {...replayPrivacy('fs-exclude')}>
        <WebPage
          ref={page}
          html={html}
          uri={uri}
          title={translate('pageTitlePayment')}
          style={looks.fill}
          scrollEnabled
          // In tests all payment pages come from the development back end, and all of them report.
          mustReport={returnsByLink || hasTestSheets}
          onLoadEnd={loaded}
          onAppMissing={setMissingApp}
          onLink={returnsByLink ? reach : undefined}
          onNavigationStateChange={({ url }) => !returnsByLink && reach(url)}
          onMessage={(text) => {
            // Messages with other actions, or that cannot be parsed into one, are ignored. This
            // ending has a marker but no url.
            if (
              parseMessage<{ action?: string }>(text)?.action ===
              WEBVIEW_ACTIONS.kbankQRCloseClicked
            )
              finish({ marker: WEBVIEW_ACTIONS.kbankQRCloseClicked });
          }}
          onError={(error) => {
            // On the web any error ends the payment.
            const isSilent = Platform.OS === 'web';
            // Elsewhere an error after the first load is passed over, since the gateway's page may
            // still be usable. It ends the payment only if the page returns by link or the server
            // answered with 500 or above.
            if (!hasLoaded.current || returnsByLink || isSilent || isGatewayDown(error)) finish({});
          }}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.INACTIVE_GRAY,
  },
});
