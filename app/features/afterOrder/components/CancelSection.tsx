/*
 * Draws the ways out of a placed order: a link that cancels it after a question, and a link that
 * phones for support. Confirming the question either dials the store or runs the cancel request,
 * depending on `isByPhone`. The request is sent only while the order's status still allows it;
 * otherwise a refusal appears under the link. Dialling, logging and the table check are exported
 * so that other screens can treat an order the same way.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { LiveText } from '@/components/messages/LiveText';
import { Default } from '@/config/appConstants/orders';
import { Question } from '@/features/basket';
import { cancelPostOrder, isCancellable } from '@/features/orders';
import type { Order } from '@/records/order';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectMarket } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { asksForTable } from '@/store/tenant/pairs';
import { Images } from '@/theme/images';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { callPhone } from '@/utils/device/callPhone';
import { translate } from '@/utils/language/translation';
import { sharedState } from '@/utils/sharedState';

import { showsCancelLink } from '../rules/pickup';
import { Link, Offer } from './layout';

/**
 * Whitespace is stripped before dialling: `03 1234 5678` becomes `0312345678`. A missing number
 * becomes an empty string.
 */
export const dialCall = (number = '') => callPhone(number.replace(/\s/g, ''));

/**
 * Only the first payment's transaction is reported, and the id is undefined when the order has no
 * payment references.
 */
export const logCancellation = ({ service, paymentReferences }: Order) =>
  logEvent('cancelOrder', {
    '%eventType%': EventType.Other,
    '%disposition%': service,
    '%transactionId%': paymentReferences?.[0]?.transactionId,
  });

/**
 * Reads the shared state directly instead of through a hook, so it can be called outside a
 * component, but it does not by itself cause a redraw when the tenant changes.
 */
export const isServedAtTable = ({ service }: Order): boolean =>
  service === 'dine-in' && asksForTable(sharedState().tenantReducer);

interface Props {
  order: Order;
  /** The order can only be cancelled by phone: confirming calls the store. */
  isByPhone?: boolean;
  /** The key of the confirming button's text; the country's unless given. */
  confirmKey?: string;
}

/** The link that cancels an order, and its question. */
export function CancelSection({ order, isByPhone = false, confirmKey }: Props) {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  // Used only when the order is not cancelled by phone and no `confirmKey` was given.
  const usualKey = useTenantValue('componentOptions.app.pickupTracking.cancelOrderText', '');
  const { run } = useAttempt();
  const [isAsking, setAsking] = useState(false);
  const [isRefused, setRefused] = useState(false);
  // This return must stay below the hooks, as React needs the same hooks to run on every render.
  if (!showsCancelLink(order) || isServedAtTable(order)) return null;

  const storePhoneNumber = order.store?.phoneNumber ?? '';
  const cancel = () =>
    run(async (isWanted) => {
      // Logged before the status check, so an attempt that is then refused is counted as well.
      logCancellation(order);
      // Sets the refusal or clears an earlier one. The status may have moved on while the question
      // was open, which is why it is checked here and not only when the link is drawn.
      setRefused(!isCancellable(order.status));
      if (!isCancellable(order.status)) return;
      const paramData = { reason: Default, channel: 'app', isRefundable: false };
      const customerId = getCustomerIdFromToken();
      const asked = cancelPostOrder({ orderId: order.id, tenantId, customerId, paramData });
      const { ok } = await answerTo(dispatch, asked);
      // Going home needs both a successful answer and `isWanted()`, asked after the wait because
      // things may have changed meanwhile.
      if (ok && isWanted()) navigation.navigate(tabNavigation.Home);
    });

  return (
    <Offer title={translate('changedYourMind')} testID="txt-changedYourMind">
      <Link
        text={translate('cancelOrderButtonText')}
        onPress={() => setAsking(true)}
        testID="btn-deliveryCancelOrder"
      />
      <LiveText tone="red" isCentred role="alert">
        {isRefused && translate('cancelNotPossible')}
      </LiveText>
      <Question
        isVisibleModal={isAsking}
        picture={Images.postOrderTrackingError}
        title={translate(
          order.service === 'delivery' ? 'cancelDeliveryOrder' : 'cancelPickupOrder',
        )}
        text={translate('fullPaymentRefund', { storePhoneNumber })}
        isStacked={isByPhone}
        submitText={translate(isByPhone ? 'callStore' : (confirmKey ?? usualKey))}
        submitConfirmation={() => {
          // The question closes before the outcome is known, so the refusal under the link is not
          // covered by it.
          setAsking(false);
          // By phone nothing is sent to the server and no cancellation is logged here; the app
          // only dials.
          void (isByPhone ? dialCall(storePhoneNumber) : cancel());
        }}
        cancelText={translate('keepOrder')}
        cancelConfirmation={() => setAsking(false)}
      />
    </Offer>
  );
}

/** The link that calls the call centre. */
export function SupportLine() {
  // The empty object lets the destructuring work when the market has no contact fields.
  const { contactUsNumber, contactUsDisplayText } =
    useSelector(selectMarket).contactUsInformation?.fields ?? {};
  // The display text alone decides whether the section is drawn; the number is not checked.
  if (!contactUsDisplayText) return null;
  return (
    <Offer title={translate('hereToHelp')} testID="txt-supportHeading">
      <Link
        text={contactUsDisplayText}
        icon={Images.postOrderCall}
        onPress={() => dialCall(contactUsNumber)}
        testID="txt-contactUs"
      />
    </Offer>
  );
}
