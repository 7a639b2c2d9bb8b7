/*
 * Turns an order into what its pickup screen shows: a status, whether collection methods are
 * offered, the check-in flow, details that open and close, and a short message. Status and offers
 * are worked out anew from the order on each render, while the closing times need the store's
 * summary. Two things happen without a tap: a timer that warns of closing, and a jump to the
 * method that came with the order. Obstacles of either kind go to the check-in flow, so the screen
 * has one place to look for them.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { useInterval } from '@/components/hooks/useInterval';
import { sharedConstants } from '@/config/sharedConstants';
import { isFoodReady, statusWord, unsetCheckedIn } from '@/features/orders';
import { setOnPre45MinPOPUP } from '@/features/stores';
import type { Order } from '@/records/order';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import { goesByCollectionPoint } from '@/store/tenant/pairs';
import { translate } from '@/utils/language/translation';

import {
  collectionMethods,
  type CollectionType,
  isCollectionType,
  isPickupOver,
  methodsAt,
  pickupStatusOf,
  PLACED,
} from '../rules/pickup';
import { closingTimesOf, useOrderStore } from '../useOrderStore';
import { useCheckIn } from './useCheckIn';

const CLOSING_CHECK_MILLIS = 2000;
const WORTH_A_TOAST = ['checkedin-remake', 'checkedin-not_collected'];

/** What the summary of a pickup holds, and what it does by itself. */
export function usePickupSummary(
  order: Order,
  refresh: () => Promise<Order | undefined>,
  isGuestOrder = false,
) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { componentOptions } = tenant;
  const options = componentOptions.app.pickupTracking;
  // When this is true, the closing timer is off and the forwarded method skips the last check-in
  // test. A caller of `openMethod` that leaves out the third argument still minds the hours.
  const ignoresHours = componentOptions.app.global.allowCheckoutForScheduleOrder ?? false;
  const isFocused = useIsFocused();
  const status = pickupStatusOf(order, options.orderStatus);
  const isOver = isPickupOver(order, options.orderStatus);
  const offersMethods = (options.showPickupMethods ?? true) && order.service !== 'event' && !isOver;
  // Tenants that go by collection point count here too, because `forward` waits for the store's
  // summary even when no methods are offered.
  const store = useOrderStore(order, offersMethods || goesByCollectionPoint(tenant));
  const flow = useCheckIn(order, refresh);

  useEffect(() => {
    dispatch(setOnPre45MinPOPUP(false));
  }, [dispatch]);

  const isReady = isFoodReady(order);
  useEffect(() => {
    if (isReady) dispatch(unsetCheckedIn({ orderId: order.id }));
  }, [isReady, order.id, dispatch]);

  // The details are open while a tracked order waits, and close with each step that it takes.
  const opensAt = (word: string) =>
    Boolean(options.enablePickupTracking) && [PLACED, sharedConstants.posFailed].includes(word);
  const [isOpen, setOpen] = useState(opensAt(status));
  const [news, setNews] = useState('');
  const [seen, setSeen] = useState(status);
  // The state is set during rendering, so React renders again at once with it. `seen` has to take
  // the new status here, or the condition would hold forever and the rendering would loop.
  if (seen !== status) {
    setSeen(status);
    setOpen(opensAt(status));
    // A status that was there at the first render equals `seen` and brings no message; it takes a
    // change to one of these words.
    if (options.enablePickupTracking && WORTH_A_TOAST.includes(status))
      setNews(translate('orderUpdateText'));
  }

  const [hasWarned, setWarned] = useState(false);
  useInterval(
    () => {
      if (!closingTimesOf(order, store.summary).isClosingSoon) return;
      setWarned(true);
      flow.setObstacle('closingSoon');
    },
    hasWarned || ignoresHours || isOver ? null : CLOSING_CHECK_MILLIS,
  );

  function openMethod(collectionType: CollectionType, carPlate?: string, mindsHours = true) {
    // This returns before the event is logged, so a refused method is not counted as chosen.
    if (mindsHours && closingTimesOf(order, store.summary).isPastLastCheckIn) {
      flow.setObstacle('storeClosed');
      return;
    }
    navigation.navigateToPopup(popUpNavigation.ModalPostOrderCollectionSummary, {
      orderId: order.id,
      isGuestOrder,
      collectionType,
      carPlate,
      reset: true,
      disableBackButton: true,
    });
    logEvent('pickupMethod', {
      '%eventType%': EventType.UserPreference,
      '%pickupOption%': collectionMethods[collectionType].option,
    });
  }

  // A method that was chosen at checkout is not asked for again.
  const hasForwarded = useRef(false);
  const forward = useEffectEvent(() => {
    if (hasForwarded.current) return;
    // The flag is set before the conditions are tested: the first summary decides for good, and a
    // later one cannot open the popup again.
    hasForwarded.current = true;
    const { name, carNumber } = order.collectionPoint ?? {};
    const isPlaced = statusWord(order.status) === PLACED;
    const waits = goesByCollectionPoint(tenant) && order.service === 'pickup' && isPlaced;
    if (
      waits &&
      isFocused &&
      isCollectionType(name) &&
      methodsAt(order, store.summary).includes(name)
    ) {
      openMethod(name, carNumber, !ignoresHours);
    }
  });
  useEffect(() => {
    if (store.summary) forward();
  }, [store.summary]);

  return {
    status,
    store,
    flow,
    offersMethods,
    openMethod,
    details: { isOpen, onToggle: () => setOpen(!isOpen) },
    news: { message: news, onOver: () => setNews('') },
  };
}
