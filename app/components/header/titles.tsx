/*
 * Draws the titles of headers, centred and limited so that buttons fit beside them. VynHeaderTitle
 * is the general one; the loyalty card title wraps it and picks its text from a route parameter.
 * The payment and rewards titles have layouts of their own. Route parameters are read through
 * useRouteText, which gives an empty string for anything unusable, so the callers fall to their
 * default case.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useRef } from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  TouchableOpacity,
  useWindowDimensions,
  View,
} from 'react-native';

import { templateColors, VYN_CARD_TYPES } from '@/config/appConstants';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { whiteOfferTag } from '@/theme/images/signs';
import { NARROW, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';
import { withBreaks } from '@/utils/language/texts';

import { hiddenFromReaders } from '../accessibility';
import { VynImage } from '../pictures/VynImage';
import { Txt } from '../texts/Txt';
import { useScreenReaderFocus } from './useScreenReaderFocus';

interface TitleProps {
  headerTitle?: string;
  /** Leave room for the account icon. */
  showAccount?: boolean;
  /**
   * Sets the larger product size of 19, and drops the letter spacing where the tenant asks for
   * that.
   */
  isProductName?: boolean;
  /**
   * Sets a font size of 16, which the product size overrides when both flags are given. The extra
   * padding on Android applies only without showAccount.
   */
  isPdpCustomization?: boolean;
}

export function VynHeaderTitle({
  headerTitle = '',
  showAccount = false,
  isProductName = false,
  isPdpCustomization = false,
}: TitleProps) {
  const { disableHeaderTitleLetterSpacing } = useTenant();
  // Follows rotation and resizing of the window, unlike the scaled widths in the style sheet,
  // which are computed once on loading.
  const { width } = useWindowDimensions();
  const box = useRef<View>(null);
  useScreenReaderFocus(box);

  // The limit leaves SIDE free on both sides: at a width of 360, a phone gives the title at most
  // 224 (360 - 2 × 68) and the web 248 (360 - 2 × 56). The order of the text styles matters, since
  // later ones win: on a narrow screen the size is 14, whatever the other flags say. The label
  // carries the plain title, without what withBreaks does to the visible text.
  return (
    <View
      ref={box}
      style={[
        styles.box,
        { maxWidth: width - 2 * SIDE },
        showAccount && styles.boxBesideAccount,
        !showAccount && isPdpCustomization && styles.boxOfCustomization,
      ]}
    >
      <Txt
        look="heading"
        isCentred
        style={[
          styles.title,
          disableHeaderTitleLetterSpacing && isProductName && styles.tight,
          isPdpCustomization && styles.customization,
          isProductName && styles.productName,
          width < NARROW && styles.small,
        ]}
        aria-level={1}
        aria-label={headerTitle}
        numberOfLines={width < NARROW ? 3 : 2}
        testID="txt-headerTitle"
      >
        {withBreaks(headerTitle)}
      </Txt>
    </View>
  );
}

function getVYNDetailsHeaderTitle(cardType: string): string {
  switch (cardType) {
    case VYN_CARD_TYPES.PONTA:
      return translate('pontaDetails');
    case VYN_CARD_TYPES.RAKUTEN:
      return translate('rakutenDetails');
    // Also covers a route without a card type, which arrives here as an empty string.
    default:
      return translate('vynDetails');
  }
}

/** The title of a linked loyalty card, by the card that the route names. */
export function VYNDetailsHeaderTitle() {
  return <VynHeaderTitle headerTitle={getVYNDetailsHeaderTitle(useRouteText('cardType'))} />;
}

/**
 * The window size is read inside the JSX. That keeps to the rules of hooks because the call runs
 * on every render; it must not move behind a condition.
 */
export function VynHeaderSelectPayment({ headerTitle = '' }: { headerTitle?: string }) {
  return (
    // Does nothing when it is pressed: screen readers meet the heading itself.
    <TouchableOpacity accessible={false} focusable={false}>
      <View style={[styles.box, { maxWidth: useWindowDimensions().width - 2 * SIDE }]}>
        <Text style={[appStyles.h6, fontFamily()]} role="heading" testID="btn-headerPayment">
          {headerTitle}
        </Text>
      </View>
    </TouchableOpacity>
  );
}

export function VynHeaderRewardsAction() {
  // Any other value, or none, gives the black text and the standard tag.
  const isDark = useRouteText('backgroundStyle') === templateColors.dark;
  return (
    <View style={styles.rewards}>
      <VynImage
        source={isDark ? whiteOfferTag : Images.offerTag}
        isSvgImage
        svgWidth={20}
        svgHeight={20}
        style={styles.rewardsIcon}
        {...hiddenFromReaders}
      />
      <Txt
        look="heading"
        tone={isDark ? 'white' : 'black'}
        isCentred
        aria-level={1}
        testID="txt-headerTitle"
      >
        {translate('offerDetails')}
      </Txt>
    </View>
  );
}

function useRouteText(name: string): string {
  // Reads the context directly because useRoute throws outside a screen, whereas here a missing
  // route just gives undefined.
  const params = useContext(NavigationRouteContext)?.params as Record<string, unknown> | undefined;
  const value = params?.[name];
  // Parameters are untyped at run time: a number such as 5 becomes an empty string instead of
  // reaching a comparison or a text.
  return typeof value === 'string' ? value : '';
}

/** Phones keep this much of each side for a button, and push a wider title out of the middle. */
const SIDE = Platform.OS === 'web' ? 56 : 68;

/**
 * The box widths are wishes that the maxWidth set in VynHeaderTitle can cut down. The variants for
 * narrow screens and customization override the base entries, so they work only when listed after
 * them in a style array.
 */
const styles = StyleSheet.create({
  box: {
    width: scaledWidth(280),
    alignItems: 'center',
    justifyContent: 'center',
  },
  boxBesideAccount: { width: scaledWidth(230) },
  boxOfCustomization: { paddingRight: Platform.OS === 'android' ? 50 : 0 },
  // Slanted letters reach beyond their line.
  title: { paddingHorizontal: 6 },
  tight: { letterSpacing: 0 },
  productName: { fontSize: 19 },
  small: { paddingHorizontal: 0, fontSize: 14, lineHeight: 18, letterSpacing: 0 },
  customization: { fontSize: 16 },
  rewards: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  rewardsIcon: { marginRight: 12 },
});
