/*
 * Turns store state, tenant options and facts of the device into what the steps of the checkout
 * need, from single selectors up to settingOf, which gathers one Setting for the requests. caller,
 * whoOrdered and settingOf read the current state themselves at the moment of the call, so steps
 * can use them outside of components. One choice of delivery partner decides both what the request
 * names and whether the address is completed from the chosen place.
 */
import { Platform } from 'react-native';

import { UBER_DIRECT } from '@/config/appConstants/orders';
import { currentState } from '@/domain/selectors';
import { mergeUberAddressWithFallback, sanitizeDeliveryAddressData } from '@/features/addresses';
import { selectCart } from '@/features/basket';
import { deviceUniqueId } from '@/platform/deviceInfo';
import { pushMessaging } from '@/platform/notifications';
import { sessionRecording } from '@/platform/sessionRecording';
import type { Basket } from '@/records/basket';
import type { Order } from '@/records/order';
import type { DeliveryAddress } from '@/records/place';
import { selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import type { Choices, Person } from './rules/choices';
import { ordererOf } from './rules/contact';
import type { Setting } from './rules/requests';

/* What the checkout reads of the slices of others, and of the device. */

export const selectCartData = (state: RootState): Partial<Basket> => selectCart(state).cartData;

/** A refusal can carry an order too, which is not one to pay. */
export const selectOrder = ({ orderReducer }: RootState): Order | undefined =>
  orderReducer.error ? undefined : orderReducer.response.order;

/** The tokens are set aside while the sign-in page is open: the basket is between two owners. */
export const selectIsSigningIn = ({ authReducer }: RootState): boolean =>
  !authReducer.response && Boolean(authReducer.setAside);

export const selectPlace = ({ storesReducer }: RootState) => storesReducer.geolocationResult?.[0];

export const selectHasMarketingConsent = ({ profileReducer }: RootState): boolean =>
  profileReducer.brazeSdkEnabled;

/**
 * Missing profile fields become empty strings, so each field of the Person holds text. settingOf
 * falls back on this when the choices name nobody.
 */
export function selectMember({ profileReducer }: RootState): Person {
  const { firstName, lastName, email, phone } = profileReducer.basic;
  return {
    firstName: firstName ?? '',
    lastName: lastName ?? '',
    email: email ?? '',
    phoneNumber: phone ?? '',
  };
}

export const whoOrdered = (past: Order): Person => ordererOf(past, selectMember(currentState()));

/**
 * The profile's id counts only while the customer is logged in. Logged out, or with an empty id,
 * the token decides, so an id left in the profile is not used for a guest.
 */
export const selectCustomerId = (state: RootState): string =>
  (selectIsLoggedIn(state) && state.profileReducer.customerId) || getCustomerIdFromToken();

/**
 * Built anew at each call, because the customer can change between two steps: createOrder asks for
 * it only after takeOverBasket has finished.
 */
export const caller = () => ({
  tenantId: tenantOption('tenantId', ''),
  customerId: selectCustomerId(currentState()),
});

/** Whether the order is made only at the press that pays, with all choices, and never validated. */
export const createsOrderAtPress = (): boolean =>
  tenantOption('componentOptions.app.checkout.isHOCRequired', false);

/**
 * An empty value in the basket counts as no partner, so the tenant's default steps in, and an
 * empty string where there is none.
 */
const deliveryPartnerOf = (state: RootState) =>
  selectCartData(state).deliveryPartners ||
  tenantOption('componentOptions.app.checkout.defaultDeliveryPartner', '');

/**
 * Both must hold: the tenant has the service switched on, and the partner of the basket, or else
 * the default, includes the courier.
 */
export const selectIsByCourier = (state: RootState): boolean =>
  Boolean(state.tenantReducer.isUberServiceableEnabled) &&
  deliveryPartnerOf(state).includes(UBER_DIRECT);

/** A courier needs more of the address than the basket keeps. */
export function getResolvedCheckoutDeliveryAddress(state: RootState): DeliveryAddress {
  const ofPlace = sanitizeDeliveryAddressData(selectPlace(state)?.deliveryAddress);
  const ofBasket = selectCartData(state).deliveryAddress;
  // Without a basket address the place is the only source, whether a courier delivers or not.
  if (!ofBasket) return ofPlace;
  const address = sanitizeDeliveryAddressData(ofBasket);
  return selectIsByCourier(state) ? mergeUberAddressWithFallback(address, ofPlace) : address;
}

const PUSH_TOKEN_MILLIS = 2000;

/** An order does not wait long for the push service. */
const pushToken = () =>
  new Promise<string>((resolve) => {
    // Whichever settles first wins, as a promise settles once. A token that takes 3000 ms comes
    // too late: the order has gone on with an empty string after 2000. A refused token gives the
    // empty string at once.
    const timer = setTimeout(() => resolve(''), PUSH_TOKEN_MILLIS);
    void pushMessaging
      .getToken()
      .then(resolve, () => resolve(''))
      .finally(() => clearTimeout(timer));
  });

export async function settingOf({ person }: Choices): Promise<Setting> {
  // The three run side by side, so the wait is that of the slowest and not their sum.
  const [deviceId, firebaseToken, fullStorySession] = await Promise.all([
    deviceUniqueId(),
    pushToken(),
    sessionRecording.getCurrentSessionURL(),
  ]);
  // Read after the waiting, so that changes made to the basket or the customer meanwhile are in
  // the request.
  const state = currentState();
  const { storesReducer, tenantReducer } = state;
  const options = tenantReducer.componentOptions.app.checkout;
  const { place_id = '', formatted_address = '' } = selectPlace(state) ?? {};
  // Where the order is made at the press, the session key is left out altogether, so the list
  // built from these entries has no item for it.
  const properties = {
    deviceId,
    place_id,
    formatted_address,
    deviceType: Platform.OS,
    firebaseToken,
    ...(!createsOrderAtPress() && { fullStorySession }),
  };
  // A person among the choices replaces the member's details, but the customer id stays that of
  // the caller. The table number is undefined if the tenant does not show one, and empty if it
  // does but none is set; table 0 still gives "0".
  return {
    basket: selectCartData(state),
    customer: { id: selectCustomerId(state), ...(person ?? selectMember(state)) },
    customProperties: Object.entries(properties).map(([key, value]) => ({ key, value })),
    addressLines: getResolvedCheckoutDeliveryAddress(state).addressLines ?? [],
    additionalAddress: storesReducer.additionalAddress ?? '',
    tableNumber: options.showTableNumber ? String(storesReducer.tableNumber ?? '') : undefined,
    deliveryPartners: deliveryPartnerOf(state),
    passDeliveryPartnerForPickup: Boolean(options.passDeliveryPartnerForPickup),
    tendertypeWithoutPayment: options.tendertypeWithoutPayment ?? '',
    eventCode: tenantOption('event.eventCode', ''),
    showDeliveryInstructionsAlways: options.showDeliveryInstructionsAlways,
    handoverWords: options.isDeliveryOptionTranslationEnabled
      ? { leave: translate('leaveAtDoor'), meet: translate('meetAtDoor') }
      : { leave: 'leave_at_door', meet: 'meet_at_door' },
  };
}
