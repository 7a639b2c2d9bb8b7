/*
 * Loads a member's email and SMS subscriptions into the store and switches them on the marketing
 * platform. A read empties the slice, looks up the external id and then dispatches the fetch. A
 * toggle sends its changes to the platform directly and, once they are accepted, keeps the new
 * state locally, where it outranks the store until the next fetch. A second, independent hook
 * follows the phone's notification permission.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { buildKey } from '@/config/build';
import { type Completion, marketing } from '@/platform/marketing';
import { hasNotificationPermission } from '@/platform/notifications';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { getBrazeExternalId, getBrazeSmsSubId, groupsIn } from '@/utils/customer/marketingIdentity';

import {
  changesFor,
  type Channel,
  getBrazeSubscriptionsStatus,
  isSubscribed,
  type PlatformChange,
  type Subscribed,
  withChange,
} from '../rules/subscriptions';
import { selectBasic, selectHasConsent } from '../selectors';
import { subscriptions } from '../slices';

/**
 * Turns the platform's callback into a promise. An error resolves to false, just like a refusal,
 * so callers need no catch for it.
 */
const isAccepted = (change: PlatformChange, isOn: boolean) =>
  new Promise<boolean>((resolve) => {
    const done: Completion = (error, accepted) => resolve(!error && Boolean(accepted));
    if (change.kind === 'email') {
      marketing.setEmailNotificationSubscriptionType(isOn ? 'subscribed' : 'unsubscribed', done);
    } else if (isOn) marketing.addToSubscriptionGroup(change.id, done);
    else marketing.removeFromSubscriptionGroup(change.id, done);
  });

/**
 * Sends the changes one after another and stops at the first that fails. With three changes of
 * which the second is refused, the first stays in force and the third is never sent. An empty list
 * gives false, so a toggle with nothing to change is reported as not saved.
 */
async function areAllAccepted(changes: PlatformChange[], isOn: boolean): Promise<boolean> {
  for (const change of changes) if (!(await isAccepted(change, isOn))) return false;
  return changes.length > 0;
}

/**
 * Logs both channels whichever was toggled. SMS is logged as off if the tenant does not offer it.
 */
function logSubscriptions({ email, sms }: Subscribed, offersSms: boolean): void {
  logEvent('updateCommunicationPreferences', {
    '%marketing_emails%': email,
    '%editor_customer_favourites%': '',
    '%news_announcements%': '',
    '%do_not_sell_info%': '',
    '%receive_sms%': offersSms && sms,
    '%event_type%': EventType.Other,
  });
}

/** What the marketing platform holds for the member. `say` is given the key of each outcome. */
export function useSubscriptions(say: (key: string) => void) {
  const dispatch = useDispatch();
  const options = useTenant().componentOptions.app.accountSettings;
  const hasConsent = useSelector(selectHasConsent);
  const { id = '' } = useSelector(selectBasic);
  const { response, error } = useSelector((state: RootState) => state.brazeSubscriptionReducerV2);
  // The state after an accepted toggle, which spares a new request. It has to be cleared before a
  // fetch, or it would hide the answer.
  const [changed, setChanged] = useState<Subscribed>();
  const { run, isRunning } = useAttempt();
  const { ask } = useLastAnswer();
  const rules = {
    ...options,
    emailGroups: groupsIn(buildKey('BRAZE_EMAIL_SUBSCRIPTION_GROUP_ID')),
    smsGroups: groupsIn(buildKey('BRAZE_SMS_SUBSCRIPTION_GROUP_ID') || getBrazeSmsSubId()),
  };
  const state = changed ?? getBrazeSubscriptionsStatus(response, rules);
  const offersSms = options.showSmsPreference || options.showMarketingPreference;

  // A toggled state stays visible while the external id is looked up, and is dropped only when the
  // fetch is dispatched.
  function read() {
    // An earlier answer may be out of date: it must not be shown if this request fails.
    dispatch(subscriptions.actions.resetReducer());
    const { customerId, phoneNumber } = getCustomerInfoFromToken();
    const fetch = ask()((externalId: string) => {
      setChanged(undefined);
      dispatch(subscriptions.actions.fetch({ customerId: externalId || id }));
    });
    // A failed lookup still leads to a fetch: the empty id makes `externalId || id` fall back to
    // the id from the profile.
    getBrazeExternalId(customerId, phoneNumber, options.brazeExternalId).then(fetch, () =>
      fetch(''),
    );
  }

  // An effect event sees the current options and id without being a dependency, so a change in
  // those alone does not start another read.
  const readAnew = useEffectEvent(read);
  // Waits for consent and a member id, and spares the request if the tenant shows none of the
  // preferences.
  const isWanted = hasConsent && id !== '' && (options.showEmailPreference || offersSms);
  useEffect(() => {
    if (isWanted) readAnew();
  }, [isWanted]);

  const toggle = (channel: Channel) =>
    void run(async (isHere) => {
      // Before the subscriptions are known there is nothing to reverse, so a press is ignored.
      if (!state) return;
      const isOn = !isSubscribed(state, channel);
      if (await areAllAccepted(changesFor(channel, rules), isOn)) {
        // Built only after every change was accepted, so the switch never shows a state that the
        // platform has refused.
        const now = withChange(state, channel, isOn);
        logSubscriptions(now, offersSms);
        if (channel !== 'sms') marketing.requestImmediateDataFlush();
        setChanged(now);
        say(isOn ? 'subscribedToastMessage' : 'unsubscribedToastMessage');
      } else if (isHere()) {
        say('notSaved');
        // Some of the changes may have been taken.
        read();
      }
    });

  // An error counts only when there is no state to show in its place.
  return { state, hasFailed: error && !state, isChanging: isRunning, hasConsent, read, toggle };
}

/** Whether the phone lets notifications through; asked again on the return from its settings. */
export function useNotificationPermission(): boolean {
  // Taken as granted until the first answer. A check that fails leaves the last known value.
  const [isGranted, setIsGranted] = useState(true);
  useEffect(() => {
    const check = () => void hasNotificationPermission().then(setIsGranted, () => undefined);
    check();
    const changes = AppState.addEventListener('change', (now) => now === 'active' && check());
    return () => changes.remove();
  }, []);
  return isGranted;
}
