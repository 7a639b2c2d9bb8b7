import { isSameCode } from '@/features/basket';
import { isSameProduct } from '@/features/menu';
import type { Availability } from '@/records/menu';
import { getLatestPrice } from '@/utils/ordering/prices';

type Bound = number | string;

/** What a promotion asks for, as the page that offers it hands it on. */
export interface ProductsData {
  items?: { itemId: string; maxQuantity?: Bound; max?: Bound; quantity?: Bound; min?: Bound }[];
}

export interface PromotionParams {
  productsData?: ProductsData;
  /** The promotion's items, at its prices. */
  itemPromoData?: { id: string; availability?: Availability[] }[];
  discountCode?: string;
  isFromPromos?: boolean;
}

interface PromotionCoupon {
  code?: string;
  promotionDetails?: { promotionAction?: { actionName?: string; parameter?: string } };
}

interface Limits {
  maxPromoQuantity?: number;
  minPromoQuantity?: number;
}

export interface Promotion extends Limits {
  /** Unset for a product that no promotion has to do with. */
  isFromPromos?: boolean;
  discountCode?: string;
  discountedPrice?: number;
  promoActionName?: string;
  promoValue?: number;
}

/** What is left of a promotion once the customer has chosen something that it does not cover. */
export const droppedPromotion: Promotion = { isFromPromos: false, discountCode: '' };

/** An item's id, or all names by which a deal may know it: some have only the chain's own number. */
type Names = string | string[];

const entryOf = (data: ProductsData | undefined, names: Names) =>
  data?.items?.find(({ itemId }) => [names].flat().includes(itemId));

export function promotionLimits(data: ProductsData | undefined, names: Names): Limits {
  const entry = entryOf(data, names);
  return {
    maxPromoQuantity: Number(entry?.maxQuantity ?? entry?.max) || undefined,
    minPromoQuantity: Number(entry?.quantity ?? entry?.min) || undefined,
  };
}

export const withinLimits = (quantity: number, limits: Limits): number =>
  Math.max(Math.min(quantity, limits.maxPromoQuantity ?? quantity), limits.minPromoQuantity ?? 0);

function valueOf(parameter = '{}'): number {
  try {
    return Number(JSON.parse(parameter)?.promoBasedItems?.[0]?.value) || 0;
  } catch {
    return 0;
  }
}

export function promotionOf(
  names: Names,
  { productsData, itemPromoData, discountCode = '', isFromPromos = false }: PromotionParams,
  coupons: PromotionCoupon[] = [],
): Promotion {
  const terms = { ...promotionLimits(productsData, names), isFromPromos };
  if (!itemPromoData) return entryOf(productsData, names) ? terms : {};

  const isMeant = (one?: { id: string }) => one !== undefined && [names].flat().includes(one.id);
  const promoted = itemPromoData.find(isMeant);
  if (!promoted) return droppedPromotion;
  // Others may have the same dish, at other terms.
  const coupon = coupons.find(({ code }) => isSameCode(code, discountCode));
  const action = coupon?.promotionDetails?.promotionAction;
  return {
    ...terms,
    discountCode,
    discountedPrice: getLatestPrice(promoted.availability),
    promoActionName: action?.actionName ?? '',
    promoValue: valueOf(action?.parameter),
  };
}

const ITEM_BASED = ['GoalPrice', 'ApplyItemBasedPromo'];

/** What the product costs before its options. */
export function startPriceOf(price: number, promotion: Promotion): number {
  const { discountedPrice = Infinity, promoActionName = '', promoValue } = promotion;
  const isFree = discountedPrice === price && ITEM_BASED.includes(promoActionName) && promoValue;
  return isFree ? 0 : Math.min(price, discountedPrice);
}

/** How many of a product an event order can still take. */
export const eventStockOf = (stocks: { id: string; stock: number }[], productId = ''): number =>
  stocks.find(({ id }) => isSameProduct(id, productId))?.stock ?? 0;
