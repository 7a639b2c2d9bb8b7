/*
 * Builds the receipt page for one order from shared receipt, payment and price parts. The order's
 * stage, taken from the clock at render, decides both the title above the date and whether a
 * button leads on to tracking. That button hands the order to openActiveOrder through the store's
 * dispatch and says whether it belongs to the logged-in customer. The item list keeps the one
 * piece of local state, its open or closed flag.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { ModifierRows } from '@/features/basket';
import {
  itemCount,
  moneyText,
  nameOfLine,
  openActiveOrder,
  type OrderStage,
  orderDateAndTime,
  stageOf,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';
import { getFoodItemsAddLumenAndCarryBag } from '@/utils/ordering/basketLines';
import { DayJsUtil } from '@/utils/time/dateTime';

import { Rule, Toggle, wide } from '../components/layout';
import { ItemLine } from '../summary/ItemLines';
import { PaymentRow } from '../summary/PaymentRow';
import { PriceRows, TotalRow } from '../summary/PriceRows';
import { Receipt } from './Receipt';

function PastOrderItemSummary({ order }: { order: Order }) {
  // Starts closed. The price rows and the total stand outside the toggled part, so they show
  // either way.
  const [isOpen, setOpen] = useState(false);
  // The title counts lines, not pieces: a single line with quantity 3 adds one to the count.
  const { foodItems } = getFoodItemsAddLumenAndCarryBag(order.foodLines);
  return (
    <>
      <Toggle
        title={itemCount(foodItems.length)}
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
            price={<Txt>{moneyText(line.unitPrice)}</Txt>}
          >
            <ModifierRows modGrps={line.item.modGrps} />
          </ItemLine>
        ))}
      <Rule />
      <PriceRows bill={order} />
      <TotalRow title={translate('total')} amount={order.total ?? 0} />
    </>
  );
}

/**
 * The Record type asks for a key per stage, so a stage added to OrderStage does not compile until
 * it has a title here.
 */
const stageKeys: Record<OrderStage, string> = {
  scheduled: 'scheduledCaps',
  underWay: 'processingText',
  completed: 'completed',
  cancelled: 'cancelled',
  refunded: 'refunded',
};

/** The way to the page that follows the order: for whoever collects it for its customer, the only one. */
function TrackButton({ order }: { order: Order }) {
  const dispatch = useDispatch();
  const isLoggedIn = useSelector(selectIsLoggedIn);
  // Any other is read with the phone number that has found it.
  const isMembersOwn = isLoggedIn && order.customer?.id === getCustomerIdFromToken();
  // The last argument is true for a logged-out visitor and also for a member whose id differs from
  // the order's customer.
  return (
    <ActionButton
      text={translate('trackOrder')}
      onPress={() => openActiveOrder(dispatch, order, !isMembersOwn)}
      isMain
      style={wide}
      testID="btn-trackFoundOrder"
    />
  );
}

/** The whole page of an order that was looked up. */
export function PastOrderSummary({ order }: { order: Order }) {
  // Read once per render and used for the title and the button alike, so the two cannot disagree.
  const stage = stageOf(order, DayJsUtil.nowInEpoch());
  const time = orderDateAndTime(
    order,
    order.fulfillmentDateTime,
    ['date', 'timeFormat'],
    translate('atWithSpace'),
  );
  // A completed, cancelled or refunded order gets no tracking button. What stands inside Receipt
  // appears below its store row.
  return (
    <Receipt order={order} timeTitle={translate(stageKeys[stage])} time={time}>
      {(stage === 'underWay' || stage === 'scheduled') && <TrackButton order={order} />}
      <PaymentRow bill={order} />
      <Rule />
      <PastOrderItemSummary order={order} />
    </Receipt>
  );
}
