import { StyleSheet, Text, View } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, newBody1MD } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { ActionButton } from '../buttons/ActionButton';

interface Props {
  text: string;
  onRetry: () => void;
  testID: string;
}

/** Says that a part of the page did not come, and offers another try. */
export const RetryNotice = ({ text, onRetry, testID }: Props) => (
  <View style={styles.notice} role="alert">
    <Text style={[appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text]}>
      {text}
    </Text>
    <ActionButton text={translate('retry')} onPress={onRetry} testID={testID} />
  </View>
);

const styles = StyleSheet.create({
  notice: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
  text: { color: colors.BLACK, textAlign: 'left' },
});
