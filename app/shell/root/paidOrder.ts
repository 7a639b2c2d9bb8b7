import { asyncStorageKeys } from '@/config/appConstants';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import { store } from '@/store/handle';
import { getDataFromAsync } from '@/utils/device/storage';

import { selectCart } from '../surroundings';

const KEY = asyncStorageKeys.ORDER_IN_PAYMENT;

/** These read the order themselves. */
const followingPages: unknown[] = [stackNavigation.Checkout, popUpNavigation.ModalPostOrderLoading];

/** As the app starts. The checkout's code is fetched only if the basket in hand was being paid. */
export async function lookForPaidOrder(
  pageInFront: () => { name: string } | undefined,
): Promise<void> {
  const { [KEY]: kept } = await getDataFromAsync<{ basketId: string } | null>(KEY);
  if (!store || !kept || kept.basketId !== selectCart(store.getState()).cartData?.id) return;
  const isWanted = () => !followingPages.includes(pageInFront()?.name);
  const { resumePaidOrder } = await import('@/features/checkout/steps/resume');
  if (isWanted()) await resumePaidOrder(store.dispatch, isWanted);
}
