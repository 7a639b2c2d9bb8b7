import { listenForPlayed, record } from '@/platform/recorder';

import type { PushMessage, PushMessaging } from './types';

export type { NotificationDetails, PushMessage, PushMessaging } from './types';

/** The browser version gets no push messages; a test can play one. */
export const pushMessaging: PushMessaging = {
  onNotificationOpenedApp: (callback) => listenForPlayed<PushMessage>('notifications', callback),
  getInitialNotification: async () => null,
  getToken: async () => '',
};

export async function hasNotificationPermission(): Promise<boolean> {
  return typeof Notification !== 'undefined' && Notification.permission === 'granted';
}

export async function requestNotificationPermission(): Promise<boolean> {
  record('notifications', 'requestPermission');
  return (
    typeof Notification !== 'undefined' && (await Notification.requestPermission()) === 'granted'
  );
}
