import { useState } from 'react';

import { moneyText, nameOfLine, OrderText, orderTime } from '@/features/orders';
import type { BasketLine } from '@/records/basket';
import type { Order } from '@/records/order';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { getFoodItemsAddLumenAndCarryBag } from '@/utils/ordering/basketLines';

import { Rule, Toggle } from '../components/layout';
import { ItemLine } from '../summary/ItemLines';
import { PaymentRow } from '../summary/PaymentRow';
import { PriceRows, TotalRow } from '../summary/PriceRows';
import { Receipt } from './Receipt';

const choicesOf = ({ quantity, item }: BasketLine) =>
  (item.modGrps ?? [])
    .flatMap(({ modifiers }) => (modifiers[0] ? `${quantity}x ${modifiers[0].name}` : []))
    .join(', ');

function PastOrderItemSummary({ order }: { order: Order }) {
  const [isOpen, setOpen] = useState(false);
  const { foodItems } = getFoodItemsAddLumenAndCarryBag(order.foodLines);
  return (
    <>
      <Toggle
        title={`${foodItems.length} ${translate('cartItems')}`}
        isOpen={isOpen}
        onToggle={() => setOpen(!isOpen)}
        testID="cartItemsTouchableOpacity"
      />
      {isOpen &&
        foodItems.map((line) => (
          <ItemLine
            key={line.id}
            quantity={line.quantity}
            name={nameOfLine(line)}
            price={<OrderText>{moneyText(line.unitPrice)}</OrderText>}
          >
            <OrderText look="small" tone="grey">
              {choicesOf(line)}
            </OrderText>
          </ItemLine>
        ))}
      <Rule />
      <PriceRows bill={order} />
      <TotalRow title={translate('total')} amount={order.total ?? 0} />
    </>
  );
}

/** The whole page of an order that was looked up. */
export function PastOrderSummary({ order }: { order: Order }) {
  const timeFormat = useTenantValue('timeFormat', '');
  const when = (format: string) => orderTime(order, order.fulfillmentDateTime, format);
  const time = order.fulfillmentDateTime
    ? `${when('MMM D, YYYY')}${translate('atWithSpace')}${when(timeFormat)}`
    : '';
  return (
    <Receipt order={order} timeTitle={translate('completed')} time={time}>
      <PaymentRow bill={order} />
      <Rule />
      <PastOrderItemSummary order={order} />
    </Receipt>
  );
}
