import { useEffect, useEffectEvent, useRef } from 'react';
import { Linking } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useWaitingRoom } from '@/components/hooks/useWaitingRoom';
import { CHECKOUT_QUEUE, orderProcessing } from '@/config/appConstants';
import { basketDetailsAction } from '@/features/basket';
import { lookAtPayments, modifyTippingTotal } from '@/features/orders';

import { logBeginCheckoutAnalytics } from '../analytics';
import { caller, selectCartData } from '../selectors';
import { orderInPayment, stopFor } from '../steps/earlierPayment';
import { showProgress } from '../steps/order';
import type { Stop } from '../steps/stop';

/** What happens as the checkout opens. True once the waiting room has let the customer in. */
export function useVisit(
  isInFront: boolean,
  isHeldUp: boolean,
  onStop: (stop: Stop) => void,
): boolean {
  const dispatch = useDispatch();
  const basketId = useSelector(selectCartData).id;
  const isAdmitted = useWaitingRoom(CHECKOUT_QUEUE, isInFront) && !isHeldUp;
  const hasBegun = useRef(false);

  const open = useEffectEvent(async (id: string, isWanted: () => boolean) => {
    // The summary is given a total without any tip, so it has none to take off.
    dispatch(modifyTippingTotal(0));
    // After a sign-in the checkout opens a second time.
    if (!hasBegun.current) logBeginCheckoutAnalytics(1);
    hasBegun.current = true;
    const { payment } = await lookAtPayments();
    if (!isWanted()) return;
    const stop = await stopFor(payment);
    if (payment.is === 'made') return;
    if (stop) onStop(stop);
    dispatch(basketDetailsAction({ tenantId: caller().tenantId, basketId: id }));
  });
  useEffect(() => {
    let isWanted = true;
    if (isAdmitted && basketId) void open(basketId, () => isWanted);
    return () => void (isWanted = false);
  }, [isAdmitted, basketId]);

  // A payment app hands the customer back with this link.
  useEffect(() => {
    const links = Linking.addEventListener('url', ({ url }) => {
      if (!url.includes(orderProcessing)) return;
      void orderInPayment().then(
        (orderId) => orderId && showProgress({ orderId, isUndecided: true }),
      );
    });
    return () => links?.remove();
  }, [dispatch]);

  return isAdmitted;
}
