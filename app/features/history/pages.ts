import type { Dispatch } from 'redux';

import type { Order } from '@/records/order';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';

/** `from` is the route that the receipt's X leads back to. */
export function openReceipt(
  dispatch: Dispatch,
  { id }: Pick<Order, 'id'>,
  from: string = popUpNavigation.ModalOrderHistory,
): void {
  dispatch(setNavigateToAction(from));
  navigation.navigateToPopup(popUpNavigation.ModalOrderReceipt, { reset: false, orderId: id });
}
