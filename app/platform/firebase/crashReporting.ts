import { record } from '@/platform/recorder';

import type { CrashReporting } from './types';

let isCollecting = false;

/** Crash reports are kept back until collection is switched on. */
export const crashReporting: CrashReporting = {
  log: (text) => record('crashReporting', 'log', text),
  recordError: (error) => {
    if (isCollecting) record('crashReporting', 'recordError', error.message, error.stack);
  },
  setAttributes: async (attributes) => record('crashReporting', 'setAttributes', attributes),
  setUserId: async (userId) => record('crashReporting', 'setUserId', userId),
  setCrashlyticsCollectionEnabled: async (enabled) => {
    isCollecting = enabled;
    record('crashReporting', 'setCollectionEnabled', enabled);
  },
};
