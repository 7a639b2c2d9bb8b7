import type { Dispatch } from 'redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { currentState, selectSpecialEvent } from '@/domain/surroundings';
import {
  amountOfLine,
  askForEventStock,
  checkOrderCapacity,
  checkStoreStatus,
  getErrorMessageForCartLanding,
  getStreetNumber,
  type TimeStop,
  timeStopOf,
} from '@/features/basket';
import { loadCurrentMenu, validateTimeSpecificItemInCartExpired } from '@/features/menu';
import { createOrderAction } from '@/features/orders';
import { quantitiesAreSent } from '@/features/product';
import { getStoreId } from '@/features/stores';
import type { BasketValidation } from '@/records/basket';
import { answerTo } from '@/store/answerTo';
import { until } from '@/store/until';
import { getDataFromAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { getBasketRequestedDateTime } from '@/utils/time/requestedTime';

import { selectEventFallsShort, selectLines, selectUnavailableLines } from './availability';
import { ownBasket } from './ownBasket';
import { heldBasket, moveBasket, ofBasket, readBasket, validateBasketItem } from './requests';

/** Why checkout does not open. */
export type Stop =
  | TimeStop
  /** A menu of the day has ended. */
  | { stop: 'review' }
  /** The `notice` is for every country, the back end's message for those that show it. */
  | { stop: 'refused'; message: string; notice?: string }
  /** The lines say themselves what is wrong, or the prices have changed: the customer looks again. */
  | { stop: 'changed'; message: string }
  /** A request did not go through; the customer may press again. */
  | { stop: 'failed' };

const failed = { stop: 'failed' } as const;

type Moved = Extract<Stop, { stop: 'changed' | 'failed' }>;

/**
 * A move that was refused, or that a reload has cut off, has left the basket at another store than the
 * order, or with another order type.
 */
export async function bringBasketAlong(): Promise<Moved | undefined> {
  const { store, disposition, fulfillment, geolocationResult } = currentState().storesReducer;
  const storeID = getStoreId(store);
  const isThere = () =>
    String(heldBasket().store?.storeId) === storeID && heldBasket().service === disposition;
  if (!storeID || isThere()) return undefined;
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
  return isThere() ? { stop: 'changed', message: translate('cartMovedToStore') } : failed;
}

export const eventStockIsKnown = () => until((state) => !selectSpecialEvent(state).isLoading);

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

/** All that comes between the press and checkout. No order is made for a customer who has left. */
export async function checkValidateBasket(
  dispatch: Dispatch,
  isWanted: () => boolean,
): Promise<Stop | undefined> {
  await quantitiesAreSent();
  const { total: shown = 0 } = heldBasket();
  const elsewhere = await bringBasketAlong();
  if (elsewhere) return elsewhere;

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
  if (selectEventFallsShort(currentState()) || selectUnavailableLines(currentState()).length > 0) {
    void readBasket();
    return { stop: 'changed', message: translate('unavailabeItems') };
  }

  const validated = await validateBasketItem();
  const result = validated.ok ? validated.response.validationResult : undefined;
  if (!result) return failed;
  if (!result.overAll?.status) {
    const fallback = result.overAll?.message || translate('somethingWentWrong');
    const message = getErrorMessageForCartLanding(result, fallback);
    return { stop: 'refused', message, notice: noticeOfRefusal(result) };
  }
  // A price has risen, or an offer has ended or was used elsewhere. The cart says which.
  const { total = 0 } = heldBasket();
  if (total > shown) return { stop: 'changed', message: translate('cartCostsMore') };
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
