/*
 * Gives the card blocks their common props, sizes, heading, error picture and reporting. A block
 * picks its cards from contentCards, hands them to useImpressions, and sends presses through
 * pressCard. That reports the click by the card's id and then asks the owner for a refresh, so new
 * cards come back down through the same props.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { TouchReach } from '@/components/buttons/TouchReach';
import { Txt } from '@/components/texts/Txt';
import type { ContentCard, MarketingSdk } from '@/platform/marketing';
import { deviceWidth } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import type { ImageUrls } from '../rules/pictures';
import { MARGIN } from './looks';
import { Picture } from './Picture';

/* What the blocks that are drawn from the marketing platform's cards have in common. */

export interface BlockProps {
  brazeInstance: MarketingSdk;
  /** All of the customer's cards; each block picks its own. */
  contentCards: ContentCard[];
  isLoading: boolean;
  /**
   * Called after each press on a card or an info icon, since what was just logged may change which
   * cards the customer gets.
   */
  onRequestRefresh: () => void;
  imageUrls: ImageUrls;
}

/**
 * The window less the margin on both sides: 393 wide gives 361.
 */
export const BLOCK_WIDTH = deviceWidth - 2 * MARGIN;

/** Reports each card once for the life of the block. */
export function useImpressions(brazeInstance: MarketingSdk, cards: (ContentCard | undefined)[]) {
  // Kept in a ref, so adding an id causes no new render and the set lasts as long as the component
  // is mounted.
  const reported = useRef(new Set<string>());
  // Without a dependency list this runs after every render. Callers build a new array each time,
  // so a list would not save any runs; the set of ids is what prevents repeats, and cards that
  // arrive late are still found.
  useEffect(() => {
    for (const card of cards) {
      if (!card?.id || reported.current.has(card.id)) continue;
      reported.current.add(card.id);
      brazeInstance.logContentCardImpression(card.id);
    }
  });
}

/**
 * Logging counts the click, and processing carries out the action set on the card; neither call
 * does the work of the other.
 */
export function logContentCardClick(brazeInstance: MarketingSdk, { id }: ContentCard): void {
  brazeInstance.logContentCardClicked(id);
  brazeInstance.processContentCardClickAction(id);
}

export function pressCard({ brazeInstance, onRequestRefresh }: BlockProps, card: ContentCard) {
  logContentCardClick(brazeInstance, card);
  onRequestRefresh();
}

interface HeadingProps {
  block: BlockProps;
  title: string;
  description?: string;
  /** Logged at a press on the info icon; the marketing platform then shows an explanation. */
  infoEvent: string;
}

export function BlockHeading({ block, title, description, infoEvent }: HeadingProps) {
  const { brazeInstance, onRequestRefresh, imageUrls } = block;
  // The flush sends the event at once instead of with the next batch, so it comes before the
  // refresh that should bring the explanation.
  function learnMore() {
    brazeInstance.logCustomEvent(infoEvent);
    brazeInstance.requestImmediateDataFlush();
    onRequestRefresh();
  }
  // Boolean turns an empty string into false. React Native refuses a bare string inside a View,
  // even one that a condition leaves behind.
  return (
    <View style={styles.heading}>
      <View style={styles.row}>
        <Txt look="heading" style={styles.title}>
          {title}
        </Txt>
        {Boolean(imageUrls.infoIconUrl) && (
          <TouchableOpacity
            onPress={learnMore}
            accessibilityRole="button"
            aria-label={translate('rewardsLearnMoreAbout', { title })}
            testID="info-icon"
          >
            <Picture uri={imageUrls.infoIconUrl} width={20} height={20} />
            <TouchReach width={20} height={20} />
          </TouchableOpacity>
        )}
      </View>
      {Boolean(description) && (
        <Txt look="detail" tone="grey">
          {description}
        </Txt>
      )}
    </View>
  );
}

/** Stands where a block has no card. */
export const ErrorStatePicture = ({ uri, height }: { uri?: string; height: number }) => (
  <Picture
    uri={uri}
    width={BLOCK_WIDTH}
    height={(BLOCK_WIDTH * height) / 351}
    resizeMode="contain"
    style={blockStyles.card}
    testID="fallback-image"
  />
);

/**
 * The gap of row is also read as a number by the snapping card row, so it has to stay a plain
 * number.
 */
export const blockStyles = StyleSheet.create({
  block: { gap: 12 },
  card: { alignSelf: 'center', borderRadius: 16, overflow: 'hidden' },
  row: { gap: 16, paddingHorizontal: MARGIN },
});

const styles = StyleSheet.create({
  heading: { gap: 2, paddingHorizontal: MARGIN },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
});
