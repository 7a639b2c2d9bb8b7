/*
 * Works out the answers that the checkout shows and sends. Proposals from the address, the tenant
 * and the basket come first, the customer's own entries from useOwnChoices replace them, and the
 * result is then cut down to what this order allows. Entries that are cut stay in the store, so
 * they return when the order allows them again. From the same result come the tip amount, the
 * missing answers and the line problem, with which useCheckout computes the total and enables
 * payment.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { paymentWords } from '@/config/sharedConstants/paymentWords';
import { getIsAddressAlreadySaved } from '@/features/addresses';
import type { Order } from '@/records/order';
import { setHandItToMeSelected } from '@/store/appState';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import { asksForTable } from '@/store/tenant/pairs';
import type { RootState } from '@/store/types';
import { getDataFromAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';

import { type Choices, isCollectionComplete, isSettled, noChoices } from '../rules/choices';
import { addressLineProblem } from '../rules/contact';
import { asksHandover, createOptions } from '../rules/handover';
import { getDeliveryChargeForSummary, tipOf } from '../rules/tips';
import { getResolvedCheckoutDeliveryAddress, selectCartData, selectPlace } from '../selectors';
import { useOwnChoices } from './useOwnChoices';

/** The line of the address form that holds its note for the rider. */
const INSTRUCTION_LINE = 7;

/** The saved address that the customer picked for this order, as long as it goes there. */
function usePickedAddress() {
  const nameNow = useSelector((state: RootState) => selectPlace(state)?.deliveryAddress?.name);
  const saved = useSelector((state: RootState) => state.profileReducer.savedAddresses);
  const [name, setName] = useState<string>();
  // Read once per mount and asynchronously: the first renders have no picked address, and what it
  // proposes appears when the stored name arrives.
  useEffect(() => {
    const key = asyncStorageKeys.SELECTED_SAVED_STORE;
    void getDataFromAsync(key).then(({ [key]: stored }) => stored && setName(String(stored)));
  }, []);
  // When the order goes to an address with another name, the picked one gives nothing, so its note
  // and handover are not proposed for the wrong door.
  return name === nameNow ? saved.find((address) => address.name === name) : undefined;
}

/** What the customer has chosen, laid over what is proposed, and which questions this order asks. */
export function useChoices(order: Order | undefined, isFrozen: boolean) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { checkout, payment, app } = tenant.componentOptions;
  const basket = useSelector(selectCartData);
  const loggedIn = useSelector(selectIsLoggedIn);
  const place = useSelector(selectPlace);
  const { store, additionalAddress, tableNumber } = useSelector(
    (state: RootState) => state.storesReducer,
  );
  const savedAddresses = useSelector((state: RootState) => state.profileReducer.savedAddresses);
  const likesInHand = useSelector((state: RootState) => state.appStateReducer.isHandItToMeSelected);
  const firstLine = useSelector((state: RootState) =>
    getResolvedCheckoutDeliveryAddress(state).addressLines?.[0]?.trim(),
  );
  const offersTips = useTenantValue('componentOptions.checkout.displayDeliveryTipping', false);
  const picked = usePickedAddress();
  const { own, choose: keep } = useOwnChoices();
  // While an order is being placed a change is dropped, not queued, so the page goes on showing
  // what was sent.
  const choose = (change: Partial<Choices>) => {
    if (!isFrozen) keep(change);
  };

  const isDelivery = basket.service === 'delivery';
  const offersPayOnArrival = payment.paymentProvider === paymentWords.globalpayment;
  const options = createOptions({
    offersPayOnArrival,
    isHandItToMeOnly: Boolean(checkout.getDeliveryOptionsHandItToMeOnly),
    hasCouriers: Boolean(tenant.isUberServiceableEnabled),
    deliveryPartner: store?.summary?.deliveryPartner?.toString(),
  });
  const isAsked = asksHandover(basket, app.checkout.showDeliveryInstructionsAlways);
  // Contactless is proposed when none of the three holds; a single one is enough to start with
  // handing over in person.
  const startsInHand = likesInHand || offersPayOnArrival || !isAsked;
  // The saved address is matched by the translated label, not by a key, so a text in another
  // language finds no option and startsInHand decides.
  const ofAddress = options.find(({ labelKey }) => translate(labelKey) === picked?.deliveryOptions);
  const savedAddress = getIsAddressAlreadySaved(
    place ? [place] : [],
    tenant,
    savedAddresses,
    loggedIn,
  );
  const asksAddressLine =
    isDelivery && Boolean(app.checkout.addressLineRequired && checkout.displayAddressLine2);
  const asksTable = basket.service === 'dine-in' && asksForTable(tenant);
  const offered =
    tenant.enablePickupMethodDuringCheckout && basket.service === 'pickup'
      ? basket.availableCollectionPoints
      : undefined;
  // A point is known by its name alone from here on: the choice is stored and compared as this
  // text.
  const points = (offered ?? []).map(
    ({ collectionPointName, name }) => collectionPointName ?? name ?? '',
  );
  // With two points and the tenant's default switched off nothing is proposed, and lacksCollection
  // stays true until the customer picks one.
  const takesFirstPoint = points.length === 1 || app.checkout.defaultSelectedPickupCollectionMethod;

  // The order of the spreads matters: own comes last, so a note that the customer has emptied
  // stays empty and the proposal does not return. The handover uses ?? because a false from the
  // saved address is an answer; the texts use || so that an empty one falls through to the next
  // source.
  const wanted: Choices = {
    ...noChoices,
    isContactless: ofAddress?.isContactless ?? !startsInHand,
    instruction:
      place?.deliveryAddress?.addressLines?.[INSTRUCTION_LINE] ||
      picked?.addressLines?.[INSTRUCTION_LINE] ||
      picked?.deliveryInstructions ||
      '',
    addressLine:
      (asksAddressLine && (firstLine || additionalAddress || savedAddress?.addressLines?.[0])) ||
      '',
    collectionPoint: (takesFirstPoint && points[0]) || '',
    ...own,
  };
  const takesCash =
    offersPayOnArrival &&
    isDelivery &&
    loggedIn &&
    Boolean(basket.allowedTenders?.includes(paymentWords.payByCash));
  // A kept wish to pay on arrival has no effect once cash is not taken, for instance after a
  // sign-out.
  const paysOnArrival = takesCash && wanted.paysOnArrival;
  const asksTip = offersTips && isDelivery && !paysOnArrival;
  // A contactless wish needs a delivery with more than one option, and a point that the basket no
  // longer offers becomes empty. The tip is priced anew: an own 500 on a subtotal of 400 comes
  // back from tipOf as NO_AMOUNT and counts as 0, while the store still holds the 500.
  const choices: Choices = {
    ...wanted,
    paysOnArrival,
    isContactless: isDelivery && wanted.isContactless && options.length > 1,
    collectionPoint: points.includes(wanted.collectionPoint) ? wanted.collectionPoint : '',
    tip: asksTip ? tipOf(order, own.tip) : undefined,
  };

  // Pressing the present choice again changes nothing. Contactless and the end of paying on
  // arrival go into one change, so no render shows both together.
  function chooseHandover(isContactless: boolean) {
    if (isContactless === choices.isContactless) return;
    dispatch(setHandItToMeSelected(!isContactless));
    choose({ isContactless, ...(isContactless && { paysOnArrival: false }) });
  }

  // A line that the order's address already has is not checked.
  const isTyped = own.addressLine !== undefined || choices.addressLine === '';
  // A problem disables the ordering button through canPlaceOrder, and onPlaceOrder checks it once
  // more.
  const lineProblem = asksAddressLine && isTyped ? addressLineProblem(choices.addressLine) : '';

  const lacksCollection = points.length > 0 && !isCollectionComplete(choices);
  return {
    choices,
    choose,
    chooseHandover,
    options,
    points,
    takesCash,
    asksHandover: isAsked,
    asksAddressLine,
    asksTable,
    asksTip,
    isAddressSaved: savedAddress !== undefined,
    tipAmount: getDeliveryChargeForSummary(choices.tip, order),
    lacksCollection,
    isSettled: isSettled(choices, { asksPoint: points.length > 0, asksTable, tableNumber }),
    lineProblem,
  };
}

/**
 * Inferred from the hook, so the blocks that take a form follow each change of the returned
 * object.
 */
export type Form = ReturnType<typeof useChoices>;
