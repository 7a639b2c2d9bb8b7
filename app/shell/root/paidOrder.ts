import { ordersInPaymentOf } from '@/features/orders';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import { store } from '@/store/handle';

import { selectCart } from '../surroundings';

/** Pages that load the order themselves. */
const followingPages: unknown[] = [stackNavigation.Checkout, popUpNavigation.ModalPostOrderLoading];

/** Runs at the start. Loads the checkout's code only if the present basket was being paid. */
export async function lookForPaidOrder(
  pageInFront: () => { name: string } | undefined,
): Promise<void> {
  const basketId = store && selectCart(store.getState()).cartData?.id;
  if (!store || !basketId || (await ordersInPaymentOf(basketId)).length === 0) return;
  const isWanted = () => !followingPages.includes(pageInFront()?.name);
  const { resumePaidOrder } = await import('@/features/checkout/steps/resume');
  if (isWanted()) await resumePaidOrder(store.dispatch, isWanted);
}
