/*
 * Folds a week's opening hours away behind a title that opens and closes them. The block keeps its
 * own expanded state, so several on one page open independently. The table is mounted only while
 * open: the detailed hours are then converted by `asOperatingHours` and handed to `TradingHours`
 * with the time zone and the tenant's time format.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders, stateForReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { DetailedHours } from '@/records/store';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { asOperatingHours } from '../../rules/hoursRows';
import { TradingHours } from '../TradingHours';

interface Props {
  title: string;
  hours: DetailedHours[];
  timeZone?: string;
}

/** The hours of a week behind their title; nothing where the store has none, as without delivery. */
export function HoursBlock({ title, hours, timeZone }: Props) {
  // Starts closed, and is closed again whenever the block is mounted anew.
  const [isExpanded, setExpanded] = useState(false);
  const is24Hours = useTenantValue('componentOptions.is24HoursFormatEnabled', false);
  // Must come after both hooks, or their number would change once hours arrive.
  if (hours.length === 0) return null;
  return (
    <View style={[styles.block, isExpanded && styles.expanded]}>
      <TouchableOpacity
        style={styles.title}
        onPress={() => setExpanded(!isExpanded)}
        accessibilityRole="button"
        {...stateForReaders({ expanded: isExpanded })}
        testID="txt-modalStoreHours"
      >
        <Txt look="strong">{title}</Txt>
        <VynImage
          source={isExpanded ? Images.upArrow : Images.downArrow}
          isSvgImage
          {...hiddenFromReaders}
        />
      </TouchableOpacity>
      {isExpanded && (
        <View style={styles.hours}>
          <TradingHours
            hours={asOperatingHours(hours)}
            timeZone={timeZone}
            timeFormat={is24Hours ? 'time24' : 'weekTime'}
          />
        </View>
      )}
    </View>
  );
}

/**
 * The negative margin lets the background and the bottom line reach 16 further out on each side,
 * and the equal padding puts the content back where it was.
 */
const styles = StyleSheet.create({
  block: {
    marginHorizontal: -16,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
  expanded: { backgroundColor: colors.WARM_GRAY },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
  },
  hours: { paddingBottom: 16 },
});
