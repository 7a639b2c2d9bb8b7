/*
 * Draws a dark panel with a headline, a row of captioned icons and, if it leads somewhere, a
 * button. The target is judged before the button is drawn, and the press then picks between the
 * two addresses in the same order, so the test and the action have to be changed together.
 */
import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { leadsSomewhere } from '@/platform/appLinks';
import type { BrandContent } from '@/records/homePage';
import { stackNavigation } from '@/routes/names';
import { colors } from '@/theme/colors';

import { CmsPicture } from '../components/CmsPicture';
import { looks } from '../components/looks';
import { followLink, isWebPage, openWebPage } from '../steps/callToAction';

/** What the chain stands for, in a few icons. */
export function BrandComponent({ headline, icon = [], button }: BrandContent) {
  const { buttonText, externalUrl, url } = button?.fields ?? {};
  // An external address decides alone. If it is not a web page, the button is hidden even where
  // url would do, because the press would take the external one as well.
  const leadsOn = externalUrl ? isWebPage(externalUrl) : leadsSomewhere(url);

  // The first branch returns, so that an entry with both addresses opens only the external one.
  function makeNavigation() {
    if (externalUrl) return openWebPage(externalUrl, stackNavigation.MoreOptionExplore);
    if (url) followLink(url);
  }

  return (
    <View style={[looks.card, styles.panel]}>
      <Txt look="title" tone="white" isCentred aria-level={2} testID="txt-brandComponentHeadline">
        {headline}
      </Txt>
      <View style={styles.icons}>
        {icon.map(({ fields }, index) => (
          <View key={index} style={styles.promise}>
            <CmsPicture picture={fields?.mobileImage} style={styles.icon} />
            <Txt tone="white" isCentred testID="txt-brandComponentTitle">
              {fields?.category}
            </Txt>
          </View>
        ))}
      </View>
      {buttonText && leadsOn ? (
        <ActionButton text={buttonText} onPress={makeNavigation} isMain testID="btn-brand" />
      ) : null}
    </View>
  );
}

/**
 * With flex 1 the icons get equal widths whatever their captions: three of them in a row of 316
 * lose 16 to the gaps and take 100 each.
 */
const styles = StyleSheet.create({
  panel: { gap: 24, padding: 20, paddingTop: 28, backgroundColor: colors.BRAND_BLACK },
  icons: { flexDirection: 'row', gap: 8 },
  promise: { flex: 1, alignItems: 'center', gap: 8 },
  icon: { width: 50, height: 50 },
});
