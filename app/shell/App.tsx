/*
 * Runs the start in a fixed order once mounted: language, then services, then listeners and
 * session, and last the log entry of the opening. Until both texts and services are there, the
 * launch screen and load indicator stand in for the navigation. Texts that fail to load replace
 * the whole tree with an error page that offers another try.
 */
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';

import { colors } from '@/theme/colors';
import { type TranslationStatus, useLanguage } from '@/utils/language/translation';
import { cancelDynamicMenuTimer } from '@/utils/time/dynamicMenuTimer';

import { AppNavigation } from './AppNavigation';
import { ConsentPages } from './ConsentPages';
import { LaunchScreen } from './LaunchScreen';
import { LoadIndicator } from './LoadIndicator';
import { MonitoringProvider } from './monitoring/MonitoringProvider';
import { followAppState, saveCurrentTime } from './root/appState';
import { listenForOneTrustConsent } from './root/consent';
import {
  logAppOpen,
  startLanguage,
  startServices,
  startSession,
  type Services,
} from './root/mount';
import { handleNotifications } from './root/notifications';
import { TranslationError } from './root/TranslationError';
import { useLateKits } from './root/useLateKits';
import { WaitingRoomPage } from './WaitingRoomPage';

/** Follows the app to the background and back, and opened notifications. */
function allowMountApp(): () => void {
  // Both start as soon as this runs; the returned function ends them together.
  const stops = [followAppState(), handleNotifications()];
  return () => stops.forEach((stop) => stop());
}

/**
 * The app itself, drawn when there is a configuration: settles the language, starts the services
 * that screens need, and then draws the screens.
 */
export function App() {
  const [language, setLanguage] = useState('');
  const [i18nInitResponse, setI18NInitResponse] = useState<TranslationStatus>();
  const [services, setServices] = useState<Services>();
  // Used as the key of the waiting room page, so a change of language mounts that page afresh.
  const spoken = useLanguage();
  useLateKits();

  // Also the retry of the error page. It repeats just the language step; the services are started
  // by the effect below.
  const configureLanguage = async () => {
    const started = await startLanguage();
    setLanguage(started.language);
    setI18NInitResponse(started.texts);
  };

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isMounted = true;
    // Begins before the first `await`, so its stop function exists whenever the cleanup runs.
    const stopConsent = listenForOneTrustConsent();

    (async () => {
      await configureLanguage();
      const started = await startServices();
      // If the component went away during the waits, the cleanup has already run with `stop`
      // unset, and listeners added now would stay on.
      if (!isMounted) return;
      stop = allowMountApp();
      startSession();
      setServices(started);
      await logAppOpen();
    })();

    return () => {
      isMounted = false;
      stopConsent();
      stop?.();
      void saveCurrentTime();
      void cancelDynamicMenuTimer();
    };
  }, []);

  if (i18nInitResponse && !i18nInitResponse.status) {
    return (
      <TranslationError language={language} {...i18nInitResponse} onRetry={configureLanguage} />
    );
  }
  return (
    <MonitoringProvider>
      <StatusBar barStyle="dark-content" backgroundColor={colors.WHITE} />
      {i18nInitResponse && services ? (
        <AppNavigation {...services} />
      ) : (
        <>
          {/* The indicator disappears after a while. The launch screen then says what takes long. */}
          <LaunchScreen />
          <LoadIndicator />
        </>
      )}
      {i18nInitResponse && <ConsentPages />}
      <WaitingRoomPage key={spoken} />
    </MonitoringProvider>
  );
}
