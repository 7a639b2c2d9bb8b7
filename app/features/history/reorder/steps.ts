import type { Dispatch } from 'redux';

import {
  AnalyticsProviders,
  EventType,
  getItemVariant,
  logAddToCart,
  logEvent,
  ProductActionType,
} from '@/analytics';
import { sharedConstants } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { updateDeliveryAddressForReorder } from '@/features/addresses';
import {
  addItemToCartAction,
  resetCartReducer,
  setLeftOut,
  validateBasketAction,
} from '@/features/basket';
import { loadCurrentMenu } from '@/features/menu';
import {
  betweenOrders,
  type Confirmed,
  confirmOrder,
  isNewestOrder,
  logOrderStart,
  noteAddress,
  type OrderWanted,
} from '@/features/orderType';
import { updateOrderContext } from '@/features/stores';
import type { Basket } from '@/records/basket';
import { answerTo } from '@/store/answerTo';
import { setUserParams } from '@/store/appState';
import { selectBasket, selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { reorderStoreDisposition, setReorder } from '../actions';
import { getErrorMsgData, type judgeLines } from '../rules/reorder';
import { originOf, type ReorderParams } from './start';

/** The basket of a reorder, and the confirmation that made it. */
export interface Made {
  basketId: string;
  confirmed: Confirmed;
}

/**
 * Makes a basket where the reorder is wanted, in place of the cart, and puts the lines into it, each
 * step after the one before. The order context follows as soon as the basket stands.
 */
export async function fillBasket(
  dispatch: Dispatch,
  wanted: OrderWanted,
  { cartItems, missing }: ReturnType<typeof judgeLines>,
): Promise<{ made?: Made; isFilled: boolean; errorCode?: string }> {
  const confirmed = await confirmOrder(dispatch, { ...wanted, clearsCart: true });
  if (!confirmed.ok) return { isFilled: false, errorCode: confirmed.errorCode };

  const [place] = wanted.places ?? [];
  if (wanted.orderType === 'delivery' && place?.deliveryAddress) {
    dispatch(updateDeliveryAddressForReorder({ deliveryAddress: place.deliveryAddress }));
  }
  const state = currentState();
  const basketId = selectBasket(state)?.id ?? '';
  const payload = {
    tenantId: state.tenantReducer.tenantId,
    params: { basketId },
    isFromReorder: true,
  };
  const added = await answerTo(dispatch, addItemToCartAction(payload, cartItems));
  if (added.ok) dispatch(setLeftOut({ basketId, names: missing }));
  // Cart and checkout use the store's menu, but also work without it.
  if (added.ok) await loadCurrentMenu();
  return { made: { basketId, confirmed }, isFilled: added.ok };
}

/**
 * Drops the basket that a reorder has made, and gives back the order context from before it, unless the
 * customer has confirmed another order since: that may have taken over the basket.
 */
export const takeBack = (dispatch: Dispatch, made: Made, before: RootState) =>
  betweenOrders(async () => giveBack(dispatch, made, before));

function giveBack(dispatch: Dispatch, { basketId, confirmed }: Made, before: RootState): void {
  const held = selectBasket(currentState())?.id;
  if ((held && held !== basketId) || !isNewestOrder(confirmed)) return;
  const { storesReducer: order } = before;
  dispatch(resetCartReducer());
  const { tableNumber, storePlaceIdData: storePlace } = order;
  dispatch(updateOrderContext(order, { tableNumber, storePlace }));
  noteAddress({ orderType: order.disposition, places: order.geolocationResult });
  dispatch(
    setUserParams({
      localized: selectIsLocalized(before),
      loggedIn: selectIsLoggedIn(currentState()),
    }),
  );
}

/** After this, choosing a store no longer leads back to the reorder. */
export function endReorder(dispatch: Dispatch): void {
  dispatch(setReorder({ reorder: false }));
  dispatch(reorderStoreDisposition({}));
}

/** Gives the basket if the store accepts it as it is, otherwise the reason why not. */
export async function validateBasket(dispatch: Dispatch): Promise<Basket | string> {
  const state = currentState();
  const data = { id: selectBasket(state)?.id ?? '' };
  const { ok, response } = await answerTo<Basket, Partial<Basket>>(
    dispatch,
    validateBasketAction({ tenantId: state.tenantReducer.tenantId, data }),
  );
  const result = response?.validationResult;
  if (ok && result?.overAll.status) return response;
  return (
    (result && !result.overAll.status && getErrorMsgData(result)) || translate('somethingWentWrong')
  );
}

/** One event for each line. Session recordings get none: the event about the whole basket has all lines. */
export function logAddToCartAnalytics({ buttonFlow }: ReorderParams): void {
  const state = currentState();
  const { foodLines = [], discountLines, discountTotal = 0 } = selectBasket(state) ?? {};
  const currency = state.tenantReducer.currencyShortName || 'NA';
  const factor = state.tenantReducer.currencyConversionFactor || 1;
  for (const { item, unitPrice, quantity } of foodLines) {
    logEvent(
      'logAddToCart',
      {
        '%value%': unitPrice / factor,
        '%item_name%': item.name,
        '%item_id%': item.id,
        '%currency%': currency,
        '%quantity%': quantity,
        '%item_category%': state.menuReducer.flatResponse?.itemMapById?.[item.id]?.categoryName,
        '%product_action_type%': ProductActionType.AddToCart,
        '%custom_attributes%': {
          item_list_name: originOf(buttonFlow).listName,
          coupon: discountLines?.[0]?.couponCode || 'NA',
          currency,
          discount: String(discountTotal / factor),
          item_variant: getItemVariant(item.modGrps),
        },
      },
      { excludeProviders: [AnalyticsProviders.FullStory] },
    );
  }
}

/** Reports that the customer goes on with the new basket. */
export function reorderAddToCartAnalytics(
  { store, orderType }: OrderWanted,
  { buttonFlow, orderName }: ReorderParams,
  before: RootState,
): void {
  const state = currentState();
  const { currencyShortName, currencyConversionFactor, componentOptions } = state.tenantReducer;
  logOrderStart(store, orderType, before, false, 'auto');
  logAddToCart({
    eventName: 'logAddToCart',
    itemListName: sharedConstants.orderItAgain,
    data: {
      cartData: selectBasket(state),
      currencyShortName,
      currencyConversionFactor,
      fullStoryListName: originOf(buttonFlow).listName,
    },
  });
  if (
    buttonFlow?.trim() === sharedConstants.homepage &&
    !componentOptions.app.quickReorder.createBasketOnLoad
  ) {
    logEvent('reorder', { '%orderName%': orderName, '%eventType%': EventType.UserPreference });
  }
}
