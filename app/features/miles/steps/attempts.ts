import { asyncStorageKeys } from '@/config/appConstants';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

const { LAST_ATTEMPT_DATE: DAY, ATTEMPTS_COUNT_FOR_VYN_CARD: COUNT } = asyncStorageKeys;
const ATTEMPTS_A_DAY = 5;

export const forgetAttempts = () => saveDataToAsync(COUNT, 0);

async function updateLastAttemptDateIfRequired(now: number): Promise<void> {
  const today = new Date(now).toDateString();
  if ((await getDataFromAsync(DAY))[DAY] === today) return;
  await saveDataToAsync(DAY, today);
  await forgetAttempts();
}

async function attemptsOfDay(now: number): Promise<number> {
  await updateLastAttemptDateIfRequired(now);
  return Number.parseInt(String((await getDataFromAsync(COUNT))[COUNT]), 10) || 0;
}

/** The prepaid card's row is locked for the rest of the phone's day. */
export const isLockedOut = async (now: number) => (await attemptsOfDay(now)) >= ATTEMPTS_A_DAY;

/** Counts a failed attempt, and says whether it was the day's last. */
export async function userMadeNewAttempt(now: number): Promise<boolean> {
  const count = (await attemptsOfDay(now)) + 1;
  await saveDataToAsync(COUNT, count);
  return count >= ATTEMPTS_A_DAY;
}
