/*
 * Draws three blocks from the customer's cards: the special mission, the monthly missions and the
 * rewards. Each one picks its cards by type or by a numbered prefix, reports them as seen, and
 * draws a heading above a single tile, a sideways row or an error picture. CardTile does the
 * drawing and the press for both single tiles and rows, so a change to it reaches all three
 * blocks.
 */
import { ScrollView, TouchableOpacity, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import type { ContentCard } from '@/platform/marketing';
import { deviceWidth } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import { CARD_TYPES, getLatestCard, numberedCards } from '../rules/cards';
import { progressOf } from '../rules/dashboard';
import {
  BLOCK_WIDTH,
  BlockHeading,
  type BlockProps,
  blockStyles,
  ErrorStatePicture,
  pressCard,
  useImpressions,
} from './blocks';
import { compact } from './looks';
import { Picture } from './Picture';

/**
 * The base for card sizes: a window 393 wide gives 345, and the tiles take fractions of that.
 */
const ROOM = deviceWidth - 48;

interface TileProps {
  block: BlockProps;
  card: ContentCard;
  width: number;
  /** Height by width. */
  ratio: number;
  fallback?: string;
  testID: string;
}

/** A card is its picture. Its texts are for screen readers, and for when it has none. */
function CardTile({ block, card, width, ratio, fallback, testID }: TileProps) {
  // The texts in the extras win over the card's own. The defaults step in for undefined only, so
  // an empty text in the extras stays empty.
  const { title = card.title, description = card.cardDescription } = card.extras ?? {};
  // Missing parts are dropped before joining, so a title without a description gets no trailing
  // full stop.
  const label = [title, description].filter(Boolean).join('. ');
  // The height comes from the width before rounding. A monthly card with ROOM at 345 is 224.25
  // wide, which gives 224 by 357.
  const size = { width: Math.round(width), height: Math.round(width * ratio) };
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      onPress={() => pressCard(block, card)}
      style={blockStyles.card}
      accessibilityRole="button"
      aria-label={label}
      testID={testID}
    >
      <Picture uri={card.image} fallback={fallback} {...size} />
      {!card.image && !fallback && (
        <Txt look="strong" isCentred style={[compact, { width: size.width }]}>
          {label}
        </Txt>
      )}
    </TouchableOpacity>
  );
}

/**
 * The snap step has to equal the drawn width plus the gap, with the same rounding as in CardTile:
 * 224 + 16 = 240. A different rounding would add up, and later cards would stop further and
 * further out of place.
 */
function CardRow({ cards, ...tile }: Omit<TileProps, 'card'> & { cards: ContentCard[] }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      snapToInterval={Math.round(tile.width) + blockStyles.row.gap}
      decelerationRate="fast"
      contentContainerStyle={blockStyles.row}
    >
      {cards.map((card) => (
        <CardTile key={card.id} card={card} {...tile} />
      ))}
    </ScrollView>
  );
}

/** The one mission that earns a reward at once. */
export function SpecialMissionsComponent(block: BlockProps) {
  const { brazeInstance, contentCards, imageUrls } = block;
  const card = getLatestCard(contentCards, CARD_TYPES.SPECIAL_MISSION_CARD);
  useImpressions(brazeInstance, [card]);
  const fallback = imageUrls.specialMissionErrorStateUrl || imageUrls.imageFallbackUrl;
  // CardTile multiplies the ratio by BLOCK_WIDTH, so dividing by it here makes the height 1.4
  // times ROOM, or 483 when ROOM is 345. A card without a picture takes the proportions of the
  // error picture instead, 207 to 351, so the fallback looks the same with or without a card.
  return (
    <View style={blockStyles.block} testID="special-mission">
      <BlockHeading
        block={block}
        title={card?.extras?.title || translate('specialMission')}
        description={card?.extras?.description || translate('specialMissionDesc')}
        infoEvent="tool_tip_special_missions_learn_more"
      />
      {card ? (
        <CardTile
          block={block}
          card={card}
          width={BLOCK_WIDTH}
          ratio={card.image ? (1.4 * ROOM) / BLOCK_WIDTH : 207 / 351}
          fallback={fallback}
          testID="mission-card"
        />
      ) : (
        <ErrorStatePicture uri={fallback} height={207} />
      )}
    </View>
  );
}

export function MonthlyMissionsComponent(block: BlockProps) {
  const { brazeInstance, contentCards, imageUrls } = block;
  const cards = numberedCards(contentCards, 'monthly_mission_card_');
  useImpressions(brazeInstance, cards);
  const fallback = imageUrls.monthlyMissionErrorStateUrl || imageUrls.imageFallbackUrl;
  // The row gets no fallback, so a mission without a picture shows its texts in the tile. The
  // description under the heading is there only while there are no cards.
  return (
    <View style={blockStyles.block} testID="monthly-missions">
      <BlockHeading
        block={block}
        title={translate('monthlyMissions')}
        description={cards.length > 0 ? undefined : translate('monthlyMissionsDesc')}
        infoEvent="tool_tip_missions_learn_more"
      />
      {cards.length > 0 ? (
        <CardRow
          block={block}
          cards={cards}
          width={0.65 * ROOM}
          ratio={1.59}
          testID="mission-card"
        />
      ) : (
        <ErrorStatePicture uri={fallback} height={302} />
      )}
    </View>
  );
}

/** The period's rewards: all that are locked, and later the one that was unlocked or claimed. */
export function MyRewardsComponent(block: BlockProps) {
  const { brazeInstance, contentCards, imageUrls } = block;
  // A claimed reward goes before an unlocked one when both cards are present.
  const reward =
    getLatestCard(contentCards, CARD_TYPES.REWARD_CLAIMED_CARD) ??
    getLatestCard(contentCards, CARD_TYPES.REWARD_UNLOCKED_CARD);
  const { isComplete } = progressOf(getLatestCard(contentCards, CARD_TYPES.REWARDS_DASHBOARD));
  // Once the missions are complete or a reward is there, the locked cards are hidden even if the
  // platform still delivers them. With complete missions and no reward card yet, the error picture
  // takes their place.
  const locked = reward || isComplete ? [] : numberedCards(contentCards, 'locked_reward_card_');
  // Takes the cards after the choice above, so locked cards that are hidden are not reported as
  // seen.
  useImpressions(brazeInstance, [reward, ...locked]);
  const fallback = imageUrls.myRewardsErrorStateUrl || imageUrls.imageFallbackUrl;
  const tile = { block, fallback };
  // A single reward fills the block and is slightly taller than wide: 361 gives 379. Locked ones
  // are 0.6 of ROOM, so 207 by 286 at 345, which lets the next card show at the edge.
  return (
    <View style={blockStyles.block} testID="my-rewards">
      <BlockHeading
        block={block}
        title={translate('myRewards')}
        description={translate('myRewardsDesc')}
        infoEvent="tool_tip_rewards_learn_more"
      />
      {reward && (
        <CardTile {...tile} card={reward} width={BLOCK_WIDTH} ratio={1.05} testID="unlocked-card" />
      )}
      {locked.length > 0 && (
        <CardRow {...tile} cards={locked} width={0.6 * ROOM} ratio={1.38} testID="carousel-card" />
      )}
      {!reward && locked.length === 0 && <ErrorStatePicture uri={fallback} height={302} />}
    </View>
  );
}
