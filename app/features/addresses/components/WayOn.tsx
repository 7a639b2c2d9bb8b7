/*
 * Shows a warning and, if there is a way to go on, an underlined button below it. The button needs
 * both a label and a handler; with either one lacking, the warning stands alone.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Txt } from '@/components/texts/Txt';
import { status } from '@/config/appConstants';
import { translate } from '@/utils/language/translation';

interface Props {
  /**
   * Finished text, already translated, unlike `label`.
   */
  message: string;
  /** Key of the button's text. */
  label?: string;
  /**
   * Callers may pass undefined when no way on exists, and the button disappears even though a
   * label is set.
   */
  onPress?: () => void;
  testID?: string;
}

/** A warning, with a button for what can be done instead. */
export function WayOn({ message, label, onPress, testID = 'btn-viewMapAddressForm' }: Props) {
  return (
    <View>
      <InlineAlertComponent type={status.warning} message={message} />
      {label && onPress && (
        <TouchableOpacity
          style={styles.button}
          onPress={onPress}
          accessibilityRole="button"
          testID={testID}
        >
          <Txt look="label" style={styles.text}>
            {translate(label)}
          </Txt>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center' },
  text: { textDecorationLine: 'underline' },
});
