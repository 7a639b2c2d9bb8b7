/*
 * Lays out the details of a collected order as a foldable block: customer, scheduled time, store,
 * opening hours, instructions and the bill. The tenant's `pickupTracking` options decide on most
 * rows, while the parent holds the open state and changes it through `onToggle`.
 */
import { Txt } from '@/components/texts/Txt';
import { orderDateAndTime } from '@/features/orders';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import {
  CustomerFacts,
  detailsTitle,
  ExtraFacts,
  hoursText,
  RegistrationFact,
  StoreLinks,
  tellsStore,
} from '../components/facts';
import { Fact, Fold } from '../components/layout';
import { storeAddressText } from '../rules/details';
import { PostOrderItemSummary } from '../summary/PostOrderItemSummary';
import { closingTimesOf } from '../useOrderStore';

interface Props {
  order: Order;
  isOpen: boolean;
  onToggle: () => void;
  /** Epoch seconds; the order's own unless given. */
  pickupTime?: number;
  showViewDetails?: boolean;
}

/** The store, the times and the bill of an order that is collected. */
export function PickupDetails({ order, isOpen, onToggle, pickupTime, showViewDetails }: Props) {
  const { componentOptions } = useTenant();
  // A missing option does not mean the same everywhere: folding, the store's address and the
  // opening hours are on unless switched off, whereas the registration number is off unless
  // switched on.
  const options = componentOptions.app.pickupTracking;
  // Without folding the block is always open and gets no `onToggle`, so the parent's `isOpen` has
  // no effect.
  const folds = options.showDownArrow ?? true;
  // The comparison with false is strict: an order without a requested time counts as not scheduled
  // and gets no such row.
  const isScheduled =
    order.requestedDateTime?.isForNow === false && !options.showPickupOrDeliveryTime;
  // In the scheduled row `pickupTime` goes before the order's fulfillment time, and catering has
  // its own time format. The hours come from the order alone, as no store summary is passed to
  // `closingTimesOf`.
  return (
    <Fold
      title={detailsTitle(order)}
      isOpen={isOpen || !folds}
      onToggle={folds ? onToggle : undefined}
      testID="btn-pickupOrderDetails"
    >
      <CustomerFacts order={order} />
      {isScheduled && (
        <Fact
          title={translate('scheduledCaps')}
          value={orderDateAndTime(
            order,
            pickupTime ?? order.fulfillmentDateTime,
            ['monthAndDay', order.service === 'catering' ? 'timeFormatcaps' : 'timeFormat'],
            options.showCommaOnPickupOrDeliveryTime ? ', ' : ' ',
          )}
          testID="txt-pickupScheduledDetails"
        />
      )}
      {tellsStore(order) && (
        <Fact
          title={translate('preparedBy')}
          value={order.store?.name}
          testID="txt-pickupPreparedBy"
        >
          <Txt tone="grey" isPersonal testID="txt-pickupStoreAddress">
            {(options.showStoreAddress ?? true) && storeAddressText(order.store?.address)}
          </Txt>
          <StoreLinks order={order} hasPhone={options.showStorePhonenumber} hasDirections />
        </Fact>
      )}
      {options.showStoreRegistrationNumber && <RegistrationFact order={order} />}
      {(options.showOperatingHrs ?? true) && (
        <Fact
          title={translate('hours')}
          value={hoursText(closingTimesOf(order))}
          testID="txt-pickupHours"
        />
      )}
      <Fact title={translate('instructions')} value={order.instruction} />
      <ExtraFacts
        order={order}
        showDate={options.showOrderDateTime}
        showMode={options.showOrderMode}
        showStatus={options.showOrderStatus}
      />
      <PostOrderItemSummary data={order} isReceiptOrder showViewDetails={showViewDetails} />
    </Fold>
  );
}
