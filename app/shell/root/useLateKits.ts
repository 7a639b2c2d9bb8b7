/*
 * Watches tenant values, the accepted configuration and the sign-in state, and starts session
 * recording, monitoring and surveys as they become due. Three effects share one ref of flags, and
 * each start runs through optional, so a failure is reported instead of thrown.
 */
import { useEffect, useRef, useSyncExternalStore } from 'react';
import { useSelector } from 'react-redux';

import { initializeQualtrics, isQualtricsEnabled } from '@/analytics/surveys';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';

import { initializeApp } from '../monitoring/monitoring';
import { configurationState } from '../startUp/configuration';
import { handleFullStory } from './consent';
import { optional } from './guard';

/** Starts the kits whose settings arrive while the app runs, each of them once. */
export function useLateKits(): void {
  const isHarnessInvoked = useTenantValue('isHarnessInvoked', false);
  const isFullstoryEnabled = useTenantValue('isFullstoryEnabled', false);
  const configuration = useSyncExternalStore(
    configurationState.subscribe,
    configurationState.current,
  );
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const started = useRef({ fullStory: false, datadog: false, qualtrics: false });

  useEffect(() => {
    if (!isHarnessInvoked || started.current.fullStory) return;
    // Set before the start, so a rerun while it is pending cannot start it twice; a failed start
    // is not tried again either.
    started.current.fullStory = true;
    void optional(() => handleFullStory(isFullstoryEnabled));
  }, [isHarnessInvoked, isFullstoryEnabled]);

  useEffect(() => {
    // A missing rate reads as -1 and a non-numeric one as NaN; neither passes rate >= 0, while 0
    // does.
    const rate = Number(config(keys.DATADOG_SESSION_SAMPLE_RATE, '-1'));
    if (started.current.datadog || !(rate >= 0)) return;
    started.current.datadog = true;
    void optional(() => initializeApp(rate));
  }, [configuration]);

  useEffect(() => {
    // isQualtricsEnabled is a plain call, so the dependencies below decide when it is asked again.
    if (started.current.qualtrics || !isQualtricsEnabled()) return;
    started.current.qualtrics = true;
    void optional(() => initializeQualtrics());
  }, [configuration, isLoggedIn]);
}
