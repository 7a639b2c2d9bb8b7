/*
 * Holds the building blocks of the order settings: a titled section, a row with a value and its
 * Change link, and message rows. They keep no state and get their values and handlers from the
 * caller. Optional parts accept false or undefined, so callers can write a condition directly in
 * the prop.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

interface SectionProps {
  title?: string;
  testID?: string;
  children: ReactNode;
}

/**
 * The testID belongs to the title, so a section without a title does not carry it.
 */
export const Section = ({ title, testID, children }: SectionProps) => (
  <View style={styles.section}>
    {!!title && (
      <Txt look="heading" testID={testID}>
        {title}
      </Txt>
    )}
    {children}
  </View>
);

/**
 * An empty details text draws no second line. With change false or missing, the value stands alone
 * as plain text, which suits a choice that cannot be altered. The value has its own testID,
 * separate from the link's.
 */
interface ValueProps {
  value: string;
  details?: string;
  testID: string;
  /** `what` tells screen readers one "Change" from another. */
  change?: false | { what: string; testID: string; onPress: () => void };
}

/** What is chosen, and the way to choose again. */
export const DisplayWithChangeAction = ({ value, details, testID, change }: ValueProps) => (
  <View style={styles.row}>
    <View style={styles.value} {...replayPrivacy('fs-mask')}>
      <Txt testID={testID}>{value}</Txt>
      {!!details && <Txt tone="grey">{details}</Txt>}
    </View>
    {change && (
      <TouchableOpacity
        accessibilityRole="button"
        aria-label={`${translate('change')} ${change.what}`}
        onPress={change.onPress}
        style={styles.change}
        testID={change.testID}
      >
        <Txt look="firm" style={styles.link}>
          {translate('change')}
        </Txt>
      </TouchableOpacity>
    )}
  </View>
);

interface MessageProps {
  /** Nothing is drawn without one. */
  text?: string | false;
  type?: 'error' | 'warning' | 'success';
  testID?: string;
}

/**
 * Accepts false so that a caller can pass "condition && text"; an empty string likewise yields
 * null and takes no space in the section. The testID sits on a wrapping View around the alert.
 */
export const MessageRow = ({
  text,
  type = 'error',
  testID = 'txt-orderTypeErrorMsg',
}: MessageProps) =>
  text ? (
    <View testID={testID}>
      <InlineAlertComponent type={type} message={text} alertStyle={styles.message} />
    </View>
  ) : null;

/**
 * Differs from MessageRow in type and testID alone, and so also vanishes without a text.
 */
export const WarningRow = ({ text }: Pick<MessageProps, 'text'>) => (
  <MessageRow text={text} type="warning" testID="txt-checkoutWarningMsg" />
);

/**
 * The link is at least 44 high, but its margins of -10 above and below make it count as 44 - 20 =
 * 24 in the row. The value asks for 120, the gap is 16 and the link takes at least 44, so in a row
 * narrower than 180 the link wraps below the value.
 */
const styles = StyleSheet.create({
  section: {
    gap: 8,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.WHITISH_GRAY,
  },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 16 },
  value: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  // As high as a finger needs, without making its row any higher.
  change: {
    minHeight: 44,
    minWidth: 44,
    marginVertical: -10,
    justifyContent: 'center',
    alignItems: 'flex-end',
  },
  link: { textDecorationLine: 'underline' },
  message: { width: '100%', marginHorizontal: 0, marginVertical: 0 },
});
