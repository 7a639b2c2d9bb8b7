/*
 * Picks a nudge from the content cards, reports that it is on show and fades it in as a ChoiceRow.
 * The same now serves the choice and the time left, so the two agree.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

import { useNow } from '@/components/hooks/useNow';
import { Txt } from '@/components/texts/Txt';
import type { ContentCard } from '@/platform/marketing';
import { translate } from '@/utils/language/translation';

import { handleNudgeCTAClick, useNudge } from '../nudgeSession';
import { timeLeftOf } from '../rules/nudges';
import type { ImageUrls } from '../rules/pictures';
import { type BlockProps, logContentCardClick, useImpressions } from './blocks';
import { ChoiceRow } from './ChoiceRow';
import { MARGIN, tiny } from './looks';

/** At most one short call to action. */
export function NudgesComponent(block: BlockProps) {
  const { brazeInstance, contentCards, imageUrls, onRequestRefresh } = block;
  const now = useNow();
  const nudge = useNudge(contentCards, now);
  // Called before the return below even when there is no nudge, because hooks must run on each
  // render.
  useImpressions(brazeInstance, [nudge]);
  if (!nudge) return null;

  // The refresh comes last, so it is asked for after the click has been logged and the nudge's
  // action has been started.
  const press = () => {
    logContentCardClick(brazeInstance, nudge);
    handleNudgeCTAClick(nudge, brazeInstance);
    onRequestRefresh();
  };
  // The key ties the card to its nudge. Another id mounts a new card that fades in from 0; without
  // the key the next nudge would take over the old card at full opacity.
  return <RewardsNudgeCard key={nudge.id} {...{ nudge, now, imageUrls }} onPress={press} />;
}

interface CardProps {
  nudge: ContentCard;
  now: number;
  imageUrls: ImageUrls;
  onPress: () => void;
}

function RewardsNudgeCard({ nudge, now, imageUrls, onPress }: CardProps) {
  // Made once and kept, so the renders that a new time causes do not start the fade again.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(opacity, { toValue: 1, duration: 400, useNativeDriver }).start();
  }, [opacity]);

  // Without extras the title is claimRewards, and the picture is the card's own image or else the
  // fallback.
  const { image_url, titleOne, title, description } = nudge.extras ?? {};
  // With 2 hours left the line uses the text for hours; at 0 hours it changes to the one for
  // minutes. Without a result there is no line.
  const left = timeLeftOf(nudge, now);
  return (
    <Animated.View style={{ opacity, marginHorizontal: MARGIN }}>
      <ChoiceRow
        icon={image_url || nudge.image || imageUrls.imageFallbackUrl}
        iconSize={60}
        title={titleOne || title || translate('claimRewards')}
        subtitle={title}
        arrowUrl={imageUrls.rightArrowIconUrl}
        onPress={onPress}
        testID="nudge-card"
      >
        {Boolean(description) && (
          <Txt look="small" tone="grey" numberOfLines={2}>
            {description}
          </Txt>
        )}
        {left && (
          <Txt look="strong" tone="red" style={tiny}>
            {left.hours > 0
              ? translate('nudgeHoursLeft', left)
              : translate('nudgeMinutesLeft', left)}
          </Txt>
        )}
      </ChoiceRow>
    </Animated.View>
  );
}
