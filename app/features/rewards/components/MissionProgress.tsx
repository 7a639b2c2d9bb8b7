import { Fragment } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ContentCard } from '@/platform/marketing';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { calculateDaysRemaining, countdownTo, progressOf } from '../rules/dashboard';
import { useNow } from '../useNow';
import { centred, text, white } from './looks';
import { Picture } from './Picture';

export function MissionProgress({ card, icon }: { card: ContentCard; icon?: string }) {
  const { total, completed, share, remaining } = progressOf(card);
  const days = calculateDaysRemaining(card.extras?.mission_expiry, useNow());
  const missions = `${translate('Mission')}${remaining === 1 ? '' : 'S'}`;
  const heading = `${translate('Complete')} ${remaining} ${missions}`;
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Text style={text.title()}>{heading}</Text>
        {days !== undefined && (
          <View style={styles.badge}>
            <Picture uri={icon} width={17} height={17} />
            <Text style={[text.tag(), styles.days]}>
              {days === 'Expired' ? translate('rewardExpired') : `${days} ${translate('Days')}`}
            </Text>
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
        {/* On a ground of its own: the fill's edge can run right under it. */}
        <Text style={[text.strong(), styles.count]}>{`${completed}/${total}`}</Text>
      </View>
    </View>
  );
}

export function MissionDropCountdown({ newMissions }: { newMissions?: string }) {
  const values = countdownTo(newMissions, useNow(1000));
  const labels = [translate('Days'), translate('Hours'), translate('Minutes')];
  return (
    <View style={[styles.section, styles.countdown]} testID="mission-countdown">
      <Text style={[text.title(), centred]}>{translate('YourNewMissionsDropIn')}</Text>
      <View style={styles.boxes}>
        {labels.map((label, index) => (
          <Fragment key={label}>
            {index > 0 && <Text style={[text.display(), styles.colon]}>:</Text>}
            <View style={styles.unit}>
              <Text style={[text.display(), white, centred, styles.box]}>{values[index]}</Text>
              <Text style={text.small()}>{label}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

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
  // Small red letters would be faint on this ground.
  days: { color: colors.BRAND_BLACK },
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
