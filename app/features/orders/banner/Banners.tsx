/*
 * Draws the strips that tell of orders under way, of open payments and of a cancellation. The
 * three banners share one strip and differ in their source: the tracker is handed its orders, the
 * unsettled ones come from a hook, and the cancelled one is read from the store. Two of them also
 * keep their data fresh, the tracker through the member poll and the unsettled orders through a
 * timer that runs while their screen is shown. A press leads on to an order or to a list of
 * orders.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { Txt } from '@/components/texts/Txt';
import type { Order } from '@/records/order';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { newButtonStyle } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { resetCancelPostOrder } from '../actions/postOrder';
import { openActiveOrder } from '../pages';
import { arrivalOf } from '../rules/orderInfo';
import { isBeingPlaced, isSettled, statusWord, wentThrough } from '@/utils/ordering/orderStatus';
import { orderTitle, orderWhen } from '../texts';
import { newPace } from '../unsettled/inPayment';
import { countsTillRefusal, leadFromHome } from '../unsettled/payment';
import { openUnsettledOrder, refreshUnsettled } from '../unsettled/steps';
import { useUnsettledOrders } from '../unsettled/useUnsettledOrders';
import { useIsShown } from '../useIsShown';
import { type ActiveOrders, useMemberPoll } from './useActiveOrders';

/**
 * The slice holds an object even when nothing was cancelled, so the id decides and not the object.
 */
export const selectHasCancelled = ({ postOrderReducer }: RootState) =>
  Boolean(postOrderReducer.cancelPostOrder.id);

/** The shortest time between two looks at an open payment. */
const UNSETTLED_POLL_MILLIS = 15_000;

interface StripProps {
  title?: string;
  text: string;
  testID: string;
  button?: { text: string; onPress: () => void; testID: string };
}

const Strip = ({ title, text, testID, button }: StripProps): ReactNode => (
  <View style={styles.strip}>
    <View style={styles.text}>
      <Txt look="strong" tone="white" isPersonal>
        {title}
      </Txt>
      <Txt tone="white" isPersonal testID={testID}>
        {text}
      </Txt>
    </View>
    {button && (
      <TouchableOpacity
        style={[styles.button, newButtonStyle]}
        onPress={button.onPress}
        accessibilityRole="button"
        testID={button.testID}
      >
        <Txt look="button" tone="white" isCentred>
          {button.text}
        </Txt>
      </TouchableOpacity>
    )}
  </View>
);

/**
 * Needs at least one order, which the tracker makes sure of by returning early. Several orders get
 * only their number, so two read as "2 orders" between the translated words, and the time plays no
 * part.
 */
function wordsFor(orders: Order[], time: string): StripProps {
  const [order] = orders;
  const working = (what: string) => `${translate('weAreWorking')} ${what} ${translate('now')}`;
  if (orders.length > 1) {
    return {
      text: working(`${orders.length} ${translate('orders')}`),
      testID: 'txt-multipleOrder',
    };
  }
  const underWay = working(translate('yourOrder').toLowerCase());
  // Without a known time the sentence can't be finished, so the general one about work under way
  // stands in.
  const due = (key: string) =>
    time ? `${orderTitle(order, 'yourOrder')} ${translate(key)} ${time}` : underWay;
  if (order.service === 'delivery') {
    return { text: due('deliveredAround'), testID: 'txt-singleDeliveryOrder' };
  }
  if (order.service === 'catering') {
    return { text: due('scheduledPickup'), testID: 'txt-singleCateringOrder' };
  }
  // Every other service, dine-in and pickup among them, names no time even if one is known.
  return { text: underWay, testID: 'txt-singlePickupOrder' };
}

/**
 * Dine-in says "track" only if the tenant has that switched on, catering says "details", and every
 * other service says "track".
 */
function getServiceBasedTxt(service: string, followsDineIn: boolean): string {
  const isTracked = service === 'dine-in' ? followsDineIn : service !== 'catering';
  return translate(isTracked ? 'trackOrder' : 'details');
}

/** Says that orders are under way: one leads to its page, several to their list. */
export function OrderTrackerBanner({ orders, isGuest }: ActiveOrders) {
  const dispatch = useDispatch();
  // Comes before the early return below, as hooks must. It also has to run while there are no
  // orders, or a member's first one would not be noticed by polling.
  useMemberPoll();
  const followsAll = useTenantValue('componentOptions.app.global.enableTrackOrderForDITA', false);
  // The selector ignores its argument but runs again on each store change. Its result is a string,
  // so the banner renders again for it only when the wording changes. With several orders it stays
  // empty, as no single time would fit.
  const time = useSelector(() =>
    orders.length === 1 ? orderWhen(orders[0], arrivalOf(orders[0]), 'timeFormatcaps') : '',
  );
  if (orders.length === 0) return null;

  const isOne = orders.length === 1;
  const onPress = () => {
    logEvent('trackOrder', { '%eventType%': EventType.Other });
    if (isOne) openActiveOrder(dispatch, orders[0], isGuest);
    else navigation.navigateToPopup(popUpNavigation.ModalMultiTrackOrder);
  };
  const text = isOne ? getServiceBasedTxt(orders[0].service, followsAll) : translate('trackOrders');
  return <Strip {...wordsFor(orders, time)} button={{ text, onPress, testID: 'btn-trackOrder' }} />;
}

/**
 * The result is both a translation key and the sign by which the button's text is chosen. The
 * order of the checks matters: a settled order may be called failed only because those that went
 * through have already been taken out.
 */
function stateOf(order: Order): string {
  if (wentThrough(order.status, countsTillRefusal())) return 'unsettled-placed';
  if (isSettled(order)) return 'unsettled-failed';
  return isBeingPlaced(order.status) ? `unsettled-${statusWord(order.status)}` : 'unsettled-staged';
}

/**
 * Looks after open payments while its screen is shown. Orders that were not confirmed in time are shown, each
 * with its present state; to any other that has been paid it leads.
 */
export function UnsettledOrders() {
  const dispatch = useDispatch();
  const orders = useUnsettledOrders();
  const isShown = useIsShown();
  useEffect(() => {
    if (!isShown) return;
    // Handed on as a function, so that a look still waiting when the screen goes away sees the
    // change to false and need not lead the customer off another screen.
    let isInFront = true;
    // Made once for each time the screen is shown, and shared by both calls and all ticks until
    // then.
    const isDue = newPace();
    function look() {
      void refreshUnsettled(isDue);
      void leadFromHome(() => isInFront, isDue);
    }
    // The first look is made at once; the timer alone would wait 15 seconds for it.
    look();
    const timer = setInterval(look, UNSETTLED_POLL_MILLIS);
    return () => {
      isInFront = false;
      clearInterval(timer);
    };
  }, [isShown]);

  return orders.map((order) => {
    const key = stateOf(order);
    const button = {
      text: translate(key === 'unsettled-placed' ? 'trackOrder' : 'details'),
      // Placed or not, a press opens the order in the same way; only the button's text differs.
      onPress: () => openUnsettledOrder(dispatch, order),
      testID: 'btn-unsettledOrder',
    };
    return (
      <Strip key={order.id} text={translate(key)} testID="txt-unsettledOrder" button={button} />
    );
  });
}

/** Says that an order has been cancelled, beside those that are still under way. */
export function CancelTrackerBanner() {
  const dispatch = useDispatch();
  const hasCancelled = useSelector(selectHasCancelled);
  const order = useSelector((state: RootState) => state.postOrderReducer.cancelPostOrder);
  const isLocalized = useSelector(selectIsLocalized);
  // An early return is allowed only here, after all the hooks have run.
  if (!hasCancelled) return null;

  // Opening the history also sends the reset, since the strip stays up for as long as the
  // cancelled order has an id.
  const onPress = () => {
    navigation.navigateToPopup(popUpNavigation.ModalOrderHistory);
    dispatch(resetCancelPostOrder());
  };
  // Reaches the strip only if selectIsLocalized holds; otherwise the strip is text alone.
  const button = { text: translate('orderhistory'), onPress, testID: 'btn-pickupCancalledOrder' };
  return (
    <Strip
      title={order.referenceNumber && orderTitle(order)}
      text={translate('pickupCancalledOrder')}
      testID="txt-pickupCancalledOrder"
      button={isLocalized ? button : undefined}
    />
  );
}

/**
 * The text starts from a width of 110 and takes the spare room. If the button doesn't fit beside
 * it, wrapping puts it on a row of its own, where maxWidth keeps it inside the strip. A radius of
 * 22 is half the minimum height of 44, which rounds the button's ends fully at that height.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 12,
    backgroundColor: colors.BRAND_BLACK,
  },
  text: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  button: {
    justifyContent: 'center',
    minHeight: 44,
    maxWidth: '100%',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 22,
    borderColor: colors.WHITE,
  },
});
