import { useFocusEffect } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { onHardwareBack } from '@/platform/hardwareBack';
import { popUpNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { selectDisposition } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { eventOnBackPress, shouldRemoveBackHandler } from './PopNavigatorUtil';
import { useLowerEdge, usualHeader } from './routeOptions';
import type { PopUpParams } from './screenEntry';
import { type Route, routesOf } from './screenOf';
import { selectFollowedOrder } from './selectors';
import { getStoreSearchTitleFromDispositionType } from './titles';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

interface StackParams {
  screen?: string;
  params?: PopUpParams;
  /** Where the stack begins when it is created. */
  initialRoute?: string;
  orderType?: string;
}

/** All pop-ups with their headers, which depend on the parameters of the latest call. */
function usePopUps(params: PopUpParams): Route[] {
  const dispatch = useDispatch();
  const disposition = useSelector(selectDisposition);
  const order = useSelector(selectFollowedOrder);
  const cameFrom = useSelector((state: RootState) => state.appStateReducer.screenName) ?? '';
  const isReview = useTenantValue('configTenantFlag', false);
  const followsOrder = useTenantValue('componentOptions.app.global.enableTrackOrderForDITA', false);

  // Kept as long as the stack exists, even if the order's record changes.
  const [hasCouponFailed, setCouponFailed] = useState(false);
  if (order?.isWicodeFinaliseFailed && !hasCouponFailed) setCouponFailed(true);

  return routesOf('popUp', {
    params,
    cameFrom,
    searchTitle: getStoreSearchTitleFromDispositionType(params.orderType),
    service: (followsOrder && order?.service) || disposition,
    isReview,
    hasCouponFailed,
    reorder: { dispatch, navigateTo: cameFrom, disposition },
  });
}

/**
 * Gives the phone's back button the pop-up's own rules while a pop-up is in front. It is drawn
 * before the stack, so that screens with a listener of their own are asked first.
 */
function HardwareBack({ reset = false, disableBackButton = false }: PopUpParams) {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      const subscription = onHardwareBack(eventOnBackPress(disableBackButton, reset, dispatch));
      return () => shouldRemoveBackHandler(subscription);
    }, [disableBackButton, reset, dispatch]),
  );
  return null;
}

/** The stack of everything that opens on top of the tabs. */
export default function PopUpStackScreens({
  route,
}: Partial<ScreenProps<StackParams | undefined>>) {
  const { params = {}, initialRoute } = route?.params ?? {};
  const popUps = usePopUps(params);
  const lowerEdge = useLowerEdge();

  const [first] = useState(
    () =>
      popUps.find(({ name }) => name === initialRoute)?.name ??
      popUpNavigation.ModalSelectOrderType,
  );
  return (
    <>
      <HardwareBack reset={params.reset} disableBackButton={params.disableBackButton} />
      <Stack.Navigator
        initialRouteName={first}
        screenOptions={(page) => ({ ...usualHeader(page), ...lowerEdge(page.route) })}
      >
        {popUps.map((popUp) => (
          <Stack.Screen key={popUp.name} {...popUp} />
        ))}
      </Stack.Navigator>
    </>
  );
}
