import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { useSelector } from 'react-redux';

import { CONTENT_CARDS_UPDATED, type ContentCard, type MarketingSdk } from '@/platform/marketing';
import { selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';

const NO_CARDS: ContentCard[] = [];

/** The customer's cards, kept fresh. `customerId` is empty for a guest. */
export function useBrazeContentCards(brazeInstance: MarketingSdk, customerId: string) {
  // Cards are held with their owner, so that the next customer never sees them.
  const [held, setHeld] = useState({ owner: customerId, cards: NO_CARDS });
  const [answeredFor, setAnsweredFor] = useState<string>();
  const lastRefresh = useRef<Promise<unknown>>(undefined);
  const isFocused = useIsFocused();
  // The customer may consent while the page is open: before that the marketing platform is not asked.
  const isAllowed = useSelector((state: RootState) => selectProfile(state).brazeSdkEnabled);

  /** Waits for a running refresh, whose cards could be older than the press that asks for this one. */
  function refreshContentCards(): Promise<unknown> {
    lastRefresh.current = Promise.resolve(lastRefresh.current)
      .then(() => brazeInstance.getContentCards())
      .catch(() => undefined)
      .then(() => setAnsweredFor(customerId));
    return lastRefresh.current;
  }
  const refresh = useEffectEvent(() => void refreshContentCards());

  useEffect(() => {
    if (customerId) {
      brazeInstance.changeUser(customerId);
      brazeInstance.requestImmediateDataFlush();
    }
    const hold = (cards: ContentCard[]) => setHeld({ owner: customerId, cards });
    const updates = brazeInstance.addListener(CONTENT_CARDS_UPDATED, ({ cards }) => hold(cards));
    void brazeInstance.getCachedContentCards().then(hold);
    const returns = AppState.addEventListener('change', (state) => state === 'active' && refresh());
    return () => {
      updates.remove();
      returns.remove();
    };
  }, [brazeInstance, customerId, isAllowed]);

  // An order or a gift on another page changes missions and counts.
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused, customerId, isAllowed]);

  return {
    contentCards: held.owner === customerId ? held.cards : NO_CARDS,
    isBrazeLoading: answeredFor !== customerId,
    refreshContentCards,
  };
}
