import { reloadAppAsync } from 'expo';
import { BackHandler, Platform } from 'react-native';

/** iOS lets no app end itself; pages there offer only what works. */
export const canExitApp = Platform.OS === 'android';

export function exitApp(): void {
  if (canExitApp) BackHandler.exitApp();
}

export async function restartApp(): Promise<void> {
  await reloadAppAsync('The app restarts itself');
}
