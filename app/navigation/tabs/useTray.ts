import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { TENANT_CODE } from '@/config/build';
import environment from '@/config/environment';
import { sharedConstants } from '@/config/sharedConstants';
import { CMSManager } from '@/content/CMSManager';
import { getContentCall } from '@/content/marketConfig/getContentCall';
import { captureException } from '@/platform/monitoring';
import type { NavigationTray } from '@/records/market';
import type { RootState } from '@/store/types';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

import { builtInTray, type Tray, trayFromCms } from './tray';

const query = { content_type: sharedConstants.marketConfig, 'fields.channel': 'app', include: '5' };

/** Pauses before each new try. The last one is repeated. */
const PAUSES_MILLIS = [2_000, 10_000, 30_000, 60_000];

/** How long to wait for marketing's tab bar on a phone that has none stored. */
const FIRST_ANSWER_MILLIS = 3_000;

const marketTray = ({ moreReducer }: RootState): NavigationTray | undefined =>
  moreReducer.response.moreContent?.fields?.navigationTray?.fields;

/** Asks for the market configuration, and again while it fails or has no tabs. */
function useMarketConfigRequest(isTrayMissing: boolean): void {
  const dispatch = useDispatch();
  const { error, isGetMoreContentLoading, response } = useSelector(
    (state: RootState) => state.moreReducer,
  );
  const [attempt, setAttempt] = useState(0);
  const isEmpty = isTrayMissing && 'rootSysId' in response;
  const needsAnother = !isGetMoreContentLoading && (error || isEmpty);

  useEffect(() => {
    const { client } = CMSManager.getInstance();
    dispatch(getContentCall({ object: client, contentFull: query }));
  }, [dispatch, attempt]);

  useEffect(() => {
    if (!needsAnother) return undefined;
    // A request that failed has been reported by its worker.
    if (isEmpty) captureException(new Error('The market configuration has no tabs'));
    const pause = PAUSES_MILLIS[Math.min(attempt, PAUSES_MILLIS.length - 1)];
    const timer = setTimeout(() => setAttempt(attempt + 1), pause);
    return () => clearTimeout(timer);
  }, [needsAnother, isEmpty, attempt]);
}

/** Whether the first answer has come, or has taken too long. */
function useHasAnswer(): boolean {
  const { error, response } = useSelector((state: RootState) => state.moreReducer);
  const [isOverdue, setOverdue] = useState(false);
  const hasAnswer = error || 'rootSysId' in response;
  useEffect(() => {
    if (hasAnswer) return undefined;
    const timer = setTimeout(() => setOverdue(true), FIRST_ANSWER_MILLIS);
    return () => clearTimeout(timer);
  }, [hasAnswer]);
  return hasAnswer || isOverdue;
}

/**
 * What the tab bar shows: marketing's present one, else the last one stored, else a built-in one.
 * Undefined while this is not decided.
 */
export function useTray(): Tray | undefined {
  const fromCms = useSelector(marketTray);
  const isUsable = trayFromCms(fromCms) !== undefined;
  const storageKey = `navigationTray_${TENANT_CODE}_${environment.language}`;
  const [lastGood, setLastGood] = useState<NavigationTray | null>();
  const hasAnswer = useHasAnswer();
  useMarketConfigRequest(!isUsable);

  if (isUsable && fromCms !== lastGood) setLastGood(fromCms);

  useEffect(() => {
    if (isUsable) {
      void saveDataToAsync(storageKey, fromCms);
      return;
    }
    void getDataFromAsync<NavigationTray>(storageKey).then(({ [storageKey]: stored }) =>
      setLastGood((known) => known ?? stored ?? null),
    );
  }, [isUsable, fromCms, storageKey]);

  if (lastGood) return trayFromCms(lastGood) ?? builtInTray();
  return lastGood === null && hasAnswer ? builtInTray() : undefined;
}
