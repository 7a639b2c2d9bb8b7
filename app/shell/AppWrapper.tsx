import { Fragment, useEffect } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';

import { useIsRequestInFlight } from '@/api/requestTracker';
import { FullScreenErrorMode } from '@/config/appConstants';
import { touchGuard } from '@/platform/secondTap';
import { selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant/useTenant';
import type { RootState } from '@/store/types';
import AppUtils from '@/utils/AppUtils';
import { useLanguage } from '@/utils/language/translation';

import { App } from './App';
import { ErrorBoundary } from './errors/ErrorBoundary';
import { VynAppError } from './errors/VynAppError';
import { selectCart, selectCustomerId } from './selectors';
import FullScreenErrorComponent from './FullScreenErrorComponent';
import { LaunchScreen } from './LaunchScreen';
import { RequestProgressBar } from './RequestProgressBar';
import { useMayInterrupt } from './root/useMayInterrupt';
import { initHarness } from './startUp/featureFlags';
import { maintenanceOf } from './startUp/maintenance';
import { useStartUp } from './startUp/useStartUp';

/** Reads the basket again when there is a configuration, and when another basket is in use. */
function useSyncBasket(
  dispatch: Dispatch,
  isCartDirty: boolean,
  tenantId: string,
  basketId: string | undefined,
  isConfigAvailable: boolean,
): void {
  useEffect(() => {
    if (isConfigAvailable) AppUtils.syncBasket(dispatch, isCartDirty, tenantId, basketId);
    // A change of `isCartDirty` alone is no reason to read again.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [dispatch, tenantId, basketId, isConfigAvailable]);
}

/** Asks for the status of the basket's shop when the basket says that the chosen shop is outdated. */
function useSyncStore(
  dispatch: Dispatch,
  cartData: ReturnType<typeof selectCart>['cartData'],
  store: ReturnType<typeof selectStore>,
  tenantId: string,
  shouldUpdateStoreWithCartData: boolean,
): void {
  useEffect(() => {
    if (shouldUpdateStoreWithCartData === true) {
      AppUtils.syncStore(dispatch, cartData, store, tenantId);
    }
    // Only the flag is a reason to ask.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [shouldUpdateStoreWithCartData]);
}

function useBackgroundWork(isConfigAvailable: boolean): void {
  const dispatch = useDispatch();
  const { tenantId, lowEndDeviceRamSize } = useTenant();
  const {
    isCartDirty = false,
    shouldUpdateStoreWithCartData = false,
    cartData,
  } = useSelector(selectCart);
  const store = useSelector(selectStore);
  const customerId = useSelector(selectCustomerId);
  const configText = useSelector((state: RootState) =>
    JSON.stringify(state.appConfigsReducer.response),
  );

  useSyncBasket(dispatch, isCartDirty, tenantId, cartData?.id, isConfigAvailable);
  useSyncStore(dispatch, cartData, store, tenantId, shouldUpdateStoreWithCartData);

  useEffect(() => {
    if (isConfigAvailable) void initHarness(dispatch, customerId);
  }, [dispatch, configText, customerId, isConfigAvailable]);

  useEffect(() => {
    if (lowEndDeviceRamSize) AppUtils.setLowMemoryDevice(lowEndDeviceRamSize);
  }, [lowEndDeviceRamSize]);
}

/**
 * Shows the launch screen until the app can run, or the problem and another try if it can't. While
 * the app runs, covers it during maintenance and without a network.
 */
export function AppWrapper() {
  const { phase, isOnline, isConfigAvailable, retry } = useStartUp();
  const { enableNoInternetPage = false, rnaShowMaintenancePage } = useTenant();
  const isRequestInFlight = useIsRequestInFlight();
  const maintenance = maintenanceOf(rnaShowMaintenancePage);
  useBackgroundWork(isConfigAvailable);

  const mayInterrupt = useMayInterrupt();
  const isRunning = phase.name === 'running';
  const language = useLanguage();
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics} {...touchGuard}>
      <LaunchScreen isOnline={isOnline} isSilent={phase.name !== 'launching'} />
      {phase.name === 'failed' && <VynAppError onRetry={retry} />}
      {isRunning && (
        <ErrorBoundary>
          <App />
        </ErrorBoundary>
      )}
      {isRunning && (
        // These can appear before the texts have loaded, and are drawn again with each language.
        <Fragment key={language}>
          {maintenance && mayInterrupt && (
            <FullScreenErrorComponent mode={FullScreenErrorMode.MAINTENANCE} {...maintenance} />
          )}
          {!isOnline && enableNoInternetPage && (
            <FullScreenErrorComponent mode={FullScreenErrorMode.OFFLINE} />
          )}
        </Fragment>
      )}
      {isRunning && isOnline && isRequestInFlight && <RequestProgressBar />}
    </SafeAreaProvider>
  );
}
