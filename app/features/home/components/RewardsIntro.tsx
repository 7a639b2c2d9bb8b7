import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/translation';

import { checkToastCooldown, restToast } from '../steps/toastCooldown';
import { selectHasFood } from '../surroundings';
import { ClickableToast } from './ClickableToast';

/** Tells guests of the rewards programme. Once pressed it stays away for half a day. */
export function RewardsIntro() {
  const hasProgramme = useTenantValue('componentOptions.app.home.showZALoyaltyRewards', false);
  const isForThem = !useSelector(selectIsLoggedIn) && hasProgramme;
  const hasFood = useSelector(selectHasFood);
  const [isDue, setIsDue] = useState(false);

  useEffect(() => {
    if (isForThem) void checkToastCooldown(Date.now()).then(setIsDue);
  }, [isForThem]);

  function introduce() {
    void restToast(Date.now());
    setIsDue(false);
    navigation.navigate(tabNavigation.Promos);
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

const styles = StyleSheet.create({
  toast: { position: 'absolute', left: 8, right: 8, bottom: 20 },
  aboveCartBar: { bottom: 84 },
});
