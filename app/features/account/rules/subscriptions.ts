import type { SubscriptionGroup, SubscriptionsReply } from '@/records/profile';

/** A row of the panel; "marketing" stands for both of the others. */
export type Channel = 'marketing' | 'email' | 'sms';

export interface Subscribed {
  email: boolean;
  sms: boolean;
}

interface SubscriptionRules {
  isEmailPrefGroupSubscription?: boolean;
  defaultSubscriptionToSMSGroup?: boolean;
  emailGroups: string[];
  smsGroups: string[];
}

const isInAny = (ids: string[], groups: SubscriptionGroup[] = []) =>
  groups.some(({ id }) => ids.includes(id));

/** Nothing while the platform has not said. */
export function getBrazeSubscriptionsStatus(
  { subscriptions }: SubscriptionsReply,
  rules: SubscriptionRules,
): Subscribed | undefined {
  if (!subscriptions) return undefined;
  const { email, sms } = subscriptions;
  return {
    email: rules.isEmailPrefGroupSubscription
      ? isInAny(rules.emailGroups, email?.groups)
      : Boolean(email?.subscribed),
    sms: rules.defaultSubscriptionToSMSGroup
      ? isInAny(rules.smsGroups, sms?.groups)
      : Boolean(sms?.subscribed),
  };
}

export const isSubscribed = (state: Subscribed, channel: Channel) =>
  channel === 'marketing' ? state.email || state.sms : state[channel];

export const withChange = (state: Subscribed, channel: Channel, isOn: boolean): Subscribed =>
  channel === 'marketing' ? { email: isOn, sms: isOn } : { ...state, [channel]: isOn };

/** The e-mail state itself, or the membership of one group. */
export type PlatformChange = { kind: 'email' } | { kind: 'group'; id: string };

/** What a press on a channel's link has to change; nothing if the group for it is not configured. */
export function changesFor(channel: Channel, rules: SubscriptionRules): PlatformChange[] {
  const groups = (ids: string[]) => ids.map((id) => ({ kind: 'group' as const, id }));
  const emailGroups = rules.isEmailPrefGroupSubscription ? groups(rules.emailGroups) : [];
  return [
    ...(channel === 'sms' ? [] : [{ kind: 'email' as const }, ...emailGroups]),
    ...(channel === 'email' ? [] : groups(rules.smsGroups)),
  ];
}
