/*
 * Holds the product page behind the waiting room and shows an empty screen until the customer is
 * admitted. On admission it fetches the current menu and asks for event stock, and the page is
 * mounted under a key made of item, line and discount code, so a change in one of them discards
 * the old page's state.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useWaitingRoom } from '@/components/hooks/useWaitingRoom';
import { GLOBAL_QUEUE } from '@/config/appConstants';
import { askForEventStock } from '@/features/basket';
import { fetchCurrentMenu } from '@/features/menu';
import { stackNavigation, tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { setNavigateToAction } from '@/store/appState';

import type { PDPParams } from '../page/params';
import { PDPComponent } from '../page/PDPComponent';
import { looks } from '../parts/looks';

/** The route of the product page. Another product in its parameters is another page. */
export default function PDPScreen({ route }: ScreenProps<PDPParams | undefined>) {
  const params = route.params ?? {};
  const { itemId, lineItemId, discountCode, isFromPLP } = params;
  const dispatch = useDispatch();
  const isAdmitted = useWaitingRoom(GLOBAL_QUEUE);

  useEffect(() => {
    dispatch(setNavigateToAction(stackNavigation.PDP));
    return () => {
      // Runs on leaving, and also before the effect repeats because `isFromPLP` has changed.
      dispatch(setNavigateToAction(isFromPLP ? tabNavigation.Order : ''));
    };
  }, [dispatch, isFromPLP]);

  // The store may have run out of something since the menu was shown.
  useEffect(() => {
    // Nothing is requested while waiting; the effect runs again once `isAdmitted` turns true.
    if (!isAdmitted) return;
    dispatch(fetchCurrentMenu());
    askForEventStock(dispatch);
  }, [dispatch, isAdmitted]);

  if (!isAdmitted) return <View style={looks.screen} />;
  return <PDPComponent key={[itemId, lineItemId, discountCode].join()} params={params} />;
}
