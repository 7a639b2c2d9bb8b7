import * as Notifications from 'expo-notifications';

import { listenForPlayed } from '@/platform/recorder';

import type { NotificationWishes, PushMessage, PushMessaging } from './types';

export type { NotificationDetails, PushMessage, PushMessaging } from './types';

function toMessage(response: Notifications.NotificationResponse): PushMessage {
  const data = response.notification.request.content.data as PushMessage['data'];
  return { data: { type: data?.type, payload: parsed(data?.payload) } };
}

/** Push services carry nested values as text. */
function parsed(payload: unknown): unknown {
  if (typeof payload !== 'string') return payload;
  try {
    return JSON.parse(payload);
  } catch {
    return payload;
  }
}

export const pushMessaging: PushMessaging = {
  onNotificationOpenedApp: (callback) => {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) =>
      callback(toMessage(response)),
    );
    const stopPlayed = listenForPlayed<PushMessage>('notifications', callback);
    return () => {
      subscription.remove();
      stopPlayed();
    };
  },
  getInitialNotification: async () => {
    const response = await Notifications.getLastNotificationResponseAsync();
    if (!response) return null;
    // Answered once: the next start without a notification must not open it again.
    await Notifications.clearLastNotificationResponseAsync();
    return toMessage(response);
  },
  getToken: async () => {
    const token = await Notifications.getDevicePushTokenAsync();
    return String(token.data);
  },
};

export async function hasNotificationPermission(): Promise<boolean> {
  return (await Notifications.getPermissionsAsync()).granted;
}

/** Asks the user; with alerts and sounds, and with a number on the app's icon where that is wanted. */
export async function requestNotificationPermission(
  wishes: NotificationWishes = {},
): Promise<boolean> {
  const { alert = true, sound = true, badge = false, provisional = false } = wishes;
  const answer = await Notifications.requestPermissionsAsync({
    ios: {
      allowAlert: alert,
      allowSound: sound,
      allowBadge: badge,
      allowProvisional: provisional,
    },
  });
  return answer.granted;
}
