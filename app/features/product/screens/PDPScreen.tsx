import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useWaitingRoom } from '@/components/useWaitingRoom';
import { GLOBAL_QUEUE } from '@/config/appConstants';
import { fetchCurrentMenu } from '@/features/menu';
import { stackNavigation, tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { setNavigateToAction } from '@/store/appState';
import Utils from '@/utils/Utils';

import type { PDPParams } from '../page/params';
import { PDPComponent } from '../page/PDPComponent';
import { looks } from '../parts/looks';

/** The route of the product page. Another product in its parameters is another page. */
export default function PDPScreen({ navigation, route }: ScreenProps<PDPParams | undefined>) {
  const params = route.params ?? {};
  const { itemId, lineItemId, discountCode, isFromPLP, categoryName = '' } = params;
  const dispatch = useDispatch();
  const isAdmitted = useWaitingRoom(GLOBAL_QUEUE);

  useEffect(() => {
    dispatch(setNavigateToAction(stackNavigation.PDP));
    return () => {
      dispatch(setNavigateToAction(isFromPLP ? tabNavigation.Order : ''));
    };
  }, [dispatch, isFromPLP]);

  // For what the store has run out of since the menu was shown.
  useEffect(() => {
    if (isAdmitted) dispatch(fetchCurrentMenu());
  }, [dispatch, isAdmitted]);

  useEffect(
    () => navigation.addListener('blur', () => Utils.setCategoryURL(categoryName)),
    [navigation, categoryName],
  );

  if (!isAdmitted) return <View style={looks.screen} />;
  return <PDPComponent key={[itemId, lineItemId, discountCode].join()} params={params} />;
}
