/*
 * Holds the state and the actions of the options screen for one product. The product's details,
 * the edited line and any promotion price feed useSelection, which yields the selection and its
 * unit price. Presses on options go through checkBoxClicked, and onConfirmSelection checks the
 * result and then either replaces a basket line or adds a new one. Both ways send the same line,
 * report to analytics and leave the screen only if isWanted still says so.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent, ProductActionType } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import { NA } from '@/config/appConstants';
import { useGetRecommendedProductsUseCase } from '@/domain';
import { selectMenuItem } from '@/features/menu';
import type { BasketItem } from '@/records/basket';
import type { MenuItem } from '@/records/menu';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import { cartItemsListName } from '@/store/appState';
import { selectBasket } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { getLineItemId } from '@/utils/ordering/basketLines';

import { shownBeforeAdding } from '../adding/priceCheck';
import { couponField, hasExpired, replaceLine, tellIfSoldOut } from '../adding/steps';
import { useAddDialogs } from '../adding/useAddDialogs';
import { inMajorUnits } from '../page/events';
import { useItemDetails } from '../parts/useItemDetails';
import type { useLimitToast } from '../parts/useLimitToast';
import { useSelection } from '../parts/useSelection';
import { addLines } from '../quickAdd/addLines';
import { compareQuantityForAnalyticEvent } from '../quickAdd/events';
import type { Origin } from '../quickAdd/openOptions';
import { quantityAfterPress } from '../rules/choices';
import {
  hasWrongCount,
  soldOutChoices,
  validateItemExclusionAndDisableAdd,
} from '../rules/exclusions';
import { shownPriceOf } from '../rules/prices';
import {
  promotionLimits,
  promotionOf,
  type PromotionParams,
  startPriceOf,
  withinLimits,
} from '../rules/promotion';
import { flatPayloadOf, sectionsOf } from '../rules/sections';
import type { Group, Option } from '../rules/selection';

/** What the options screen is opened with. Callers name the item in one of four ways. */
export interface OptionsParams extends PromotionParams, Pick<Origin, 'onGoBack'> {
  itemSelectedId?: string;
  itemId?: string;
  id?: string;
  /** Of the line that is edited. */
  item?: Partial<BasketItem>;
  edit?: boolean;
  basketLineItemId?: string;
  /**
   * The count to start from; in an edit, the one the line had before.
   */
  quantity?: number;
  /** The route that the customer comes from. */
  screenName?: string;
  itemCategory?: string;
}

type Toasts = Pick<
  ReturnType<typeof useLimitToast>,
  'optionIsOut' | 'setLimitToast' | 'askForChoice'
>;

/** The options screen's product, as chosen, and the press that sends it. */
export function useOptions(params: OptionsParams, toasts: Toasts) {
  const { optionIsOut, setLimitToast, askForChoice } = toasts;
  const { edit = false, basketLineItemId = '', screenName = '', discountCode = '' } = params;
  // The first id that is given wins, in this order, and the edited item's own id comes last.
  const itemId = params.itemSelectedId || params.itemId || params.id || params.item?.id || '';
  const dispatch = useDispatch();
  const { currencyShortName, maxItemCountPerLineItem } = useTenant();
  const { details, ...loading } = useItemDetails(itemId, true);
  const onMenu = useSelector((state: RootState) => selectMenuItem(state, itemId));
  // State keeps the lines from the first render. Adding changes the basket while this screen is
  // still up, and with live lines the new items would count twice, once in lineItemQuantity and
  // once in quantity.
  const [lines] = useState(useSelector(selectBasket)?.foodLines);
  // The line found in the basket goes before the item handed over in the params. For a new product
  // neither may be there, and the selection then starts without earlier choices.
  const inLine = (lines?.find(({ id }) => id === basketLineItemId)?.item ?? params.item)?.modGrps;
  const coupons = useSelector((state: RootState) => state.cartReducer.applicableCoupons);
  const price = shownPriceOf(details);
  const startPrice = startPriceOf(price, promotionOf(itemId, params, coupons));
  const { selection, exclusions, ranOut, change, unitPrice } = useSelection(
    details,
    inLine,
    startPrice,
  );

  const limits = promotionLimits(params.productsData, itemId);
  const { quantity: before = 1 } = params;
  // Only a new line is brought within the promotion's limits at the start; an edit opens with the
  // quantity it was given.
  const [quantity, setQuantity] = useState(edit ? before : withinLimits(before, limits));
  const { lineItemQuantity } = getLineItemId(lines, itemId);
  // A maximum of 0 or none becomes Infinity, so nothing is capped. An edit is exempt, since its
  // own items are already among those counted.
  const isAtLimit = !edit && lineItemQuantity >= (maxItemCountPerLineItem || Infinity);

  const offersAddOns = useTenantValue('componentOptions.plp.isAddonsAndUpsellEnabled', false);
  // Hooks must run on every render, so the condition sits in the argument and not around the call.
  const addOns = useGetRecommendedProductsUseCase(offersAddOns && !edit ? itemId : '', 'addons');
  const { run, isRunning } = useAttempt();
  const { dialogs, mayChangeBasket, redeemOrTell, acceptsPrice } = useAddDialogs();
  const [wasSoldOut, setSoldOut] = useState(false);
  // Set once the basket has taken the line and never set back, so the button stays off while the
  // screen is left and a second press cannot add the line again.
  const [isDone, setDone] = useState(false);

  const category = onMenu?.categoryName ?? NA;
  const isFromFavourites = screenName === popUpNavigation.ModelFavouriteMenu;

  // Takes the count as an argument because addRemoveItem calls it right after setQuantity, when
  // quantity still holds the old number.
  function analyticsOnAddQuantity(count: number) {
    const listName = isFromFavourites ? 'Favourite Menu' : category;
    const named = { item_id: itemId, item_name: details?.name };
    dispatch(cartItemsListName(listName));
    logEvent('logAddToCart', {
      '%currency%': currencyShortName,
      '%value%': inMajorUnits(unitPrice),
      '%item_id%': itemId,
      '%item_name%': details?.name,
      '%quantity%': count,
      '%product_action_type%': ProductActionType.AddToCart,
      '%items%': [{ ...named, item_list_name: listName, quantity: count, item_category: category }],
    });
  }

  // An undefined quantity means that the press may change nothing. On a chosen option it then ends
  // silently; on another one the customer is told the group's max.
  function checkBoxClicked(group: Group, option: Option) {
    const next = quantityAfterPress(group, option, exclusions);
    if (next !== undefined) change({ groupKey: group.key, optionId: option.id, quantity: next });
    else if (option.quantity > 0) return;
    else setLimitToast(group.max);
    const pressed = {
      '%upsizeProduct%': option.name,
      '%size%': option.size,
      '%upsizeSelectedFrom%': 'PLP',
    };
    logEvent('upsizeSelected', { ...pressed, '%eventType%': EventType.Other });
    logEvent('upsizeSelected', pressed);
  }

  const telling = { optionIsOut, dishIsOut: () => setSoldOut(true) };
  // Built anew on each render from the present selection and quantity, and shared by update and
  // add.
  const line = {
    Id: itemId,
    quantity,
    modGrps: flatPayloadOf(selection),
    isProductPromo: params.isFromPromos ?? false,
    ...couponField(discountCode),
  };

  // If replacing fails and the cause is not a sold-out item that tellIfSoldOut can report, the
  // customer is taken to the basket.
  async function update(isWanted: () => boolean) {
    const updated = await replaceLine(basketLineItemId, line);
    if (!updated.ok) {
      const isTold = await tellIfSoldOut(updated.response, selection, telling);
      if (!isTold && isWanted()) navigation.navigate(tabNavigation.Cart);
      return;
    }
    setDone(true);
    dispatch(cartItemsListName(isFromFavourites ? translate('favouriteMenuScreenName') : category));
    // unitPrice counts hundredths: 450 with quantity 2 gives 9.
    const value = (unitPrice * quantity) / 100;
    compareQuantityForAnalyticEvent(
      quantity,
      before,
      currencyShortName,
      details ?? {},
      category,
      value,
    );
    if (!isWanted()) return;
    // From the order tab it goes back, from another named screen to the order tab, and with no
    // name to the basket.
    if (screenName === tabNavigation.Order) navigation.navigateBack();
    else navigation.navigate(screenName ? tabNavigation.Order : tabNavigation.Cart);
  }

  // The order matters: the line is added first, then the price is put to the customer, and only
  // after that are the coupon redeemed and the event logged. If the price is not accepted, the
  // details are loaded again and isDone stays false, so the button can be used once more.
  async function add(isWanted: () => boolean) {
    // Puts back the difference that the promotion made to the start price. With a price of 500, a
    // start price of 400 and a unit price of 450, the price compared is 550.
    const shown = shownBeforeAdding(itemId, unitPrice + price - startPrice);
    const added = await addLines([{ ...line, categoryId: onMenu?.categoryId }]);
    if (!added.ok) return void (await tellIfSoldOut(added.response, selection, telling));
    if (!(await acceptsPrice(shown))) return loading.retry();
    setDone(true);
    if (discountCode) await redeemOrTell(discountCode);
    analyticsOnAddQuantity(quantity);
    if (!isWanted()) return;
    const result = {
      showIndulgentAddOns: true,
      itemSelectedId: params.itemSelectedId ?? '',
      itemCategory: params.itemCategory ?? '',
      recommendedAddonsProductsData: (addOns.data?.recommendedItems ?? []) as MenuItem[],
    };
    // A named screen other than the order tab gets the result as route params; otherwise it goes
    // through onGoBack before navigating back.
    if (screenName && screenName !== tabNavigation.Order)
      return navigation.navigate(screenName as RouteName, result);
    params.onGoBack?.(result);
    navigation.navigateBack();
  }

  // At the limit the quantity shows as 0 and isOff is true. totalCount takes off the starting
  // quantity so that an edited line is not counted twice: with 3 in the basket and an edit from 2
  // to 4, it is 3 + 4 - 2 = 5.
  return {
    ...loading,
    details,
    selection,
    exclusions,
    ranOut,
    unitPrice,
    limits,
    quantity: isAtLimit ? 0 : quantity,
    totalCount: lineItemQuantity + quantity - (params.quantity ?? 0),
    isIncomplete: validateItemExclusionAndDisableAdd(exclusions, selection),
    isOff: isAtLimit || isRunning || isDone || !details,
    wasSoldOut,
    hideSoldOut: () => setSoldOut(false),
    dialogs,
    checkBoxClicked,
    addRemoveItem: (count: number) => {
      setQuantity(count);
      analyticsOnAddQuantity(count);
    },
    // The checks run from the product to the basket and stop at the first that fails, so the
    // customer gets one message at a time. mayChangeBasket comes last and is asked only for a
    // selection that is complete and in stock.
    onConfirmSelection: () =>
      run(async (isWanted) => {
        if (!details || hasExpired(details)) return;
        const section = sectionsOf(selection).find(hasWrongCount);
        if (section) return askForChoice(section, true);
        const [soldOut] = soldOutChoices(exclusions, selection);
        if (soldOut) return optionIsOut(soldOut.name);
        if (await mayChangeBasket()) await (edit ? update : add)(isWanted);
      }),
  };
}
