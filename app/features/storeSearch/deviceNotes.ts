import { asyncStorageKeys } from '@/config/appConstants';
import { getStreetNumber } from '@/features/basket';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

import type { KnownAddress, Place } from './rules/place';

/* What the search leaves on the device, for the checkout and for its own next visit. */

const { SELECTED_PLACE, SELECTED_SAVED_STORE, IS_SAVED_STORE, STREET_NUMBER } = asyncStorageKeys;
const MOST_PLACES = 30;

/** From which known address the order starts; without one the marks of the last are taken away. */
export function markSavedAddress(address?: KnownAddress): void {
  void saveDataToAsync(SELECTED_SAVED_STORE, address?.name ?? '');
  void saveDataToAsync(IS_SAVED_STORE, Boolean(address));
}

export const noteStreetNumber = ({ components }: Place): void =>
  void saveDataToAsync(STREET_NUMBER, getStreetNumber(components));

export async function readChosenPlaces(): Promise<string[]> {
  const { [SELECTED_PLACE]: stored } = await getDataFromAsync(SELECTED_PLACE);
  return Array.isArray(stored) ? stored : [];
}

export async function noteChosenPlace(text: string): Promise<void> {
  const others = (await readChosenPlaces()).filter((other) => other !== text);
  await saveDataToAsync(SELECTED_PLACE, [...others, text].slice(-MOST_PLACES));
}
