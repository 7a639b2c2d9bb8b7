import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

import type { ContentCard } from '@/platform/marketing';
import { useTenant } from '@/store/tenant';

import { BrazeUtils } from './BrazeUtils';

const REFRESH_MILLIS = 30_000;

/** The home page asks for fresh cards once in a run, unless another page has done so before. */
const run = { isFirstFetch: true };

const isFor = ({ extras }: ContentCard, location: string): boolean =>
  extras?.CARD_LOCATION?.split(',').includes(location) ?? false;

/** The cards for one place of the app, newest first, kept fresh while somebody can see them. */
export function useContentCards(location: string, isHomePage: boolean): ContentCard[] {
  const tenant = useTenant();
  const isFocused = useIsFocused();
  const [cards, setCards] = useState<ContentCard[]>([]);

  const refresh = useEffectEvent(async () => {
    const all = await BrazeUtils.fetchContentCards(tenant, isHomePage && run.isFirstFetch);
    const own = all.filter((card) => isFor(card, location));
    setCards(own.sort((one, other) => (other.created ?? 0) - (one.created ?? 0)));
    run.isFirstFetch = false;
  });

  useEffect(() => {
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = () => clearInterval(timer);
    const start = () => {
      stop();
      void refresh();
      timer = setInterval(() => void refresh(), REFRESH_MILLIS);
    };
    if (isFocused) start();
    // Also while another screen is in front, so that the cards are fresh when this one returns.
    const subscription = AppState.addEventListener('change', (state) =>
      state === 'active' ? start() : stop(),
    );
    return () => {
      subscription.remove();
      stop();
    };
  }, [isFocused, location]);

  return cards;
}
