/*
 * Draws the two states of the missions: a bar of how many are done, with the days left, and a
 * countdown to the next ones. Both take the time from useNow and leave the arithmetic to
 * rules/dashboard, so a new time leads to new figures on the next render. The components
 * themselves keep no state of their own.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNow } from '@/components/hooks/useNow';
import { Txt } from '@/components/texts/Txt';
import type { ContentCard } from '@/platform/marketing';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { calculateDaysRemaining, countdownTo, progressOf } from '../rules/dashboard';
import { compact, large, narrow, tiny } from './looks';
import { Picture } from './Picture';

export function MissionProgress({ card, icon }: { card: ContentCard; icon?: string }) {
  const { total, completed, share, remaining } = progressOf(card);
  // Has three outcomes: undefined hides the badge, 'Expired' shows the text for that, and any
  // other value is written in front of the word for days.
  const days = calculateDaysRemaining(card.extras?.mission_expiry, useNow());
  // The plural is the translated word with a capital S behind it. Only a remaining of exactly 1
  // goes without, so 0 and 3 both get the S.
  const missions = `${translate('Mission')}${remaining === 1 ? '' : 'S'}`;
  const heading = `${translate('Complete')} ${remaining} ${missions}`;
  // share is a fraction of 1, so 0.4 makes the filled part 40% wide. That part is positioned
  // absolutely and takes no room, which leaves the count centred in the whole bar. The heading is
  // also the bar's label, so a screen reader hears what the bar measures.
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Txt look="heading" style={narrow} role="none">
          {heading}
        </Txt>
        {days !== undefined && (
          <View style={styles.badge}>
            <Picture uri={icon} width={17} height={17} />
            <Txt look="strong" style={tiny}>
              {days === 'Expired' ? translate('rewardExpired') : `${days} ${translate('Days')}`}
            </Txt>
          </View>
        )}
      </View>
      <View
        style={styles.track}
        role="progressbar"
        aria-label={heading}
        aria-valuemax={total}
        aria-valuenow={completed}
        testID="progress-bar"
      >
        <View style={[styles.fill, { width: `${share * 100}%` }]} />
        {/* It has a background of its own, because the bar's filled part can end right under it. */}
        <Txt look="strong" style={[compact, styles.count]}>{`${completed}/${total}`}</Txt>
      </View>
    </View>
  );
}

export function MissionDropCountdown({ newMissions }: { newMissions?: string }) {
  // Asks for the time at an interval of 1000, where the bar above takes useNow's default. A
  // missing newMissions is passed on as it is.
  const values = countdownTo(newMissions, useNow(1000));
  // The order has to match that of countdownTo, because the two lists are joined by place:
  // values[0] stands above the first label. The labels are also the keys, so the three
  // translations must differ.
  const labels = [translate('Days'), translate('Hours'), translate('Minutes')];
  // A colon goes before each box but the first, so three boxes have two colons.
  return (
    <View style={[styles.section, styles.countdown]} testID="mission-countdown">
      <Txt look="heading" isCentred style={narrow}>
        {translate('YourNewMissionsDropIn')}
      </Txt>
      <View style={styles.boxes}>
        {labels.map((label, index) => (
          <Fragment key={label}>
            {index > 0 && (
              <Txt look="title" style={[large, styles.colon]} role="none">
                :
              </Txt>
            )}
            <View style={styles.unit}>
              <Txt look="title" tone="white" isCentred style={[large, styles.box]} role="none">
                {values[index]}
              </Txt>
              <Txt look="small" tone="grey">
                {label}
              </Txt>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * The track's radius is half its height, which makes round ends, and overflow: 'hidden' cuts the
 * filled part to them. The minWidth of 64 keeps a box from shrinking below that when its number
 * gets shorter.
 */
const styles = StyleSheet.create({
  section: { gap: 10 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: colors.LIGHT_RED,
  },
  track: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 32,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.MEDIUM_GRAY,
  },
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: colors.RED },
  count: { paddingHorizontal: 10, borderRadius: 10, backgroundColor: colors.WHITE },
  countdown: { padding: 16, borderRadius: 16, backgroundColor: colors.GREY_LIGHT },
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  unit: { alignItems: 'center', gap: 4 },
  box: { minWidth: 64, padding: 8, borderRadius: 8, backgroundColor: colors.BRAND_BLACK },
  colon: { paddingTop: 6 },
});
