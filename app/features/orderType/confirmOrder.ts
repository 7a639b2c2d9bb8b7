import type { Dispatch } from 'redux';

import { asyncStorageKeys, VYN_DONATION_ITEM } from '@/config/appConstants';
import { storeClosedErrorCode } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import {
  basketDetailsAction,
  couponCopyAction,
  createBasketPayload,
  createBasketsAction,
  getStreetNumber,
  redeemCouponCopyAction,
  removeAllItemAction,
  removeAllPromosAction,
  removePromoCodeAction,
  resetBasketAction,
  setShowAddLumenModal,
  storeUnavaliableModifiers,
  updateStoreWithDisposition,
} from '@/features/basket';
import {
  getCatalogName,
  getStoreId,
  orderReadyDateTimeUpdate,
  storeScheduleOrderInfoInStore,
} from '@/features/stores';
import type { Basket } from '@/records/basket';
import type { DeliveryAddress, OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { answerTo } from '@/store/answerTo';
import { setUserParams } from '@/store/appState';
import { selectBasket, selectIsLoggedIn } from '@/store/selectors';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { DayJsUtil } from '@/utils/time/dateTime';
import { getBasketRequestedDateTime } from '@/utils/time/requestedTime';

import { addressForBasket, chosenPoint } from './rules/address';
import {
  basketStep,
  isAboutItems,
  isBasketAt,
  missingItemsOf,
  type Objection,
} from './rules/basketStep';
import {
  ASAP,
  choiceOf,
  fulfillmentFor,
  requestedTimeOf,
  type TimeChoice,
} from './rules/timeChoice';
import { selectCart, selectOrderContext } from './selectors';

/** Where, how and when the customer wants the order. No slice holds this until it is confirmed. */
export interface OrderWanted {
  /** With its status for this order type. */
  store: StoreRecord;
  orderType: string;
  time: TimeChoice;
  /** The first is where a delivery goes. */
  places?: OrderPlace[];
  /** The delivery address, where the caller has a more exact one than the first place. */
  address?: DeliveryAddress;
  placeID?: string;
  placeName?: string;
  /** The customer has agreed to lose the food in the cart. It goes once the new basket exists. */
  clearsCart?: boolean;
  /** From a table whose code was just scanned: always a new basket. */
  isTableOrder?: boolean;
  tableNumber?: string | null;
}

export interface Confirmed {
  ok: true;
  /**
   * What was done. Undefined: the basket was at this store already, and the country allows no change.
   */
  step: ReturnType<typeof basketStep>;
}

export interface Refused {
  ok: false;
  errorCode?: string;
  /** The back end's own words, when it kept the basket where it was because of its lines. */
  message?: string;
  /** The customer has confirmed another order since, so no error is shown. */
  isOvertaken?: boolean;
}

const heldBasket = () => selectBasket(currentState());

const ofBasket = () => ({
  tenantId: currentState().tenantReducer.tenantId,
  basketId: heldBasket()?.id ?? '',
});

const refused = (reply?: Objection | null): Refused => ({ ok: false, errorCode: reply?.errorCode });

/** Forgets what belonged to the food in the cart: coupons, and the answer about a donation. */
async function forgetExtras(dispatch: Dispatch): Promise<void> {
  dispatch(removeAllPromosAction());
  dispatch(setShowAddLumenModal(false));
  await saveDataToAsync(VYN_DONATION_ITEM, null);
}

/** Empties the cart of the order in hand, and says whether it is empty. */
export async function clearCart(dispatch: Dispatch): Promise<boolean> {
  if (!heldBasket()?.foodLines?.length) return true;
  const cleared = await answerTo(dispatch, removeAllItemAction(ofBasket()));
  if (cleared.ok) await forgetExtras(dispatch);
  return cleared.ok;
}

const { IS_SAVED_STORE, SELECTED_SAVED_STORE, STREET_NUMBER } = asyncStorageKeys;

/**
 * Keeps the delivery address's name and street number on the device, for cart and checkout: by the
 * name the checkout finds the saved address and the wishes for its delivery.
 */
export function noteAddress({
  orderType,
  places: [place] = [],
}: Pick<OrderWanted, 'orderType' | 'places'>): void {
  const { deliveryAddress, address_components: components } = place ?? {};
  const name = (orderType === 'delivery' && deliveryAddress?.name) || '';
  void saveDataToAsync(SELECTED_SAVED_STORE, name);
  void saveDataToAsync(IS_SAVED_STORE, name !== '');
  if (components) void saveDataToAsync(STREET_NUMBER, getStreetNumber(components));
}

/** The order context follows the basket: its time is the one that the back end has accepted. */
function saveStoreSchedule(dispatch: Dispatch, order: OrderWanted, objection?: Objection) {
  const { store, orderType, places = [], placeID: placeId, placeName, tableNumber } = order;
  const accepted = heldBasket()?.requestedDateTime;
  const time = accepted ? choiceOf(accepted) : order.time;
  const { summary } = store;
  const now = DayJsUtil.nowInEpoch();
  const readyAt = order.isTableOrder ? now + (summary?.timings?.asap?.promiseTime ?? 1) * 60 : now;
  const named =
    orderType === 'delivery' && summary
      ? { ...store, summary: { ...summary, name: places[0]?.formatted_address } }
      : store;

  dispatch(
    storeScheduleOrderInfoInStore(
      [
        { disposition: orderType },
        { store: named },
        { fulfillment: fulfillmentFor(time, readyAt, summary?.timeZoneIANA) },
        { geolocationResult: places },
      ],
      { tableNumber, storePlace: placeId ? { placeId, placeName } : undefined },
    ),
  );
  noteAddress(order);
  dispatch(storeUnavaliableModifiers(missingItemsOf(objection)));
  dispatch(setUserParams({ localized: true, loggedIn: selectIsLoggedIn(currentState()) }));
}

async function create(dispatch: Dispatch, order: OrderWanted): Promise<Refused | undefined> {
  const { store, orderType, time, address } = order;
  const hadFood = Boolean(heldBasket()?.foodLines?.length);
  const { tenantId, genericMenuName } = currentState().tenantReducer;
  const { qrCodeScanTime, couponCopyStatus } = selectCart(currentState());
  const defaultLngInfo = await getDataFromAsync(asyncStorageKeys.DEFAULT_LANGUAGE);
  const body = createBasketPayload({
    store,
    orderType,
    catalogName: getCatalogName(store, genericMenuName ?? ''),
    deliveryAddress: address,
    defaultLngInfo,
    fulfillment: { asap: time === ASAP, scheduled: { time: time === ASAP ? 0 : time } },
    qrScannedTime: order.isTableOrder ? qrCodeScanTime : undefined,
  });

  dispatch(removePromoCodeAction());
  const created = await answerTo<Basket, Objection>(
    dispatch,
    createBasketsAction({ data: body, tenantId }),
  );
  if (!created.ok) return refused(created.response);
  if (hadFood) await forgetExtras(dispatch);
  saveStoreSchedule(dispatch, order);
  dispatch(resetBasketAction());
  if (couponCopyStatus) {
    dispatch(redeemCouponCopyAction(true));
    dispatch(couponCopyAction(false));
  }
  return undefined;
}

async function sendTime(dispatch: Dispatch, time: TimeChoice): Promise<Refused | undefined> {
  const { tenantId, basketId } = ofBasket();
  const retimed = await answerTo<Basket, Objection>(
    dispatch,
    orderReadyDateTimeUpdate({ tenantId, params: { basketId }, postBody: requestedTimeOf(time) }),
  );
  return retimed.ok ? undefined : refused(retimed.response);
}

async function retime(dispatch: Dispatch, order: OrderWanted): Promise<Refused | undefined> {
  const refusal = await sendTime(dispatch, order.time);
  if (!refusal) saveStoreSchedule(dispatch, order);
  return refusal;
}

async function move(dispatch: Dispatch, order: OrderWanted): Promise<Refused | undefined> {
  const { store, orderType, time, address = {} } = order;
  const storeId = getStoreId(store) ?? '';
  const postBody = {
    storeID: storeId,
    service: orderType,
    deliveryAddress: address,
    requestedDateTime: getBasketRequestedDateTime(time === ASAP, time === ASAP ? 0 : time, order),
  };
  dispatch(removeAllPromosAction());
  const moved = await answerTo<Objection, Objection>(
    dispatch,
    updateStoreWithDisposition({ ...ofBasket(), postBody }),
  );
  const reply = moved.response ?? undefined;
  if (!moved.ok || storeClosedErrorCode.includes(reply?.errorCode ?? '')) return refused(reply);

  // After an error about some lines, the basket may have moved all the same: reading it tells.
  if (isAboutItems(reply)) {
    await answerTo(dispatch, basketDetailsAction(ofBasket()));
    if (!isBasketAt(heldBasket(), { storeId, orderType })) {
      return { ...refused(reply), message: missingItemsOf(reply).errMessage };
    }
  }
  const { orderReadyDateTimeUpdate: sendsTimeApart } = currentState().tenantReducer;
  const refusal = sendsTimeApart ? await sendTime(dispatch, time) : undefined;
  saveStoreSchedule(dispatch, order, reply);
  return refusal;
}

const steps = { create, move, retime };

async function carryOut(dispatch: Dispatch, wanted: OrderWanted): Promise<Confirmed | Refused> {
  const { store, orderType, places: [place] = [] } = wanted;
  const address =
    orderType === 'delivery'
      ? (wanted.address ?? addressForBasket(place?.deliveryAddress, chosenPoint(place)))
      : undefined;
  const destination = { storeId: getStoreId(store) ?? '', orderType, address };
  const step =
    wanted.isTableOrder || wanted.clearsCart
      ? 'create'
      : basketStep(heldBasket(), destination, currentState().tenantReducer);
  if (!step) return isBasketAt(heldBasket(), destination) ? { ok: true, step } : refused();
  return (await steps[step](dispatch, { ...wanted, address })) ?? { ok: true, step };
}

type Result = Confirmed | Refused;

let lastTurn: Promise<unknown> = Promise.resolve();
let overtakeLast: () => void = () => undefined;
let newest: Result | undefined;

/**
 * There is one basket: orders are confirmed one after the other, and the last press wins. The order
 * before it is answered `isOvertaken` at once, and dropped if its turn has not come yet.
 */
function inTurn(work: () => Promise<Result>): Promise<Result> {
  overtakeLast();
  let isOvertaken = false;
  return new Promise((resolve, reject) => {
    const overtaken = () => {
      isOvertaken = true;
      resolve({ ok: false, isOvertaken });
    };
    overtakeLast = overtaken;
    const begin = async () => {
      const result = await work();
      if (result.ok) newest = result;
      resolve(result);
    };
    const turn = lastTurn.then(() => (isOvertaken ? undefined : begin()));
    lastTurn = turn.catch(reject);
  });
}

/**
 * Runs other work that makes a basket or updates the order context. It waits for the orders that are
 * being confirmed, and the next one waits for it, so neither overwrites the other.
 */
export function betweenOrders<Outcome>(work: () => Promise<Outcome>): Promise<Outcome> {
  const turn = lastTurn.then(work);
  lastTurn = turn.catch(() => undefined);
  return turn;
}

/** Whether the customer has confirmed nothing since. */
export const isNewestOrder = (confirmed: Confirmed): boolean => confirmed === newest;

/**
 * The one step from a choice to an order: creates, moves or re-times the basket, and only then writes
 * the order context. It does not navigate; `goOnToMenu` does. Callers claim it with `useAttempt`.
 */
export const confirmOrder = (dispatch: Dispatch, wanted: OrderWanted): Promise<Result> =>
  inTurn(() => carryOut(dispatch, wanted));

/** Gives the order in hand another time, and keeps its basket even while that is empty. */
export const retimeOrder = (dispatch: Dispatch, time: TimeChoice): Promise<Result> =>
  inTurn(async () => {
    const { store, disposition, geolocationResult } = selectOrderContext(currentState());
    const order = { store, orderType: disposition, time, places: geolocationResult };
    if (!heldBasket()?.id) return carryOut(dispatch, order);
    return (await retime(dispatch, order)) ?? { ok: true, step: 'retime' };
  });
