/*
 * Decides which update prompt is due, from the installed version, the version noted in the store
 * and the back end's two minimums. `useAppConfig` keeps the noted version from falling behind the
 * installed one, and `useApiConfig` requests the minimums, which come back through the reducer.
 * `useUpdateType` passes all of them to `dueUpdate` once the request has reported success, and
 * remembers the result. AppUpdateComponent calls the three hooks in that order.
 */
import { useEffect, useState } from 'react';
import { AppState, Platform, type AppStateStatus } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';

import { appStateKeys } from '@/config/appConstants';
import { TENANT_CODE } from '@/config/build';
import type { CountryCode } from '@/config/keys';
import { identityVersion, installedVersion } from '@/platform/deviceInfo';
import { getTenantConfigUpdate, updateCurrentVersion } from '@/store/tenant/actions';
import { useTenantValue } from '@/store/tenant/useTenant';
import type { RootState } from '@/store/types';

import { isLowerVersion } from './versions';

export const AppUpdateComponents = { Major: 'MajorUpdate', Minor: 'MinorUpdate' } as const;
type AppUpdateName = (typeof AppUpdateComponents)[keyof typeof AppUpdateComponents];

/**
 * In AppUpdateComponent a call without an argument counts as not fetched.
 */
type OnFetched = (isFetched?: boolean) => void;

/** The version that counts for optional updates, brought up to the installed one. */
export function useAppConfig() {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  const { currentAppVersion } = useSelector((state: RootState) => state.appUpdateReducer);

  useEffect(() => {
    // With nothing noted yet, the identity version is the start. After that the noted version only
    // moves up to the installed one: a noted 5.11.0 stays while 5.10.0 is installed, and gives way
    // once 5.12.0 is.
    if (!currentAppVersion) dispatch(updateCurrentVersion(identityVersion));
    else if (isLowerVersion(currentAppVersion, installedVersion())) {
      dispatch(updateCurrentVersion(installedVersion()));
    }
  }, [dispatch, currentAppVersion]);

  return { tenantId, currentAppVersion };
}

function dispatchFetchAppConfigWhenFocused(
  appState: AppStateStatus,
  tenantId: string | undefined,
  dispatch: Dispatch,
  onFetched: OnFetched,
): void {
  // The tenant may still be an empty string at start-up. The effect in `useApiConfig` depends on
  // it and runs again when it is known.
  if (appState !== appStateKeys.ACTIVE || !tenantId) return;
  dispatch(
    getTenantConfigUpdate({
      tenantId,
      platform: Platform.OS,
      appUpdateConfigSuccessCallback: onFetched,
      country: TENANT_CODE as CountryCode,
    }),
  );
}

/** The minimum versions, asked for now and each time the app comes to the foreground. */
export function useApiConfig(tenantId: string | undefined, onFetched: OnFetched) {
  const dispatch = useDispatch();
  const { majorVersion, minorVersion } = useSelector(
    (state: RootState) => state.appUpdateReducer.appUpdate,
  );

  // `onFetched` must keep its identity between renders, since a new function would subscribe and
  // send a request again each time. AppUpdateComponent holds it in state for that reason.
  useEffect(() => {
    const fetch = (appState: AppStateStatus) =>
      dispatchFetchAppConfigWhenFocused(appState, tenantId, dispatch, onFetched);
    // The listener reports changes, not the present state, so the first request has to be made by
    // hand.
    fetch(AppState.currentState);
    const subscription = AppState.addEventListener('change', fetch);
    return () => subscription.remove();
  }, [dispatch, tenantId, onFetched]);

  return { majorVersion, minorVersion };
}

interface Versions {
  installed: string;
  currentAppVersion?: string | null;
  majorVersion?: string | null;
  minorVersion?: string | null;
}

interface DueUpdate {
  updateComponentName: AppUpdateName;
  nextAppVersion: string;
}

/** The prompt that is due; a forced update goes before an optional one. */
export function dueUpdate(versions: Versions): DueUpdate | undefined {
  const { installed, currentAppVersion, majorVersion, minorVersion } = versions;
  // A single missing value means no prompt, even if the other minimum alone would call for one.
  if (!installed || !currentAppVersion || !majorVersion || !minorVersion) return undefined;
  // Compares the installed version, not the noted one, so an offer turned down has no bearing
  // here.
  if (isLowerVersion(installed, majorVersion)) {
    return { updateComponentName: AppUpdateComponents.Major, nextAppVersion: majorVersion };
  }
  // With 5.10.0 noted and a minimum of 5.11.0 the offer is due; once 5.11.0 is noted it is not.
  if (isLowerVersion(currentAppVersion, minorVersion)) {
    return { updateComponentName: AppUpdateComponents.Minor, nextAppVersion: minorVersion };
  }
  return undefined;
}

/** Keeps the chosen prompt for this run. Only the other kind can replace it. */
export function useUpdateType(versions: Omit<Versions, 'installed'>, configFetched: boolean) {
  const [chosen, setChosen] = useState<DueUpdate>();
  const due = configFetched ? dueUpdate({ ...versions, installed: installedVersion() }) : undefined;
  // Sets state during rendering, which ends because the kinds are equal on the next pass. Without
  // the comparison it would loop.
  if (due && due.updateComponentName !== chosen?.updateComponentName) setChosen(due);
  // The remembered prompt steps in when nothing is due any more, as after its version was noted or
  // while a new request is running.
  return due ?? chosen;
}
