import { redact, redactText } from '@/platform/monitoring';
import { record } from '@/platform/recorder';

import type { CrashReporting } from './types';

let isCollecting = false;

/**
 * Crash reports are kept back until collection is switched on. Secrets are removed from their
 * texts; the attributes name the customer on purpose.
 */
export const crashReporting: CrashReporting = {
  log: (text) => record('crashReporting', 'log', redactText(text)),
  recordError: (error) => {
    if (!isCollecting) return;
    record('crashReporting', 'recordError', redactText(error.message), redact(error.stack));
  },
  setAttributes: async (attributes) => record('crashReporting', 'setAttributes', attributes),
  setUserId: async (userId) => record('crashReporting', 'setUserId', userId),
  setCrashlyticsCollectionEnabled: async (enabled) => {
    isCollecting = enabled;
    record('crashReporting', 'setCollectionEnabled', enabled);
  },
};
