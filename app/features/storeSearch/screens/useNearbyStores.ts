/*
 * Runs the store search as an effect and hands its result out in two ways: once through the
 * callback, for steps that follow from it, and as the return value, for display. An answer is
 * stored with the inputs it belongs to, so an outdated one is never returned.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';

import { getStores } from '@/features/stores';
import { useTenant } from '@/store/tenant';

import { findStores, type StoreQuestion } from '../findStores';
import type { Found } from '../rules/eligibility';

/**
 * `to` holds point, order type and request, in the order in which they are compared below.
 */
interface Answer {
  to: unknown[];
  found: Found;
}

/**
 * Searches again for each new point, order type and `request`; without a `question` it does nothing.
 * Only the last search counts: `onFound` is called once, with its result.
 */
export function useNearbyStores(
  question: StoreQuestion | undefined,
  request: object | undefined,
  onFound: (found: Found) => void,
): Found | undefined {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const [answer, setAnswer] = useState<Answer>();
  const { point, orderType } = question ?? {};

  const report = useEffectEvent(onFound);
  // Reads the newest question without being a dependency: a new `question` object with the same
  // point does not search again.
  const start = useEffectEvent(
    async (isWanted: () => boolean) => question && findStores(dispatch, tenant, question, isWanted),
  );
  useEffect(() => {
    if (!point) return;
    let isWanted = true;
    void start(() => isWanted).then((found) => {
      if (!found || !isWanted) return;
      setAnswer({ to: [point, orderType, request], found });
      report(found);
    });
    return () => {
      isWanted = false;
      dispatch(getStores(false));
    };
  }, [dispatch, point, orderType, request]);

  // Compared by identity during the render, so an old answer disappears at once, before the effect
  // has started the next search.
  const isCurrent = [point, orderType, request].every((part, index) => part === answer?.to[index]);
  return isCurrent ? answer?.found : undefined;
}
