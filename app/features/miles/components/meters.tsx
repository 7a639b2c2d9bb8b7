/*
 * Shows a percent as the width of a white fill, in two kinds of bar. In one the fill shares a row
 * with stripes, in the other it lies beneath the children that the caller passes. The percent is
 * used as given, so its range is for the caller to keep.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

/**
 * Only the count matters. The fifty pairs share by flex the width that the fill leaves: at 60
 * percent, each takes 0.8 percent of the bar.
 */
const STRIPES = Array.from({ length: 50 }, (_, index) => index);

/** White as far as the member has come, striped for the rest. */
export const LoyalityProgressBar = ({ percent }: { percent: number }) => (
  <View
    style={styles.striped}
    role="progressbar"
    aria-label={translate('progress')}
    aria-valuenow={Math.round(percent)}
  >
    <View style={[styles.fill, { width: `${percent}%` }]} />
    {STRIPES.map((stripe) => (
      <View key={stripe} style={styles.pair}>
        <View style={styles.stripe} />
      </View>
    ))}
  </View>
);

/**
 * The fill is out of the layout and drawn first, so the children are placed as if it were absent
 * and stand on top of it.
 */
export const LoyalityProgressBarV2 = (props: { percent: number; children: ReactNode }) => (
  <View style={styles.track}>
    <View style={[styles.fill, styles.under, { width: `${props.percent}%` }]} />
    {props.children}
  </View>
);

const styles = StyleSheet.create({
  striped: {
    flexDirection: 'row',
    width: '80%',
    height: 7,
    marginVertical: 16,
    overflow: 'hidden',
  },
  fill: { height: '100%', borderRadius: 13, backgroundColor: colors.WHITE },
  pair: { flex: 1, alignItems: 'flex-end' },
  stripe: { flex: 1, width: '50%', backgroundColor: '#DC6C7E', transform: [{ rotate: '-30deg' }] },
  track: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 25,
    marginTop: 16,
    borderRadius: 13,
    overflow: 'hidden',
    // Black words stand on it, also on the red card.
    backgroundColor: 'rgba(255, 255, 255, 0.55)',
  },
  under: { position: 'absolute', top: 0, left: 0 },
});
