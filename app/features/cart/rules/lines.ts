import { CART_ADDONS, UTENSILS_KEYWORDS } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import { dishesKeyOf, isApplied, isSameCode, totalQuantity } from '@/features/basket';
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

/**
 * What a deal that was taken off had brought: of which line, and how much. All else is the customer's own
 * food, or another deal's. Lines may name their deal; of those that do not, each other deal on the dish
 * keeps what it brings.
 */
export function broughtBy(
  deal: DiscountLine,
  { foodLines = [], discountLines = [] }: Partial<Basket>,
): { line: BasketLine; quantity: number; isShared?: boolean } | undefined {
  const promoted = foodLines.filter(({ item }) => item.isProductPromo);
  const unnamed = promoted.filter(({ item }) => !item.couponCode);
  const namedBy = ({ couponCode }: DiscountLine) =>
    promoted.filter(({ item }) => item.couponCode && isSameCode(item.couponCode, couponCode));
  /** The fewest that the deal takes of a line's dish; 0 where it is on others. */
  const leastOf = ({ itemPromo }: DiscountLine, { item }: BasketLine) => {
    const limits = itemPromo?.find(({ itemId }) => itemId === item.id);
    return limits ? limits.min || 1 : 0;
  };

  const own = namedBy(deal).find((line) => leastOf(deal, line));
  if (own) return { line: own, quantity: Math.min(own.quantity, leastOf(deal, own)) };
  const line = unnamed.findLast((one) => leastOf(deal, one));
  if (!line) return undefined;
  const held = totalQuantity(unnamed.filter(({ item }) => item.id === line.item.id));
  const ofOthers = discountLines
    .filter((other) => !isSameCode(other.couponCode, deal.couponCode) && !namedBy(other).length)
    .reduce((sum, other) => sum + leastOf(other, line), 0);
  const quantity = Math.min(line.quantity, leastOf(deal, line), held - ofOthers);
  return quantity > 0 ? { line, quantity, isShared: ofOthers > 0 } : undefined;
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
