import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';
import { useSelector } from 'react-redux';

import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import type { RootState } from '@/store/types';

import type { Choices } from '../rules/choices';
import { selectCartData, selectPlace } from '../surroundings';

type Own = Partial<Choices>;

interface Kept {
  /** The basket and the place that they were made for. */
  order: string;
  own: Own;
}

const ENTRY = 'vyn.checkoutChoices';

const selectOrderKey = (state: RootState): string =>
  [selectCartData(state).id, selectPlace(state)?.formatted_address].join(' ');

/**
 * What the customer has typed and ticked for this order. A browser leaves the app for the sign-in
 * page, and finds it here again afterwards; it is kept only while the app is out of sight.
 */
export function useOwnChoices() {
  const order = useSelector(selectOrderKey);
  const [kept, setKept] = useState<Partial<Kept>>(() => takeFromTab<Kept>(ENTRY) ?? {});
  const own = (kept.order === order && kept.own) || {};

  const follow = useEffectEvent((state: string) => {
    if (state === 'active') takeFromTab(ENTRY);
    else keepInTab(ENTRY, { order, own } satisfies Kept);
  });
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => follow(state));
    return () => listener.remove();
  }, []);

  const choose = (change: Own) =>
    setKept((held) => ({ order, own: { ...(held.order === order && held.own), ...change } }));
  return { own, choose };
}
