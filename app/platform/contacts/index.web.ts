import { isShopBuild } from '@/config/build';

import type { PickedContact } from './types';

/**
 * Stands for the phone's contact book in browsers, where the app is tried and tested. The first two are
 * members at the development back end.
 */
const contacts: Record<string, string[]> = {
  'Sam Lee': ['+27 82 123 4599'],
  'Lerato Mokoena': ['082 555 0103', '011 555 0100'],
  'Pieter Botha': ['083 555 0199'],
  Grandma: [],
};

export async function pickContact(): Promise<PickedContact | undefined> {
  if (isShopBuild()) throw new Error('A browser has no contact book');
  const dialog = document.createElement('dialog');
  dialog.ariaLabel = 'Test contacts';
  dialog.style.cssText = 'width: 260px; border: 0; border-radius: 14px';
  for (const name of [...Object.keys(contacts), 'Cancel']) {
    const button = dialog.appendChild(document.createElement('button'));
    button.textContent = [name, ...(contacts[name] ?? []).slice(0, 1)].join(' · ');
    button.style.cssText = 'width: 100%; padding: 14px 0; border: 0; background: none';
    button.onclick = () => dialog.close(name);
  }
  document.body.appendChild(dialog).showModal();
  return new Promise((resolve) => {
    dialog.onclose = () => {
      dialog.remove();
      const phones = contacts[dialog.returnValue];
      resolve(phones && { phones });
    };
  });
}
