import { Contact, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';

import type { PickedContact } from './types';

/** Asks for the permission and opens the phone's list. Nothing when either is turned down. */
export async function pickContact(): Promise<PickedContact | undefined> {
  const isAllowed =
    (await getPermissionsAsync()).granted || (await requestPermissionsAsync()).granted;
  const contact = isAllowed ? await Contact.presentPicker() : null;
  if (!contact) return undefined;
  return { phones: (await contact.getPhones()).flatMap(({ number }) => number ?? []) };
}
