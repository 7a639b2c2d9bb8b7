import { Linking } from 'react-native';
import type { Dispatch } from 'redux';

import { updateCurrentVersion } from '@/store/tenant/actions';

/** Notes that the user has seen the offer of a version, and leads to the shop when they take it. */
export function handleAppUpdate(
  dispatch: Dispatch,
  version: string,
  opensStore: boolean,
  updateUrl?: string,
): void {
  dispatch(updateCurrentVersion(version));
  if (opensStore && updateUrl) Linking.openURL(updateUrl).catch(() => undefined);
}
