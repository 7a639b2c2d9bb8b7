import { shouldShowSurveyPayload } from '@/navigation/StackScreensUtils';
import RNFirebase from '@/platform/firebase/RNFirebase';
import type { PushMessage } from '@/platform/notifications';

/** What a survey notification says of the order, in a text of its own or field by field. */
function surveyOf(message: PushMessage | null | undefined): unknown {
  const details = message?.data;
  return details?.type === 'survey' ? (details.payload ?? { details }) : undefined;
}

/** Opens the survey of a notification that the user taps while the app runs. */
export function handleNotifications(): () => void {
  const stop = RNFirebase.messaging?.onNotificationOpenedApp((message) => {
    shouldShowSurveyPayload(surveyOf(message));
  });
  return () => stop?.();
}

/** The survey of the notification that started the app; the root stack opens it once ready. */
export async function launchSurvey(): Promise<unknown> {
  return surveyOf(await RNFirebase.messaging?.getInitialNotification());
}
