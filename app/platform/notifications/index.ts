// Each from its own file: the package's index starts its push service, which the stock Expo client
// for Android answers with an error that would end the app.
import { getDevicePushTokenAsync } from 'expo-notifications/build/getDevicePushTokenAsync';
import {
  getPermissionsAsync,
  requestPermissionsAsync,
} from 'expo-notifications/build/NotificationPermissions';
import type { NotificationResponse } from 'expo-notifications';
import { Linking } from 'react-native';
import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponseAsync,
  getLastNotificationResponseAsync,
} from 'expo-notifications/build/NotificationsEmitter';

import { listenForPlayed } from '@/platform/recorder';

import type { NotificationWishes, PushMessage, PushMessaging } from './types';

export type { PushMessage, PushMessaging } from './types';

const toMessage = ({ notification }: NotificationResponse): PushMessage => ({
  data: notification.request.content.data,
});

export const pushMessaging: PushMessaging = {
  onNotificationOpenedApp: (callback) => {
    const subscription = addNotificationResponseReceivedListener((response) =>
      callback(toMessage(response)),
    );
    const stopPlayed = listenForPlayed<PushMessage>('notifications', callback);
    return () => {
      subscription.remove();
      stopPlayed();
    };
  },
  getInitialNotification: async () => {
    const response = await getLastNotificationResponseAsync();
    if (!response) return null;
    // Forget the notification, or the next start would open it again.
    await clearLastNotificationResponseAsync();
    return toMessage(response);
  },
  /** Empty where the phone gets no push messages. */
  getToken: async () => {
    try {
      return String((await getDevicePushTokenAsync()).data);
    } catch {
      return '';
    }
  },
};

export async function hasNotificationPermission(): Promise<boolean> {
  return (await getPermissionsAsync()).granted;
}

/** Asks the user; with alerts and sounds, and with a number on the app's icon where that is wanted. */
export async function requestNotificationPermission(
  wishes: NotificationWishes = {},
): Promise<boolean> {
  const { alert = true, sound = true, badge = false, provisional = false } = wishes;
  const answer = await requestPermissionsAsync({
    ios: {
      allowAlert: alert,
      allowSound: sound,
      allowBadge: badge,
      allowProvisional: provisional,
    },
  });
  return answer.granted;
}

/** Opens the place where the user allows notifications, and answers whether there is one. */
export const openNotificationSettings = (): Promise<boolean> =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );
