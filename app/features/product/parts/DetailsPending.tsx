/*
 * Has no state of its own: the caller's `hasFailed` decides between a spinner and a notice whose
 * press calls `retry`. The spinner comes back only once the caller sets `hasFailed` to false
 * again.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { RetryNotice } from '@/components/messages/RetryNotice';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { MARGIN } from './looks';

/** Shown in place of a product's options until its details are here. */
export const DetailsPending = ({ hasFailed, retry }: { hasFailed: boolean; retry: () => void }) => (
  <View style={styles.place}>
    {hasFailed ? (
      <RetryNotice text={translate('pdpDetailsFailed')} onRetry={retry} testID="btn-pdpRetry" />
    ) : (
      <ActivityIndicator color={colors.RED} size="large" aria-label={translate('loading')} />
    )}
  </View>
);

const styles = StyleSheet.create({ place: { padding: MARGIN } });
