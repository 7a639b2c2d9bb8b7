/*
 * Shows the details of an order in a frame that opens and closes, both while a delivery is tracked
 * and on receipts of past orders. The rows come from the order, while the tenant's
 * deliveryTracking options decide which of them appear. The store's opening hours come from the
 * summary that useOrderStore gives, with the order's own store as the fallback. Orders that are
 * not deliveries can be shown too; they lose the address and the notes and get another title for
 * the instructions.
 */
import { useState } from 'react';

import {
  getDeliveryFullAddress,
  getFlatAddressString,
  sanitizeLocationText,
} from '@/features/addresses';
import { deliveryInfoOf, pastOrderTime } from '@/features/orders';
import { getPopupTimings } from '@/features/stores';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import {
  CustomerFacts,
  detailsTitle,
  ExtraFacts,
  hoursText,
  isByCourier,
  RegistrationFact,
  StoreLinks,
  tellsStore,
} from '../components/facts';
import { Fact, Fold } from '../components/layout';
import { PostOrderItemSummary } from '../summary/PostOrderItemSummary';
import { useOrderStore } from '../useOrderStore';

/**
 * Counted from 0, so this is the eighth address line. It is read only when the tenant has
 * addressLineInstruction on; a shorter list gives undefined, and the row is left out.
 */
const INSTRUCTION_LINE = 7;

/**
 * Gives the address as one text, or an empty string when the order has none, which makes Fact
 * leave the row out.
 */
export function deliveryAddressText(order: Order): string {
  const address = order.deliveryAddress;
  if (!address) return '';
  const { addressLines, city, state, country, pinCode } = address;
  // Tenants with this option get the address from getDeliveryFullAddress, which is also told
  // whether a courier brings the order. The plain joining below is then skipped.
  if (tenantOption('componentOptions.app.disposition.showPostalAndAddressFormating', false)) {
    return getDeliveryFullAddress(addressLines, address, isByCourier(order));
  }
  // Empty parts are dropped before the join, so an address without a state reads "Town, Country"
  // and not "Town, , Country".
  const parts = [getFlatAddressString(addressLines), city, state, country, pinCode];
  return sanitizeLocationText(parts.filter(Boolean).join(', '));
}

interface Props {
  order: Order;
  /** It starts closed. */
  collapseAccordion?: boolean;
  /** For past orders: no telephone number, directions only for a pickup, and how it was collected. */
  isReceipt?: boolean;
}

/** Where an order goes, where it comes from, and its bill. */
export function DeliveryOrderDetails({
  order,
  collapseAccordion = false,
  isReceipt = false,
}: Props) {
  const { ShowOrderStatusAsResponse, componentOptions } = useTenant();
  const options = componentOptions.app.deliveryTracking;
  const { summary } = useOrderStore(order);
  // What the customer has opened or closed holds until the next step of the delivery.
  const step = `${collapseAccordion} ${deliveryInfoOf(order)?.riderStatus}`;
  // Holds the step at which the customer last pressed the row, not whether the row is open. With
  // collapseAccordion false the frame starts open, since false === false; a press stores the
  // current step, isToggled becomes true and the frame closes. When riderStatus changes, the
  // stored step no longer matches, so the frame returns to its starting state without an effect to
  // reset it. A second press within the same step clears the stored value.
  const [toggledAt, setToggledAt] = useState<string>();
  const isToggled = toggledAt === step;

  // Decides the address, the notes and the title of the instructions. On a receipt the directions
  // link is tied to pickups instead.
  const isDelivery = order.service === 'delivery';
  const scheduled = pastOrderTime(order, order.requestedDateTime?.futureDateTime);
  return (
    <Fold
      title={detailsTitle(order)}
      isOpen={collapseAccordion === isToggled}
      onToggle={() => setToggledAt(isToggled ? undefined : step)}
      testID="btn-toggleDeliveryorderDetails"
    >
      <CustomerFacts order={order} />
      {options.showDeliveryScheduleDate && (
        <Fact
          title={translate('scheduledCaps')}
          value={scheduled}
          testID="txt-deliveryScheduledDate"
        />
      )}
      {isDelivery && (
        <>
          <Fact
            title={translate('deliveryAddressText')}
            value={deliveryAddressText(order)}
            testID="txt-deliveryAddress"
          />
          <Fact title={translate('orderNotes')} value={order.checkInSummary} />
        </>
      )}
      <Fact
        title={translate(isDelivery ? 'deliveryInstructionAddress' : 'instructions')}
        value={
          options.addressLineInstruction
            ? order.deliveryAddress?.addressLines?.[INSTRUCTION_LINE]
            : order.instruction
        }
        testID="txt-deliveryInstruction"
      />
      {tellsStore(order) && (
        <Fact
          title={translate('preparedBy')}
          value={order.store?.name}
          testID="txt-deliveryStoreName"
        >
          <StoreLinks
            order={order}
            hasPhone={!isReceipt && options.showStorePhoneNumber}
            hasDirections={isReceipt ? order.service === 'pickup' : options.showDirections}
          />
        </Fact>
      )}
      {options.showDeliveryRegistrationNumber && <RegistrationFact order={order} />}
      <Fact
        title={translate('hours')}
        value={hoursText(getPopupTimings(summary ?? order.store))}
        testID="txt-deliveryTimings"
      />
      <ExtraFacts
        order={order}
        showDate={options.showDeliveryOrderDateTime}
        showMode={options.showDeliveryOrderMode}
        showStatus={options.showDeliveryOrderStatus}
        hasOwnStatusWords={ShowOrderStatusAsResponse}
      />
      <PostOrderItemSummary data={order} pickupMethod={isReceipt} />
    </Fold>
  );
}
