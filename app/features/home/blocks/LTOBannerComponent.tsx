/*
 * Draws an offer card and decides at the press of its button where it leads. The fields of the
 * button entry are the input: an in-app url comes first, then a web page, and the menu is the last
 * resort. Web pages go through openWebPage, all else through followLink.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { leadsSomewhere } from '@/platform/appLinks';
import type { OfferContent } from '@/records/homePage';
import { stackNavigation } from '@/routes/names';
import { colors } from '@/theme/colors';

import { CmsPicture } from '../components/CmsPicture';
import { Eyebrow } from '../components/Eyebrow';
import { looks } from '../components/looks';
import { getCategoryPath } from '../rules/targets';
import { selectUserStatus } from '../selectors';
import { followLink, isWebPage, openWebPage } from '../steps/callToAction';

/** An offer for a limited time, which leads to its category, its dish or a page about it. */
export function LTOBannerComponent({ headline, description, mobileImage, button }: OfferContent) {
  const { loggedIn } = useSelector(selectUserStatus);
  // An offer without a button entry yields three undefined values. The missing buttonText then
  // hides the button, so the handler below can't be reached.
  const { buttonText, url, externalUrl } = button?.fields ?? {};

  function navigateToLimitedTimeOffers() {
    // The event is logged before any navigation, and for logged-in customers only.
    if (loggedIn) logEvent('viewHomePageOffer', { '%eventType%': EventType.Other });
    // The web page is taken only when url is empty. With url '/menu/chicken' and a web page both
    // set, url wins: it is tried as it stands, then as a category path under /menu/, and '/menu'
    // is used if leadsSomewhere accepts neither.
    if (!url && externalUrl && isWebPage(externalUrl))
      openWebPage(externalUrl, stackNavigation.MoreOptionExplore);
    else followLink([url, `/menu/${getCategoryPath(url)}`].find(leadsSomewhere) ?? '/menu');
  }

  return (
    <View style={[looks.card, styles.offer]}>
      <CmsPicture picture={mobileImage} size={{ width: 335 }} style={styles.picture} />
      <View style={looks.cardBody}>
        <Eyebrow role="heading" aria-level={2} testID="txt-LTOHeadline">
          {headline}
        </Eyebrow>
        <Txt look="title" role="none" testID="txt-LTODescription">
          {description}
        </Txt>
        {buttonText ? (
          <ActionButton
            text={buttonText}
            onPress={navigateToLimitedTimeOffers}
            isMain
            style={looks.button}
            testID="btn-LTO"
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  offer: { backgroundColor: colors.GREY_LIGHT },
  picture: { width: '100%', aspectRatio: 3 / 2 },
});
