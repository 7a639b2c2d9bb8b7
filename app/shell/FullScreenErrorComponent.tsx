/*
 * Draws a page over the whole app for one of two cases. Offline it uses its own title, text and
 * picture; in another mode it shows the caller's `header` and `body` with a banner and adds
 * `WayToOrder`. It holds no state and can't close itself: the caller shows it by drawing it and
 * ends it by leaving it out.
 */
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { TopWindow } from '@/components/modals/TopWindow';
import { BrandMark } from '@/components/pictures/BrandMark';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { FullScreenErrorMode } from '@/config/appConstants';
import { useTenantValue } from '@/store/tenant/useTenant';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images, type Drawing } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { TranslateValue } from './errors/translateValue';
import { WayToOrder } from './WayToOrder';

interface FullScreenErrorProps {
  /**
   * One of the values of `FullScreenErrorMode`, derived from the constant so that a new mode is
   * accepted here without a change. Missing means offline.
   */
  mode?: (typeof FullScreenErrorMode)[keyof typeof FullScreenErrorMode];
  /**
   * `header` and `body` count only outside the offline mode; left out, they are empty texts.
   */
  header?: string;
  body?: string;
}

/**
 * Passed as `onRequestClose`, so that a request to close the window changes nothing.
 */
const stay = () => undefined;

/** Covers the app, and any sheet in it, while it cannot be used. It goes when its reason goes. */
export default function FullScreenErrorComponent({
  mode = FullScreenErrorMode.OFFLINE,
  header = '',
  body = '',
}: FullScreenErrorProps) {
  // Set per tenant, and false unless given. It swaps the logo at the top and the banner, but not
  // the offline picture.
  const hidesBrandMark = useTenantValue('componentOptions.app.home.hideBrandMark', false);
  const isOffline = mode === FullScreenErrorMode.OFFLINE;
  // Also the accessibility label of the window, so that a screen reader gets the same title that
  // is drawn.
  const title = isOffline ? TranslateValue.NetworkIssueHeader : header;

  return (
    <TopWindow accessibilityLabel={title} onRequestClose={stay}>
      <SafeAreaView style={styles.page} accessibilityViewIsModal accessibilityRole="alert">
        <View style={styles.top}>
          <Decoration
            source={hidesBrandMark ? Images.vynLogoNew : Images.vyn}
            label={translate('vynImage')}
            width={120}
            height={56}
          />
        </View>
        <View style={styles.line} />
        <BrandMark height={24} />
        <View style={styles.message}>
          {isOffline ? (
            <Decoration
              source={Images.noInternetConnection}
              label={translate('noInternetConnectionImage')}
              width={160}
              height={130}
            />
          ) : (
            <Decoration
              source={hidesBrandMark ? Images.vynBannerNew : Images.vynBanner}
              label={translate('vynImage')}
              width={280}
              height={228}
            />
          )}
          <Text style={[styles.header, fontFamily()]} testID="txt-errorHeader">
            {title}
          </Text>
          <Txt tone="grey" isCentred style={styles.body} testID="txt-errorDescription">
            {isOffline ? TranslateValue.NetworkIssuePopupDescription : body}
          </Txt>
          {!isOffline && <WayToOrder />}
          <View style={styles.lift} />
        </View>
      </SafeAreaView>
    </TopWindow>
  );
}

interface DecorationProps {
  source: Drawing;
  label: string;
  width: number;
  height: number;
}

/**
 * Set up so that screen readers pass over it: the title and text already carry the message.
 */
const Decoration = ({ source, label, width, height }: DecorationProps) => (
  <VynImage
    source={source}
    isSvgImage
    svgWidth={width}
    svgHeight={height}
    accessible={false}
    importantForAccessibility="no"
    accessibilityLabel={label}
  />
);

/**
 * `message` fills the height below the logo and centres its content. `lift` comes last in it, so
 * its 80 raise the rest by 40 while there is room.
 */
const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: colors.WHITE,
  },
  top: { paddingVertical: 20 },
  line: { alignSelf: 'stretch', height: 1, backgroundColor: colors.LIGHT_GRAY },
  message: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    paddingVertical: 16,
  },
  // Raises a short message above the middle, and gives way to a long one.
  lift: { height: 80, flexShrink: 1 },
  header: {
    marginTop: 28,
    color: colors.BLACK,
    fontSize: 32,
    lineHeight: 36,
    textAlign: 'center',
  },
  body: {
    marginTop: 12,
    maxWidth: 320,
  },
});
