import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { currentState } from '@/domain/surroundings';
import { placeOrder, type Stop } from '@/features/checkout';
import { ASAP, type OrderWanted, type TimeChoice } from '@/features/orderType';
import { chooseTender } from '@/features/payments';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { setReorder } from '../actions';
import { originOf, type ReorderParams } from './start';
import {
  endReorder,
  fillBasket,
  logAddToCartAnalytics,
  reorderAddToCartAnalytics,
  takeBack,
  validateBasket,
} from './steps';
import { failureText, reorderStoreClosed } from './texts';
import { useVerdicts } from './useVerdicts';

/** Every way out ends the reorder, and drops its basket unless the customer has gone on with that. */
function useLife({ buttonFlow }: ReorderParams) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const [before] = useState(currentState);
  const basket = useRef<{ id?: string; isKept?: boolean }>({});

  const arrive = useEffectEvent(() => {
    dispatch(setReorder({ reorder: true }));
    dispatch(setNavigateToAction(originOf(buttonFlow).route));
  });
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused]);

  useEffect(
    () => () => {
      const { id, isKept } = basket.current;
      if (id && !isKept) takeBack(dispatch, id, before);
      endReorder(dispatch);
    },
    [dispatch, before],
  );

  return {
    before,
    noteBasket(id: string | undefined, isStillHere: boolean) {
      if (id && isStillHere) basket.current = { id };
      else if (id) takeBack(dispatch, id, before);
    },
    keepBasket() {
      basket.current = { ...basket.current, isKept: true };
      dispatch(setReorder({ reorder: false }));
    },
  };
}

/** A reorder from its opening to the cart or, where the country pays at once, to the payment. */
export function useReorder(params: ReorderParams) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { quickReorder, reorder } = tenant.componentOptions.app;
  const slice = useSelector((state: RootState) => state.reorderReducer);
  const { reorderAccepted: order, reorderStore: store, reorderDisposition: orderType } = slice;
  const [time, setTime] = useState<TimeChoice>(ASAP);
  const wanted: OrderWanted = { store, orderType, time, places: slice.reorderGeolocationResult };

  const { before, noteBasket, keepBasket } = useLife(params);
  const { run, isRunning } = useAttempt();
  const { judged, verdictOf, hasMenuFailed, reloadMenu } = useVerdicts(
    order.foodLines ?? [],
    wanted,
  );
  const [basketIs, setBasketIs] = useState<'filled' | 'failed'>();
  const [stop, setStop] = useState<Stop>();
  const { reOrderStoreClosed, errorMsg } = reorderStoreClosed(store, orderType, tenant);
  const canFill = !reOrderStoreClosed && Boolean(judged?.cartItems.length);

  const fill = (at: TimeChoice) =>
    run(async (isWanted) => {
      if (!judged) return;
      setBasketIs(undefined);
      const { basketId, isFilled } = await fillBasket(
        dispatch,
        { ...wanted, time: at },
        judged.cartItems,
      );
      // Where the press itself asked for the food, it stays in the cart whatever happens next.
      if (quickReorder.createBasketOnLoad) noteBasket(basketId, isWanted());
      setBasketIs(isFilled ? 'filled' : 'failed');
      if (!isFilled || !isWanted() || quickReorder.createBasketOnLoad) return;
      keepBasket();
      logAddToCartAnalytics(params);
      reorderAddToCartAnalytics(wanted, params, before);
      navigation.navigate(tabNavigation.Cart);
    });

  const fillAtOnce = useEffectEvent(() => void fill(ASAP));
  const fillsNow = Boolean(quickReorder.createBasketOnLoad) && canFill;
  useEffect(() => {
    if (fillsNow) fillAtOnce();
  }, [fillsNow]);

  const continueToPayment = () =>
    run(async (isWanted) => {
      setStop(undefined);
      const basket = await validateBasket(dispatch);
      if (!isWanted()) return;
      if (typeof basket === 'string') return setStop({ stop: 'failed', message: basket });
      reorderAddToCartAnalytics(wanted, params, before);
      const way = await chooseTender({
        allowedTenders: (basket.allowedTenders ?? []).map(String),
        total: basket.total,
        paymentType: order.tenders?.[0]?.type ?? '',
        isReorder: true,
      });
      if (!way) return;
      keepBasket();
      setStop(await placeOrder(dispatch, way, { isWanted }));
    });

  function handOff(route: string) {
    keepBasket();
    dispatch(setNavigateToAction(popUpNavigation.ModalQuickReOrder));
    navigation.navigate(route);
  }

  return {
    order,
    wanted,
    setTime,
    judged,
    verdictOf,
    errorMsg,
    reOrderStoreClosed,
    canFill,
    isFilled: basketIs === 'filled',
    isRunning,
    /** What to try again, after a failure. */
    retry: hasMenuFailed ? reloadMenu : basketIs === 'failed' && (() => void fill(time)),
    stop,
    failure: failureText(stop),
    clearStop: () => setStop(undefined),
    createBasket: (at: TimeChoice) => void fill(at),
    continueToPayment: () => void continueToPayment(),
    keepShopping() {
      handOff(tabNavigation.Order);
      logEvent('keepShopping');
    },
    addCoupon: () =>
      handOff(
        reorder.showCouponsNewUI
          ? stackNavigation.OfferDeal
          : popUpNavigation.ModalCartOffersAndDeals,
      ),
  };
}
