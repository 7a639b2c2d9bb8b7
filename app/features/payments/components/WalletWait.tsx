/*
 * Covers the page with a modal window while a wallet's status is being asked for or the outcome of
 * the payment is being found out. The first comes from the store, the second from the parent, and
 * the window goes when neither holds.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { LiveText } from '@/components/messages/LiveText';
import { ModalWindow } from '@/components/modals/ModalWindow';
import { Txt } from '@/components/texts/Txt';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

/**
 * Ignores a request to close, such as Android's back button, so that the wait ends only with its
 * cause.
 */
const stay = () => undefined;

/**
 * One flag is enough. If one check ends while another runs, the result stays true and the window
 * does not flicker.
 */
const selectIsWalletAsked = ({ paymentsReducer }: RootState) =>
  paymentsReducer.isPaytmStatusLoading ||
  paymentsReducer.isPhonePeStatusLoading ||
  paymentsReducer.isPhonePePGStatusLoading;

/**
 * A wallet can take most of a minute to say whether it has paid, and an order some seconds: this says what
 * the wait is for.
 */
export function WalletWait({ isFindingOut }: { isFindingOut: boolean }) {
  // The wallet goes first: when both causes hold, its text and hint are shown.
  const isWalletAsked = useSelector(selectIsWalletAsked);
  if (!isWalletAsked && !isFindingOut) return null;
  return (
    <ModalWindow transparent animationType="fade" onRequestClose={stay} testID="view-walletWait">
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <ActivityIndicator color={colors.BRAND_BLACK} aria-label={translate('paymentWaiting')} />
          <LiveText look="name" isCentred>
            {translate(isWalletAsked ? 'walletWaiting' : 'paymentOutcomeAwaited')}
          </LiveText>
          {isWalletAsked && (
            <Txt look="note" tone="grey" isCentred>
              {translate('walletWaitingHint')}
            </Txt>
          )}
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: '#00000080',
  },
  card: {
    gap: 12,
    maxWidth: 340,
    padding: 24,
    borderRadius: 16,
    backgroundColor: colors.WHITE,
  },
});
