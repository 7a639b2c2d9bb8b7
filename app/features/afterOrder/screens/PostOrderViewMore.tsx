/*
 * Follows the order named in the route and shows it as a receipt, with the date and time of
 * ordering above a summary of its items.
 */
import { orderDateAndTime, useFollowedOrder } from '@/features/orders';
import type { ScreenProps } from '@/routes/screen';
import { translate } from '@/utils/language/translation';

import { NoOrderYet } from '../components/NoOrderYet';
import { Receipt } from '../receipt/Receipt';
import { PostOrderItemSummary } from '../summary/PostOrderItemSummary';

/** The receipt of one order. */
export function PostOrderViewMore({ route }: ScreenProps<{ orderId?: string } | undefined>) {
  const { order, ...reading } = useFollowedOrder(route.params?.orderId);
  // Until there is an order, the rest of the hook's result goes to NoOrderYet. The return stands
  // below the hook, so React meets the same hooks on each render.
  if (!order) return <NoOrderYet {...reading} />;

  const time = orderDateAndTime(
    order,
    order.orderingDateTime,
    ['postOrderDateformat', 'timeFormat'],
    translate('atWithSpace'),
  );
  return (
    <Receipt order={order} timeTitle={translate('orderDateTime')} time={time}>
      <PostOrderItemSummary data={order} isReceiptOrder />
    </Receipt>
  );
}
