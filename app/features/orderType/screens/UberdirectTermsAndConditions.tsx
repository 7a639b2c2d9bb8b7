/*
 * Shows the courier's terms as a popup card with two faces. All texts and picture addresses come
 * ready-made in the route's parameters, so nothing is fetched here. The first face holds the main
 * message and a link; pressing the link swaps in the second face within the same card. The close
 * button below belongs to both and goes back in the navigation.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { CourierTerms } from './useCourierTerms';

/**
 * Without an address it draws nothing, so the card keeps no empty box for a missing picture. The
 * size is given twice, once as style and once as the separate SVG measures. Screen readers skip
 * the picture, as the texts around it carry the message.
 */
const Picture = ({ uri, width, height }: { uri?: string; width: number; height: number }) =>
  uri ? (
    <VynImage
      source={{ uri }}
      style={{ width, height }}
      svgWidth={width}
      svgHeight={height}
      resizeMode="contain"
      {...hiddenFromReaders}
    />
  ) : null;

/** The terms for an order that a courier service delivers, on two cards. */
export function UberdirectTermsAndConditions({ route }: ScreenProps<CourierTerms | undefined>) {
  // The route can be opened without parameters. The card then has no texts of its own, but the
  // close button still gets its translated label and works.
  const terms = route.params ?? {};
  // Goes one way: the link sets it to true and nothing sets it back. Each new mount starts at the
  // first face.
  const [showsMore, setShowsMore] = useState(false);

  return (
    <SafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {showsMore ? (
            <>
              <Txt look="heading" isCentred aria-level={1} testID="second-main-headline-text">
                {terms.secondMainHeadline}
              </Txt>
              <Picture uri={terms.deliveryVendorLogoSource} width={200} height={50} />
              <Txt look="firm" isCentred>
                {terms.thirdTitle}
              </Txt>
              <Txt isCentred>{terms.subTitle}</Txt>
            </>
          ) : (
            <>
              <Picture uri={terms.mainImageSource} width={130} height={100} />
              <Txt look="heading" isCentred aria-level={1}>
                {terms.firstHeadline}
              </Txt>
              <Txt look="firm" tone="red" isCentred>
                {terms.secondHeadline}
              </Txt>
              <Txt look="heading" tone="red" isCentred role="none">
                {terms.thirdHeadline}
              </Txt>
              <Txt isCentred>{terms.description}</Txt>
              <TouchableOpacity
                accessibilityRole="button"
                onPress={() => setShowsMore(true)}
                style={styles.more}
                testID="moreInfo-btn"
              >
                <Txt isCentred style={styles.link}>
                  {terms.moreInfoLink}
                </Txt>
              </TouchableOpacity>
            </>
          )}
          <ActionButton
            text={terms.closeButtonText || translate('close')}
            onPress={() => navigation.navigateBack()}
            isMain
            style={styles.close}
            testID="close-btn"
          />
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * `flexGrow` with `justifyContent` centres the card while it is shorter than the screen and still
 * lets a longer one scroll. The link is a single line of text, so its minimum height of 44 gives
 * the finger enough room to hit it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.CHARCOAL_GRAY },
  content: { flexGrow: 1, justifyContent: 'center', padding: 24 },
  card: {
    alignItems: 'center',
    gap: 8,
    padding: 24,
    borderRadius: 8,
    backgroundColor: colors.WHITE,
  },
  more: { minHeight: 44, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
  close: { alignSelf: 'stretch', marginTop: 8 },
});
