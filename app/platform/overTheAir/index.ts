import AsyncStorage from '@react-native-async-storage/async-storage';

import { record } from '@/platform/recorder';

/** An installed update, as the kit reports it. */
export interface InstalledUpdate {
  label: string;
  description?: string;
  appVersion?: string;
  deploymentKey?: string;
  packageHash?: string;
  downloadUrl?: string;
}

export type SyncOutcome = 'installed' | 'upToDate' | 'dismissed' | 'otherBuild';

const STORAGE_KEY = 'installedUpdate';

/**
 * The over-the-air update facility. Without a native module that verifies and runs downloaded
 * code it keeps track of updates only: nothing that it downloads is ever run.
 */
export const overTheAir = {
  getUpdateMetadata: async (): Promise<InstalledUpdate | undefined> => {
    const stored = await AsyncStorage.getItem(STORAGE_KEY);
    return stored ? (JSON.parse(stored) as InstalledUpdate) : undefined;
  },
  install: async (update: InstalledUpdate): Promise<void> => {
    record('overTheAir', 'install', update.label);
    await AsyncStorage.setItem(STORAGE_KEY, JSON.stringify(update));
  },
  clearUpdates: async (): Promise<void> => {
    record('overTheAir', 'clearUpdates');
    await AsyncStorage.removeItem(STORAGE_KEY);
  },
};
