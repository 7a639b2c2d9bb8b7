/*
 * Chooses between nothing, a retry and a way on, from the result of usePrivateCoupons that the
 * caller passes in whole.
 */
import { StyleSheet, View } from 'react-native';

import { LoginManager } from '@/auth/LoginManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { usePrivateCoupons } from '../usePrivateCoupons';
import { chooseStore } from '../waysOn';

/** Says why a page has no coupons, where the customer can do something about it. */
export function CouponsNotice(props: ReturnType<typeof usePrivateCoupons>) {
  const { coupons, status, isSignedIn, hasStore, retry } = props;
  // Coupons at hand win over everything else: there is no notice then, even if the status is
  // 'failed'.
  if (coupons.length > 0) return null;
  if (isSignedIn && hasStore) {
    // A status other than 'failed' shows nothing, also when the list is simply empty.
    return status === 'failed' ? (
      <RetryNotice text={translate('rewardsNotLoaded')} onRetry={retry} testID="btn-retryRewards" />
    ) : null;
  }
  // Here the sign-in, the store or both are missing. A guest without a store is asked to sign in
  // first; the store comes up once isSignedIn is true.
  return (
    <View style={styles.notice}>
      <Txt look="detail" tone="grey">
        {isSignedIn ? translate('rewardsNeedStore') : translate('rewardsNeedSignIn')}
      </Txt>
      <ActionButton
        text={isSignedIn ? translate('rewardsChooseStore') : translate('rewardsSignIn')}
        onPress={isSignedIn ? chooseStore : () => void LoginManager.launchAuthSignIn(false)}
        isMain
        testID="btn-rewardsWayOn"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 12, padding: 16, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
});
