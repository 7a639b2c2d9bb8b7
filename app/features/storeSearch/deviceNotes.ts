/*
 * Keeps a list of chosen place texts on the device, oldest first, rewritten whole at each choice.
 */
import { asyncStorageKeys } from '@/config/appConstants';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

/* The places that were chosen in earlier searches, kept on the device. */

const { SELECTED_PLACE } = asyncStorageKeys;
const MOST_PLACES = 30;

export async function readChosenPlaces(): Promise<string[]> {
  const { [SELECTED_PLACE]: stored } = await getDataFromAsync(SELECTED_PLACE);
  return Array.isArray(stored) ? stored : [];
}

export async function noteChosenPlace(text: string): Promise<void> {
  // Taking the text out first makes a repeated choice the newest; a 31st text pushes out the
  // oldest.
  const others = (await readChosenPlaces()).filter((other) => other !== text);
  await saveDataToAsync(SELECTED_PLACE, [...others, text].slice(-MOST_PLACES));
}
