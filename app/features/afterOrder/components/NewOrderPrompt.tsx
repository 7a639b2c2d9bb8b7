import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useTenantValue } from '@/store/tenant';

import { AppRatingPrompt } from './AppRatingPrompt';

/** Counts an order that has just been placed for the rating prompt, and not again after a reload. */
export function NewOrderPrompt({ showAppPrompt = false }: { showAppPrompt?: boolean }) {
  const navigation = useNavigation();
  const isOn = useTenantValue('componentOptions.showNativeAppReviewPrompt', false);
  const [isNew] = useState(showAppPrompt);
  useEffect(() => {
    if (isNew) navigation.setParams({ showAppPrompt: false } as never);
  }, [isNew, navigation]);
  return isOn && isNew ? <AppRatingPrompt /> : null;
}
