/*
 * Draws an optional banner, two tiles with the counts of vouchers and deals, and the state of the
 * missions. One dashboard card decides what appears. With the card, the counts come from its
 * extras and a progress block follows. Without it, the tiles have no numbers while loading; after
 * that the counts come from the member's coupons and an error picture stands below. Presses on the
 * tiles, the banner and the reward go through pressCard, which reports the click and asks for
 * fresh cards before any callback of the page runs.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { useNow } from '@/components/hooks/useNow';
import { Txt } from '@/components/texts/Txt';
import type { ContentCard } from '@/platform/marketing';
import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import { CARD_TYPES, getLatestCard } from '../rules/cards';
import { countVouchers } from '../rules/collection';
import { progressOf } from '../rules/dashboard';
import { countDeals } from '../rules/deals';
import { usePrivateCoupons } from '../usePrivateCoupons';
import {
  BLOCK_WIDTH,
  type BlockProps,
  blockStyles,
  ErrorStatePicture,
  pressCard,
  useImpressions,
} from './blocks';
import { MARGIN, narrow } from './looks';
import { MissionDropCountdown, MissionProgress } from './MissionProgress';
import { Picture } from './Picture';

interface Props extends BlockProps {
  onVoucherPress: () => void;
  onDealPress: () => void;
  /** Leads to the reward that the press has unlocked. */
  onReveal: () => void;
  showHeroImage?: boolean;
}

/**
 * A member's vouchers and deals, and the progress of the period's missions. Without its card from the
 * marketing platform only the progress and the picture are missing.
 */
export function RewardsDashboard({ showHeroImage, ...props }: Props) {
  // What remains after the three callbacks are taken out is the BlockProps part, which pressCard
  // and the child blocks take whole.
  const { onVoucherPress, onDealPress, onReveal, ...block } = props;
  const { brazeInstance, contentCards, isLoading, imageUrls } = block;
  const card = getLatestCard(contentCards, CARD_TYPES.REWARDS_DASHBOARD);
  const banner = getLatestCard(contentCards, CARD_TYPES.REWARDS_BANNER);
  // The card may be undefined here. The hook skips it, so it can run on each render, as hooks
  // must, and reports the card once it arrives.
  useImpressions(brazeInstance, [card]);

  // An empty address falls through to the general fallback too, which ?? would not do.
  const errorPicture = imageUrls.specialMissionErrorStateUrl || imageUrls.imageFallbackUrl;
  // Wraps a tile's callback so that the click on the card is reported first. Without a card there
  // is nothing to report, and the tile still opens its page.
  const opening = (open: () => void) => () => {
    if (card) pressCard(block, card);
    open();
  };
  // Both branches below get the same handlers, so a tile behaves alike whether its number comes
  // from the card or from the coupons.
  const tiles = {
    imageUrls,
    onVoucherPress: opening(onVoucherPress),
    onDealPress: opening(onDealPress),
  };

  // The banner keeps the ratio 195 to 393: a window 393 wide gives a height of 195. CountedTiles
  // is mounted only when loading has ended without a card, so the coupons hook does not run from
  // here before that. In the other branch a card without a count shows "0", while a card that is
  // still loading passes undefined, which leaves the number out.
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
          <Txt look="heading">{translate('myRewards')}</Txt>
          <Txt look="detail" tone="grey">
            {translate('mainMyRewardsDesc')}
          </Txt>
        </View>
        {!card && !isLoading ? (
          <CountedTiles {...tiles} />
        ) : (
          <Tiles
            {...tiles}
            vouchers={card && (card.extras?.vouchers ?? '0')}
            deals={card && (card.extras?.deals ?? '0')}
          />
        )}
        {card && <Progress block={block} card={card} picture={errorPicture} onReveal={onReveal} />}
        {!card && isLoading && (
          <Txt look="detail" tone="grey" isCentred style={styles.loading}>
            {translate('rewardsLoading')}
          </Txt>
        )}
        {!card && !isLoading && <ErrorStatePicture uri={errorPicture} height={207} />}
      </View>
    </View>
  );
}

interface ProgressProps {
  block: BlockProps;
  card: ContentCard;
  picture?: string;
  onReveal: () => void;
}

/** The period's missions, the reward that they earn, or the time until the next ones. */
function Progress({ block, card, picture, onReveal }: ProgressProps) {
  // Claimed is tested before complete, so a card that is both shows the countdown and not the
  // reward to reveal.
  const { isClaimed, isComplete } = progressOf(card);
  if (isClaimed) return <MissionDropCountdown newMissions={card.extras?.new_missions} />;
  if (!isComplete) return <MissionProgress card={card} icon={block.imageUrls.timerIconUrl} />;

  // The order matters: the event and the click are logged and the refresh is requested before
  // onReveal leads away from here.
  function reveal() {
    // The event carries the type of the unlocked reward, while the click is reported for the
    // dashboard card that was pressed.
    const properties = { card_type: CARD_TYPES.REWARD_UNLOCKED_CARD };
    block.brazeInstance.logCustomEvent('reveal_rewards', properties);
    pressCard(block, card);
    onReveal();
  }
  // The height follows the block's width at 225 to 362. With a window 394 wide, BLOCK_WIDTH is 362
  // and the picture is 225 high.
  return (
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
        fallback={picture}
        width={BLOCK_WIDTH}
        height={(BLOCK_WIDTH * 225) / 362}
      />
    </TouchableOpacity>
  );
}

interface TilesProps extends Pick<Props, 'imageUrls' | 'onVoucherPress' | 'onDealPress'> {
  /** None while they are not known. */
  vouchers?: number | string;
  deals?: number | string;
}

/**
 * The empty defaults replace undefined only, so a count of 0 still reads as "0" before the word.
 * With no count the label would begin with a space, which trim removes.
 */
const Tiles = ({ imageUrls, vouchers = '', deals = '', ...ways }: TilesProps) => (
  <View style={styles.tiles}>
    <Tile
      icon={imageUrls.voucherIconUrl}
      label={`${vouchers} ${translate('Vouchers')}`.trim()}
      isFilled
      onPress={ways.onVoucherPress}
      testID="voucher-button"
    />
    <Tile
      icon={imageUrls.starIconUrl}
      label={`${deals} ${translate('Deals_Allcaps')}`.trim()}
      onPress={ways.onDealPress}
      testID="deal-button"
    />
  </View>
);

/** Without a card the numbers are counted from the member's own coupons. */
function CountedTiles(ways: TilesProps) {
  // Until the status is 'loaded' both counts stay undefined, so a request that is running or has
  // failed does not look like zero vouchers. Both counts use the same moment, so they agree on
  // what is valid at that time.
  const { coupons, status } = usePrivateCoupons();
  const now = useNow();
  const isKnown = status === 'loaded';
  return (
    <Tiles
      {...ways}
      vouchers={isKnown ? countVouchers(coupons, now) : undefined}
      deals={isKnown ? countDeals(coupons, now) : undefined}
    />
  );
}

interface TileProps {
  icon?: string;
  label: string;
  isFilled?: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * The two tiles share the row equally through flex: 1. A long label stays on one line and may
 * shrink to 0.75 of its size, from 18 down to 13.5. Without an icon Picture draws nothing and the
 * label is centred alone.
 */
const Tile = ({ icon, label, isFilled, onPress, testID }: TileProps) => (
  <TouchableOpacity
    activeOpacity={0.8}
    onPress={onPress}
    style={[styles.tile, isFilled && styles.filled]}
    accessibilityRole="button"
    testID={testID}
  >
    <Picture uri={icon} width={22} height={22} resizeMode="contain" />
    <Txt
      look="heading"
      tone={isFilled ? 'white' : 'black'}
      style={[narrow, styles.label]}
      role="none"
      numberOfLines={1}
      adjustsFontSizeToFit
      minimumFontScale={0.75}
    >
      {label}
    </Txt>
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
