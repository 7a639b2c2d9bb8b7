import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { ActionButton } from '../buttons/ActionButton';
import { Txt } from '../texts/Txt';

interface Props {
  text: string;
  /** By default "Try again". */
  buttonText?: string;
  onRetry: () => void;
  testID: string;
}

/** Says that a part of the page did not come, and offers another try. */
export const RetryNotice = ({ text, buttonText, onRetry, testID }: Props) => (
  <View style={styles.notice} role="alert">
    <Txt look="firm">{text}</Txt>
    <ActionButton text={buttonText ?? translate('retry')} onPress={onRetry} testID={testID} />
  </View>
);

const styles = StyleSheet.create({
  notice: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
});
