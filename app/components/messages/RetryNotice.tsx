import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { ActionButton } from '../buttons/ActionButton';
import { LiveText } from './LiveText';

interface Props {
  text: string;
  /** By default "Try again". */
  buttonText?: string;
  onRetry: () => void;
  testID: string;
}

/** Says that a part of the page did not come, and offers another try. */
export const RetryNotice = ({ text, buttonText, onRetry, testID }: Props) => (
  <View style={styles.notice}>
    <LiveText look="firm" role="alert">
      {text}
    </LiveText>
    <ActionButton text={buttonText ?? translate('retry')} onPress={onRetry} testID={testID} />
  </View>
);

const styles = StyleSheet.create({
  notice: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
});
