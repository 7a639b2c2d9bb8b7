/*
 * Reports a failed load of the texts and lets the user repeat it, with the launch screen in view
 * while the repeat runs.
 */
import { useEffect, useState } from 'react';

import { ERROR_MESSAGES } from '@/config/appConstants';
import type { TranslationStatus } from '@/utils/language/translation';

import { CommonErrorComponent } from '../errors/CommonErrorComponent';
import { trackApiCrashLog } from '../errors/crashReports';
import { LaunchScreen } from '../LaunchScreen';
import { startUpText } from '../startUp/builtInTexts';

interface TranslationErrorProps extends Omit<TranslationStatus, 'status'> {
  language: string;
  onRetry: () => Promise<void>;
}

/** Shown when no language file can be had: the only page with texts of its own, for each language. */
export function TranslationError({ language, options, error, onRetry }: TranslationErrorProps) {
  // Only the part before the hyphen counts, so "fr-CA" looks up "fr"; a language without an entry
  // gets English.
  const { errorHeader, errorDescription } =
    ERROR_MESSAGES[language.split('-')[0]] ?? ERROR_MESSAGES.en;
  const [isTrying, setTrying] = useState(false);

  useEffect(() => {
    // Runs again only when `options` or `error` changes, so the renders caused by `isTrying` do
    // not report the same failure twice.
    if (error) trackApiCrashLog({ options, message: error });
  }, [options, error]);

  const tryAgain = async () => {
    setTrying(true);
    // The page with its button returns after this resolves, if the parent still shows it.
    await onRetry();
    setTrying(false);
  };
  if (isTrying) return <LaunchScreen />;
  return (
    <CommonErrorComponent
      errorHeader={errorHeader}
      errorDescription={errorDescription}
      buttonText={startUpText('tryAgain')}
      onButtonPress={() => void tryAgain()}
    />
  );
}
