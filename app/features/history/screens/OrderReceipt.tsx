/*
 * Looks up the order whose id came with the route and draws it as a receipt; until there is an
 * order, the rest of the hook's result goes to the placeholder.
 */
import { DeliveryOrderDetails, NoOrderYet, Page } from '@/features/afterOrder';
import { useFollowedOrder } from '@/features/orders';
import type { ScreenProps } from '@/routes/screen';

/** One past order in full. */
export function OrderReceipt({ route }: ScreenProps<{ orderId?: string } | undefined>) {
  const { order, ...reading } = useFollowedOrder(route.params?.orderId);
  if (!order) return <NoOrderYet {...reading} />;
  return (
    <Page>
      <DeliveryOrderDetails order={order} isReceipt />
    </Page>
  );
}
