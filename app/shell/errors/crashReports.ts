import RNFirebase from '@/platform/firebase/RNFirebase';
import { captureUncaught, redactText } from '@/platform/monitoring';
import { handleUncaughtErrors, type UncaughtErrorHandler } from '@/platform/uncaughtErrors';
import type { ApiErrorRecord } from '@/store/errors';

/** Marks errors that were no error objects, or no errors of our own code. */
const FATAL_ERROR_PREFIX = 'Fatal: ';

const EMPTY_PROMISE_RESOLVER = () => undefined;

/** @public */
export function trackUserDataInFirebaseCrashlytics(userId: string): void {
  void RNFirebase.crashlytics?.setUserId(userId);
}

function trackFirebaseCrashlyticsLog(text: string): void {
  RNFirebase.crashlytics?.log(text);
}

function setCrashlyticsAttributes(attributes: Record<string, string>): void {
  void RNFirebase.crashlytics?.setAttributes(attributes).then(EMPTY_PROMISE_RESOLVER);
}

interface SignedInUser {
  userId: string;
  email: string;
  phoneNumber: string;
}

/** @public */
export async function crashlyticsSignIn({ userId, email, phoneNumber }: SignedInUser) {
  const { crashlytics } = RNFirebase;
  if (!crashlytics) return;
  crashlytics.log('User signed in.');
  await Promise.all([
    crashlytics.setUserId(userId),
    crashlytics.setAttributes({ email, phoneNumber }),
  ]);
}

/** Reports a failed request; store searches fail too often to be worth an entry each. */
export function trackApiCrashLog(record: ApiErrorRecord & { options?: unknown }): void {
  trackFirebaseCrashlyticsLog('OLO API Error Logs');
  if (record.url?.includes('nearby-stores')) return;
  RNFirebase.crashlytics?.recordError(new Error(`${FATAL_ERROR_PREFIX}${record.message}`));
}

let earlierHandler: UncaughtErrorHandler | undefined;

/** Reports what nothing else caught and hands it on to the handler that was there before. */
export function recordError(error?: unknown, isFatal?: boolean): void {
  captureUncaught(error, isFatal);
  const { crashlytics } = RNFirebase;
  if (error instanceof Error) {
    crashlytics?.log('Vyn Crashlytics logs');
    crashlytics?.recordError(error);
    setCrashlyticsAttributes({
      message: redactText(error.message),
      stack: redactText(error.stack ?? ''),
    });
  } else {
    crashlytics?.recordError(new Error(`${FATAL_ERROR_PREFIX}${String(error ?? 'Unknown')}`));
  }
  earlierHandler?.(error, isFatal);
}

/** Installs `recordError` for the whole run. */
export function errorHandler(): void {
  handleUncaughtErrors((next) => {
    earlierHandler = next;
    return recordError;
  });
}
