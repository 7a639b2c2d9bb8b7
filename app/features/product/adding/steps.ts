import { addCartErrorCode } from '@/config/sharedConstants/errorCodes';
import { isEmployeeCoupon } from '@/domain/coupons/properties';
import { currentState } from '@/domain/selectors';
import {
  addEmployeePromoCodeAction,
  addPromoCodeAction,
  applyCoupon,
  getPayload,
  isApplied,
  selectCart,
  updateLineitemAction,
} from '@/features/basket';
import { loadCurrentMenu, selectExclusions, selectLack, selectMenuItem } from '@/features/menu';
import type { Basket, BasketLine, BasketRefusal, LineRequest } from '@/records/basket';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';

import { checkAndShowProductExpiredModal } from '../quickAdd/expiryGates';
import { ask, ofBasket } from '../quickAdd/order';
import { soldOutChoices } from '../rules/exclusions';
import type { ProductItem } from '../rules/records';
import type { Selection } from '../rules/selection';

/* The steps that the product page and the options screen share on a line's way into the basket. */

export const isSoldOut = (refusal: BasketRefusal | null): boolean =>
  refusal?.errorCode === addCartErrorCode;

interface Telling {
  dishIsOut: () => void;
  optionIsOut: (name: string) => void;
}

/** "Sold out" may mean the dish or one of its options: the menu is read again to tell which. */
export async function tellIfSoldOut(
  refusal: BasketRefusal | null,
  selection: Selection,
  { dishIsOut, optionIsOut }: Telling,
): Promise<boolean> {
  if (!isSoldOut(refusal)) return false;
  await loadCurrentMenu();
  const [option] = soldOutChoices(selectExclusions(currentState()), selection);
  if (option) optionIsOut(option.name);
  else dishIsOut();
  return true;
}

/**
 * Whether a card could not add its item because it has run out. The menu is read again for that, which also
 * renews the card.
 */
export async function hasRunOut(itemId: string): Promise<boolean> {
  await loadCurrentMenu({ hasOwnNotice: true });
  return selectLack(currentState(), itemId) !== undefined;
}

export const reasonOfFailure = async (itemId: string): Promise<string> =>
  translate((await hasRunOut(itemId)) ? 'itemOutOfStock' : 'somethingWentWrong');

/** True when the item's hours are over; a pop-up has then said so. */
export const hasExpired = ({ id }: ProductItem, categoryId?: string): boolean =>
  checkAndShowProductExpiredModal(categoryId || selectMenuItem(currentState(), id)?.categoryId, id);

/** Some countries' lines name their deal. */
export const couponField = (couponCode?: string) =>
  tenantOption('includeCouponCode', false) ? { couponCode } : {};

/** A line as a request sends it again. */
export const sameLine = ({ item, quantity }: BasketLine): LineRequest => ({
  Id: item.id,
  quantity,
  modGrps: getPayload(item.modGrps, true),
  isProductPromo: item.isProductPromo ?? false,
  ...couponField(item.couponCode),
});

/** An edit keeps the deal that has brought its line. Another size may not be part of that deal. */
function dealOfLine(lineId: string, { Id, isProductPromo }: LineRequest) {
  const former = selectBasket(currentState())?.foodLines?.find(({ id }) => id === lineId)?.item;
  if (isProductPromo || !former?.isProductPromo || former.id !== Id) return {};
  return { isProductPromo: true, ...couponField(former.couponCode) };
}

export function replaceLine(basketLineItemId: string, line: LineRequest) {
  const { tenantId, basketId } = ofBasket();
  return ask<Basket, BasketRefusal>(
    updateLineitemAction(
      { tenantId, params: { basketId, basketLineItemId } },
      { ...line, ...dealOfLine(basketLineItemId, line) },
    ),
  );
}

const isListedForEmployees = (couponCode: string) =>
  isEmployeeCoupon(
    selectCart(currentState()).applicableCoupons.find(({ code }) => code === couponCode),
  );

export const isDealApplied = (code: string): boolean =>
  selectBasket(currentState())?.discountLines?.some(
    (line) => line.couponCode === code && isApplied(line),
  ) ?? false;

/** Puts a deal's code on the basket, unless it is there, and says whether the basket now holds it. */
export async function redeemCode(
  couponCode: string,
  isEmployee = isListedForEmployees(couponCode),
): Promise<{ ok: boolean; errorCode?: string }> {
  const isHeld = selectBasket(currentState())?.discountLines?.some((line) =>
    [line.couponCode, line.promoCode].includes(couponCode),
  );
  if (!isHeld) {
    const applied = await ask<Basket, BasketRefusal>(applyCoupon(ofBasket(), { couponCode }));
    if (!applied.ok) return { ok: false, errorCode: applied.response?.errorCode };
  }
  dispatchPlain((isEmployee ? addEmployeePromoCodeAction : addPromoCodeAction)(couponCode));
  return { ok: true };
}
