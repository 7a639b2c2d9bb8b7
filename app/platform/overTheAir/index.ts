import AsyncStorage from '@react-native-async-storage/async-storage';

import { restartApp } from '@/platform/appExit';
import { askQuestion } from '@/platform/dialog';
import { record } from '@/platform/recorder';

/** An installed update, as the facility reports it. */
export interface InstalledUpdate {
  label: string;
  description?: string;
  appVersion?: string;
  deploymentKey?: string;
  packageHash?: string;
  downloadUrl?: string;
}

interface SyncRequest {
  update: InstalledUpdate;
  installedVersion: string;
  isMandatory?: boolean;
  dialog: { title: string; optionalMessage: string; mandatoryMessage: string; dismiss: string };
  /** Bytes received and in all. */
  onProgress: (received: number, total: number) => void;
  onInstalled: () => void;
}

type SyncOutcome = 'installed' | 'dismissed' | 'otherBuild';

const STORAGE_KEY = 'installedUpdate';

/** "5.10.x" and "*" stand for every version that begins like them. */
function fitsBuild(range = '*', version: string): boolean {
  const parts = version.split('.');
  return range.split('.').every((part, index) => /^[x*]$/i.test(part) || part === parts[index]);
}

async function download(url: string, onProgress: SyncRequest['onProgress']): Promise<void> {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The release could not be downloaded (${answer.status})`);
  const { byteLength } = await answer.arrayBuffer();
  onProgress(byteLength, byteLength);
}

/**
 * The over-the-air update facility. Without a native module that verifies a release it keeps
 * account of updates only: no code that it downloads is ever run.
 */
export const overTheAir = {
  getUpdateMetadata: async (): Promise<InstalledUpdate | undefined> => {
    const stored = await AsyncStorage.getItem(STORAGE_KEY);
    return stored ? (JSON.parse(stored) as InstalledUpdate) : undefined;
  },
  /** Brings a release onto the phone, after asking, and restarts into it. */
  sync: async (request: SyncRequest): Promise<SyncOutcome> => {
    const { update, installedVersion, isMandatory, dialog, onProgress, onInstalled } = request;
    if (!fitsBuild(update.appVersion, installedVersion)) return 'otherBuild';
    const isWanted = await askQuestion({
      title: dialog.title,
      message: isMandatory ? dialog.mandatoryMessage : dialog.optionalMessage,
      accept: 'Install',
      dismiss: isMandatory ? undefined : dialog.dismiss,
    });
    if (!isWanted) return 'dismissed';

    if (update.downloadUrl) await download(update.downloadUrl, onProgress);
    record('overTheAir', 'install', update.label);
    await AsyncStorage.setItem(STORAGE_KEY, JSON.stringify(update));
    onInstalled();
    await restartApp();
    return 'installed';
  },
  clearUpdates: async (): Promise<void> => {
    record('overTheAir', 'clearUpdates');
    await AsyncStorage.removeItem(STORAGE_KEY);
  },
};
