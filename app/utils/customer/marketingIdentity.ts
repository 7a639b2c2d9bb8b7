import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { mParticle } from '@/platform/analyticsKits';
import { marketing, NotificationSubscriptionTypes } from '@/platform/marketing';
import { sessionRecording } from '@/platform/sessionRecording';

import { getCustomerIdFromToken } from './customerClaims';

const { OPTED_IN, UNSUBSCRIBED } = NotificationSubscriptionTypes;

/** The id under which the marketing platform knows the customer; each tenant names its kind. */
export async function getBrazeExternalId(
  customerId: string,
  phoneNumber: string,
  kind: string,
): Promise<string> {
  switch (kind) {
    case 'CustomerId':
      return customerId;
    case 'PhoneNumber':
      return phoneNumber;
    case 'MParticleId':
      return (await mParticle.getCurrentUser())?.userId ?? '';
    default:
      return '';
  }
}

/** Tells the session recording who is signed in. */
export function logFSIdentify(): void {
  const customerId = getCustomerIdFromToken();
  if (customerId) sessionRecording.identify(customerId);
}

export async function toggleFullstory(isOn: boolean): Promise<void> {
  await (isOn ? sessionRecording.restart() : sessionRecording.shutdown());
}

export function getBrazeSmsSubId(): string | null {
  return config(keys.BRAZE_SMS_SUBSCRIPTION_GROUP_ID) ?? null;
}

/** Tells the marketing platform whether this phone lets notifications through. */
export async function tellPushPermission(): Promise<void> {
  try {
    const { hasNotificationPermission } = await import('@/platform/notifications');
    const isGranted = await hasNotificationPermission();
    marketing.setPushNotificationSubscriptionType(isGranted ? OPTED_IN : UNSUBSCRIBED);
  } catch {
    // It is told again when the app next comes to the foreground.
  }
}

/** A setting may name several subscription groups, with commas between them. */
export const groupsIn = (ids?: string | null): string[] =>
  (ids ?? '')
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean);
