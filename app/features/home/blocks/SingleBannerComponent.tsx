/*
 * Draws one campaign as a large card and reports it as viewed while its page is in front. The
 * content decides the layout: a 'Transparent' picture stands above the texts, while others fill
 * the card behind them. The button appears only if the campaign asks for it and isFollowable
 * accepts its link; a press goes to navigateOnOrderNow with the link and the campaign.
 */
import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import type { BannerContent } from '@/records/homePage';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';

import { viewPromotionAnalyticsMparticle } from '../analytics';
import { CmsPicture } from '../components/CmsPicture';
import { getBackgroundTextColor, looks } from '../components/looks';
import { selectUserStatus } from '../selectors';
import { isFollowable, navigateOnOrderNow } from '../steps/callToAction';

/** One large campaign, with its picture behind the texts or above them. */
export function SingleBannerComponent({ response }: { response: BannerContent }) {
  const { headline, noteLine, image, textColor, internalUrl } = response;
  const isFocused = useIsFocused();
  const user = useSelector(selectUserStatus);
  const shadesHeadline = useTenantValue(
    'componentOptions.app.home.marketingHero.checkHeadlineToRenderGradient',
    false,
  );
  // An effect event sees the latest response and user without being a dependency. Otherwise a
  // change of user status would have to be listed below and would report the same view again.
  const report = useEffectEvent(() => viewPromotionAnalyticsMparticle(response, user));
  // Reports on the first render in focus and again each time the page regains focus; losing focus
  // reports nothing.
  useEffect(() => {
    if (isFocused) report();
  }, [isFocused]);

  const isAbove = response.backgroundImageType === 'Transparent';
  // White text needs a dark shade to be readable on a picture. A picture behind the texts is then
  // shaded regardless of the setting; one above them only if the setting is on and there is a
  // headline.
  const isShaded = textColor === 'White' && (!isAbove || (shadesHeadline && Boolean(headline)));
  const ink = { color: getBackgroundTextColor('', textColor) };
  return (
    <View style={[looks.card, styles.banner, !isAbove && styles.tall]}>
      <CmsPicture
        picture={image}
        size={{ width: 300, height: 200 }}
        fit={isAbove ? 'contain' : 'cover'}
        style={isAbove ? styles.above : StyleSheet.absoluteFill}
      />
      {isShaded && (
        <LinearGradient colors={['transparent', colors.DARK_BLACK]} style={styles.shade} />
      )}
      <View style={looks.cardBody}>
        {Boolean(headline) && (
          <Txt look="title" style={ink} aria-level={2} testID="txt-singleBannerHeadline">
            {headline}
          </Txt>
        )}
        <Txt style={ink} testID="txt-singleBannerSubHeadline">
          {noteLine}
        </Txt>
        {response.showButton && isFollowable(internalUrl, response) && (
          <ActionButton
            text={response.buttonText ?? ''}
            onPress={() => navigateOnOrderNow({ link: internalUrl, campaign: response })}
            isMain
            style={looks.button}
            testID="btn-singleBanner"
          />
        )}
      </View>
    </View>
  );
}

/**
 * A picture that fills the card is positioned absolutely and adds no height, so tall reserves at
 * least 380 for it. The banner's flex-end keeps the texts at the foot of that space.
 */
const styles = StyleSheet.create({
  banner: { justifyContent: 'flex-end', backgroundColor: colors.WARM_GRAY },
  tall: { minHeight: 380 },
  above: { height: 170, marginTop: 20 },
  shade: { ...StyleSheet.absoluteFill, opacity: 0.85 },
});
