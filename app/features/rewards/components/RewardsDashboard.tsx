import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import { CARD_TYPES, getLatestCard } from '../rules/cards';
import { progressOf } from '../rules/dashboard';
import {
  BLOCK_WIDTH,
  type BlockProps,
  blockStyles,
  ErrorStatePicture,
  pressCard,
  useImpressions,
} from './blocks';
import { centred, MARGIN, text, white } from './looks';
import { MissionDropCountdown, MissionProgress } from './MissionProgress';
import { Picture } from './Picture';

interface Props extends BlockProps {
  onVoucherPress: () => void;
  onDealPress: () => void;
  showHeroImage?: boolean;
}

/** A member's vouchers and deals, and how far the period's missions are. */
export function RewardsDashboard({ onVoucherPress, onDealPress, showHeroImage, ...block }: Props) {
  const { brazeInstance, contentCards, isLoading, imageUrls } = block;
  const card = getLatestCard(contentCards, CARD_TYPES.REWARDS_DASHBOARD);
  const banner = getLatestCard(contentCards, CARD_TYPES.REWARDS_BANNER);
  useImpressions(brazeInstance, [card]);

  const errorPicture = imageUrls.specialMissionErrorStateUrl || imageUrls.imageFallbackUrl;
  if (!card && isLoading) {
    return (
      <Text style={[text.body(), centred, styles.loading]}>{translate('rewardsLoading')}</Text>
    );
  }
  if (!card) return <ErrorStatePicture uri={errorPicture} height={207} />;

  const { vouchers = '0', deals = '0', new_missions } = card.extras ?? {};
  const { isClaimed, isComplete } = progressOf(card);
  const opening = (open: () => void) => () => {
    pressCard(block, card);
    open();
  };
  const reveal = () => {
    brazeInstance.logCustomEvent('reveal_rewards', { card_type: CARD_TYPES.REWARD_UNLOCKED_CARD });
    pressCard(block, card);
  };

  return (
    <View style={styles.dashboard} testID="rewards-dashboard">
      {showHeroImage && banner?.image ? (
        <TouchableOpacity
          activeOpacity={0.8}
          onPress={() => pressCard(block, banner)}
          accessibilityRole="button"
          aria-label={banner.title || translate('rewards')}
          testID="hero-banner"
        >
          <Picture uri={banner.image} width="100%" height={(deviceWidth * 195) / 393} />
        </TouchableOpacity>
      ) : null}
      <View style={styles.body}>
        <View>
          <Text style={text.heading()} role="heading">
            {translate('myRewards')}
          </Text>
          <Text style={text.body()}>{translate('mainMyRewardsDesc')}</Text>
        </View>
        <View style={styles.tiles}>
          <Tile
            icon={imageUrls.voucherIconUrl}
            label={`${vouchers} ${translate('Vouchers')}`}
            isFilled
            onPress={opening(onVoucherPress)}
            testID="voucher-button"
          />
          <Tile
            icon={imageUrls.starIconUrl}
            label={`${deals} ${translate('Deals_Allcaps')}`}
            onPress={opening(onDealPress)}
            testID="deal-button"
          />
        </View>
        {isClaimed && <MissionDropCountdown newMissions={new_missions} />}
        {!isClaimed && !isComplete && <MissionProgress card={card} icon={imageUrls.timerIconUrl} />}
        {!isClaimed && isComplete && (
          <TouchableOpacity
            activeOpacity={0.8}
            onPress={reveal}
            style={blockStyles.card}
            accessibilityRole="button"
            aria-label={translate('revealReward')}
            testID="rewards-image-button"
          >
            <Picture
              uri={card.image}
              fallback={errorPicture}
              width={BLOCK_WIDTH}
              height={(BLOCK_WIDTH * 225) / 362}
            />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

interface TileProps {
  icon?: string;
  label: string;
  isFilled?: boolean;
  onPress: () => void;
  testID: string;
}

const Tile = ({ icon, label, isFilled, onPress, testID }: TileProps) => (
  <TouchableOpacity
    activeOpacity={0.8}
    onPress={onPress}
    style={[styles.tile, isFilled && styles.filled]}
    accessibilityRole="button"
    testID={testID}
  >
    <Picture uri={icon} width={22} height={22} resizeMode="contain" />
    <Text
      style={[text.title(), styles.label, isFilled && white]}
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.75}
    >
      {label}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  dashboard: { gap: 16 },
  loading: { padding: 48 },
  body: { gap: 16, paddingHorizontal: MARGIN },
  tiles: { flexDirection: 'row', gap: 12 },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: colors.INACTIVE_GRAY,
    borderRadius: 12,
  },
  filled: { borderColor: colors.RED, backgroundColor: colors.RED },
  label: { flexShrink: 1 },
});
