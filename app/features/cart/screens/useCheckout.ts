/*
 * Carries out the press on the checkout button: the basket is checked, then the customer either
 * moves on to checkout or gets the stop that was found. Some tenants open checkout first and come
 * back if a stop turns up. The stop is stored with a signature of its basket and compared with the
 * current one on each render, so changing the basket lifts it without further work.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { agreeToBasket, selectCart } from '@/features/basket';
import { resetOrderAction } from '@/features/orders';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { checkoutParams, checkValidateBasket, type Stop } from '../handOff';
import { lacksOrder } from '../orderFirst';
import { heldBasket } from '../requests';
import { signatureOf } from '../rules/lines';

type Screen = ScreenProps['navigation'];

/**
 * Climbs from the given navigator to its parents and looks at the active route of each. It ends
 * with false once there is no parent left.
 */
function isUnderCheckout(screen: Screen | undefined): boolean {
  if (!screen) return false;
  const { routes, index } = screen.getState();
  return (
    routes[index].name === stackNavigation.Checkout || isUnderCheckout(screen.getParent<Screen>())
  );
}

/** The press on the checkout button, and the stop that it came to. A stop holds until the basket changes. */
export function useCheckout(screen: Screen) {
  const dispatch = useDispatch();
  const { run, isRunning } = useAttempt();
  const opensAtOnce = useTenantValue('componentOptions.app.cart.openCheckoutInstantly', false);
  const signature = useSelector((state: RootState) => signatureOf(selectCart(state).cartData));
  const [last, setLast] = useState<{ stop: Stop; signature: string; isAsked: boolean }>();
  // Nothing happens on focus; the inner function is the cleanup, which forgets the stop as the
  // customer leaves the screen.
  useFocusEffect(useCallback(() => () => setLast(undefined), []));

  // The store may have opened by the time the customer is back in the app.
  useEffect(() => {
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'active') setLast((held) => (held?.stop.stop === 'closed' ? undefined : held));
    });
    return () => listener.remove();
  }, []);

  const start = () =>
    lacksOrder() ||
    run(async (isHere) => {
      // Opening checkout at once takes the focus from the cart. Lying under checkout must
      // therefore count as wanted too, or the press would discard its own result.
      const isWanted = () =>
        isHere() && (screen.isFocused() || (opensAtOnce && isUnderCheckout(screen)));
      setLast(undefined);
      logEvent('checkoutClick', {});
      dispatch(agreeToBasket());
      if (opensAtOnce) {
        dispatch(resetOrderAction());
        navigation.navigate(stackNavigation.Checkout, {
          ...checkoutParams(),
          showLoaderInitially: true,
        });
      }
      const stop = await checkValidateBasket(dispatch, isWanted);
      if (!isWanted()) return;
      if (!stop) return navigation.navigate(stackNavigation.Checkout, checkoutParams());
      // The cart is unfocused here only if checkout was opened ahead of the check. Going back
      // comes first, because the cart shows the prompt only while focused.
      if (!screen.isFocused()) navigation.navigateBack();
      // The signature is taken after the check, so changes that arrived while it ran do not lift
      // the stop at once.
      setLast({ stop, signature: signatureOf(heldBasket()), isAsked: true });
    });

  // Changing the basket lifts `stop` and with it `isBlocked`. `prompt` skips this comparison, so
  // an open sheet does not vanish under the customer's finger.
  const stop = last?.signature === signature ? last.stop : undefined;
  return {
    start,
    isRunning,
    stop,
    /** The stop while its sheet is up. */
    prompt: last?.isAsked ? last.stop : undefined,
    isBlocked: ['closed', 'reschedule', 'refused'].includes(stop?.stop ?? ''),
    // Closing the sheet keeps the stop, so the button can remain blocked; `forget` drops both.
    closePrompt: () => setLast((held) => held && { ...held, isAsked: false }),
    forget: () => setLast(undefined),
  };
}

export type Checkout = ReturnType<typeof useCheckout>;
