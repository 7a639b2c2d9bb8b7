import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import type { OfferContent } from '@/records/homePage';
import { colors } from '@/theme/colors';

import { CmsPicture } from '../components/CmsPicture';
import { Eyebrow } from '../components/Eyebrow';
import { looks } from '../components/looks';
import { getCategoryPath } from '../rules/targets';
import { chooseOrderType, navigateFromBanner, rememberCategory } from '../steps/toMenu';
import { selectUserStatus } from '../surroundings';

/** An offer for a limited time, which leads to its category. */
export function LTOBannerComponent({ headline, description, mobileImage, button }: OfferContent) {
  const { loggedIn, localized } = useSelector(selectUserStatus);
  const { buttonText, url } = button?.fields ?? {};

  function navigateToLimitedTimeOffers() {
    if (loggedIn) logEvent('viewHomePageOffer', { '%eventType%': EventType.Other });
    const category = getCategoryPath(url);
    if (localized) return navigateFromBanner({ category });
    rememberCategory(category);
    chooseOrderType();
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
