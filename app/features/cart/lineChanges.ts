/*
 * Carries out what the cart's line controls ask for. A change goes out as a request first, and
 * analytics, dispatches and stored values follow once it has succeeded; a failed first request
 * ends the action with undefined. After a request the basket is read anew through heldBasket(), so
 * the later steps see what the request left. The removals of food end in tidyEmptyBasket, which
 * acts once no food is left. An answer is a plain text, an object with a warning, or undefined.
 */
import { EventType, logEvent } from '@/analytics';
import { asyncStorageKeys, VYN_DONATION_ITEM } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import {
  getPayload,
  isApplied,
  removeEmployeePromoCodeAction,
  removePromoCodeAction,
  selectCart,
  selectShownLines,
  setShowAddLumenModal,
} from '@/features/basket';
import { fetchItemDetailsAction, menuPayloadOf, selectMenuItem } from '@/features/menu';
import type { BasketLine } from '@/records/basket';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { persistanceStorage } from '@/store/handle';
import { saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import {
  fireAnalyticsForCartItem,
  getItemIndex,
  removeAllAnalytics,
  removeItemAnalytics,
} from './analytics';
import * as requests from './requests';
import { broughtBy, promotionOf } from './rules/lines';

/* What the controls of the lines do. Each answers with what the customer is then told, if anything. */

const { dispatch, heldBasket } = requests;

export async function stepQuantity({ id }: BasketLine, by: 1 | -1) {
  // A press counts on from the one before it, which the basket may not hold yet.
  const line = selectShownLines(currentState()).find((shown) => shown.id === id);
  // A line that is gone, or whose quantity is 0, ends the press before a request is made.
  if (!line?.quantity) return undefined;
  // Stepping down stops at 1: from 1, max(1, 0) is 1 again. Taking the line out is left to
  // removeFoodLine.
  const quantity = Math.max(1, line.quantity + by);
  if (!(await requests.setQuantity(line, quantity)).ok) return undefined;
  // `line` still holds the quantity from before the step, so the new one is passed along
  // separately when it falls.
  if (by === 1) fireAnalyticsForCartItem(line);
  else removeItemAnalytics(line, heldBasket(), quantity);

  // Without a deal or a maximum this is undefined, which equals no quantity. With a maximum of 3,
  // the step from 2 to 3 gives the warning, and it takes the place of the usual text.
  const most = dealOf(line)?.max;
  if (by === 1 && quantity === most) return { warning: translate('maxOrderPromo') };
  const saysSo = tenantOption('componentOptions.app.cart.showToastOnUpdateQuantity', false);
  return saysSo ? translate('cartEditLineItemConfirmationtext') : undefined;
}

/** After the last line has gone: the next order starts without the donation, and asks for one anew. */
async function tidyEmptyBasket(): Promise<void> {
  // Missing food lines count as an empty basket too. The discount lines are taken here once, so
  // the loop below runs over this list while its requests change the basket.
  const { foodLines, discountLines = [] } = heldBasket();
  if (foodLines?.length) return;
  dispatch(setShowAddLumenModal(false));
  // Neither of the two storage calls is waited for, so the customer's message is not held up by
  // the device.
  void persistanceStorage?.removeItem(VYN_DONATION_ITEM);
  void saveDataToAsync(asyncStorageKeys.UTENSIL_SWITCH, true);
  if (!tenantOption('componentOptions.app.cart.removeInvalidatedCoupons', false)) return;
  for (const line of discountLines)
    if (!isApplied(line)) await requests.removeCode(line.couponCode);
}

export async function removeFoodLine(line: BasketLine) {
  if (!(await requests.removeLine(line)).ok) return undefined;
  // Read before tidying, because the requests made there can change what heldBasket() returns.
  const { removedAddOnItems } = heldBasket();
  removeItemAnalytics(line, heldBasket());
  if (!tenantOption('componentOptions.cartPage.addVynFoodDonation', false))
    dispatch(setShowAddLumenModal(false));
  await tidyEmptyBasket();
  // A line with a parentId belongs to another line, so its own removal gets the plain text and not
  // the warning.
  const tookAddOns = Boolean(removedAddOnItems?.length) && !line.item.parentId;
  return tookAddOns && tenantOption('componentOptions.cartPage.showAddonRemovedToast', false)
    ? { warning: translate('addonRemoved') }
    : translate('cartRemoveLineItemConfirmationtext');
}

export async function removeFoodLines(lines: BasketLine[]): Promise<string | undefined> {
  if (lines.length === 0 || !(await requests.removeLines(lines)).ok) return undefined;
  await tidyEmptyBasket();
  return translate('cartRemoveLineItemConfirmationtext');
}

export async function emptyBasket(): Promise<string | undefined> {
  // Kept from before the request, since the analytics need the lines that it takes away.
  const before = heldBasket();
  if (!(await requests.removeAllLines()).ok) return undefined;
  dispatch(removePromoCodeAction());
  removeAllAnalytics(before);
  await tidyEmptyBasket();
  return translate('cartRemoveLineItemConfirmationtext');
}

/**
 * Looks in the basket as it is at the moment of the call, so the same line can have a deal before
 * a request and none after it.
 */
const dealOf = ({ item }: BasketLine) =>
  promotionOf(heldBasket().discountLines, item.id, item.couponCode);

/** The coupon that brought a line: it is taken off before the line is removed. */
export function couponOfLine(line: BasketLine): string | undefined {
  const { isProductPromo, couponCode } = line.item;
  const promotion = isProductPromo ? dealOf(line) : undefined;
  return (
    promotion && ((tenantOption('includeCouponCode', false) && couponCode) || promotion.couponCode)
  );
}

/** Leaves so many of a line, at their own price. */
const keepAsOwn = (line: BasketLine, quantity: number) =>
  requests.replaceLine(line, {
    Id: line.item.id,
    isProductPromo: false,
    modGrps: getPayload(line.item.modGrps, true),
    quantity,
  });

/** Takes a coupon off, and what it brought. A line that still gets a discount stays. */
export async function removeCouponPromo(code: string, chosen?: BasketLine) {
  // A function and not a value, because the discount is looked up twice: before the code is
  // removed and after it.
  const discountOf = () =>
    heldBasket().discountLines?.find(({ couponCode }) => couponCode === code);
  const before = discountOf();
  if (!(await requests.removeCode(code)).ok) return undefined;
  // The code is compared with the one held in the cart's state to tell which of the two kinds of
  // promo code has to be cleared there.
  const isHeldCode = selectCart(currentState()).discountCode === code;
  dispatch(isHeldCode ? removePromoCodeAction() : removeEmployeePromoCodeAction());
  if (chosen) return removeFoodLine(chosen);

  // The discount can outlast the removal. What it then says about its items goes first, and the
  // earlier record fills in when it says nothing.
  const after = discountOf();
  const itemPromo = after?.itemPromo ?? before?.itemPromo;
  const brought = broughtBy({ couponCode: code, itemPromo }, heldBasket());
  if (!brought) return translate('cartOfferRemoved');
  const { line, quantity } = brought;
  // With 3 of a dish, of which the coupon brought 1, rest is 2. If the coupon brought all 3, rest
  // is 0 and the whole line goes, with the answer of removeFoodLine.
  const rest = line.quantity - quantity;
  if (after?.amount) {
    // A discount that still has an amount keeps the full quantity, but the line is replaced by one
    // at its own price. That is done if the menu still has the dish.
    if (selectMenuItem(currentState(), line.item.id)) await keepAsOwn(line, line.quantity);
  } else if (rest === 0) return removeFoodLine(line);
  else await (dealOf(line) ? requests.setQuantity(line, rest) : keepAsOwn(line, rest));
  return translate('cartOfferRemoved');
}

/**
 * A line without a deal gives an empty product list, so both pages can be opened with the same set
 * of parameters.
 */
function promotionParams(line: BasketLine) {
  const { applicableCoupons } = selectCart(currentState());
  const { couponCode = '', products = [] } = dealOf(line) ?? {};
  return {
    productsData: { items: products },
    itemPromoData: applicableCoupons.find(({ code }) => code === couponCode)?.itemDetails ?? [],
    discountCode: couponCode,
  };
}

export function goToPDP(line: BasketLine, isFromPromos: boolean): void {
  const { id, item, quantity, unitPrice } = line;
  // Here basketLineItemId carries the id of the basket, and lineItemId that of the line. The
  // customisation page gets the line's id as basketLineItemId, so the two sets of parameters can't
  // be swapped.
  navigation.navigate(stackNavigation.PDP, {
    ...promotionParams(line),
    modiGroupData: item.modGrps,
    edit: true,
    screenNames: tabNavigation.Cart,
    cartData: heldBasket(),
    basketLineItemId: heldBasket().id,
    lineItemId: id,
    itemQuantity: quantity,
    isEdited: item.custom,
    totalPrice: unitPrice,
    isFromPromos,
    itemId: item.id,
    catalog: menuPayloadOf(currentState()).catalogName,
    itemIndex: getItemIndex(item),
  });
  logEvent('editCartItem', { '%eventType%': EventType.Other });
}

export async function navigateToMiniCustomizationPage(line: BasketLine, isWanted: () => boolean) {
  const { id, item, quantity } = line;
  logEvent('editCartItem', {});
  const details = await answerTo(
    dispatch,
    fetchItemDetailsAction({ ...menuPayloadOf(currentState()), itemId: item.id }),
  );
  // isWanted is asked after the wait, as the customer may have moved on while the details were
  // loading.
  if (!details.ok || !isWanted()) return undefined;
  const { productsData, discountCode } = promotionParams(line);
  navigation.navigate(stackNavigation.ProductCustomization, {
    itemId: item.id,
    item,
    edit: true,
    basketLineItemId: id,
    quantity,
    isFromPromos: item.isProductPromo,
    screenName: tabNavigation.Cart,
    productsData,
    discountCode,
  });
  return undefined;
}
