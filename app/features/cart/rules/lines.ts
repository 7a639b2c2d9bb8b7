import { CART_ADDONS, UTENSILS_KEYWORDS } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import { dishesKeyOf, isApplied, isSameCode } from '@/features/basket';
import {
  checkIfRestrictedAddOnsShouldBeDisabled,
  getItemQuantityFromFoodLines,
  getQuantityOfRestrictedAddOns,
  getQuantityOfRestrictedAddOnsByParentId,
  getRestrictedAddonsInCart,
} from '@/features/product';
import type { Basket, BasketLine, DiscountLine } from '@/records/basket';
import { isUtensil } from '@/utils/ordering/basketLines';

/** "fork", "napkin" or "ketchup"; nothing for food. */
export const utensilKind = (name = '') =>
  UTENSILS_KEYWORDS.find((word) => name.toLowerCase().includes(word));

/** The names of the donation's and the bag's lines. */
export type ServiceNames = Pick<TenantRecord, 'addLumen' | 'carryBag'>;

/** Donation, bag and utensils travel as lines too, and are drawn apart. */
export function sortLines(lines: BasketLine[] = [], names: ServiceNames) {
  const charity = lines.find(({ item }) => item.name === names.addLumen);
  const bag = lines.find(({ item }) => item.name === names.carryBag);
  const utensils = lines.filter(isUtensil);
  const food = lines.filter((line) => line !== charity && line !== bag && !utensils.includes(line));
  return { food, charity, bag, utensils };
}

export const nameOfLine = ({ item }: BasketLine): string => item.dname?.[0]?.value ?? item.name;

/** Whether a line is what the CMS calls so, in the customer's language or the menu's. */
export function isCalled(title: string, line: BasketLine): boolean {
  const names = [line.item.name, nameOfLine(line)].map((name) => name.toLowerCase());
  const kind = utensilKind(title);
  return (
    (kind !== undefined && utensilKind(line.item.name) === kind) ||
    (title !== '' && names.some((name) => name.includes(title.toLowerCase())))
  );
}

/** "*No Forks" is the wish to go without. */
export const utensilQuantity = ({ item, quantity }: BasketLine): number =>
  /\bno\b/i.test(item.name) ? 0 : quantity;

/**
 * The promotion of an item, and its limits for it. Of several that list it, it is the one that its line
 * names (`couponCode`), or else the last that counts.
 */
export function promotionOf(discounts: DiscountLine[] = [], itemId: string, couponCode = '') {
  const limitsIn = ({ itemPromo }: DiscountLine) =>
    itemPromo?.find((entry) => entry.itemId === itemId);
  const listing = discounts.filter(limitsIn);
  const discount =
    listing.find((one) => couponCode && isSameCode(one.couponCode, couponCode)) ??
    listing.findLast(isApplied) ??
    listing.at(-1);
  return (
    discount && {
      ...limitsIn(discount),
      couponCode: discount.couponCode ?? '',
      isApplied: isApplied(discount),
      products: discount.itemPromo,
    }
  );
}

/** The fewest that a deal takes of a dish; 0 where it is on others. */
function leastOf({ itemPromo }: DiscountLine, dishId: string): number {
  const limits = itemPromo?.find(({ itemId }) => itemId === dishId);
  return limits ? limits.min || 1 : 0;
}

/** Whether a deal may have brought a line. Only some lines name theirs. */
const mayHaveBrought = ({ item }: BasketLine, deal: DiscountLine): boolean =>
  leastOf(deal, item.id) > 0 && (!item.couponCode || isSameCode(item.couponCode, deal.couponCode));

/**
 * What a deal that was taken off had brought: of which line, and how much. All else is the customer's own
 * food, or another deal's: each that is left and counts keeps a dish, if it can one that this deal has not
 * brought.
 */
export function broughtBy(
  deal: DiscountLine,
  { foodLines = [], discountLines = [] }: Partial<Basket>,
): { line: BasketLine; quantity: number } | undefined {
  const left = foodLines
    .filter(({ item }) => item.isProductPromo)
    .map((line) => ({ line, quantity: line.quantity }));
  const broughtIn = (by: DiscountLine) =>
    left.filter(({ line, quantity }) => quantity > 0 && mayHaveBrought(line, by));
  for (const other of discountLines) {
    if (!isApplied(other) || isSameCode(other.couponCode, deal.couponCode)) continue;
    const own = broughtIn(other);
    const kept = own.find(({ line }) => !mayHaveBrought(line, deal)) ?? own[0];
    if (kept) kept.quantity -= leastOf(other, kept.line.item.id);
  }
  const lines = broughtIn(deal);
  const brought = lines.find(({ line }) => line.item.couponCode) ?? lines.at(-1);
  return (
    brought && {
      line: brought.line,
      quantity: Math.min(brought.quantity, leastOf(deal, brought.line.item.id)),
    }
  );
}

/** Which controls a line has, and which of them work. `stock` is an event's. */
export function controlsOf(
  line: BasketLine,
  basket: Partial<Basket>,
  tenant: TenantRecord,
  stock?: number,
) {
  const { item, quantity } = line;
  const options = tenant.componentOptions.app.cart;
  const promotion = promotionOf(basket.discountLines, item.id, item.couponCode);
  const isPromo = Boolean(options.showProductPromoFlag && item.isProductPromo && promotion);
  const isDiscounted = line.discountComponents?.[0]?.isDiscounteditem ?? false;
  const isOverStock = stock !== undefined && stock < quantity;
  const isAtPromoLimit = Boolean(item.isProductPromo) && quantity >= (promotion?.max ?? Infinity);
  const isAtAddOnLimit = checkIfRestrictedAddOnsShouldBeDisabled(
    tenant,
    { cartData: basket },
    item,
  );

  function editOf() {
    if (isDiscounted && !options.showCustomizeForFreeItem) return undefined;
    if (options.showEditButtonIfCustomizable && item.customizable) return 'options';
    return options.showCustomiseBtnIfModData && item.modGrps?.length ? 'page' : undefined;
  }

  return {
    isPromo,
    /** Only as long as its voucher counts: otherwise the line costs its full price. */
    isNamedDeal: isPromo && promotion?.isApplied,
    isOverStock,
    hasStepper: !(item.basePrice === 0 && options.freeItem),
    canAdd: !(isAtPromoLimit || isDiscounted || isOverStock || isAtAddOnLimit),
    canSubtract: quantity > (promotion?.min || 1) && !isDiscounted,
    canRemove:
      (isPromo && options.showRemoveButtonForPromoItem) ||
      !(isDiscounted || (item.basePrice === 0 && item.isRestrictedAddon)),
    edit: editOf(),
  } as const;
}

type AddOnLimits = Partial<
  Pick<TenantRecord, 'addOnLimitedQuantityPerOrder' | 'addOnLimitedQuantityPerProduct'>
>;

/** Whether the basket holds more restricted add-ons than its dishes allow. */
export function validateRestrictedAddOnsInCheckout(
  limits: AddOnLimits,
  basket: Partial<Basket>,
): boolean {
  const { addOnLimitedQuantityPerProduct: perProduct, addOnLimitedQuantityPerOrder: perOrder } =
    limits;
  if (!perProduct && !perOrder) return false;
  const { foodLines, recommendedItems } = basket;
  const ofProducts = getRestrictedAddonsInCart(foodLines, 'addons');
  const ofCart = getQuantityOfRestrictedAddOns(getRestrictedAddonsInCart(foodLines, CART_ADDONS));
  if (ofCart > 1 || (ofCart > 0 && !recommendedItems?.length)) return true;
  if (!perProduct) return ofCart + getQuantityOfRestrictedAddOns(ofProducts) > 1;
  return ofProducts.some(
    ({ item: { parentId } }) =>
      parentId &&
      getQuantityOfRestrictedAddOnsByParentId(ofProducts, parentId) >
        getItemQuantityFromFoodLines(foodLines, parentId),
  );
}

/** A text that changes with everything that can keep the basket from checkout. */
export const signatureOf = (basket: Partial<Basket>): string =>
  JSON.stringify([
    basket.id,
    basket.store?.storeId,
    basket.service,
    basket.requestedDateTime,
    basket.deliveryAddress?.addressLines,
    basket.total,
    dishesKeyOf(basket),
  ]);
