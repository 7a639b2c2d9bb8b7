/*
 * Turns the choices made at registration into calls to the marketing platform. The choices come
 * from the customer's token, the rules from the settings argument and the group ids mainly from
 * the build keys; email and messages are then handled independently.
 */
import { buildKey } from '@/config/build';
import { marketing, NotificationSubscriptionTypes } from '@/platform/marketing';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { getBrazeSmsSubId, groupsIn } from '@/utils/customer/marketingIdentity';

const { SUBSCRIBED, UNSUBSCRIBED } = NotificationSubscriptionTypes;

interface SubscriptionSettings {
  isEmailPrefGroupSubscription: boolean;
  showSmsPreference: boolean;
  showMarketingPreference: boolean;
  defaultSubscriptionToSMSGroup: boolean;
}

function subscribeToEmail(isWanted: boolean, usesGroup: boolean): void {
  const group = usesGroup ? buildKey('BRAZE_EMAIL_SUBSCRIPTION_GROUP_ID') : undefined;
  // When a group is used but has no id, even a yes ends as unsubscribed, since there is no group
  // to join.
  const isSubscribed = isWanted && (!usesGroup || Boolean(group));
  marketing.setEmailNotificationSubscriptionType(isSubscribed ? SUBSCRIBED : UNSUBSCRIBED);
  if (!group) return;
  if (isWanted) marketing.addToSubscriptionGroup(group);
  else marketing.removeFromSubscriptionGroup(group);
}

function subscribeToMessages(isWanted: boolean, settings: SubscriptionSettings): void {
  const { showSmsPreference, showMarketingPreference, defaultSubscriptionToSMSGroup } = settings;
  const isAsked = (showSmsPreference && !defaultSubscriptionToSMSGroup) || showMarketingPreference;
  const groups = groupsIn(buildKey('BRAZE_SMS_SUBSCRIPTION_GROUP_ID'));

  // Customers who refused messages are not added, whatever the country's default.
  if (!isWanted) {
    // Someone who was never asked is left alone: refusing with only the default on makes no call.
    if (isAsked) groups.forEach((group) => marketing.removeFromSubscriptionGroup(group));
    return;
  }
  // The fallback ids need the default: without it, an empty build key means that no group is
  // joined.
  if (defaultSubscriptionToSMSGroup && groups.length === 0) {
    groups.push(...groupsIn(getBrazeSmsSubId()));
  }
  if (isAsked || defaultSubscriptionToSMSGroup) {
    groups.forEach((group) => marketing.addToSubscriptionGroup(group));
  }
}

/** Puts a new customer into the marketing platform's groups, as they chose when registering. */
export function doBrazeUpdatesForNewUser(settings: SubscriptionSettings): void {
  const { emailSubscription, phoneSubscription } = getCustomerInfoFromToken();
  subscribeToEmail(emailSubscription, settings.isEmailPrefGroupSubscription);
  subscribeToMessages(phoneSubscription, settings);
}
