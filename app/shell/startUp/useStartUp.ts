import AsyncStorage from '@react-native-async-storage/async-storage';
import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { CMSManager } from '@/content/CMSManager';
import { captureException } from '@/platform/monitoring';
import { listenForReachability } from '@/platform/reachability';
import { appConfigsReducerSelector, isConfiguration } from '@/store/appConfigs';
import { setErrorCode } from '@/store/errors';
import { useTenantValue } from '@/store/tenant';

import { ErrorCode } from '../errors/errorCodes';
import { beginStartUp, requestConfiguration } from './begin';
import { acceptConfiguration, configurationState } from './configuration';
import { fetchFirstContent } from './firstScreen';
import { startUpPhase, type StartUpPhase } from './phase';

interface StartUp {
  phase: StartUpPhase;
  isOnline: boolean;
  isConfigAvailable: boolean;
  /** Continues the start where it failed. */
  retry: () => void;
}

/** The CMS client repeats its request for minutes. The user is told earlier, after this time. */
const CMS_PATIENCE_MILLIS = 20_000;

/**
 * Asks the CMS whether it lets the app in, once there is a configuration. A long silence counts as
 * no until the answer comes. After a no, each new configuration asks again, because the old one may
 * have been wrong. After a yes the app stays open.
 */
export function useAuthorizeContentful(isConfigAvailable: boolean, configuration: string) {
  const [isContentfulAuthorized, setAuthorized] = useState<boolean>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!isConfigAvailable) return;
    let isCurrent = true;
    const settle = (isAuthorized: boolean) => {
      if (isCurrent) setAuthorized((before) => before || isAuthorized);
    };
    const patience = setTimeout(() => settle(false), CMS_PATIENCE_MILLIS);
    Promise.resolve()
      .then(() => CMSManager.getInstance().isAuthorized())
      .then(settle, () => settle(false))
      .finally(() => clearTimeout(patience));
    return () => {
      isCurrent = false;
      clearTimeout(patience);
    };
  }, [isConfigAvailable, configuration, attempt]);

  const askAgain = () => {
    setAuthorized(undefined);
    setAttempt((count) => count + 1);
  };
  return { isContentfulAuthorized, askAgain };
}

/** Puts every new configuration into force, and tells whether there is one. */
function useServedConfiguration() {
  const tenantId = useTenantValue('tenantId', '');
  const { response, clientId, isLoading } = useSelector(appConfigsReducerSelector);
  const responseStr = isConfiguration(response) ? JSON.stringify(response) : '';
  const state = useSyncExternalStore(configurationState.subscribe, configurationState.current);

  useEffect(() => {
    if (tenantId && responseStr) acceptConfiguration({ responseStr, tenantId, clientId });
  }, [responseStr, tenantId, clientId]);

  return { ...state, responseStr, isConfigLoading: isLoading };
}

/** Starts the app: waits for a network, then for a configuration, then for the CMS. */
export function useStartUp(): StartUp {
  const dispatch = useDispatch();
  const [isOnline, setOnline] = useState(true);
  const [hasStarted, setStarted] = useState(false);
  const [hasSettings, setHasSettings] = useState(true);
  const isBegun = useRef(false);

  const configuration = useServedConfiguration();
  const { isContentfulAuthorized, askAgain } = useAuthorizeContentful(
    configuration.isConfigAvailable,
    configuration.responseStr,
  );
  useEffect(() => {
    if (configuration.isConfigAvailable) fetchFirstContent().catch(() => undefined);
  }, [configuration.isConfigAvailable]);
  const phase = startUpPhase({
    ...configuration,
    hasConfigResponse: configuration.responseStr !== '',
    hasStarted,
    hasSettings,
    isContentfulAuthorized,
  });

  const run = async (steps: Promise<void>) => {
    try {
      await steps;
      setHasSettings(true);
    } catch (error) {
      captureException(error);
      setHasSettings(false);
    }
    setStarted(true);
  };

  const retry = () => {
    if (phase.name !== 'failed') return;
    if (phase.problem === 'content') askAgain();
    else setStarted(false);
    // This build does not know the chosen environment: return to the build's own.
    const forget =
      phase.problem === 'settings' ? AsyncStorage.removeItem(asyncStorageKeys.ENV) : undefined;
    void run(Promise.resolve(forget).then(() => requestConfiguration(dispatch)));
  };

  const onReachability = useEffectEvent((isNowOnline: boolean) => {
    setOnline(isNowOnline);
    if (!isNowOnline) return;
    if (!isBegun.current) {
      isBegun.current = true;
      void run(beginStartUp(dispatch));
    } else if (!isOnline) {
      // It failed without a network, so it is tried again by itself.
      retry();
    }
  });

  useEffect(() => {
    const stop = listenForReachability(({ isConnected, isInternetReachable }) =>
      onReachability(isConnected && isInternetReachable),
    );
    return stop;
  }, []);

  const problem = phase.name === 'failed' ? phase.problem : undefined;
  useEffect(() => {
    if (!problem) return undefined;
    const { ConfigApiError, Default } = ErrorCode;
    dispatch(setErrorCode(problem === 'unusable' ? Default : ConfigApiError));
    // The problem is over, so its message must not appear over the app.
    return () => void dispatch(setErrorCode());
  }, [dispatch, problem]);

  return { phase, isOnline, isConfigAvailable: configuration.isConfigAvailable, retry };
}
