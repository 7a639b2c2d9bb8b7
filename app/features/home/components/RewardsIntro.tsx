/*
 * Leads a guest from a toast to the introduction of the rewards programme, and from there to the
 * sign-in. Two flags carry this: `isDue` lets the toast appear once the cooldown check agrees, and
 * pressing it swaps `isDue` for `isOpen`, which shows the modal instead.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { LoginManager } from '@/auth/LoginManager';
import { OnboardingModal } from '@/features/rewards';
import { marketing } from '@/platform/marketing';
import type { CmsEntry } from '@/records/cms';
import { componentNames } from '@/routes/names';
import { selectHasFood, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { getIdFromContentful } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { checkToastCooldown, restToast } from '../steps/toastCooldown';
import { ClickableToast } from './ClickableToast';

/** Tells guests of the rewards programme. Once pressed it stays away for half a day. */
export function RewardsIntro({ blocks }: { blocks: CmsEntry[] }) {
  const hasProgramme = useTenantValue('componentOptions.app.home.showZALoyaltyRewards', false);
  const isForThem = !useSelector(selectIsLoggedIn) && hasProgramme;
  const hasFood = useSelector(selectHasFood);
  // False until the check has answered, so the toast does not flash up for someone who pressed it
  // a short while ago.
  const [isDue, setIsDue] = useState(false);
  const [isOpen, setIsOpen] = useState(false);

  useEffect(() => {
    if (isForThem) void checkToastCooldown(Date.now()).then(setIsDue);
  }, [isForThem]);

  // Both steps are needed: `restToast` holds for later visits, while `setIsDue` hides the toast
  // now, as the check does not run again while this stays mounted and `isForThem` is unchanged.
  function introduce() {
    void restToast(Date.now());
    setIsDue(false);
    setIsOpen(true);
  }

  function join() {
    marketing.logCustomEvent('initiate_loyalty_journey');
    setIsOpen(false);
    void LoginManager.launchAuthSignIn(false);
  }

  // Tested before `isForThem`, so an open introduction stays until it is closed or joined.
  if (isOpen) {
    // The modal's content comes from the page's own rewards block; without one it gets an empty
    // object.
    const programme = blocks.find(
      (block) => getIdFromContentful(block) === componentNames.vynRewardsComponent,
    );
    return (
      <OnboardingModal
        visible
        onClose={() => setIsOpen(false)}
        onJoinNow={join}
        response={programme?.fields ?? {}}
      />
    );
  }
  if (!isForThem || !isDue) return null;
  return (
    <ClickableToast
      title={translate('rewardsToastTitle')}
      description={translate('rewardsToastText')}
      image={Images.toastImage}
      onPress={introduce}
      toastContainerStyle={[styles.toast, hasFood && styles.aboveCartBar]}
    />
  );
}

/**
 * Over the cart bar the toast stands 64 higher, at 84 instead of 20.
 */
const styles = StyleSheet.create({
  toast: { position: 'absolute', left: 8, right: 8, bottom: 20 },
  aboveCartBar: { bottom: 84 },
});
