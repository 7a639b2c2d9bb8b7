/*
 * Draws a grey box with a message and a retry button, for a part of a page that failed to load. It
 * holds no state: the text is drawn as given, so the caller hands it over in the customer's
 * language, and `onRetry` runs on each press. Only the button's label is looked up here.
 */
import { StyleSheet, Text, View } from 'react-native';

import { VynButton } from '@/components/VynButton';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily, newBody1MD, newButtonTextStyle } from '@/theme/fonts';
import { translate } from '@/utils/translation';

interface Props {
  text: string;
  onRetry: () => void;
  /**
   * Goes to the button, not to the box around it, so that a test can find it and press it.
   */
  testID: string;
}

/** Says that a part of the page did not come, and offers another try. */
export const RetryNotice = ({ text, onRetry, testID }: Props) => (
  <View style={styles.notice} role="alert">
    <Text style={[appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text]}>
      {text}
    </Text>
    <VynButton
      buttonText={translate('retry')}
      onPress={onRetry}
      customButtonStyles={appStyles.whiteButton}
      textStyle={[appStyles.h6, fontFamily(), newButtonTextStyle]}
      testID={testID}
    />
  </View>
);

const styles = StyleSheet.create({
  notice: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
  text: { color: colors.BLACK, textAlign: 'left' },
});
