import AsyncStorage from '@react-native-async-storage/async-storage';

import { listenForPlayed, record } from '@/platform/recorder';

/** `1` given, `0` refused, `-1` not yet asked. */
export type ConsentStatus = 1 | 0 | -1;

/** The categories a user decides on; what the app needs to work is not among them. */
const consentCategories = ['C0003', 'C0002', 'C0004'] as const;
export type ConsentCategory = (typeof consentCategories)[number];
export type ConsentChoices = Record<ConsentCategory, boolean>;

/** What the preference centre shows: closed, the first question, or every category. */
type ConsentView = 'closed' | 'banner' | 'centre';

const STORAGE_KEY = 'consentChoices';

let choices: Partial<ConsentChoices> = {};
let view: ConsentView = 'closed';
let broadcast = new Set<string>(consentCategories);
const changeListeners = new Set<{ category: string; tell: (status: ConsentStatus) => void }>();
const viewListeners = new Set<() => void>();

function show(next: ConsentView): void {
  view = next;
  viewListeners.forEach((tell) => tell());
}

// Lets a test open a consent page directly.
listenForPlayed<ConsentView>('consent', show);

function statusOf(category: string): ConsentStatus {
  const choice = choices[category as ConsentCategory];
  if (choice === undefined) return -1;
  return choice ? 1 : 0;
}

/**
 * Consent management: keeps what the user allows and tells who listens. The shell draws its
 * question and its preference centre from `consentView`.
 */
export const consentManager = {
  /** Restores earlier choices; a user who was never asked is asked now. */
  startSDK: async (
    storageLocation: string,
    appKey: string,
    language: string,
    parameters: Record<string, unknown> = {},
    loadsOffline = true,
  ): Promise<void> => {
    record('consent', 'startSDK', { storageLocation, language, parameters, loadsOffline });
    try {
      const stored = await AsyncStorage.getItem(STORAGE_KEY);
      choices = stored ? (JSON.parse(stored) as Partial<ConsentChoices>) : {};
    } catch {
      choices = {};
    }
    if (consentCategories.some((category) => choices[category] === undefined)) show('banner');
  },
  /** iOS tells of changes only in the categories named here. */
  setBroadcastAllowedValues: (categories: readonly string[]) => {
    broadcast = new Set(categories);
  },
  listenForConsentChanges: (category: string, tell: (status: ConsentStatus) => void) => {
    const entry = { category, tell };
    changeListeners.add(entry);
    return () => {
      changeListeners.delete(entry);
    };
  },
  stopListeningForConsentChanges: () => changeListeners.clear(),
  getConsentStatusForCategory: async (category: string): Promise<ConsentStatus> =>
    statusOf(category),
  showPreferenceCenterUI: () => {
    record('consent', 'showPreferenceCenterUI');
    show('centre');
  },
};

/** What the shell needs to draw the consent pages. */
export const consentView = {
  current: (): ConsentView => view,
  subscribe: (tell: () => void) => {
    viewListeners.add(tell);
    return () => {
      viewListeners.delete(tell);
    };
  },
  choices: (): Partial<ConsentChoices> => choices,
  open: show,
  /** Takes the user's decision, tells only of what changed, and stores it. */
  decide: async (next: ConsentChoices): Promise<void> => {
    const changed = consentCategories.filter((category) => choices[category] !== next[category]);
    choices = next;
    show('closed');
    record('consent', 'decide', next);
    changeListeners.forEach(({ category, tell }) => {
      if (broadcast.has(category) && changed.includes(category as ConsentCategory)) {
        tell(statusOf(category));
      }
    });
    await AsyncStorage.setItem(STORAGE_KEY, JSON.stringify(next))
      // An older answer must not come back at the next start: rather ask again.
      .catch(() => AsyncStorage.removeItem(STORAGE_KEY))
      .catch(() => undefined);
  },
};
