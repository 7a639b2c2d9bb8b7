import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { whenMemberLeaves } from '@/auth/personalData';
import { upToDate } from '@/features/basket';
import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { store } from '@/store/handle';
import type { RootState } from '@/store/types';

import type { Choices } from '../rules/choices';
import { getResolvedCheckoutDeliveryAddress, selectCartData, selectPlace } from '../selectors';

/*
 * The checkout closes when the customer changes the time or goes back to the menu. What was typed and
 * ticked there is kept until the order is made, each entry as long as its order, house or address is
 * the same.
 */

/**
 * A note for the rider and the name of the address go with the house, the flat with the whole address, a
 * refusal of offers and news with the customer, the rest with the order.
 */
const owners: Partial<Record<keyof Choices, 'house' | 'address' | 'customer'>> = {
  subscribed: 'customer',
  isContactless: 'house',
  instruction: 'house',
  deliveryNote: 'house',
  savesAddress: 'house',
  addressTab: 'house',
  addressName: 'house',
  addressLine: 'address',
};
type Owner = 'order' | 'house' | 'address' | 'customer';

/** The choices of each owner, and which order, house or address it was. */
type Owned = Partial<Record<Owner, { key: string; own: Partial<Choices> }>>;

interface Typed {
  choices: Owned;
  /** What was typed into the checkout's forms, by their names: in memory only. */
  forms: Record<string, unknown>;
  /** The basket that was ordered with this. It may come back unpaid; another one starts without it. */
  ordered?: string;
}

const ENTRY = 'vyn.checkoutChoices';
const nothing: Typed = { choices: {}, forms: {} };

/** Replaced at each change, never mutated: that is how the screens notice it. */
let typed: Typed = { ...nothing, choices: takeFromTab<Owned>(ENTRY) ?? {} };
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

let isForgottenWithMember = false;

function keep(next: Typed): void {
  if (!isForgottenWithMember) whenMemberLeaves(() => keep(nothing));
  isForgottenWithMember = true;
  typed = next;
  for (const listener of listeners) listener();
}

/** A basket that the back end had forgotten goes on under a new id. */
const typedFor = (held: Typed, order: string): Typed =>
  held.ordered === undefined || upToDate(held.ordered) === order
    ? { ...held, choices: upToDate(held.choices) }
    : nothing;

const selectOrderKey = (state: RootState): string => selectCartData(state).id ?? '';

export const noteOrdered = (state: RootState): void =>
  keep({ ...typed, ordered: selectOrderKey(state) });

function selectKeys(state: RootState): Record<Owner, string> {
  const { geometry, deliveryAddress } = selectPlace(state) ?? {};
  const [flat = '', ...lines] = getResolvedCheckoutDeliveryAddress(state).addressLines ?? [];
  const { lat, lng } = geometry?.location ?? {};
  const house = lat && lng ? `${lat} ${lng}` : [...lines, deliveryAddress?.pinCode].join();
  // Another order type can mean another basket; the customer stays the same until the order is made.
  const customer = 'this one';
  return { order: selectOrderKey(state), house, address: `${house} ${flat}`, customer };
}

/**
 * In a browser the sign-in page replaces the app. So whenever the app is left, the choices for the
 * order in hand are kept in the tab, and taken out again when it is back.
 */
function followApp(phase: string): void {
  if (phase === 'active') return void takeFromTab(ENTRY);
  if (!store) return;
  const keys = selectKeys(store.getState());
  const { choices } = typedFor(typed, keys.order);
  const isInHand = Object.entries(choices).some(([owner, { key }]) => key === keys[owner as Owner]);
  if (!isInHand) return;
  // What has been ordered is over for the customer, too.
  const { customer, ...ofOrder } = choices;
  keepInTab(ENTRY, typed.ordered === undefined ? { ...ofOrder, customer } : ofOrder);
}
AppState.addEventListener('change', followApp);

function useHeld(): Typed {
  const order = useSelector(selectOrderKey);
  return typedFor(
    useSyncExternalStore(subscribe, () => typed),
    order,
  );
}

/** What the customer has typed and ticked for the order in hand. */
export function useOwnChoices() {
  const keys = useSelector(selectKeys, shallowEqual);
  const { choices } = useHeld();
  const ownOf = (all: Owned, owner: Owner) =>
    (all[owner]?.key === keys[owner] && all[owner].own) || {};

  const own: Partial<Choices> = {
    ...ownOf(choices, 'order'),
    ...ownOf(choices, 'house'),
    ...ownOf(choices, 'address'),
    ...ownOf(choices, 'customer'),
  };
  const choose = (change: Partial<Choices>) => {
    const { forms, choices: before } = typedFor(typed, keys.order);
    let all = before;
    for (const [name, value] of Object.entries(change)) {
      const owner = owners[name as keyof Choices] ?? 'order';
      all = { ...all, [owner]: { key: keys[owner], own: { ...ownOf(all, owner), [name]: value } } };
    }
    keep({ forms, choices: all });
  };
  return { own, choose };
}

/** What was typed into one of the checkout's forms. It outlives the screen. */
export function useTyped<Value>(name: string, first: Value) {
  const order = useSelector(selectOrderKey);
  const valueIn = ({ forms }: Typed) => (name in forms ? forms[name] : first) as Value;
  const set = (next: (held: Value) => Value) => {
    const { forms, choices } = typedFor(typed, order);
    keep({ choices, forms: { ...forms, [name]: next(valueIn({ forms, choices })) } });
  };
  return [valueIn(useHeld()), set] as const;
}
