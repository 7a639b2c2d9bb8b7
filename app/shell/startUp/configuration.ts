import { Platform } from 'react-native';

import { buildKey } from '@/config/build';
import type { EnvConfigs } from '@/config/configHolder';
import environment from '@/config/environment';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config, nativeConfigHolder } from '@/config/reader';
import { captureException } from '@/platform/monitoring';
import { startNetworkLogging } from '@/platform/networkLog';
import Utils from '@/utils/Utils';

/** Starts the in-app request log where developers and testers may see it. */
function startNetworkLoggingIfNeeded(): void {
  const isBuiltIn = buildKey('ENABLE_INAPP_NETWORK_LOGGING') === 'yes';
  if (isBuiltIn && Utils.showDebugInfo()) startNetworkLogging();
}

/** Throws if the configuration can't be used. The last one then stays in use. */
function applyConfiguration(served: EnvConfigs): void {
  nativeConfigHolder.setEnvConfigs(served);
  environment.initialize();
  environment.envVars = {
    authParams: {
      memberClientId: config(keys.AUTH_CLIENT_ID_MOBILE),
      guestClientId: config(keys.GUEST_CLIENT_ID_MOBILE),
      appEnvironment: config(keys.APP_ENVIRONMENT),
      platform: Platform.OS,
    },
    oloImageBaseUrl: config(keys.TENANT_IMAGE_BASE_URL, '').replace(/\/$/, ''),
    debugAnalyticsProviders: config(keys.DEBUG_ANALYTICS_PROVIDERS),
    analyticsDebugFlag: buildKey('ANALYTICS_DEBUG_ON') === 'yes',
  };
  startNetworkLoggingIfNeeded();
}

interface ConfigurationState {
  /** There is a usable configuration. */
  isConfigAvailable: boolean;
  /** There is none, because the one that came can't be used. */
  isConfigUnusable: boolean;
}

let state: ConfigurationState = { isConfigAvailable: false, isConfigUnusable: false };
const listeners = new Set<() => void>();

/** Uses a new configuration. If it can't be used, this is reported and the last one stays. */
export function acceptConfiguration(served: EnvConfigs): void {
  let hasFailed = false;
  try {
    applyConfiguration(served);
  } catch (error) {
    hasFailed = true;
    captureException(error);
  }
  const { isConfigAvailable } = nativeConfigHolder;
  state = { isConfigAvailable, isConfigUnusable: hasFailed && !isConfigAvailable };
  listeners.forEach((tell) => tell());
}

export const configurationState = {
  current: () => state,
  subscribe: (tell: () => void) => {
    listeners.add(tell);
    return () => {
      listeners.delete(tell);
    };
  },
};
