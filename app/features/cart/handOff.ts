import type { Dispatch } from 'redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { addCartErrorCode, storeClosedErrorCode } from '@/config/sharedConstants/errorCodes';
import { currentState, selectSpecialEvent } from '@/domain/selectors';
import {
  amountOfLine,
  askForEventStock,
  checkOrderCapacity,
  checkStoreStatus,
  getErrorMessageForCartLanding,
  getStreetNumber,
  ownBasket,
  type TimeStop,
  timeStopOf,
} from '@/features/basket';
import { loadCurrentMenu, validateTimeSpecificItemInCartExpired } from '@/features/menu';
import { createOrderAction } from '@/features/orders';
import { quantitiesAreSent } from '@/features/product';
import { getStoreId } from '@/features/stores';
import type { Basket, BasketValidation } from '@/records/basket';
import { answerTo } from '@/store/answerTo';
import type { RootState } from '@/store/types';
import { until } from '@/store/until';
import { getDataFromAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { getBasketRequestedDateTime } from '@/utils/time/requestedTime';

import {
  selectEventFallsShort,
  selectLack,
  selectLines,
  selectUnavailableLines,
} from './availability';
import { selectHasNews } from './news';
import { heldBasket, moveBasket, ofBasket, readBasket, validateBasketItem } from './requests';
import { nameOfLine } from './rules/lines';

/** Why a press on the way to paying leads no further. */
export type Stop =
  | TimeStop
  /** A menu of the day has ended. */
  | { stop: 'review' }
  /** The `notice` is for every country, the back end's message for those that show it. */
  | { stop: 'refused'; message: string; notice?: string }
  /** Each line shows what is wrong with it. */
  | { stop: 'soldOut'; message: string }
  /** The order is no longer what the customer agreed to: the page says why. */
  | { stop: 'changed' }
  /** A request did not go through; the customer may press again. */
  | { stop: 'failed'; message?: string };

const failed = { stop: 'failed' } as const;

function isBasketAlong(): boolean {
  const { store, disposition } = currentState().storesReducer;
  const storeID = getStoreId(store);
  const { store: itsStore, service } = heldBasket();
  return !storeID || (itsStore?.storeId === storeID && service === disposition);
}

/**
 * Moves the basket to the order's store and order type. It can be elsewhere after a move that was
 * refused, that a reload has cut off, or that was made on another phone. Says whether it is there now.
 */
async function bringBasketAlong(): Promise<boolean> {
  if (isBasketAlong()) return true;
  const { store, disposition, fulfillment, geolocationResult } = currentState().storesReducer;
  const storeID = getStoreId(store);
  await moveBasket({
    storeID,
    service: disposition,
    deliveryAddress: (disposition === 'delivery' && geolocationResult?.[0]?.deliveryAddress) || {},
    requestedDateTime: getBasketRequestedDateTime(
      fulfillment?.asap ?? true,
      fulfillment?.scheduled?.time ?? 0,
      storeID,
    ),
  });
  return isBasketAlong();
}

/** Validates the basket. The answer shows if it was moved meanwhile: then it is moved back first. */
async function validateAlong() {
  const validated = await validateBasketItem();
  if (!validated.ok || isBasketAlong()) return validated;
  return (await bringBasketAlong()) ? validateBasketItem() : undefined;
}

/** Another phone may have changed the address of a delivery, and not every service says so in validations. */
const saysNoAddress = ({ service, deliveryAddress }: Partial<Basket> = {}): boolean =>
  service === 'delivery' && !deliveryAddress?.addressLines?.length;

const eventStockIsKnown = () => until((state) => !selectSpecialEvent(state).isLoading);

async function streetNumberOf(): Promise<string> {
  const { storesReducer, placesAutocompleteReducer } = currentState();
  const place = storesReducer.geolocationResult?.[0];
  const { streetNumber } = await getDataFromAsync<string | number>(asyncStorageKeys.STREET_NUMBER);
  return String(
    streetNumber ||
      getStreetNumber(place?.address_components) ||
      place?.deliveryAddress?.addressLines?.[0] ||
      placesAutocompleteReducer?.deliveryAddress?.addressLines?.[1] ||
      '',
  );
}

/** What an order is made from, before the customer has chosen anything at the checkout. */
export async function orderRequestOfBasket() {
  const { basketId } = ofBasket();
  const { service } = heldBasket();
  const needsNumber =
    service === 'delivery' && tenantOption('componentOptions.app.cart.passStreetNoToOrder', false);
  return {
    basketId,
    ...(needsNumber && { customProperties: [{ key: 'street_no', value: await streetNumberOf() }] }),
  };
}

async function createOrder(dispatch: Dispatch): Promise<Stop | undefined> {
  if (!(await ownBasket(dispatch))) return failed;
  const { tenantId } = ofBasket();
  const { customer } = heldBasket();
  const request = await orderRequestOfBasket();
  const created = await answerTo<string>(
    dispatch,
    createOrderAction({ request, tenantId, customerId: customer?.id ?? '' }),
  );
  return created.ok && created.response ? undefined : failed;
}

function noticeOfRefusal({ fulfillment: verdict }: BasketValidation): string | undefined {
  if (heldBasket().service === 'event' && !verdict?.status)
    return translate('itemCurrentlyUnavailable');
  const { asap, scheduled } = currentState().storesReducer.fulfillment ?? {};
  const { time = Infinity, isStoreOpen = true } = scheduled ?? {};
  const isLate = !asap && isStoreOpen && time < DayJsUtil.nowInEpoch();
  return isLate && tenantOption('componentOptions.app.cart.showAsap', false)
    ? translate('orderPastTime')
    : undefined;
}

/**
 * Every press that leads to paying looks once more, before it goes on: whether the store can make this
 * order at its time, and whether the basket is still what the customer agreed to with that press
 * (`agreeToBasket`). If not, the pages show the new one, and say what has changed.
 */
export async function lookAgain(
  dispatch: Dispatch,
  timeStopOf: (basket: Partial<Basket>, stores: RootState['storesReducer']) => TimeStop | undefined,
): Promise<Stop | undefined> {
  await quantitiesAreSent();
  if (!(await bringBasketAlong())) return failed;

  askForEventStock(dispatch);
  const [hasStatus] = await Promise.all([
    checkStoreStatus(dispatch),
    checkOrderCapacity(dispatch),
    loadCurrentMenu(),
    eventStockIsKnown(),
  ]);
  if (!hasStatus) return failed;
  const timeStop = timeStopOf(heldBasket(), currentState().storesReducer);
  if (timeStop) return timeStop;
  if (validateTimeSpecificItemInCartExpired()) {
    void validateBasketItem();
    return { stop: 'review' };
  }
  const unavailable = selectUnavailableLines(currentState());
  if (selectEventFallsShort(currentState()) || unavailable.length > 0) {
    void readBasket();
    const gone = unavailable.filter((line) => selectLack(currentState(), line) === 'dish');
    const dish = gone.map(nameOfLine).join(', ');
    const message = dish ? translate('dishSoldOut', { dish }) : translate('unavailabeItems');
    return { stop: 'soldOut', message };
  }

  const validated = await validateAlong();
  // The back end has forgotten the basket, and the store makes no new one of it at this time.
  const refusal = validated?.ok === false ? (validated.response?.errorCode ?? '') : '';
  if (storeClosedErrorCode.includes(refusal)) return { stop: 'closed' };
  if (refusal === addCartErrorCode)
    return { stop: 'soldOut', message: translate('unavailabeItems') };
  const answer = validated?.ok ? validated.response : undefined;
  const result = answer?.validationResult;
  let isSure = Boolean(result);
  // Another phone may have emptied the basket: the back end refuses that one without showing it.
  if (!result) await readBasket();
  else if (!result.overAll?.status) {
    const fallback = result.overAll?.message || translate('somethingWentWrong');
    const message = getErrorMessageForCartLanding(result, fallback);
    return { stop: 'refused', message, notice: noticeOfRefusal(result) };
  } else if (saysNoAddress(answer)) isSure = (await readBasket({ asksAddress: true })).ok;
  if (!heldBasket().foodLines?.length || selectHasNews(currentState())) return { stop: 'changed' };
  return isSure ? undefined : failed;
}

/** All that comes between the press and checkout. No order is made for a customer who has left. */
export async function checkValidateBasket(
  dispatch: Dispatch,
  isWanted: () => boolean,
): Promise<Stop | undefined> {
  const stop = await lookAgain(dispatch, timeStopOf);
  if (stop) return stop;
  const createsOrder = tenantOption('componentOptions.app.cart.callCreateOrder', false);
  return createsOrder && isWanted() ? createOrder(dispatch) : undefined;
}

/** What checkout is opened with. */
export function checkoutParams() {
  const { charity, bag } = selectLines(currentState());
  return {
    addLumen: { isAddedAddLumen: Boolean(charity), addLumenAmount: charity?.unitPrice ?? 0 },
    carryBag: { isAddedLargeBag: Boolean(bag), carryBagAmount: amountOfLine(bag) },
    fromCart: true,
  };
}
