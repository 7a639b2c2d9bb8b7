import { File, Paths } from 'expo-file-system';
import { Platform, Share } from 'react-native';

import type { Shared } from './types';

async function open({ title, message, url, picture }: Shared): Promise<unknown> {
  // Android's sheet takes a text or a picture, never both, and what brings a friend is the text's link.
  if (!picture?.uri || Platform.OS === 'android') return Share.share({ title, message, url });
  const place = new File(Paths.cache, `${picture.name}.png`);
  const file = await File.downloadFileAsync(picture.uri, place, { idempotent: true });
  return Share.share({ title, message, url: file.uri });
}

/** Opens the phone's share sheet. The app does not learn whether anything was shared. */
export async function share(shared: Shared): Promise<void> {
  await open(shared).catch(() => undefined);
}
