import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';
import { Platform, Share } from 'react-native';

import type { Shared } from './types';

async function open({ title, message, url, picture }: Shared): Promise<unknown> {
  if (!picture?.uri) return Share.share({ title, message, url });
  const place = new File(Paths.cache, `${picture.name}.png`);
  const file = await File.downloadFileAsync(picture.uri, place, { idempotent: true });
  // Android's sheet takes a file or a text, never both.
  return Platform.OS === 'android'
    ? shareAsync(file.uri, { dialogTitle: title, mimeType: 'image/png' })
    : Share.share({ title, message, url: file.uri });
}

/** Opens the phone's share sheet. The app does not learn whether anything was shared. */
export async function share(shared: Shared): Promise<void> {
  await open(shared).catch(() => undefined);
}
