import { useEffect } from 'react';

import { asyncStorageKeys } from '@/config/appConstants';
import { showMessage } from '@/platform/dialog';
import { requestStoreReview } from '@/platform/storeReview';
import { useTenantValue } from '@/store/tenant/useTenant';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

const DAY_MILLIS = 86_400_000;

interface Rules {
  /** The prompt is due on every so many orders. */
  appReviewMinOrdersToLaunch: number;
  /** But not again before so many days have passed. */
  appReviewPromptDaysToWait: number;
}

async function storedNumber(key: string): Promise<number> {
  return Number((await getDataFromAsync<number>(key))[key]) || 0;
}

/** Counts one more order. While the waiting time runs the count stands still just before its goal. */
async function countOrder(rules: Rules, tell: (outcome: string) => void): Promise<void> {
  const { appReviewMinOrdersToLaunch: goal, appReviewPromptDaysToWait: days } = rules;
  const count = (await storedNumber(asyncStorageKeys.TOTAL_SUCCESSFUL_ORDER)) + 1;
  const now = Date.now();
  const lastTime = await storedNumber(asyncStorageKeys.LAST_NATIVE_RATING_CALLED);

  if (!(goal > 0) || count % goal !== 0) {
    if (goal > 0) tell(`Not showing rating until ${goal - (count % goal)} more orders are placed`);
  } else if (lastTime && now - lastTime <= days * DAY_MILLIS) {
    tell(`Not showing Rating for another ${days - (now - lastTime) / DAY_MILLIS} days.`);
    return;
  } else {
    tell('Showing Rating');
    await requestStoreReview().catch(() => undefined);
    await saveDataToAsync(asyncStorageKeys.LAST_NATIVE_RATING_CALLED, now);
  }
  await saveDataToAsync(asyncStorageKeys.TOTAL_SUCCESSFUL_ORDER, count);
}

/** Draws nothing: being shown after an order, it asks now and then for a rating in the shop. */
export function AppRatingPrompt({ debug = false }: { debug?: boolean }) {
  const appReviewMinOrdersToLaunch = useTenantValue('appReviewMinOrdersToLaunch', 0);
  const appReviewPromptDaysToWait = useTenantValue('appReviewPromptDaysToWait', 0);

  useEffect(() => {
    const rules = { appReviewMinOrdersToLaunch, appReviewPromptDaysToWait };
    void countOrder(rules, debug ? (outcome) => showMessage(outcome) : () => undefined);
  }, [debug, appReviewMinOrdersToLaunch, appReviewPromptDaysToWait]);
  return null;
}
