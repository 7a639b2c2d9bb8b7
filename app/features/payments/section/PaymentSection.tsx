/*
 * Decides from the provider, the gateway and the order which form of payment choice the checkout
 * ends with. PaymentSection handles an order with nothing to pay itself and leaves the others to
 * Ways, which picks one section. The sections keep the chosen way in their own state, so swapping
 * one for another loses it. The result is a WayOfPaying passed to onPlaceOrder, mostly by way of
 * the PlaceOrder button.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { buildKey } from '@/config/build';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { selectBasket, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { WideButton } from '../components/parts';
import type { WayOfPaying } from '../rules/way';
import { selectAllowedTenders, selectGateway, selectProvider } from '../stateAccess';
import { chooseTender } from '../tenders/chooseTender';
import { useTenders } from '../tenders/useTenders';
import { DropInSection } from './DropInSection';
import { AddPayment, ChosenMethod, PlaceOrder, type SectionProps, Waiting } from './frame';
import { ListSection } from './ListSection';

/** India: the tenders have a screen of their own. */
function TenderScreenSection(props: SectionProps) {
  const { total, isBusy, notice } = props;
  const allowedTenders = useSelector(selectAllowedTenders);
  const { displayFor } = useTenders();
  const needsNoContact = useTenantValue(
    'componentOptions.app.checkout.enableGuestAddPaymentWithoutContactInfo',
    false,
  );
  const [way, setWay] = useState<WayOfPaying>();
  // The present way is passed along, and it is kept when the answer is null or undefined.
  const choose = async () => setWay((await chooseTender({ allowedTenders, total, way })) ?? way);

  const disabled = !props.canAddPayment || isBusy;
  if (!way) {
    // The hint asks for contact details, so it is left out where the tenant does not need them
    // first.
    const hasHint = !needsNoContact;
    return <AddPayment {...{ disabled, hasHint, notice }} onPress={choose} />;
  }
  const display = displayFor(way.tenderType);
  // A card number comes before a gift card number, and both before the bank's name. A number
  // ending in 1234 gives the translated "ending in" and 1234; with none of the three the
  // description is undefined and ChosenMethod leaves that line out.
  const number = way.card?.cardNum ?? way.giftCard?.cardNum;
  const description = number ? `${translate('endingIn')} ${number.slice(-4)}` : way.bank?.bankName;
  return (
    <>
      <ChosenMethod
        display={display}
        name={display.displayName}
        description={description}
        disabled={isBusy}
        onChange={choose}
      />
      <PlaceOrder {...props} way={way} />
    </>
  );
}

/** Canada: a card is given on the gateway's page; the other way is to pay on arrival. */
function HostedPageSection(props: SectionProps) {
  const { isBusy, notice, paysOnArrival, onLeavePayOnArrival } = props;
  const takesCash = useSelector(selectAllowedTenders).includes(words.payByCash);
  // A missing basket counts as pickup, because undefined is not 'delivery'.
  const isPickup = useSelector(selectBasket)?.service !== 'delivery';
  const cash = useTenders().displayFor(words.payByCash);
  const [paysLater, setPaysLater] = useState(false);

  // For pickup the choice of cash is kept here; for delivery it is the checkout's own box, passed
  // in as paysOnArrival. Either counts only while cash is an allowed tender.
  if (takesCash && (isPickup ? paysLater : paysOnArrival)) {
    // Cash is undone where it was chosen: in this state for pickup, through the parent for
    // delivery.
    const change = () => (isPickup ? setPaysLater(false) : onLeavePayOnArrival?.());
    return (
      <>
        <ChosenMethod
          display={cash}
          name={cash.displayName}
          description={cash.shortDescription}
          disabled={isBusy}
          onChange={change}
        />
        <PlaceOrder {...props} way={{ tenderType: words.payByCash }} />
      </>
    );
  }
  const disabled = !props.canAddPayment || isBusy;
  // Places the order at once, without a PlaceOrder button in between, so `disabled` above looks at
  // canAddPayment and not at canPlaceOrder.
  const payNow = () => props.onPlaceOrder({ tenderType: words.creditCard, isHostedPage: true });
  if (!isPickup) return <AddPayment disabled={disabled} notice={notice} onPress={payNow} />;
  return (
    <>
      {notice}
      <WideButton
        text={translate('iWillPayNow')}
        disabled={disabled}
        onPress={payNow}
        testID="btn-payNow"
      />
      {takesCash && (
        <WideButton
          text={translate('iWillPayWhenIPickUp')}
          isMain={false}
          disabled={disabled}
          onPress={() => setPaysLater(true)}
          testID="btn-payLater"
        />
      )}
    </>
  );
}

function Ways(props: SectionProps) {
  const { total } = props;
  // After a change the order is made anew. Until it is there the last one stands in, so that the chosen
  // way of paying is kept.
  const [last, setLast] = useState(props.order);
  // Setting state while rendering makes React render this component again straight away. The
  // comparison ends that after one round, since `last` then equals the order.
  if (props.order && props.order !== last) setLast(props.order);
  const order = props.order ?? last;
  const provider = useSelector(selectProvider);
  const gateway = useSelector(selectGateway);
  const loggedIn = useSelector(selectIsLoggedIn);

  // Billdesk with the phonepe gateway does not stop here; it falls through to ListSection two
  // checks further down.
  if (provider === words.billdesk && gateway !== words.phonepe)
    return <TenderScreenSection {...props} />;
  if (provider === words.globalpayment) return <HostedPageSection {...props} />;
  if (provider !== words.braintree && provider !== words.adyen) return <ListSection {...props} />;

  // Guests do not wait: without an order they go on to DropInSection.
  if (!order && loggedIn) return <Waiting />;
  // The store's gateway decides if it is set; the provider is asked only when the gateway is
  // missing or empty.
  const isAdyen = (order?.store?.paymentGateway || order?.store?.paymentProvider) === words.adyen;
  if (!order || !isAdyen) return <DropInSection {...props} />;
  // When this is false the way is undefined, which leaves the place-order button visible but
  // disabled.
  const isOffered = loggedIn && buildKey('ENABLE_ADYEN_PAYMENT') === 'yes';
  return (
    <PlaceOrder
      {...props}
      way={
        isOffered
          ? { tenderType: words.creditCard, adyen: { orderId: order.id, total } }
          : undefined
      }
    />
  );
}

/** The end of the checkout, in every country: how to pay, and the button that places the order. */
export function PaymentSection(props: SectionProps) {
  const basket = useSelector(selectBasket);
  const title = useTenantValue(
    'componentOptions.app.checkout.paymentSectionTitleText',
    'paymentOptions',
  );
  // A total of 0 is not enough: the order itself must also say that it goes without payment.
  const isFree = props.total === 0 && Boolean(props.order?.isOrderWithoutPayment);
  // With a subtotal of 5000 and a payment discount of 5000, the meal is covered and the delivery
  // fee remains. The Boolean check keeps out a subtotal of 0 with a discount of 0, which would
  // also be equal.
  const isOnlyFeeLeft =
    basket?.service === 'delivery' &&
    !isFree &&
    Boolean(basket.paymentDiscountTotal) &&
    basket.paymentDiscountTotal === basket.subtotal;

  return (
    <View style={styles.section} testID="view-paymentSection">
      <SectionHeading title={translate(title)} testID="txt-paymentBy" />
      {isOnlyFeeLeft && (
        <InlineAlertComponent
          type="success"
          message={translate('mealFullyCoveredDeliveryFeeRemaining')}
        />
      )}
      {isFree ? (
        <>
          <InlineAlertComponent type="success" message={translate('orderWithoutPayment')} />
          <PlaceOrder {...props} way={{ tenderType: '' }} />
        </>
      ) : (
        <Ways {...props} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 20,
    backgroundColor: colors.WARM_GRAY,
  },
});
