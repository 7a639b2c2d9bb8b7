/*
 * Finds one order from a phone number, an order number and an e-mail address, and requests the
 * lookup page's content when the screen mounts. The outcome is the order itself, notFound or
 * failed, and undefined until a first search has ended. The slice that the search fills is cleared
 * on leaving, so the screen relies on its own copy in outcome.
 */
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { currentState } from '@/domain/selectors';
import { clearPastOrderAction, getPastOrderAction } from '@/features/orders';
import type { Order } from '@/records/order';
import { GET_ORDERLOOKUOP_CONTENT } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { useTenantValue } from '@/store/tenant';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

export type Facts = Record<'phoneNo' | 'orderNo' | 'emailId', string>;

const PAGE = { content_type: 'staticLandingPage', 'fields.page': 'Order Lookup', include: '5' };

export function useLookup() {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  const { run, isRunning } = useAttempt();
  const [outcome, setOutcome] = useState<Order | 'notFound' | 'failed'>();

  // The user's status is read once, outside of React, so that a later change of it does not
  // request the content again.
  useEffect(() => {
    const userParams = currentState().appStateReducer.userStatus;
    const payload = { object: getContentFulObject(), contentFull: PAGE, userParams };
    dispatch({ type: GET_ORDERLOOKUOP_CONTENT, payload });
    // The next sign-in would claim an order that stayed in the slice.
    return () => void dispatch(clearPastOrderAction());
  }, [dispatch]);

  // The last outcome stays in place while the next search runs; isRunning tells the two apart.
  const lookUp = (facts: Facts) =>
    void run(async (isWanted) => {
      Keyboard.dismiss();
      const found = await answerTo<Order[], { isUnknown: boolean }>(
        dispatch,
        getPastOrderAction({ ...facts, tenantId }),
      );
      // An answer that is no longer wanted sets no outcome and clears the slice again, as it may
      // have come after the effect's own clearing. Otherwise the first order found counts, and an
      // empty list means notFound. A failure marked isUnknown means notFound too, so that failed
      // is left for searches that gave no answer to the question.
      if (!isWanted()) dispatch(clearPastOrderAction());
      else if (found.ok) setOutcome(found.response[0] ?? 'notFound');
      else setOutcome(found.response?.isUnknown ? 'notFound' : 'failed');
    });

  return { outcome, lookUp, isRunning };
}
