/*
 * Turns an order into the titled rows and links of its details, with small helpers for the title,
 * the opening hours and the courier test. The components read the tenant's options through hooks
 * and so need a render, while isByCourier reads its option through tenantOption and can be called
 * from plain functions too. Hiding is mostly left to Fact, which renders nothing when it has
 * neither a value nor children, so the code here passes on empty or undefined values without
 * testing them first. The same test, isRefusedByTill, decides both the title and whether the
 * customer's own rows can appear.
 */
import { maskText } from '@/components/inputs/mask';
import { UBER_DIRECT } from '@/config/appConstants/orders';
import {
  arrivalOf,
  deliveryInfoOf,
  isRefusedByTill,
  orderMoment,
  orderTime,
  orderTitle,
  stageOf,
} from '@/features/orders';
import { mapOnPress, type PopupTimings } from '@/features/stores';
import type { Order } from '@/records/order';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { tenantOption } from '@/utils/sharedState';
import { writeHours } from '@/utils/time/written';

import { useTaxIdentity } from '../pageData';
import { getStatusText, registrationNumberOf } from '../rules/details';
import { dialCall } from './CancelSection';
import { Fact, Link, Links } from './layout';

/* The rows that the details of pickups, deliveries and receipts share. */

interface OfOrder {
  order: Order;
}

/**
 * An order that the till has refused loses its usual title, and the customer is told to contact
 * customer care instead.
 */
export const detailsTitle = (order: Order): string =>
  isRefusedByTill(order.status) ? translate('contactCustomerCare') : orderTitle(order);

/**
 * Both conditions must hold: the tenant has the option on, which it is not by default, and the
 * delivery partner is exactly UBER_DIRECT. An order without delivery info gives false.
 */
export const isByCourier = (order: Order): boolean =>
  tenantOption('isUberServiceableEnabled', false) &&
  deliveryInfoOf(order)?.partnerName === UBER_DIRECT;

/**
 * Only the opening time is tested. When it is missing, that empty value itself is returned and the
 * row that shows it disappears.
 */
export const hoursText = ({ storeOpenTime, storeCloseTime }: PopupTimings): string =>
  storeOpenTime && writeHours([storeOpenTime, storeCloseTime], '–', 'shortTime');

/** For an order that the till has refused: what customer care will ask the customer for. */
export function CustomerFacts({ order }: OfOrder) {
  // Both hooks run before the early return below, because React needs the same hooks in the same
  // order on each render, and the order's status can change between renders.
  const stands = useTenantValue('componentOptions.app.checkout.completeOrderOnPosFail', false);
  const mask = useTenantValue('componentOptions.accountSettings.phoneNumberMask', '[0000000000]');
  if (!stands || !isRefusedByTill(order.status)) return null;
  // Without a customer the names stay undefined and the number becomes an empty string, so
  // maskText still gets text. Filtering before the join keeps stray spaces out: a last name alone
  // gives "Smith", not " Smith".
  const { firstName, lastName, phoneNumber = '' } = order.customer ?? {};
  return (
    <>
      <Fact
        title={translate('customerName')}
        value={[firstName, lastName].filter(Boolean).join(' ')}
        testID="txt-customerNameValue"
      />
      <Fact title={translate('mobileNumber')} value={maskText(mask, phoneNumber).formatted} />
    </>
  );
}

export function RegistrationFact({ order }: OfOrder) {
  const identity = useTaxIdentity();
  const goesByDate = useTenantValue(
    'componentOptions.orderHistory.showStoreRegistrationNumberNewLogic',
    false,
  );
  // The day on which the order is fulfilled, written like "2024-03-07", or an empty string when
  // there is no moment to format. It goes to registrationNumberOf together with goesByDate.
  const day = orderMoment(order, order.fulfillmentDateTime)?.format('YYYY-MM-DD') ?? '';
  return (
    <Fact
      title={translate('registrationNumber')}
      value={registrationNumberOf(identity, day, goesByDate)}
      testID="txt-registrationNumber"
    />
  );
}

/** Whether the order holds more about its store than the id. */
export const tellsStore = ({ store }: Order): boolean =>
  Boolean(store?.name || store?.address || store?.phoneNumber || store?.location);

/**
 * Each link needs the caller's flag as well as the data behind it. Directions also need the
 * tenant's showMapsDirections, which counts as on when it is not set.
 */
export function StoreLinks({
  order: { store },
  hasPhone,
  hasDirections,
}: OfOrder & { hasPhone?: boolean; hasDirections?: boolean }) {
  const hasMaps = useTenantValue('showMapsDirections', true);
  const { phoneNumber, location, name = '', storeId = '' } = store ?? {};
  return (
    <Links>
      {hasPhone && Boolean(phoneNumber) && (
        <Link
          text={phoneNumber ?? ''}
          icon={Images.postOrderCall}
          onPress={() => dialCall(phoneNumber)}
          testID="btn-pickupStorePhoneNumber"
        />
      )}
      {hasDirections && hasMaps && location && (
        <Link
          text={translate('getDirection')}
          icon={Images.postOrderDirection}
          onPress={() => mapOnPress({ id: storeId, location, name: [{ lang: '', value: name }] })}
          testID="btn-getDirection"
        />
      )}
    </Links>
  );
}

/**
 * A flag that is left out counts as off. The row with the due time has no flag here, because
 * ExtraFacts takes that choice from the tenant's showPickupOrDeliveryTime.
 */
interface ExtraProps extends OfOrder {
  showDate?: boolean;
  showMode?: boolean;
  showStatus?: boolean;
  hasOwnStatusWords?: boolean;
}

/** When and how it was ordered, its status and when it is due; each country shows only some of these. */
export function ExtraFacts({
  order,
  showDate,
  showMode,
  showStatus,
  hasOwnStatusWords,
}: ExtraProps) {
  const showTime = useTenantValue(
    'componentOptions.app.pickupTracking.showPickupOrDeliveryTime',
    false,
  );
  // Only dine-in orders can be shown as due at once; their row then says "asap" in place of the
  // arrival time.
  const isAtOnce = useTenantValue('dineInAsapCheck', false) && order.service === 'dine-in';
  // Compared with the clock during render. No timer runs here, so the stage moves on only when
  // something else renders the component again.
  const isOver = stageOf(order, DayJsUtil.nowInEpoch()) === 'completed';
  const tillWord = getStatusText(order.status, hasOwnStatusWords);
  // The till's status stays "in progress" even after the customer has got the food.
  const word = isOver && tillWord === 'processingText' ? 'completed' : tillWord;
  // For a courier's order the delivery status replaces the till's word altogether, the "completed"
  // correction above included. If the courier has given no status, the value is undefined and the
  // row is left out.
  const status = isByCourier(order) ? deliveryInfoOf(order)?.deliveryStatus : word;
  return (
    <>
      {showDate && (
        <Fact
          title={translate('orderDateTime')}
          value={orderTime(order, order.orderingDateTime, 'postOrder24HourTimeFormat')}
          testID="txt-orderDate"
        />
      )}
      {showMode && (
        <Fact
          title={translate('orderMode')}
          value={translate(order.service)}
          testID="txt-orderOperatingHours"
        />
      )}
      {showStatus && (
        <Fact
          title={translate('orderStatus')}
          value={status && translate(status)}
          testID="txt-orderStatus"
        />
      )}
      {showTime && (
        <Fact
          title={translate(order.service === 'delivery' ? 'deliveryDateTime' : 'pickupDateTime')}
          value={
            isAtOnce
              ? translate('asap')
              : orderTime(order, arrivalOf(order), 'postOrder24HourTimeFormat')
          }
          testID="txt-pickupDateTime"
        />
      )}
    </>
  );
}
