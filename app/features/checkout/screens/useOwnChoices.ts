import { useState } from 'react';
import { AppState } from 'react-native';
import { useSelector } from 'react-redux';

import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { store } from '@/store/handle';
import type { RootState } from '@/store/types';

import type { Choices } from '../rules/choices';
import { selectCartData, selectPlace } from '../surroundings';

interface Kept {
  /** The basket and the place that they were made for. Nobody else's order has the same. */
  order: string;
  own: Partial<Choices>;
}

const ENTRY = 'vyn.checkoutChoices';

/** Another time, or a last look at the menu, closes the checkout: what was typed there stays. */
let kept: Partial<Kept> | undefined;

const selectOrderKey = (state: RootState): string =>
  [selectCartData(state).id, selectPlace(state)?.formatted_address].join(' ');

/**
 * A browser leaves the app for the sign-in page, from the checkout or from any other screen. What it
 * keeps for the way back is there no longer than that, and only of the order in hand.
 */
function followApp(state: string): void {
  if (state === 'active') takeFromTab(ENTRY);
  else if (kept && store && kept.order === selectOrderKey(store.getState())) keepInTab(ENTRY, kept);
}
AppState.addEventListener('change', followApp);

/** What the customer has typed and ticked for the order in hand. */
export function useOwnChoices() {
  const order = useSelector(selectOrderKey);
  const [held, setHeld] = useState(() => (kept ??= takeFromTab<Kept>(ENTRY)));

  const own = (held?.order === order && held.own) || {};
  const choose = (change: Partial<Choices>) => {
    kept = { order, own: { ...(kept?.order === order ? kept.own : own), ...change } };
    setHeld(kept);
  };
  return { own, choose };
}
