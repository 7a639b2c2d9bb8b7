/*
 * Builds the analytics events of the product page: viewing a product, choosing a size and adding
 * to the cart. entryOf makes the common description of the item, sharedParameters turns it into
 * the fields that the select and add events share, and each event adds its own. Basket, tenant and
 * login data are read from the store at the moment of the call, so the time at which a function is
 * called affects what it reports.
 */
import { EventType, getItemVariant, logEvent, ProductActionType } from '@/analytics';
import {
  CART_PAGE,
  LOC_GUEST,
  LOC_MEMBER,
  NA,
  PRODUCT_CUSTOMIZED,
  UPSIZE_SELECTED,
  UPSIZE_SELECTED_AND_CUSTOMIZED,
} from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { selectFlatMenu } from '@/features/menu';
import {
  selectBasket,
  selectDisposition,
  selectIsLoggedIn,
  selectStoreId,
} from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { captalizeParams } from '@/utils/ordering/dispositions';
import { currencyFormatWithoutSymbol } from '@/utils/ordering/prices';

import { addonAddToCartAnalytics } from '../quickAdd/events';
import { isSameSelection } from '../rules/selection';
import type { PDPParams } from './params';
import type { Product } from './useProduct';

/**
 * Without a source the product counts as its own, so its name is sent in both fields.
 */
export const analyticsUpsizeItem = (productName: string, size: string, from?: string) =>
  logEvent('upsizeSelected', {
    '%upsizeProduct%': productName,
    '%size%': size,
    '%upsizeSelectedFrom%': from ?? productName,
    '%eventType%': EventType.Other,
  });

/**
 * Reads the tenant's conversion factor on each call, so the result follows the current tenant.
 */
export const inMajorUnits = (amount: number): number =>
  currencyFormatWithoutSymbol(amount, currentState().tenantReducer.currencyConversionFactor);

/**
 * A recommended item is marked in its category, and its list is named after the place that
 * recommended it. With the category 'Burgers' and a recommendation on the product page this gives
 * 'Burgers, upsell' and 'PDP- Upsell'. An item that was not recommended has its own name as the
 * list name.
 */
function entryOf({ item, itemId, quantity }: Product, params: PDPParams, category = '') {
  const { isFromRecommendation, isFromPdp, screenNames = '' } = params;
  const name = item?.name ?? '';
  const recommendedIn = isFromPdp ? 'PDP- Upsell' : screenNames;
  return {
    item_id: itemId,
    item_name: name,
    item_category: isFromRecommendation ? `${category}, upsell` : category,
    item_list_name: isFromRecommendation ? recommendedIn : name,
    quantity,
  };
}

/**
 * The value is passed separately because its meaning differs: the price of the product when it is
 * viewed, the unit price times the quantity when it is added.
 */
const sharedParameters = (entry: ReturnType<typeof entryOf>, value: number) => ({
  '%currency%': currentState().tenantReducer.currencyShortName,
  '%value%': value,
  '%disposition%': captalizeParams(selectDisposition(currentState())),
  '%item_id%': entry.item_id,
  '%item_name%': entry.item_name,
  '%item_category%': entry.item_category,
  '%quantity%': entry.quantity,
});

/**
 * One view sends two events with the same entry. The category comes from the navigation parameters
 * here, while addToCartAnalytics takes it from the item.
 */
export function analyticsSelectedItem(product: Product, params: PDPParams): void {
  const entry = entryOf(product, params, params.categoryName);
  const price = inMajorUnits(product.price);
  logEvent('logSelectItem', {
    ...sharedParameters(entry, price),
    '%items%': [entry],
    '%item_list_name%': entry.item_list_name,
    '%product_action_type%': ProductActionType.ViewDetail,
  });
  logEvent('viewItem', {
    '%items%': [
      {
        ...entry,
        item_list_id: entry.item_category,
        index: 1,
        currency: currentState().tenantReducer.currencyShortName,
        price,
        item_variant: getItemVariant(product.item?.modgrps),
      },
    ],
  });
}

/** A line was edited into a meal’s larger size. */
const setUpsizeSelectedFlag = ({ itemId, product, item }: Product, params: PDPParams): boolean =>
  itemId !== params.itemId && itemId === product?.items[1]?.id && Boolean(item?.customizable);

/**
 * Tells what an edit from the cart changed; other screens get NA. A larger size with the default
 * options gives UPSIZE_SELECTED, and with changed options UPSIZE_SELECTED_AND_CUSTOMIZED. A line
 * that was opened in the larger size already has that id in params.itemId, so it does not count as
 * an upsize.
 */
function setItemVariantValue(product: Product, params: PDPParams): string {
  if (params.screenNames !== 'cart') return NA;
  const isCustomized = !isSameSelection(product.selection, product.defaults);
  if (!setUpsizeSelectedFlag(product, params)) return isCustomized ? PRODUCT_CUSTOMIZED : NA;
  return isCustomized ? UPSIZE_SELECTED_AND_CUSTOMIZED : UPSIZE_SELECTED;
}

function couponOf({ promotion }: Product): string {
  const lines = selectBasket(currentState())?.discountLines ?? [];
  // Several discounts are reported by title. A line without one contributes an empty array, which
  // flatMap drops: the titles A, none and B give 'A, B'.
  if (lines.length > 1) {
    return lines.flatMap(({ title }) => title?.[0]?.value || []).join(', ');
  }
  // With one discount or none, a product from the promotions reports that promotion's code, not
  // the code in the basket.
  return (promotion.isFromPromos ? promotion.discountCode : lines[0]?.promoCode) ?? '';
}

export function addToCartAnalytics(product: Product, params: PDPParams): void {
  const state = currentState();
  const { item, unitPrice, quantity } = product;
  const { screenNames, itemIndex: index = 0 } = params;
  const cartData = selectBasket(state);
  const currency = state.tenantReducer.currencyShortName;
  const entry = entryOf(product, params, item?.categoryName);
  const deal = {
    coupon: couponOf(product),
    discount: String((cartData?.discountTotal ?? 0) / 100),
  };
  // The common part of two item records in the event below. It is spread first there, so fields
  // written after it win.
  const full = { ...entry, ...deal, index, item_variant: getItemVariant(item?.modgrps) };

  // The item appears in three shapes. In the fullstory record the list name is replaced by the
  // category, and the list id by the category's id. The index goes out as a number in the item
  // records but as a text among the custom attributes.
  logEvent('logAddToCart', {
    ...sharedParameters(entry, inMajorUnits(unitPrice * quantity)),
    '%couponCode%': deal.coupon,
    '%product_action_type%': ProductActionType.AddToCart,
    '%items%': [
      {
        ...full,
        userType: selectIsLoggedIn(state) ? LOC_MEMBER : LOC_GUEST,
        disposition: cartData?.service,
        storeId: selectStoreId(state),
        item_list_id: entry.item_category,
        timestamp: cartData?.createdOn,
      },
    ],
    '%custom_attributes%': {
      ...deal,
      item_list_name: screenNames === 'cart' ? CART_PAGE : entry.item_list_name,
      currency,
      index: String(index),
      item_variant: setItemVariantValue(product, params),
    },
    '%fullstoryItems%': {
      ...full,
      item_list_name: entry.item_category,
      item_list_id: item?.categoryId,
      currency,
      price: inMajorUnits(unitPrice),
    },
  });

  // An add from the upsell list sends a second event. The screen name is compared with the
  // translated title, not with a key, so whoever opens the page has to pass the title in the
  // current language.
  if (item && screenNames === translate('upSellTitle')) {
    const { addonItems, isFromPdp, selectedItem } = params;
    const itemMap = selectFlatMenu(state).itemMapById;
    const place = isFromPdp ? 'pdp' : 'cart';
    addonAddToCartAnalytics(item, itemMap, { cartData }, addonItems, 'upsell', place, selectedItem);
  }
}
