/*
 * Restarts the running app through Expo, giving a fixed reason.
 */
import { reloadAppAsync } from 'expo';

export async function restartApp(): Promise<void> {
  await reloadAppAsync('The app restarts itself');
}
