import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { resetGuestOtp } from '@/auth/otp/actions';
import { useAttempt } from '@/components/hooks/useAttempt';
import {
  agreeToBasket,
  priceShown,
  selectCart,
  selectIsChangingHands,
  tipChosen,
} from '@/features/basket';
import { selectHasNews } from '@/features/cart';
import type { WayOfPaying } from '@/features/payments';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { logBeginCheckoutAnalytics, logTenderChosen } from '../analytics';
import { useGuestForm } from '../guest/useGuestForm';
import type { Choices } from '../rules/choices';
import { totalWithoutTip } from '../rules/tips';
import { createsOrderAtPress, selectCartData, selectIsSigningIn } from '../selectors';
import { placeOrder } from '../steps/placeOrder';
import { failed, type Stop } from '../steps/stop';
import { useChoices } from './useChoices';
import { useContact } from './useContact';
import { useOrder } from './useOrder';
import { usePatience } from './usePatience';
import { useVisit } from './useVisit';

const CART_AT_WORK_MILLIS = 20_000;
const BASKET_FOLLOWS_MILLIS = 10_000;

/** Who orders: the member, whoever the contact block names, or the guest of the form. */
function useCustomer() {
  const { checkout, app } = useTenant().componentOptions;
  const { showContactInfo, showGuestCheckout } = app.checkout;
  const loggedIn = useSelector(selectIsLoggedIn);
  const provesPhone = Boolean(checkout.enableGuestOtpCheckout);
  // Where guests need no code, the contact block asks them, if the country has it.
  const asksGuest = !loggedIn && showGuestCheckout && (provesPhone || !showContactInfo);
  const asksContact = showContactInfo && ((loggedIn && showGuestCheckout) || !provesPhone);
  const guest = useGuestForm(asksGuest, provesPhone);
  const contact = useContact(asksContact);
  const person = asksGuest ? guest.person : asksContact ? contact.person : undefined;
  const mayOrder = loggedIn || showGuestCheckout || createsOrderAtPress();
  const isKnown = asksGuest || asksContact ? mayOrder && person !== undefined : loggedIn;
  return { loggedIn, asksGuest, asksContact, guest, contact, person, isKnown };
}

export function useCheckout(showLoaderInitially: boolean) {
  const dispatch = useDispatch();
  const options = useTenant().componentOptions.app.checkout;
  const basket = useSelector(selectCartData);
  const isInFront = useIsFocused();
  const { run, isRunning } = useAttempt();
  const [stop, setStop] = useState<Stop>();
  const isSigningIn = useSelector(selectIsSigningIn);
  // After a sign-in the basket changes hands; until it has, the back end refuses its new owner.
  const isChangingHands = usePatience(
    useSelector(selectIsChangingHands) && !isSigningIn,
    BASKET_FOLLOWS_MILLIS,
  );
  const isAdmitted = useVisit(isInFront, isSigningIn || isChangingHands, setStop);
  const isCartAtWork = usePatience(showLoaderInitially, CART_AT_WORK_MILLIS);
  const made = useOrder(isAdmitted && isInFront && !isCartAtWork && !isRunning);
  const { order } = made;
  const form = useChoices(order, isRunning);
  const customer = useCustomer();
  /** Counts the times that the way of paying was taken back. */
  const [paymentRound, setPaymentRound] = useState(0);
  const hasLoggedHandover = useRef(false);

  const isReady = isAdmitted && !isCartAtWork && made.isReady;
  const base = order ? totalWithoutTip(order) : (basket.total ?? 0);
  const total = base + form.tipAmount;
  const hasNews = useSelector((state: RootState) => selectHasNews(state, total));
  const known = useSelector((state: RootState) => selectCart(state).agreed?.toPay);
  useEffect(() => {
    if (isReady && !hasNews) dispatch(priceShown(total));
  }, [dispatch, isReady, hasNews, total, known]);
  const bill = order && options.showOrderSummary ? order : { ...basket, subTotal: basket.subtotal };

  function onWayChange(way: WayOfPaying | undefined) {
    if (!way?.tenderType) return;
    if (customer.guest.person) customer.guest.setLocked(true);
    if (createsOrderAtPress()) logTenderChosen(way.tenderType);
    // Adyen's method is known only once its sheet has been answered, which is in the attempt.
    else if (!way.adyen) logBeginCheckoutAnalytics(3);
  }

  function onSheetOpen() {
    if (!hasLoggedHandover.current) logBeginCheckoutAnalytics(2);
    hasLoggedHandover.current = true;
  }

  function onPlaceOrder(way: WayOfPaying) {
    // Where a press leads straight to the card's page, the button is on before all is typed.
    if (form.lineProblem) return setStop(failed(form.lineProblem));
    return run(async (isWanted) => {
      dispatch(agreeToBasket(total));
      // What the app is finding out stays on the page until it knows.
      setStop((last) => (last?.stop === 'findingOut' ? last : undefined));
      if (customer.guest.person) customer.guest.setLocked(true);
      const subscribed = customer.asksGuest ? customer.guest.optsIn : form.choices.subscribed;
      const choices = { ...form.choices, subscribed, person: customer.person };
      const placing = { choices, order, total, isWanted, onWait: setStop };
      setStop(await placeOrder(dispatch, way, placing));
    });
  }

  function editGuest() {
    dispatch(resetGuestOtp());
    customer.guest.setLocked(false);
    setPaymentRound(paymentRound + 1);
  }

  return {
    made,
    form,
    customer,
    stop,
    /** What the page asks for, once it is known. */
    toPay: isReady ? total : undefined,
    hasNews,
    isReady,
    paymentRound,
    editGuest,
    isEmpty: !basket.foodLines?.length,
    closeStop: () => setStop(undefined),
    chooseTip(tip: Choices['tip']) {
      // What was told may name a total that holds the last tip.
      setStop(undefined);
      dispatch(tipChosen());
      form.choose({ tip });
    },
    bill: { ...bill, total: base, driverTippingCharge: form.tipAmount },
    payment: {
      order,
      total,
      isBusy: isRunning,
      canAddPayment:
        isReady &&
        form.isSettled &&
        (customer.isKnown || Boolean(options.enableGuestAddPaymentWithoutContactInfo)),
      canPlaceOrder: isReady && form.isSettled && !form.lineProblem && customer.isKnown,
      paysOnArrival: form.choices.paysOnArrival,
      guestPhone: customer.loggedIn ? undefined : customer.person?.phoneNumber,
      onChange: onWayChange,
      onSheetOpen,
      onPlaceOrder,
    },
  };
}
