import { useEffect, type ReactNode } from 'react';

import { realUserMonitoring } from '@/platform/realUserMonitoring';

import { datadogAutoInstrumentation, onSDKInitialized } from './monitoring';

/** Instruments what it holds; monitoring itself starts when the configuration asks for it. */
export function MonitoringProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    realUserMonitoring.instrument(datadogAutoInstrumentation, () => void onSDKInitialized());
  }, []);
  return children;
}
