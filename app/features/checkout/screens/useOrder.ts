import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { orderRequestOfBasket } from '@/features/cart';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { isOrderOf, orderKeyOf } from '../rules/orderOfBasket';
import { createsOrderAtPress, selectCartData, selectCustomerId, selectOrder } from '../selectors';
import { createOrder } from '../steps/order';

/**
 * The order that the screen shows. The cart has usually made it; after a reload, a sign-in, a failed
 * validation or a change of store, time or address it is made again from the basket.
 */
export function useOrder(mayCreate: boolean) {
  const dispatch = useDispatch();
  const basket = useSelector(selectCartData);
  const held = useSelector(selectOrder);
  const madeOf = useSelector((state: RootState) => state.orderReducer.basketId);
  const customerId = useSelector(selectCustomerId);
  const isLoading = useSelector((state: RootState) => state.orderReducer.isCreateOrderLoading);
  const tellsTill = useTenantValue('componentOptions.app.checkout.updateCustomerInfoToPos', false);
  const { run, isRunning } = useAttempt();

  const { firstName, lastName } = basket.customer ?? {};
  const key = [orderKeyOf(basket), customerId, ...(tellsTill ? [firstName, lastName] : [])].join();
  const [made, setMade] = useState<{ key: string; problem?: string; isAboutBasket?: boolean }>();
  const isNeeded = !createsOrderAtPress() && Boolean(basket.id);
  // An order made here counts even if it differs from the basket: the back end decides what it
  // contains.
  const isCurrent = made ? made.key === key : held !== undefined && isOrderOf(held, madeOf, basket);
  const order = isNeeded && isCurrent && !isRunning ? held : undefined;
  if (order && !made) setMade({ key });
  const { problem, isAboutBasket } = (made?.key === key && !isRunning && made) || {};

  const create = () =>
    run(async () => {
      const { order: _, ...failure } = await createOrder(dispatch, await orderRequestOfBasket());
      setMade({ key, ...failure });
    });
  const isDue = isNeeded && mayCreate && !order && !problem && !isLoading && !isRunning;
  const createWhenDue = useEffectEvent(create);
  useEffect(() => {
    if (isDue) void createWhenDue();
  }, [isDue]);

  const isReady = !isNeeded || order !== undefined;
  return { order, problem, isAboutBasket, isReady, retry: create };
}
