import type { TenantRecord } from '@/config/tenants';
import type { BasketItem, BasketLine } from '@/records/basket';

/* Some add-ons are cheap because there is only so many of them: one an order, or one a product. */

type Offered = Pick<
  BasketItem,
  'isRestrictedAddon' | 'isHidden' | 'parentId' | 'recommendationType'
>;
type Lines = BasketLine[] | undefined;
type Limits = Partial<
  Pick<TenantRecord, 'addOnLimitedQuantityPerOrder' | 'addOnLimitedQuantityPerProduct'>
>;

export const isRestrictedAddon = (item?: Offered): boolean =>
  Boolean(item?.isRestrictedAddon || item?.isHidden);

/** @param type "addons" for those offered with a product, "cart-addons" for the cart's own */
export const getRestrictedAddonsInCart = (lines: Lines, type: string): BasketLine[] =>
  (lines ?? []).filter(({ item }) => item?.recommendationType === type && isRestrictedAddon(item));

export const getQuantityOfRestrictedAddOns = (lines: Lines): number =>
  (lines ?? []).reduce((sum, { quantity }) => sum + quantity, 0);

export const getQuantityOfRestrictedAddOnsByParentId = (lines: Lines, parentId: string): number =>
  getQuantityOfRestrictedAddOns(lines?.filter(({ item }) => item?.parentId === parentId));

export const getItemQuantityFromFoodLines = (lines: Lines, itemId: string): number =>
  lines?.find(({ item }) => item?.id === itemId)?.quantity ?? 0;

/** Whether one more of this add-on would be one too many. */
export function checkIfRestrictedAddOnsShouldBeDisabled(
  tenant: Limits,
  cart: { cartData?: { foodLines?: BasketLine[] } | null } | undefined,
  item: Offered,
  isFromCartAddOns = false,
): boolean {
  if (!isRestrictedAddon(item)) return false;
  const lines = cart?.cartData?.foodLines;
  const withProducts = getRestrictedAddonsInCart(lines, 'addons');
  const ofCart = getRestrictedAddonsInCart(lines, 'cart-addons');

  if (!tenant.addOnLimitedQuantityPerProduct) {
    const taken = getQuantityOfRestrictedAddOns([...withProducts, ...ofCart]);
    return Boolean(tenant.addOnLimitedQuantityPerOrder) && taken >= 1;
  }
  if (item.parentId) {
    const taken = getQuantityOfRestrictedAddOnsByParentId(withProducts, item.parentId);
    return taken >= getItemQuantityFromFoodLines(lines, item.parentId);
  }
  const isOfCart = isFromCartAddOns || item.recommendationType === 'cart-addons';
  return isOfCart && getQuantityOfRestrictedAddOns(ofCart) >= 1;
}
