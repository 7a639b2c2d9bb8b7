/*
 * Lays typed details over those of the member, checks the result and turns it into a person once
 * nothing is wrong. That person goes to useCheckout, where its absence keeps the order from being
 * placed. Analytics events are logged along the way.
 */
import { useEffect, useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { nationalNumber } from '@/components/inputs/phoneNumber';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';

import { logShippingInfo } from '../analytics';
import { type Contact, contactProblems, fullNameOf, personOf } from '../rules/contact';
import { createsOrderAtPress, selectMember } from '../selectors';
import { useTyped } from './useOwnChoices';

const SHIPPING_EVENT_MILLIS = 5000;

/** The contact block's three fields: the member's own details, until others are typed. */
export function useContact(isAsked: boolean) {
  const { componentOptions, firstNameRegex } = useTenant();
  const { checkout } = componentOptions;
  const loggedIn = useSelector(selectIsLoggedIn);
  const member = useSelector(selectMember, shallowEqual);
  // Member and guest have separate entries, so what a guest typed is not laid over the member's
  // details after a sign-in.
  const [typed, setTyped] = useTyped<Partial<Contact>>(loggedIn ? 'member' : 'contact', {});
  const own: Contact = {
    fullName: fullNameOf(member),
    phoneNumber: nationalNumber(member.phoneNumber),
    emailId: member.email.trim(),
  };
  // A field that was emptied counts as typed and does not fall back to the member's own.
  const contact = { ...own, ...typed };
  const problems = contactProblems(contact, own, {
    phoneNumberLength: checkout.phoneNumberLength || 10,
    wordPattern: createsOrderAtPress() ? undefined : firstNameRegex,
  });
  const person = Object.values(problems).some(Boolean) ? undefined : personOf(contact, member);

  const [isMemberKnown, setMemberKnown] = useState(false);
  // Set during render, which React allows for a component's own state behind such a guard. It
  // never goes back to false, so later edits do not restart the timer.
  if (isAsked && loggedIn && person && !isMemberKnown) setMemberKnown(true);
  useEffect(() => {
    if (!isMemberKnown || !createsOrderAtPress()) return;
    const timer = setTimeout(logShippingInfo, SHIPPING_EVENT_MILLIS);
    // Leaving within the 5000 ms cancels the event.
    return () => clearTimeout(timer);
  }, [isMemberKnown]);

  function type(change: Partial<Contact>) {
    // Typed details outlive the screen, so reopening it for the same basket does not log again.
    if (!loggedIn && Object.keys(typed).length === 0) {
      logEvent('guestContactDetails', {});
      logShippingInfo();
    }
    // The updater gets the stored value, so two changes in a row are both kept.
    setTyped((held) => ({ ...held, ...change }));
  }

  return {
    contact,
    problems,
    type,
    person,
  };
}

export type ContactForm = ReturnType<typeof useContact>;
