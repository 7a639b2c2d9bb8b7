/*
 * Draws the checkout page from what useCheckout returns and keeps little state itself: the toast
 * text, the menu notice and a handle on the scroll view. The blocks write the customer's choices
 * back through form, while PaymentSection gets its total, permissions and callbacks from payment.
 * What a press on the pay button leads to comes back as stop, whose kind decides where it is told:
 * in the header, in a warning under it, beside the button or in CheckoutStop. Two effects then
 * scroll to that place.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { PageNotice } from '@/components/messages/PageNotice';
import { PassingToast } from '@/components/messages/PassingToast';
import { OrderNews } from '@/features/cart';
import { DynamicMenuError } from '@/features/menu';
import { PaymentSection } from '@/features/payments';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { CheckoutHeader, CheckoutPersonalInfo, CheckoutPriceComponent } from '../components/blocks';
import { CheckoutStop } from '../components/CheckoutStop';
import { ContactInformation } from '../components/ContactInformation';
import { DispositionDetails } from '../components/DispositionDetails';
import { DeliveryNotes, DispositionInstructions } from '../components/DispositionInstructions';
import { DriverTipping } from '../components/DriverTipping';
import { Login } from '../components/Login';
import { PickupMethodComponent } from '../components/PickupMethodComponent';
import { GuestCheckout } from '../guest/GuestCheckout';
import { messageOfStop } from '../steps/stop';
import { useCheckout } from './useCheckout';

/**
 * The screen can be opened without params at all, so they are read with optional chaining. Of
 * these, showLoaderInitially alone is used here.
 */
interface Params {
  /** The cart is still checking the basket and making the order. */
  showLoaderInitially?: boolean;
  // Passed by the cart and after a phone number is confirmed; the page looks these up itself.
  fromCart?: boolean;
  addLumen?: { isAddedAddLumen: boolean; addLumenAmount: number };
  carryBag?: { isAddedLargeBag: boolean; carryBagAmount: number };
  isUpdatedProfile?: boolean;
}

export default function CheckoutComponent({ route }: ScreenProps<Params | undefined>) {
  const options = useTenant().componentOptions.app.checkout;
  // Anything but an explicit true counts as false, and then making the order does not wait for the
  // cart.
  const checkout = useCheckout(route.params?.showLoaderInitially === true);
  const { made, form, customer, stop, toPay, payment } = checkout;
  // Emptied through onOver: setting the same text while it is still held would be no change of
  // state, and nothing would be drawn anew.
  const [toast, setToast] = useState('');
  const [isMenuOver, setMenuOver] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const message = messageOfStop(stop);
  const isDearer = stop?.stop === 'dearer';
  const isWaiting = stop?.stop === 'findingOut';
  // A dearer order is told beside the button, so it must not pull the page up. With a message,
  // findingOut gives true here and scrolls to the top; dearer gives false here and true for
  // stopsBelow.
  const stopsAbove = Boolean(message) && !isDearer;
  // The dependencies are booleans, so one message directly replaced by another does not scroll
  // again. A new press clears the last stop first, except findingOut, and so lets the next one
  // scroll.
  useEffect(() => {
    if (stopsAbove || isMenuOver) scroll.current?.scrollTo({ y: 0 });
  }, [stopsAbove, isMenuOver]);
  // What is new stands above the button, and pushes it down: the next press is on it.
  const stopsBelow = isDearer || (stop?.stop === 'changed' && toPay !== undefined);
  // A changed order counts once toPay is known, because OrderNews is not drawn before that and the
  // end of the page would still move.
  useEffect(() => {
    if (stopsBelow) scroll.current?.scrollToEnd();
  }, [stopsBelow]);

  // This return has to stay below the hooks: React needs the same hooks in the same order at each
  // render, also when the basket becomes empty while the page is open.
  if (checkout.isEmpty) {
    return (
      <PageNotice
        picture={Images.pictogramTimeIcon}
        title={translate('checkout')}
        text={translate('nothingToCheckOut')}
      />
    );
  }
  // A guest who is not yet known is warned here, and the warning about the collection point waits
  // until this one is gone. It goes as soon as isKnown turns true, for example when the last
  // missing detail is typed. Where guests may add a payment without their details it does not
  // appear.
  const warnsGuest =
    !customer.loggedIn &&
    !customer.isKnown &&
    options.showMemberWarningMessage &&
    !options.enableGuestAddPaymentWithoutContactInfo;

  // Taking this back also brings back the tip question where the delivery has one, with the tip
  // chosen earlier, since useChoices hides that tip but does not delete it.
  function leavePayOnArrival() {
    form.choose({ paysOnArrival: false });
    setToast(translate('selectPaymentMethodToastMsg'));
  }

  // Taps are "handled" so that a press on a button works while the keyboard is open, instead of
  // just closing it. The key of PaymentSection is the opposite of hiding it: when editGuest raises
  // paymentRound, React mounts the section anew and its state is lost.
  return (
    <View style={styles.page}>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        overScrollMode="never"
        testID="view-checkout"
      >
        {/* What is being paid for cannot be changed meanwhile. */}
        <View style={[styles.blocks, payment.isBusy && styles.frozen]}>
          <CheckoutHeader errorMessage={isDearer || isWaiting ? '' : message} />
          {isWaiting && message && <InlineAlertComponent type="warning" message={message} />}
          {customer.loggedIn && options.enablePersonalInfoEditCheckout && <CheckoutPersonalInfo />}
          <DynamicMenuError show={isMenuOver} />
          {!customer.loggedIn && (
            <Login>
              {customer.asksGuest && (
                <GuestCheckout form={customer.guest} onEdit={checkout.editGuest} />
              )}
            </Login>
          )}
          <DispositionDetails form={form} onToast={setToast} />
          {form.asksHandover && <DispositionInstructions form={form} onToast={setToast} />}
          <DeliveryNotes form={form} />
          {customer.asksContact && <ContactInformation contact={customer.contact} form={form} />}
          {form.asksTip && made.order && (
            <DriverTipping
              order={made.order}
              selectedOption={form.choices.tip}
              onSelect={checkout.chooseTip}
              onToast={setToast}
            />
          )}
          {form.points.length > 0 && <PickupMethodComponent form={form} />}
          <CheckoutPriceComponent
            orderData={checkout.bill}
            showLoader={!checkout.isReady}
            problem={made.problem}
            isAboutBasket={made.isAboutBasket}
            onRetry={made.retry}
          />
          {warnsGuest && (
            <InlineAlertComponent
              type="warning"
              message={translate(
                customer.asksGuest ? 'checkoutNoGuestInfoMessage' : 'checkoutNoSignInMessage',
              )}
            />
          )}
          {!warnsGuest && form.lacksCollection && (
            <InlineAlertComponent
              type="warning"
              message={translate('checkoutNoCollectionMessage')}
            />
          )}
        </View>
        {/* Without an order there is nothing to pay. The section keeps what was chosen in it. */}
        <View style={made.problem && styles.hidden}>
          <PaymentSection
            key={checkout.paymentRound}
            {...payment}
            notice={
              <>
                {toPay !== undefined && <OrderNews toPay={toPay} />}
                {isDearer && !checkout.hasNews && (
                  <InlineAlertComponent type="warning" message={message} />
                )}
              </>
            }
            onLeavePayOnArrival={leavePayOnArrival}
          />
        </View>
      </ScrollView>
      <CheckoutStop
        stop={stop}
        onClose={() => {
          // Closing a review leaves a notice in the page, to which the first effect scrolls;
          // closing another kind of stop removes it. The stop read here is that of the current
          // render.
          setMenuOver(stop?.stop === 'review');
          checkout.closeStop();
        }}
      />
      <PassingToast message={toast} onOver={() => setToast('')} />
    </View>
  );
}

/**
 * The frozen style keeps touches from the blocks; form.choose refuses changes by itself during an
 * attempt, so both follow the same isRunning.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  blocks: { gap: 16, padding: 16 },
  hidden: { display: 'none' },
  frozen: { pointerEvents: 'none' },
});
