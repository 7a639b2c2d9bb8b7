import type { BasketModifierGroup } from '@/records/basket';

import type { PromotionParams } from '../rules/promotion';
import type { ProductItem } from '../rules/records';

/** What the product page is opened with. */
export interface PDPParams extends PromotionParams {
  itemId?: string;
  productId?: string;
  categoryId?: string;
  categoryName?: string;
  /** Where the customer comes from; "cart" for the edit of a line. */
  screenNames?: string;
  itemIndex?: number;
  isFromPLP?: boolean;
  isNavigatedFromDeepLink?: boolean;
  // Passed by some callers; the page looks these up itself.
  isTileClicked?: boolean;
  catalog?: string;
  cartData?: object;
  basketLineItemId?: string;
  totalPrice?: number;

  /** Set by the page itself while its line is on the way: see `useInterruptedAdd`. */
  adding?: { itemId: string; countBefore: number; run: string };

  // The edit of a line
  edit?: boolean;
  isEdited?: boolean;
  lineItemId?: string;
  itemQuantity?: number;
  modiGroupData?: BasketModifierGroup[];

  // A deal
  isFromPromosList?: boolean;
  isFromRewards?: boolean;
  /** The deal needs no code. */
  isAutoApply?: boolean;
  /** The product was picked from the alternatives that another product's page offered. */
  isFromPDP?: boolean;

  // A card of a carousel
  isFromRecommendation?: boolean;
  /** That carousel stands under a product. */
  isFromPdp?: boolean;
  addonItems?: ProductItem[];
  selectedItem?: ProductItem;

  // An add-on that needs a choice
  addonFlow?: boolean;
  parentId?: string;
  ruleName?: string;
  recommendationType?: string;
}

export const editsLine = ({ edit, isFromRecommendation, screenNames }: PDPParams): boolean =>
  Boolean(edit) && !isFromRecommendation && screenNames === 'cart';
