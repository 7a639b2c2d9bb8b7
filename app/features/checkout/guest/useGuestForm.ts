/*
 * Keeps the guest's answers and derives from them the person who orders. The fields come from the
 * CMS through the store, while values, ticks and the verified flag are held under their own keys
 * by useTyped. Editing goes through setValue, tick and prefer, and each render works out the
 * person and the preferences afresh. Locking the form is what triggers the marketing registration.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { GUEST_CHECKOUT_PAGE } from '@/content/keyedPages/keys';
import { contentfulActions, selectContentfulResponse } from '@/content/keyedPages/slice';
import type { CmsEntry } from '@/records/cms';
import { FIELD_PAGE } from '@/store/actionTypes';
import { useTenant } from '@/store/tenant';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { marketingCommunicationSubscription } from '../analytics';
import {
  fieldProblem,
  type GuestField,
  guestOf,
  type GuestValues,
  OPT_IN,
  type Preference,
} from '../rules/guestForm';
import { useTyped } from '../screens/useOwnChoices';
import { createsOrderAtPress } from '../selectors';

const QUERY = {
  content_type: 'form',
  [FIELD_PAGE]: GUEST_CHECKOUT_PAGE,
  'fields.channel': 'app',
  include: '5',
};

/**
 * The guests' form: the CMS says what it asks, and it gives a person once all of that is answered.
 *
 * @param provesPhone whether the number needs a code, where the CMS has a button for that
 */
export function useGuestForm(isAsked: boolean, provesPhone: boolean) {
  const dispatch = useDispatch();
  const restricted = useTenant().componentOptions.accountSettings.restrictedBadWordsList ?? [];
  const entries = useSelector(selectContentfulResponse).guestCheckoutForm?.items?.[0]?.fields
    ?.formField as CmsEntry<GuestField>[] | undefined;
  // Entries without a name are dropped, since the name is the key to their value.
  const fields = (entries ?? []).flatMap(({ fields: field }) =>
    field?.name ? [{ ...(field as GuestField), ...(!provesPhone && { buttonText: '' }) }] : [],
  );
  const [values, setValues] = useTyped<GuestValues>('guest', {});
  /** Without their labels, which change with the language. */
  const [ticks, setTicks] = useTyped<boolean[]>('preferences', []);
  const labels = fields.find((field) => field.values?.length)?.values ?? [];
  // Ticks match labels by position: [true, false] with the labels "Email" and "SMS" gives a ticked
  // Email and an unticked SMS.
  const preferences: Preference[] = ticks.map((checked, place) => ({
    label: labels[place] ?? '',
    checked,
  }));
  const [isPhoneVerified, setPhoneVerified] = useTyped('isPhoneVerified', false);
  /** The guest has gone on to paying. */
  const [isLocked, setLocked] = useState(false);
  const person = isAsked ? guestOf(fields, values, isPhoneVerified, restricted) : undefined;
  const optsIn = values[OPT_IN] === true;

  const load = () =>
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query: QUERY }));
  // As an effect event it stays out of the dependencies, so the fetch follows isAsked alone.
  const loadAtFirst = useEffectEvent(load);
  useEffect(() => {
    if (isAsked) loadAtFirst();
  }, [isAsked]);

  // Only once the guest has finished: half an address can look like a whole one.
  const finished = isLocked && person ? JSON.stringify([person, values[OPT_IN], preferences]) : '';
  const register = useEffectEvent(
    () => person && marketingCommunicationSubscription(person, optsIn, preferences),
  );
  // The string changes only with its content, so a new but equal person object does not register
  // again. Unlocking empties it, and locking once more registers anew.
  useEffect(() => {
    if (finished) register();
  }, [finished]);

  // Ticks are stored as booleans, so only a text field counts as a beginning.
  const hasBegun = Object.values(values).some((value) => typeof value === 'string');
  useEffect(() => {
    if (hasBegun && createsOrderAtPress()) logEvent('guestContactDetails', {});
  }, [hasBegun]);

  const setValue = (name: string, value: string | boolean) =>
    setValues((held) => ({ ...held, [name]: value }));

  // Ticking a field with preferences selects all of them, so three labels give three times true;
  // unticking empties the list.
  function tick(field: GuestField, checked: boolean) {
    setValue(field.name, checked);
    if (field.values?.length) setTicks(() => (checked ? labels.map(() => true) : []));
  }

  // A ticked field keeps at least one preference. Unticking the only one left in [true, false]
  // gives no true, so the whole field is unticked instead.
  function prefer(field: GuestField, label: string, checked: boolean) {
    const changed = ticks.map((held, place) => (labels[place] === label ? checked : held));
    if (changed.includes(true)) setTicks(() => changed);
    else tick(field, false);
  }

  /** Only a field that has been changed says what is wrong with it. */
  function messageOf(field: GuestField): string {
    // Being in the values marks a field as changed, even if it was emptied again.
    const problem = field.name in values && fieldProblem(field, values[field.name], restricted);
    if (!problem) return '';
    if (field.type === 'checkbox') return translate('tickToContinue');
    return `${translate(problem)} ${field.label?.toLowerCase() ?? ''}`;
  }

  return {
    fields,
    values,
    preferences,
    person,
    optsIn,
    isPhoneVerified,
    isLocked,
    load,
    setValue,
    tick,
    prefer,
    messageOf,
    setPhoneVerified: (isVerified: boolean) => setPhoneVerified(() => isVerified),
    setLocked,
  };
}

export type GuestForm = ReturnType<typeof useGuestForm>;
