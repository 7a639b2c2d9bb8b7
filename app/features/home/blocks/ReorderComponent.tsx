/*
 * Offers a customer's earlier orders again as a row of cards that scrolls sideways. The profile in
 * the store supplies favourite and past orders, reorderList merges them into one list, and a
 * tenant setting caps how many are shown. Each card takes one order, works out its texts from it
 * and from tenant settings, and leaves the reordering itself to OrderAgainButtons. Viewing details
 * first requests the order and then opens a popup for it.
 */
import Heart from 'lucide-react-native/icons/heart';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { SectionHeading } from '@/components/page/SectionHeading';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { OrderAgainButtons } from '@/features/history';
import {
  countDishes,
  getPostOrderAccepted,
  itemCount,
  orderTime,
  orderTitle,
} from '@/features/orders';
import type { Order } from '@/records/order';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectProfile } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { Eyebrow } from '../components/Eyebrow';
import { looks, MARGIN, RADIUS } from '../components/looks';
import { reorderList } from '../rules/reorderList';

/**
 * Common start of the setting paths that OrderCard reads, so the three options must stay under one
 * parent.
 */
const OPTIONS = 'componentOptions.app.reorder';

/**
 * Shows one order: service, date, name or number, store, dish count and the buttons. A named order
 * gets a heart and its name; an unnamed one shows its number, and without a number the title from
 * orderTitle. The test id of that text changes with the name too.
 */
function OrderCard({ order }: { order: Order }) {
  const dispatch = useDispatch();
  const { run } = useAttempt();
  const tenantId = useTenantValue('tenantId', '');
  const useOrderId = useTenantValue(`${OPTIONS}.useOrderId`, false);
  const showViewDetails = useTenantValue(`${OPTIONS}.showViewDetails`, false);
  // When on, the title handed to OrderAgainButtons is the review text plus the order's name, or
  // plus the date if it has none. When off, the title is the date alone.
  const showReviewOrder = useTenantValue(`${OPTIONS}.showReviewOrder`, true);
  // The selector ignores the state it is given. Running orderTime inside useSelector means the
  // text is worked out again when the store changes, and a different result redraws the card.
  const date = useSelector(() =>
    orderTime(order, Number(order.orderedOn), 'reOrderCardDateFormat'),
  );
  // Picks which of the two numbers stands after the '#'. If the chosen one is empty the card does
  // not try the other, but falls back to orderTitle.
  const number = useOrderId ? order.orderTrackingNo : order.referenceNumber;

  // Runs inside the attempt from useAttempt, which supplies isWanted. The popup receives the
  // order's id rather than the answer that was read.
  const viewReceipt = () =>
    run(async (isWanted) => {
      // Time passes during this wait, so isWanted is asked afterwards and not before. A failed
      // read, or one no longer wanted, ends here without opening the popup.
      const read = await answerTo(dispatch, getPostOrderAccepted({ tenantId, orderId: order.id }));
      if (!read.ok || !isWanted()) return;
      navigation.navigateToPopup(popUpNavigation.ModalPostOrderViewMore, {
        reset: false,
        orderId: order.id,
      });
    });

  return (
    <View style={styles.card} testID="card-reorder">
      <Eyebrow tone="grey" testID="txt-reorderService">
        {translate(order.service.toLowerCase())}
      </Eyebrow>
      <Txt look="strong" testID="txt-reorderDate">
        {date}
      </Txt>
      <View style={styles.facts} {...replayPrivacy('fs-mask')}>
        <View style={looks.row}>
          {Boolean(order.name) && <Heart size={14} color={colors.RED} fill={colors.RED} />}
          <Txt
            style={looks.shrinks}
            numberOfLines={1}
            testID={order.name ? 'txt-reorderOrderName' : 'txt-reorderOrderID'}
          >
            {order.name ||
              (number ? `${translate('order')} #${number}` : orderTitle(order, 'order'))}
          </Txt>
        </View>
        <Txt tone="grey" numberOfLines={1} testID="txt-reorderStoreName">
          {order.store?.name}
        </Txt>
        <Txt tone="grey" testID="txt-reorderItemCount">
          {itemCount(countDishes(order.foodLines))}
        </Txt>
      </View>
      {showViewDetails && (
        <ActionButton
          text={translate('viewdetails')}
          label={`${translate('viewdetails')} ${date}`}
          onPress={() => void viewReceipt()}
          style={styles.details}
          testID="btn-reorderViewDetails"
        />
      )}
      <OrderAgainButtons
        item={{ item: order }}
        title={showReviewOrder ? `${translate('reviewOrder')} ${order.name || date}` : date}
        buttonFlow={sharedConstants.homepage}
        orderName={order.name}
      />
    </View>
  );
}

/** A member's favourite and last orders; nothing for whoever has none. */
export function ReorderComponent() {
  const { favouriteOrders, pastOrders } = useSelector(selectProfile);
  // A cap of '3' shows the first three orders. A value that converts to 0 or NaN becomes undefined
  // in the slice below, which then keeps the whole list.
  const most = Number(useTenantValue('accountdashboardpreviousordercount', ''));
  // The order ids serve as React keys below, so an order should appear in this list once. Its
  // sequence decides which orders survive the cap.
  const orders = reorderList(favouriteOrders, pastOrders);
  // This return has to stay below the hooks above, because React needs them called in the same
  // order on each render.
  if (orders.length === 0) return null;

  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <SectionHeading title={translate('orderItAgain')} testID="txt-orderItAgain" />
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={orders.length > 1}
        contentContainerStyle={styles.cards}
      >
        {orders.slice(0, most || undefined).map((order) => (
          <OrderCard key={order.id} order={order} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.GREY_LIGHT },
  heading: { padding: MARGIN, paddingBottom: 12 },
  cards: { gap: 12, paddingHorizontal: MARGIN, paddingBottom: MARGIN },
  card: {
    width: 230,
    gap: 6,
    padding: MARGIN,
    borderRadius: RADIUS,
    backgroundColor: colors.WHITE,
  },
  details: { alignSelf: 'stretch', width: 'auto', marginBottom: 4 },
  facts: { gap: 2, paddingVertical: 8, borderTopWidth: 1, borderTopColor: colors.WHITISH_GRAY },
});
