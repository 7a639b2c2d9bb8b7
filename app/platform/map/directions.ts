import { Linking, Platform } from 'react-native';

import type { Coordinates } from '@/records/shared';

const WEB_PAGE = 'https://maps.apple.com/';

/** Opens the phone's map app at a place, or else a page with the same map. */
export async function openDirections(
  { latitude, longitude }: Coordinates,
  searchText: string,
): Promise<void> {
  const place = `${latitude},${longitude}`;
  const query = encodeURIComponent(searchText);
  const page = `${WEB_PAGE}?ll=${place}&q=${query}`;
  const app = Platform.select({
    android: `geo:${place}?q=${query}`,
    ios: `maps://?ll=${place}&q=${query}`,
    default: page,
  });
  try {
    await Linking.openURL(app);
  } catch {
    await Linking.openURL(page);
  }
}
