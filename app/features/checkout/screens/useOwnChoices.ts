import { useState } from 'react';
import { AppState } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { whenMemberLeaves } from '@/auth/personalData';
import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { store } from '@/store/handle';
import type { RootState } from '@/store/types';

import type { Choices } from '../rules/choices';
import { getResolvedCheckoutDeliveryAddress, selectCartData, selectPlace } from '../surroundings';

/*
 * Another time, or a last look at the menu, closes the checkout: what was typed and ticked there
 * stays until the order is paid, each with that to which it belongs.
 */

/** A note for the rider goes with the house, the flat with the whole address, the rest with the order. */
const owners: Partial<Record<keyof Choices, 'house' | 'address'>> = {
  isContactless: 'house',
  instruction: 'house',
  deliveryNote: 'house',
  addressLine: 'address',
};
type Owner = 'order' | 'house' | 'address';

/** The choices of each owner, and which order, house or address it was. */
type Kept = Partial<Record<Owner, { key: string; own: Partial<Choices> }>>;

const ENTRY = 'vyn.checkoutChoices';

let kept: Kept | undefined;
/** What was typed into the checkout's forms, by their names. */
const forms = new Map<string, unknown>();

/** The order is made, or its customer has gone. */
export function forgetTyped(): void {
  kept = {};
  forms.clear();
}
whenMemberLeaves(forgetTyped);

function selectKeys(state: RootState): Record<Owner, string> {
  const { geometry, deliveryAddress } = selectPlace(state) ?? {};
  const [flat = '', ...lines] = getResolvedCheckoutDeliveryAddress(state).addressLines ?? [];
  const { lat, lng } = geometry?.location ?? {};
  const house = lat && lng ? `${lat} ${lng}` : [...lines, deliveryAddress?.pinCode].join();
  const order = selectCartData(state).id ?? '';
  return { order, house, address: `${house} ${flat}` };
}

/**
 * A browser leaves the app for the sign-in page, from the checkout or from any other screen. What it
 * keeps for the way back is there no longer than that, and only of the order in hand.
 */
function followApp(state: string): void {
  if (state === 'active') takeFromTab(ENTRY);
  else if (kept?.order && store && kept.order.key === selectKeys(store.getState()).order)
    keepInTab(ENTRY, kept);
}
AppState.addEventListener('change', followApp);

/** What the customer has typed and ticked for the order in hand. */
export function useOwnChoices() {
  const keys = useSelector(selectKeys, shallowEqual);
  const [held, setHeld] = useState<Kept>(() => (kept ??= takeFromTab<Kept>(ENTRY) ?? {}));
  const ownOf = (all: Kept, owner: Owner) =>
    (all[owner]?.key === keys[owner] && all[owner].own) || {};

  const own: Partial<Choices> = {
    ...ownOf(held, 'order'),
    ...ownOf(held, 'house'),
    ...ownOf(held, 'address'),
  };
  const choose = (change: Partial<Choices>) => {
    // The order is named also where nothing of its own is chosen: the rest goes through a sign-in with it.
    let all: Kept = { ...kept, order: { key: keys.order, own: ownOf(kept ?? {}, 'order') } };
    for (const [name, value] of Object.entries(change)) {
      const owner = owners[name as keyof Choices] ?? 'order';
      all = { ...all, [owner]: { key: keys[owner], own: { ...ownOf(all, owner), [name]: value } } };
    }
    kept = all;
    setHeld(all);
  };
  return { own, choose };
}

/** A state that outlives the screen, in memory only. */
export function useTyped<Value>(name: string, first: Value) {
  const [value, setValue] = useState<Value>(
    () => (forms.has(name) ? forms.get(name) : first) as Value,
  );
  const set = (next: (held: Value) => Value) =>
    setValue((held) => {
      const changed = next(held);
      forms.set(name, changed);
      return changed;
    });
  return [value, set] as const;
}
