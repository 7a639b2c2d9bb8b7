import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { storeClosedErrorCode } from '@/config/sharedConstants';
import { agreeToBasket } from '@/features/basket';
import { messageOfStop, placeOrder, type Stop, whoOrdered } from '@/features/checkout';
import { ASAP, type OrderWanted, storeNow, type TimeChoice } from '@/features/orderType';
import { chooseTender } from '@/features/payments';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import { resetNavigateToAction, setNavigateToAction } from '@/store/appState';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { reorderStoreDisposition, setReorder } from '../actions';
import { originOf, pressed, type Reorder, type ReorderParams } from './start';
import {
  endReorder,
  fillBasket,
  logAddToCartAnalytics,
  type Made,
  reorderAddToCartAnalytics,
  takeBack,
  validateBasket,
} from './steps';
import { inCartText, reorderStoreClosed } from './texts';
import { useVerdicts } from './useVerdicts';

/** Leaving the screen ends the reorder, and drops its basket unless the customer goes on with it. */
function useLife({ buttonFlow }: ReorderParams, reorder: Reorder, before: RootState) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const basket = useRef<{ made?: Made; isKept?: boolean }>({});

  const arrive = useEffectEvent(() => {
    const { store, orderType: disposition, places: geolocationResult } = reorder;
    dispatch(reorderStoreDisposition({ disposition, store, geolocationResult }));
    dispatch(setReorder({ reorder: true }));
    dispatch(setNavigateToAction(originOf(buttonFlow).route));
  });
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused]);

  useEffect(
    () => () => {
      const { made, isKept } = basket.current;
      if (made && !isKept) void takeBack(dispatch, made, before);
      endReorder(dispatch);
    },
    [dispatch, before],
  );

  return {
    noteBasket(made: Made | undefined, isStillHere: boolean) {
      if (made && isStillHere) basket.current = { made };
      else if (made) void takeBack(dispatch, made, before);
    },
    keepBasket() {
      basket.current = { ...basket.current, isKept: true };
      dispatch(setReorder({ reorder: false }));
    },
  };
}

/** The store as it was when the reorder began, or when it last refused the order. */
function useStoreNow({ store: opened, orderType, places }: Reorder) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const [renewed, setRenewed] = useState<{ opened: StoreRecord; store: StoreRecord }>();
  const store = renewed?.opened === opened ? renewed.store : opened;
  const closure = reorderStoreClosed(store, orderType, tenant);
  return {
    store,
    closure,
    /** Asks for its status again. True if the page now explains by it why the order was refused. */
    async hasClosed(): Promise<boolean> {
      const fresh = await storeNow(dispatch, store, orderType, places?.[0]);
      if (!fresh) return false;
      setRenewed({ opened, store: fresh });
      const now = reorderStoreClosed(fresh, orderType, tenant);
      return now.reOrderStoreClosed || (!closure.errorMsg && now.errorMsg !== '');
    },
  };
}

/**
 * A reorder from its opening to the cart or, where the country pays at once, to the payment. `before`
 * is the state in which the customer came to order again.
 */
export function useReorder(params: ReorderParams, reorder: Reorder, before: RootState) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const options = tenant.componentOptions.app;
  const fillsAtOnce = options.quickReorder.createBasketOnLoad;
  const { order, orderType, places } = reorder;
  const { store, closure, hasClosed } = useStoreNow(reorder);
  const { reOrderStoreClosed, errorMsg } = closure;
  const [{ time, isPicked }, setTime] = useState({ time: ASAP as TimeChoice, isPicked: false });
  const wanted: OrderWanted = { store, orderType, time, places };

  const { noteBasket, keepBasket } = useLife(params, reorder, before);
  const { run, isRunning } = useAttempt();
  const { judged, verdictOf, hasMenuFailed, reloadMenu } = useVerdicts(
    order.foodLines ?? [],
    wanted,
  );
  const [basketIs, setBasketIs] = useState<'filled' | 'failed'>();
  const hasFood = Boolean(useSelector(selectBasket)?.foodLines?.length);
  const [askedAt, askAt] = useState<TimeChoice>();
  const [stop, setStop] = useState<Stop>();
  const canFill = !reOrderStoreClosed && Boolean(judged?.cartItems.length);

  const fill = (at: TimeChoice) =>
    run(async (isWanted) => {
      if (!judged) return;
      setBasketIs(undefined);
      const {
        made,
        isFilled,
        errorCode = '',
      } = await fillBasket(dispatch, { ...wanted, time: at }, judged);
      // Only a basket that was filled without a press is dropped when the customer leaves the screen.
      if (fillsAtOnce) noteBasket(made, isWanted());
      // After hours on this page, the customer reads that the store has closed, not to try again.
      if (storeClosedErrorCode.includes(errorCode) && (await hasClosed())) return;
      setBasketIs(isFilled ? 'filled' : 'failed');
      if (!isFilled || !isWanted() || fillsAtOnce) return;
      keepBasket();
      logAddToCartAnalytics(params);
      reorderAddToCartAnalytics(wanted, params, before);
      navigation.navigate(tabNavigation.Cart);
    });

  const fillAtOnce = useEffectEvent(() => void fill(ASAP));
  const fillsNow = Boolean(fillsAtOnce) && canFill;
  useEffect(() => {
    if (fillsNow) fillAtOnce();
  }, [fillsNow]);

  const continueToPayment = () =>
    run(async (isWanted) => {
      pressed();
      setStop(undefined);
      dispatch(agreeToBasket());
      const basket = await validateBasket(dispatch);
      if (!isWanted()) return;
      if (typeof basket === 'string') {
        return (await hasClosed()) ? undefined : setStop({ stop: 'failed', message: basket });
      }
      reorderAddToCartAnalytics(wanted, params, before);
      const way = await chooseTender({
        allowedTenders: (basket.allowedTenders ?? []).map(String),
        total: basket.total,
        paymentType: order.tenders?.[0]?.type ?? '',
        isReorder: true,
      });
      if (!way) return;
      keepBasket();
      const choices = { person: whoOrdered(order) };
      setStop(await placeOrder(dispatch, way, { choices, isWanted, onWait: setStop }));
    });

  function handOff(route: RouteName) {
    pressed();
    keepBasket();
    // This page needs its order to open: nothing leads back here.
    dispatch(resetNavigateToAction());
    navigation.navigate(route);
  }

  return {
    wanted,
    /** Kept when the customer changes the store, if the new one can make the order then. */
    pickedTime: isPicked ? time : ASAP,
    setTime,
    judged,
    verdictOf,
    errorMsg,
    reOrderStoreClosed,
    canFill,
    isFilled: basketIs === 'filled',
    /** The sentence that tells how much of the order is in the cart. */
    inCart: basketIs === 'filled' && inCartText(judged?.missing),
    isRunning,
    /** What to try again, after a failure. */
    retry: hasMenuFailed ? reloadMenu : basketIs === 'failed' && (() => void fill(time)),
    stop,
    failure: messageOfStop(stop),
    clearStop: () => setStop(undefined),
    createBasket(at: TimeChoice) {
      pressed();
      if (hasFood) askAt(at);
      else void fill(at);
    },
    /** The question whether the new basket may replace what is in the cart. */
    clearance: {
      isVisible: askedAt !== undefined,
      onDismiss: () => askAt(undefined),
      onContinue() {
        askAt(undefined);
        if (askedAt) void fill(askedAt);
      },
    },
    continueToPayment: () => void continueToPayment(),
    keepShopping() {
      handOff(tabNavigation.Order);
      logEvent('keepShopping');
    },
    addCoupon: () =>
      handOff(
        options.reorder.showCouponsNewUI
          ? stackNavigation.OfferDeal
          : popUpNavigation.ModalCartOffersAndDeals,
      ),
  };
}
