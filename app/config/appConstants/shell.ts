/** The back ends that the developer menu offers. */
export const ENVIRONMENTS = { DEV: 'DEV', QA: 'QA', UAT: 'UAT', PROD: 'PROD' } as const;

export const FullScreenErrorMode = { OFFLINE: 'offline', MAINTENANCE: 'maintenance' } as const;

interface StartUpError {
  readonly errorHeader: string;
  readonly errorDescription: string;
  readonly buttonText: string;
}

/**
 * What is shown when the translations cannot be loaded, so these texts are the only ones built in.
 * By the first part of the language tag; `en` where there is none.
 */
export const ERROR_MESSAGES: Readonly<
  Record<string, StartUpError | undefined> & Record<'en', StartUpError>
> = {
  en: {
    errorHeader: 'SOMETHING WENT WRONG!',
    errorDescription: 'Whoops, something went wrong! Please try again.',
    buttonText: 'Close',
  },
  fr: {
    errorHeader: "Quelque chose s'est mal passé!",
    errorDescription: "Oups, quelque chose s'est mal passé! Veuillez réessayer.",
    buttonText: 'Fermer',
  },
  th: {
    errorHeader: 'บางอย่างผิดพลาด!',
    errorDescription: 'อ๊ะ มีบางอย่างผิดพลาด! กรุณาลองอีกครั้ง.',
    buttonText: 'ปิด',
  },
  ja: {
    errorHeader: '何かがうまくいかなかったようです',
    errorDescription: '何か問題が発生しました。恐れ入りますが、もう一度お試しください。',
    buttonText: '閉じる',
  },
};

// ---- Consent categories, by the ids of the consent service
export const PERFORMANCE = 'C0002';
export const FUNCTIONAL = 'C0003';
export const TARGET = 'C0004';
export const ONE_TRUST_DEFAULT_LAN = 'en';
export const ONETRUST_DOMAIN_IDENTIFIER = 'consent.vyn.example';

// ---- Monitoring
export const DATADOG_SITE_US1 = 'US1';
export const DATADOG_REDACTED = '***REDACTED***';
export const NETWORKLOGS = 'Network Logs';

// ---- Waiting room
export const GLOBAL_QUEUE = 'globalQueue';
export const CHECKOUT_QUEUE = 'checkoutQueue';
export const QUEUEIT_PERIODIC_CHECK_MILLIS = 10000;
export const OPEN_QUEUE_EVENT_TYPE = 'openingQueueView';

// ---- The phone and the app's states
export const ANDROID = 'android';
export const appStateKeys = {
  ACTIVE: 'active',
  BACKGROUND: 'background',
  INACTIVE: 'inactive',
} as const;
/** Gigabytes: an Android phone with less counts as small. */
export const MINIMUM_RAM_SIZE_ANDROID = 4;
export const CHROME_PACKAGE_NAME = 'com.android.chrome';
export const GUEST = 'guest';
