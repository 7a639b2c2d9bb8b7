/*
 * Draws the invitation to join, followed by a consent message where that is needed. Banner has
 * three looks: a box while loading, a fallback with texts and a button, and the picture of the
 * latest JOIN_REWARDS_BANNER card. Both looks that can be pressed lead to onHeroPress.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { renderCookieInlineMessage } from '@/features/profile';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { CARD_TYPES, getLatestCard } from '../rules/cards';
import {
  BLOCK_WIDTH,
  type BlockProps,
  blockStyles,
  logContentCardClick,
  useImpressions,
} from './blocks';
import { Picture } from './Picture';

/**
 * Keeps the proportion 360 to 524. The loading box and the picture share this size, so the page
 * does not jump when the one replaces the other.
 */
const size = { width: BLOCK_WIDTH, height: (BLOCK_WIDTH * 524) / 360 };

interface Props extends BlockProps {
  onHeroPress: () => void;
  /** The customer is signed in, but has not agreed to the marketing platform, without which nobody joins. */
  needsConsent: boolean;
}

/** Invites guests, and members who have not joined. */
export const HeroComponent = ({ needsConsent, ...banner }: Props) => (
  <View style={styles.invitation}>
    <Banner {...banner} />
    {needsConsent && renderCookieInlineMessage(false)}
  </View>
);

/** The picture comes with a card of the marketing platform; without one the invitation is a text. */
function Banner(props: Omit<Props, 'needsConsent'>) {
  const { brazeInstance, contentCards, isLoading, imageUrls, onHeroPress } = props;
  // The card can be missing here. useImpressions is called all the same, because a hook must not
  // come after the returns below.
  const card = getLatestCard(contentCards, CARD_TYPES.JOIN_REWARDS_BANNER);
  useImpressions(brazeInstance, [card]);

  // Loading counts only while there is no card. When the feed loads again with a card at hand, the
  // banner stays in place.
  if (isLoading && !card) {
    return (
      <View style={[blockStyles.card, size, styles.loading]}>
        <Txt look="detail" tone="grey">
          {translate('rewardsBannerLoading')}
        </Txt>
      </View>
    );
  }
  // Reached without a card and also with a card that has no image. Only the button can be pressed
  // here, not the whole block.
  if (!card?.image) {
    return (
      <View style={[blockStyles.card, styles.fallback]} testID="hero-fallback">
        <Picture
          uri={imageUrls.imageFallbackUrl}
          width={BLOCK_WIDTH}
          height={(BLOCK_WIDTH * 310) / 351}
          testID="fallback-image"
        />
        <View style={styles.words}>
          <Txt look="heading">{translate('rewardsToastTitle')}</Txt>
          <Txt look="detail" tone="grey" isCentred>
            {translate('mainMyRewardsDesc')}
          </Txt>
          <ActionButton
            text={translate('joinNow')}
            onPress={onHeroPress}
            isMain
            testID="btn-heroJoin"
          />
        </View>
      </View>
    );
  }
  // The picture alone tells a screen reader nothing, so the label is the card's title, or joinNow
  // if that is missing or empty.
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      onPress={() => {
        // The click is logged for the card that was pressed, before onHeroPress leads on.
        logContentCardClick(brazeInstance, card);
        onHeroPress();
      }}
      style={blockStyles.card}
      accessibilityRole="button"
      aria-label={card.title || translate('joinNow')}
      testID="hero-container"
    >
      <Picture uri={card.image} {...size} testID="hero-image" />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  loading: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.GREY_LIGHT },
  fallback: { width: BLOCK_WIDTH, borderWidth: 1, borderColor: colors.WHITISH_GRAY },
  words: { alignItems: 'center', gap: 12, padding: 24 },
  invitation: { gap: 16 },
});
