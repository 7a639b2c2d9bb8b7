import { listenForPlayed, record } from '@/platform/recorder';

import type { NotificationWishes, PushMessage, PushMessaging } from './types';

export type { PushMessage, PushMessaging } from './types';

/** The browser version gets no push messages; a test can play one. */
export const pushMessaging: PushMessaging = {
  onNotificationOpenedApp: (callback) => listenForPlayed<PushMessage>('notifications', callback),
  getInitialNotification: async () => null,
  getToken: async () => '',
};

export async function hasNotificationPermission(): Promise<boolean> {
  return typeof Notification !== 'undefined' && Notification.permission === 'granted';
}

/** Does not ask: a browser would get no messages for the user's yes. */
export async function requestNotificationPermission(wishes?: NotificationWishes): Promise<boolean> {
  record('notifications', 'requestPermission', wishes);
  return hasNotificationPermission();
}

/** No page may open a browser's settings. */
export const openNotificationSettings = async (): Promise<boolean> => false;
