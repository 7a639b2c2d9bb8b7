/*
 * Lays out a week's opening hours as a table, with today's row in a stronger look. `rowsOf` turns
 * the hours into one row a day, using a clock in the store's time zone, so today is the store's
 * day and not the phone's. `HoursRow` then writes the weekday on the left and one line for each
 * time window on the right. Dates are worked out only when `showDate` is set.
 */
import { StyleSheet, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import type { OperatingHours } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { dayOfThisWeek } from '@/utils/time/dateHelpers';
import { DayJsUtil } from '@/utils/time/dateTime';
import { type Format, write } from '@/utils/time/written';

import { isClosedAllDay } from '../rules/hours';
import { type DayRow, rowsOf } from '../rules/hoursRows';
import { storeClock } from '../rules/storeClock';
import { timingSetup, weekdayName } from '../texts';

interface Props {
  hours: OperatingHours[];
  /** The store's, which decides what is today. */
  timeZone?: string;
  title?: string;
  /** The day of the month stands after the weekday. */
  showDate?: boolean;
  timeFormat?: Format;
}

/** The hours of a week, one row a day. */
export function TradingHours({ hours, timeZone, title, showDate = false, timeFormat }: Props) {
  return (
    <View style={styles.list}>
      {title && (
        <Txt look="strong" testID="txt-tradingHours">
          {title}
        </Txt>
      )}
      {rowsOf(hours, storeClock(timeZone)).map((row, index) => (
        <HoursRow
          key={row.date ?? index}
          row={row}
          date={showDate ? dateOf(row, timeZone) : undefined}
          timeFormat={timeFormat}
        />
      ))}
    </View>
  );
}

/**
 * A row with a date of its own uses that; a row that has just a weekday gets the date of that day
 * in the current week, in the store's time zone.
 */
const dateOf = ({ date, day }: DayRow, timeZone?: string) =>
  write(date ? DayJsUtil.dayjs(date) : dayOfThisWeek(day, timeZone), 'dayOfMonth');

interface RowProps extends Pick<Props, 'timeFormat'> {
  row: DayRow;
  date?: string;
}

/**
 * The row is a single element for screen readers, so that the day and its times are read together.
 */
function HoursRow({ row, date, timeFormat }: RowProps) {
  const { day, windows, isToday, isSpecialHour } = row;
  // Needs at least one window in the row. The first one alone decides whether a special day is
  // called closed or merely different; all windows are still listed.
  const [{ from, to }] = windows;
  const look = isToday ? 'strong' : 'firm';
  return (
    <View style={styles.row} accessible>
      <View style={styles.day}>
        <Txt look={look} testID="txt-storeCardWeekDay">
          {weekdayName(day)}
          {date && ` ${date}`}
        </Txt>
        {isSpecialHour && (
          <Txt look="note" tone="green">
            {`(${translate(isClosedAllDay(from, to) ? 'specialClose' : 'specialHour')})`}
          </Txt>
        )}
      </View>
      <View>
        {windows.map((window) => (
          <Txt
            key={window.from}
            look={look}
            style={styles.hours}
            testID="txt-storeCardStoreTimings"
          >
            {timingSetup(window.from, window.to, timeFormat)}
          </Txt>
        ))}
      </View>
    </View>
  );
}

/**
 * Digits of equal width keep the times in line from row to row.
 */
const styles = StyleSheet.create({
  list: { gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  day: { flexShrink: 1 },
  hours: { textAlign: 'right', fontVariant: ['tabular-nums'] },
});
