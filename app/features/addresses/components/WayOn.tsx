import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { status } from '@/config/appConstants';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

interface Props {
  message: string;
  /** Key of the button's text. */
  label?: string;
  onPress?: () => void;
  testID?: string;
}

/** Says what does not work, and offers what does. */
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
          <Text style={[appStyles.body_regular_m, brandSansMedium(), styles.text]}>
            {translate(label)}
          </Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center' },
  text: { textAlign: 'left', textDecorationLine: 'underline', color: colors.BRAND_BLACK },
});
