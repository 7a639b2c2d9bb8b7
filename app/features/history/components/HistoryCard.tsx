/*
 * Draws one order of the history as a card that folds open. The head shows a title, an icon and,
 * unless the order is under way, its date; an order that can be tracked has its button there even
 * while the card is closed. Opened, the card adds refund and pickup facts, the dishes, the
 * receipt, the favourite link and the buttons to order again. What kind of order it is comes from
 * the history rules, the favourite's name from the profile, and whether the card is open from the
 * parent.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { ORDER_NAME } from '@/config/appConstants/orders';
import { sharedConstants } from '@/config/sharedConstants';
import { Link } from '@/features/afterOrder';
import {
  isOfToday,
  isRefundedSucessStatus,
  openOrder,
  orderTime,
  pastOrderTime,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { openReceipt } from '../pages';
import {
  awaitsRefund,
  checkIsCancelledOrder,
  displayButtonForActiveOrders,
  displayIcon,
  type Tracking,
} from '../rules/history';
import { lineDescription, linePrice, linesOfCard } from '../rules/lines';
import { Card, cardButton, OrderLine } from './Card';
import { HelpButton } from './EmptyOrder';
import { ItemHeart } from './ItemHeart';
import { OrderAgainButtons } from './ReorderButtons';

/**
 * Each way of paying gives two translation keys, its own name and that name with `Msg`:
 * `onlinePayment` is explained by `onlinePaymentMsg`.
 */
const RefundNote = () => (
  <>
    {['cashOnDelivery', 'onlinePayment'].map((way) => (
      <Txt key={way}>
        <Txt look="strong">{translate(way)}</Txt> - {translate(`${way}Msg`)}
      </Txt>
    ))}
    <HelpButton />
  </>
);

/** What a customer is asked for at the counter. */
function PickupInfo({ order }: { order: Order }) {
  const tenant = useTenant();
  const options = tenant.componentOptions.app.orderHistory;
  // Both facts are shown unless the tenant switches them off; a setting that is left undefined
  // counts as on.
  const { showPickupDateTime = true, showOrderNumber = true } = options;
  const { customer, referenceNumber, service } = order;
  // Only orders that the customer fetches have a counter to go to, and a refunded one has nothing
  // left to fetch.
  const isCollected = ['event', 'pickup'].includes(service) && !isRefundedSucessStatus(order);
  if (!options.showPickupOrderInfo || !isCollected) return null;

  const phone =
    (options.maskCustomerPhoneInOrderSurfaces && customer?.maskedPhoneNumber) ||
    customer?.phoneNumber;
  // Each entry is either a text or something falsy, and the falsy ones are dropped before joining.
  // With the time switched off and no reference number, only the store's name and perhaps the
  // phone remain, without blank lines between them.
  const facts = [
    showPickupDateTime && pastOrderTime(order, order.fulfillmentDateTime),
    order.store?.name,
    showOrderNumber && referenceNumber && `${translate('orderNumber')} #${referenceNumber}`,
    tenant.showCustomerPhoneNumber && phone && `${translate('phoneNumber')} ${phone}`,
  ];
  return (
    <Txt look="note" tone="grey" isPersonal>
      {facts.filter(Boolean).join('\n')}
    </Txt>
  );
}

/**
 * Yields the lines without a wrapper, so the card's own gap spaces them.
 */
function Lines({ order, onMessage }: Pick<Props, 'order' | 'onMessage'>) {
  const tenant = useTenant();
  const { showFavouriteItemIcon, showItemDescription, showCartLineItemImage } =
    tenant.componentOptions.app.orderHistory;
  // The place in the list serves as key, because an item's id may be empty, and such an item also
  // gets no heart: there would be nothing to save it by. The heart is given the price from the
  // item's first availability entry, not the line price that is printed beside it.
  return linesOfCard(order.orderedItemDetails, tenant).map((item, place) => (
    <OrderLine
      key={place}
      item={item}
      text={`${item.quantity} x ${displayNameOf(item)}`}
      price={linePrice(item, tenant.displayPriceWithoutTax)}
      prefersContent={!showCartLineItemImage}
      heart={
        showFavouriteItemIcon &&
        item.id !== '' && (
          <ItemHeart item={item} price={item.availability?.[0]?.price} onDone={onMessage} />
        )
      }
      testIDs={{ text: 'txt-productNameAndQuantity', price: 'txt-ordersItemPrice' }}
    >
      <Txt look="note" tone="grey">
        {showItemDescription && lineDescription(item)}
      </Txt>
    </OrderLine>
  ));
}

/**
 * The parent keeps the open state and asks for the favourite's name, so the card only reports what
 * was pressed.
 */
interface Props {
  order: Order;
  /**
   * Comes from the parent and is not enough to offer tracking, since a current order may have been
   * cancelled.
   */
  isCurrent: boolean;
  /** Epoch seconds. */
  now: number;
  isOpen: boolean;
  onToggle: () => void;
  /** The member wants to keep it as a favourite, which needs a name. */
  onName: () => void;
  /**
   * Passed on to the hearts of the dishes, which call it after a change has succeeded.
   */
  onMessage: (message: string) => void;
}

export function HistoryCard({ order, isCurrent, now, isOpen, onToggle, onName, onMessage }: Props) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { orderHistory } = tenant.componentOptions;
  // Matched by the order's id. The result decides the title, the name handed to the tracking page,
  // and which of the two favourite links is shown.
  const favourite = useSelector(({ profileReducer }: RootState) =>
    profileReducer.favouriteOrders?.find(({ id }) => id === order.id),
  );
  // The member's own name for the order wins. Without one, the service picks the text: `pickup` is
  // looked up as `historyTitle-pickup`.
  const title = favourite?.name || translate(`historyTitle-${order.service}`);
  // Not a boolean: when set, it is the translation key that the caption prints before the date.
  const cancelled = checkIsCancelledOrder(order, tenant);
  const isUnderWay = isCurrent && !cancelled;
  // Stays undefined for orders that are over or cancelled, and then no button is drawn. `now` is
  // passed in so that the rule can weigh the order's times against the present.
  const tracking = isUnderWay ? displayButtonForActiveOrders(order, tenant, now) : undefined;
  // A refund that is still due outranks the icon of a current order. For a past order without one
  // the result is false, and the card gets no icon.
  const icon = awaitsRefund(order) ? 'pastOrderRefund' : isCurrent && displayIcon(order);

  // An order whose status has no date of change is dated by when it was placed.
  const changedAt = order.statusUpdatedDate || order.orderingDateTime;
  // The time alone is enough only for a change made today; an older one would be ambiguous without
  // its date.
  const isTimeEnough =
    tenant.componentOptions.app.orderHistory.showTimeOnly && isOfToday(order, changedAt);
  const date = isTimeEnough
    ? orderTime(order, changedAt, 'pastOrderTimeFormat')
    : pastOrderTime(order, changedAt);

  function follow({ key }: Tracking) {
    const here = popUpNavigation.ModalOrderHistory;
    // In countries that track all orders, a catering order opens the page of a pickup.
    const service = order.service === 'catering' && key === 'trackOrder' ? 'pickup' : order.service;
    // The history is recorded before the order opens, and the same route is passed along as
    // `postOrderTracking`, so both name the same page.
    dispatch(setNavigateToAction(here));
    openOrder(
      { id: order.id, service },
      {
        goBack: true,
        isFromOrderHistory: true,
        postOrderTracking: here,
        orderName: favourite?.name || ORDER_NAME,
      },
    );
  }

  // An order under way shows no date, a finished one its date, and a cancelled one the reason and
  // the date in red. Catering orders offer no button to order again.
  return (
    <Card
      title={title}
      icon={icon ? Images[icon] : undefined}
      caption={
        <Txt look="note" tone={cancelled ? 'red' : 'grey'} testID="txt-completedOrdersTime">
          {!isUnderWay && (cancelled ? `${translate(cancelled)}: ${date}` : date)}
        </Txt>
      }
      action={
        tracking && (
          <ActionButton
            text={translate(tracking.key)}
            onPress={() => follow(tracking)}
            style={cardButton}
            testID={tracking.isPickup ? 'btn-trackOrderPickup' : 'btn-trackOrderDelivery'}
          />
        )
      }
      isOpen={isOpen}
      onToggle={onToggle}
      testIDs={{ title: 'txt-orderHistoryType', toggle: 'btn-arrowAccordian' }}
    >
      {awaitsRefund(order) && <RefundNote />}
      <PickupInfo order={order} />
      <Lines order={order} onMessage={onMessage} />
      <View style={styles.links}>
        <Link
          text={translate('viewReceipt')}
          onPress={() => openReceipt(dispatch, order)}
          testID="btn-viewReceipt"
        />
        {!orderHistory.hideAddToFavourite &&
          (favourite ? (
            <Link
              text={translate('viewInFavourites')}
              icon={Images.blackFavouriteIcon}
              onPress={() => navigation.navigate(popUpNavigation.ModelFavouriteMenu)}
              testID="btn-viewInFav"
            />
          ) : (
            <Link
              text={translate('addToOccasion')}
              icon={Images.blackBorderFavouriteIcon}
              onPress={onName}
              testID="btn-addToFav"
            />
          ))}
      </View>
      {order.service !== 'catering' && (
        <OrderAgainButtons
          item={{ item: order }}
          title={title}
          buttonFlow={sharedConstants.orderhistorypage}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16 },
});
