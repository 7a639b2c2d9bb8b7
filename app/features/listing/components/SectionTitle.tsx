/*
 * Draws the listing's uppercase headings: a category title that can carry its hours and a note
 * about the secret menu, and a smaller heading for plain text. The hours come from a hook that
 * turns the store's zone, the order time and the section's availability into one string. An empty
 * string from it means that no line of hours is drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import { selectStoreZone } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { fontFamily, newHeadingMD, newHeadingSM } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { writeClock } from '@/utils/time/written';

import { isSecret, type Section } from '../rules/sections';
import { getCurrentActiveTimeSlot } from '../rules/timeSlot';
import { selectOrderTime } from '../selectors';

function useHours(section: Section): string {
  const zone = useSelector(selectStoreZone);
  const time = useSelector(selectOrderTime);
  // Stands after both selectors, because hooks must run in the same order on every render.
  if (!section.isTimeSpecific || section.showNoCategoryTimings) return '';
  const now = DayJsUtil.tz(undefined, zone);
  // The order time is kept in seconds, hence the factor of 1000; without one (or with 0) the
  // present moment counts.
  const day = time ? DayJsUtil.tz(time * 1000, zone) : now;
  // Minutes since midnight on the store's clock: 13:45 gives 13 * 60 + 45 = 825.
  const minutes = now.hour() * 60 + now.minute();
  const slot = getCurrentActiveTimeSlot(section.availability, day.day(), minutes);
  // A slot that lacks either end shows nothing rather than half a range.
  if (!slot?.startTime || !slot.endTime) return '';
  const [start, end] = [slot.startTime, slot.endTime].map((time) => writeClock(time, 'menuTime'));
  return `${translate('fromTime')} ${start} ${translate('till')} ${end}`;
}

/** A category's name, with its hours or the text about the secret menu. */
export function SectionTitle({ section, title }: { section: Section; title: string }) {
  const { mobilesecretmenuname } = useTenant();
  const hours = useHours(section);
  const isSecretMenu = isSecret(section, mobilesecretmenuname);
  return (
    <View style={styles.block}>
      <Text
        style={[styles.title, fontFamily(), newHeadingMD, isSecretMenu && styles.secret]}
        role="heading"
        aria-level={2}
        testID="txt-itemCategoryName"
      >
        {title}
      </Text>
      {hours !== '' && (
        <Txt look="detail" tone="grey">
          {hours}
        </Txt>
      )}
      {isSecretMenu && (
        <Txt look="detail" tone="grey">
          {translate('secretMenuContext')}
        </Txt>
      )}
    </View>
  );
}

/**
 * Later entries of a style array win, so the 20/28 of `styles.heading` replaces the 28/38 of
 * `styles.title`.
 */
export const BlockHeading = ({ text }: { text: string }) => (
  <Text
    style={[styles.title, styles.heading, fontFamily(), newHeadingSM]}
    role="heading"
    aria-level={2}
  >
    {text}
  </Text>
);

const styles = StyleSheet.create({
  block: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 14 },
  title: { fontSize: 28, lineHeight: 38, textTransform: 'uppercase', color: colors.BRAND_BLACK },
  heading: { marginHorizontal: 20, marginBottom: 8, fontSize: 20, lineHeight: 28 },
  secret: { color: colors.RED },
});
