import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { removeAllPromosAction, selectCart } from '@/features/basket';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';

import { getOffersDeals, removeNotAvailableCoupon } from '../steps/lists';

/** Focus, store, basket and customer often change in one go, which then costs one request. */
const SETTLING_MILLIS = 1000;

/** Reads the online deals again whenever customer, store or basket change, while the screen is in front. */
export function useOffersDeals() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const localized = useSelector(selectIsLocalized);
  const loggedIn = useSelector(selectIsLoggedIn);
  const cart = useSelector(selectCart);
  const { id: basketId, store } = cart.cartData;
  const question = [localized, loggedIn, basketId, store?.storeId, cart.isCustomerIdUpdated].join();
  const [asked, setAsked] = useState<{ question: string; wasSent: boolean }>();
  const knownBasketId = useRef(basketId);

  // Only the newest request counts: an earlier one may still fail after it, if it had to wait for a basket.
  const { ask } = useLastAnswer();
  const retry = () =>
    void getOffersDeals().then(ask()((wasSent: boolean) => setAsked({ question, wasSent })));
  const askAnew = useEffectEvent(retry);

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => {
      askAnew();
      if (knownBasketId.current !== basketId) dispatch(removeAllPromosAction());
      knownBasketId.current = basketId;
      removeNotAvailableCoupon();
    }, SETTLING_MILLIS);
    return () => clearTimeout(timer);
  }, [isFocused, question, basketId, dispatch]);

  const isLoading = asked?.question !== question || cart.getCouponLoading;
  return {
    coupons: cart.applicableCoupons,
    isLoading,
    hasFailed: !isLoading && (cart.hasCouponListFailed || !asked?.wasSent),
    retry,
  };
}
