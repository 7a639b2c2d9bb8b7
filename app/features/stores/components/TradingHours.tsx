import { StyleSheet, Text, View } from 'react-native';

import type { OperatingHours } from '@/records/store';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import {
  brandSansMedium,
  fontFamilyBody,
  newBody1MD,
  newBody1MDBold,
  newBody1SM,
} from '@/theme/fonts';
import { translate } from '@/utils/language/translation';
import { dayOfThisWeek } from '@/utils/time/dateHelpers';
import { DayJsUtil } from '@/utils/time/dateTime';
import { write } from '@/utils/time/written';

import { isClosedAllDay } from '../rules/hours';
import { type DayRow, rowsOf } from '../rules/hoursRows';
import { storeClock } from '../rules/storeClock';
import { timingSetup, weekdayName } from '../texts';

interface Props {
  hours: OperatingHours[];
  /** The store's, which decides what is today. */
  timeZone?: string;
  title?: string;
  /** The date stands after the weekday. */
  showDate?: boolean;
}

/** The hours of a week, one row a day. */
export function TradingHours({ hours, timeZone, title, showDate = false }: Props) {
  return (
    <View style={styles.list}>
      {title && (
        <Text
          style={[appStyles.body_medium_r, fontFamilyBody(), newBody1MDBold]}
          testID="txt-tradingHours"
        >
          {title}
        </Text>
      )}
      {rowsOf(hours, storeClock(timeZone)).map((row, index) => (
        <HoursRow
          key={row.date ?? index}
          row={row}
          date={showDate ? dateOf(row, timeZone) : undefined}
        />
      ))}
    </View>
  );
}

const dateOf = ({ date, day }: DayRow, timeZone?: string) =>
  write(date ? DayJsUtil.dayjs(date) : dayOfThisWeek(day, timeZone), 'date');

function HoursRow({ row, date }: { row: DayRow; date?: string }) {
  const { day, windows, isToday, isSpecialHour } = row;
  const [{ from, to }] = windows;
  const textStyle = [
    appStyles.body_medium_r,
    styles.text,
    isToday ? [fontFamilyBody(), newBody1MDBold] : [brandSansMedium(), newBody1MD],
  ];
  return (
    <View style={styles.row} accessible>
      <View style={styles.day}>
        <Text style={textStyle} testID="txt-storeCardWeekDay">
          {weekdayName(day)}
          {date && ` ${date}`}
        </Text>
        {isSpecialHour && (
          <Text style={[appStyles.body_small_r, brandSansMedium(), newBody1SM, styles.special]}>
            {`(${translate(isClosedAllDay(from, to) ? 'specialClose' : 'specialHour')})`}
          </Text>
        )}
      </View>
      <View>
        {windows.map((window) => (
          <Text
            key={window.from}
            style={[textStyle, styles.hours]}
            testID="txt-storeCardStoreTimings"
          >
            {timingSetup(window.from, window.to)}
          </Text>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  day: { flexShrink: 1 },
  text: { color: colors.BLACK, textAlign: 'left' },
  hours: { textAlign: 'right', fontVariant: ['tabular-nums'] },
  special: { color: colors.SAFE_GREEN, textAlign: 'left' },
});
