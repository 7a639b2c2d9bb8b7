/*
 * Loads one item's details and keeps them locally, next to the shared store that holds only the
 * item fetched last. Each answer is stored with the question it belongs to, so a change of item or
 * catalogue makes it stale without a reset. Coming into focus loads again if the store has moved
 * on to another item.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { currentState } from '@/domain/selectors';
import { fetchItemDetailsAction, isItem, menuPayloadOf, selectMenuState } from '@/features/menu';
import { answerTo } from '@/store/answerTo';
import type { RootState } from '@/store/types';

import type { ProductItem } from '../rules/records';

const lastFetched = () => selectMenuState(currentState()).currentItemDetails;

/**
 * The details of one item, whatever other screens ask for meanwhile.
 *
 * @param wasFetched whoever opened the screen has just asked for them
 */
export function useItemDetails(itemId: string, wasFetched = false) {
  const dispatch = useDispatch();
  const catalogName = useSelector((state: RootState) => menuPayloadOf(state).catalogName);
  const question = `${catalogName}/${itemId}`;
  const [answer, setAnswer] = useState<{ question: string; details?: ProductItem } | undefined>(
    () =>
      wasFetched && isItem(lastFetched(), itemId)
        ? { question, details: lastFetched() }
        : undefined,
  );
  const isAnswered = answer?.question === question;
  const details = isAnswered ? answer.details : undefined;
  const { ask, forget } = useLastAnswer();

  async function load() {
    // The question is fixed before the wait. A reload that fails keeps the details already there,
    // so hasFailed needs an answer without any.
    const keep = ask()((found?: ProductItem) => setAnswer({ question, details: found ?? details }));
    const request = fetchItemDetailsAction({ ...menuPayloadOf(currentState()), itemId });
    const outcome = await answerTo<ProductItem>(dispatch, request);
    keep(outcome.ok ? outcome.response : undefined);
  }

  // The nutrition page shows the item that was fetched last: that must be the one in front.
  const isFocused = useIsFocused();
  // As an effect event it reads the latest details without making them dependencies; otherwise a
  // failed answer could start the next request by itself.
  const loadIfNeeded = useEffectEvent(() => {
    if (itemId && (!details || !isItem(lastFetched(), itemId))) void load();
    else forget();
  });
  useEffect(() => {
    if (isFocused) loadIfNeeded();
  }, [question, isFocused]);

  return {
    details,
    hasFailed: isAnswered && !details,
    // Dropping the answer first clears hasFailed while the new request runs.
    retry: () => {
      setAnswer(undefined);
      void load();
    },
  };
}
