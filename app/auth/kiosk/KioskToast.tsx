import { StyleSheet } from 'react-native';

import { Toast } from '@/components/messages/Toast';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

/** How the sign-in at the kiosk went. */
export function KioskToast({ outcome }: { outcome?: 'success' | 'failure' }) {
  if (!outcome) return null;
  const isSuccess = outcome === 'success';
  const message = isSuccess ? translate('kioskLoginSuccess') : translate('incorrectCode');
  return (
    <Toast message={message} shouldShowIcon={isSuccess} toastContainerStyle={styles.box} isLive />
  );
}

// The scanner's page is as black as other toasts are.
const styles = StyleSheet.create({ box: { backgroundColor: colors.DARK_GRAY } });
