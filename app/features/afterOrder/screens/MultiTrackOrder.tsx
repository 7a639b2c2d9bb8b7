/*
 * Lists the orders under way as cards on one scrolling page. The list and the guest flag come from
 * useActiveOrders; cardOf turns an order and its tenant's options into translation keys, lines and
 * a test ID, and OrderCard translates and draws them. A press on a card's button hands its order,
 * together with the guest flag, to openActiveOrder. With no orders, a picture and a short message
 * take the place of the cards.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { configAsNumber } from '@/config/reader';
import type { TenantRecord } from '@/config/tenants/types';
import {
  arrivalOf,
  openActiveOrder,
  orderTime,
  orderTitle,
  orderWhen,
  useActiveOrders,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Picture, Ticket, wide } from '../components/layout';

/** The keys of a card's title and button, and its lines. */
function cardOf(order: Order, tenant: TenantRecord) {
  // A tenant that leaves showPickupMethods out gets true; the other two options count as off when
  // absent.
  const {
    showPickupMethods = true,
    showDeliveryOrderedDate,
    showDateAndMonth,
  } = tenant.componentOptions.app.orderHistory;
  // The due time is given in seconds, as are the other times passed to the two helpers below.
  const { service, store, customer, fulfillmentDateTime: due } = order;
  const time = (seconds?: number) => orderTime(order, seconds, 'orderTrackingtimeFormat');
  const date = (seconds?: number) =>
    orderTime(order, seconds, showDateAndMonth ? 'numberedDay' : 'activeOrderDateFormat');

  if (service === 'delivery') {
    // This choice pairs with the first line of the card. When the date has a line of its own, the
    // arrival is a bare time; otherwise that line is false and orderWhen words the arrival.
    const arrival = showDeliveryOrderedDate
      ? time(arrivalOf(order))
      : orderWhen(order, arrivalOf(order), 'orderTrackingtimeFormat');
    // A line that does not apply stays in the array as false or undefined. The other lines keep
    // their places, which OrderCard uses as React keys.
    return {
      title: 'deliveryOrder',
      lines: [
        showDeliveryOrderedDate && date(due),
        translate('orderGettingReady'),
        arrival && `${translate('estimatedarrival')}: ${arrival}`,
      ],
      button: showPickupMethods ? 'trackDelivery' : 'trackOrder',
      testID: 'btn-multiDeliveryTrackOrder',
    };
  }
  if (service === 'catering') {
    return {
      title: 'cateringOrder',
      lines: [
        date(due),
        store?.name,
        `${translate('readyToCollect')}${translate('atWithSpace')}${time(due)}`,
      ],
      button: 'viewdetails',
      testID: 'btn-multiCateringTrackOrder',
    };
  }
  // Falsy when the tenant hides phone numbers or the order has no customer, and the phone line is
  // then left without text.
  const phone = tenant.showCustomerPhoneNumber && customer?.phoneNumber;
  // Whatever is neither delivery nor catering ends here, and 'dine-in' differs in its title alone.
  // The date falls back to the moment of ordering when there is no due time, but the time line has
  // no such fallback. With countryCode[0] equal to 'jp' the button reads 'trackOrder' even if
  // showPickupMethods is true.
  return {
    title: service === 'dine-in' ? 'dineIn' : 'pickupOrder',
    lines: [
      date(due || order.orderDateTimeInEpoch),
      store?.name,
      time(due),
      phone && `${translate('phoneNumber')} ${phone}`,
    ],
    button: showPickupMethods && tenant.countryCode[0] !== 'jp' ? 'pickupMethods' : 'trackOrder',
    testID: 'btn-multiPickupTrackOrder',
  };
}

function OrderCard({ order, onPress }: { order: Order; onPress: () => void }) {
  // cardOf gives a key for the title, and orderTitle makes the shown title from it and the order.
  // The same title goes into the button's label, because several cards can carry the same button
  // text.
  const { title: key, lines, button, testID } = cardOf(order, useTenant());
  const title = orderTitle(order, key);
  return (
    <Ticket>
      <Txt look="heading" tone="red" isCentred isPersonal>
        {title}
      </Txt>
      {lines.map((line, place) => (
        <Txt key={place} isCentred isPersonal>
          {line}
        </Txt>
      ))}
      <ActionButton
        text={translate(button)}
        label={`${translate(button)}: ${title}`}
        onPress={onPress}
        style={wide}
        testID={testID}
      />
    </Ticket>
  );
}

/** All orders under way, each with the way to its page. */
export function MultiTrackOrder() {
  const dispatch = useDispatch();
  // The setting is in seconds and the hook takes milliseconds: the default of 30 becomes 30,000.
  const { orders, isGuest } = useActiveOrders(
    configAsNumber('ORDER_TRACKING_CALLOUT_INTERVAL_SECS', 30) * 1000,
  );
  // Cards are keyed by order id, so a card stays tied to its order when a refresh adds or removes
  // others.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Txt look="title" tone="white" isCentred testID="txt-activeOrderCount">
        {`${translate('currentOrders')} (${orders.length})`}
      </Txt>
      {orders.length === 0 && (
        <View style={styles.picture}>
          <Picture drawing={Images.postOrderTakeaway} />
        </View>
      )}
      <Txt tone="white" isCentred>
        {orders.length === 0 && translate('noCurrentOrders')}
      </Txt>
      {orders.map((order) => (
        <OrderCard
          key={order.id}
          order={order}
          onPress={() => openActiveOrder(dispatch, order, isGuest)}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BRAND_BLACK },
  picture: { alignItems: 'center', marginTop: 48 },
  content: { gap: 16, padding: 20 },
});
