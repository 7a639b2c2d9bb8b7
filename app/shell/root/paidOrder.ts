import { ordersInPaymentOf } from '@/features/orders';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import { store } from '@/store/handle';

import { selectCart } from '../surroundings';

/** These read the order themselves. */
const followingPages: unknown[] = [stackNavigation.Checkout, popUpNavigation.ModalPostOrderLoading];

/** As the app starts. The checkout's code is fetched only if the basket in hand was being paid. */
export async function lookForPaidOrder(
  pageInFront: () => { name: string } | undefined,
): Promise<void> {
  const basketId = store && selectCart(store.getState()).cartData?.id;
  if (!store || !basketId || (await ordersInPaymentOf(basketId)).length === 0) return;
  const isWanted = () => !followingPages.includes(pageInFront()?.name);
  const { resumePaidOrder } = await import('@/features/checkout/steps/resume');
  if (isWanted()) await resumePaidOrder(store.dispatch, isWanted);
}
