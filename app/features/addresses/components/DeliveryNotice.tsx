/*
 * Turns the state of a delivery check into a notice: nothing without an answer, a spinner during
 * the check, and an alert for each outcome.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Txt } from '@/components/texts/Txt';
import { status } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { DeliveryAnswer } from '../useDeliveryCheck';

/** Whether a store delivers to the address, as far as that is known. */
export function DeliveryNotice({ answer }: { answer?: DeliveryAnswer }) {
  if (!answer) return null;
  // Handled before the lookup because it has no entry in notices; the type then leaves only the
  // answers that do.
  if (answer === 'checking') {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator color={colors.RED} aria-label={translate('loading')} />
        <Txt look="detail" tone="grey" style={styles.text}>
          {translate('checkingAddress')}
        </Txt>
      </View>
    );
  }
  const [type, message] = notices[answer];
  return <InlineAlertComponent type={type} message={translate(message)} />;
}

/**
 * Each outcome pairs an alert type with a translation key. A failed check is a warning rather than
 * an error, as it says nothing about whether a store delivers there.
 */
const notices = {
  served: [status.success, 'addressIsServed'],
  notServed: [status.error, 'nonServiceableArea'],
  failed: [status.warning, 'addressNotChecked'],
} as const;

const styles = StyleSheet.create({
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  text: { flexShrink: 1 },
});
