import { asyncStorageKeys } from '@/config/appConstants';
import { getDataFromAsync } from '@/utils/storage';

/** Stops the warning that a time-window menu is about to end. */
export async function cancelDynamicMenuTimer(): Promise<void> {
  const key = asyncStorageKeys.DYNAMIC_MENU_TIMER;
  const { [key]: timer } = await getDataFromAsync<number | null>(key);
  if (timer) clearTimeout(timer);
}
