import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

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
import { text } from './looks';
import { Picture } from './Picture';

const size = { width: BLOCK_WIDTH, height: (BLOCK_WIDTH * 524) / 360 };

/** The banner that invites guests, and members who have not joined. */
export function HeroComponent(props: BlockProps & { onHeroPress: () => void }) {
  const { brazeInstance, contentCards, isLoading, imageUrls, onHeroPress } = props;
  const card = getLatestCard(contentCards, CARD_TYPES.JOIN_REWARDS_BANNER);
  useImpressions(brazeInstance, [card]);

  if (isLoading && !card) {
    return (
      <View style={[blockStyles.card, size, styles.loading]}>
        <Text style={text.body()}>{translate('rewardsBannerLoading')}</Text>
      </View>
    );
  }
  if (!card?.image) {
    return (
      <Picture
        uri={imageUrls.imageFallbackUrl}
        {...size}
        style={[blockStyles.card, styles.fallback]}
        testID="fallback-image"
      />
    );
  }
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      onPress={() => {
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
  fallback: { borderWidth: 1, borderColor: colors.WHITISH_GRAY },
});
