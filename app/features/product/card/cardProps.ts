import type { MenuProduct, PlpUIFlags, ProductContent } from '@/records/menu';

import type { AddToCartRequest } from '../quickAdd/quickAdd';
import type { QuantityStep } from '../quickAdd/quantityStep';
import type { ProductsData } from './rules/cardLines';

/**
 * What a card cannot know by itself. Name, price and picture are those of the product and its first
 * item; the basket's lines, the member's favourites and the store's state it reads from the store.
 */
export interface PropsForShowCard {
  item: MenuProduct;
  /** In the listing; in a deal's chooser cards have no description and no heart. */
  isFromPlp?: boolean;
  /** Where it is not the product's own. */
  content?: ProductContent;
  /** Id and shown title of the product's category. */
  sectionName?: string;
  itemCategory?: string;
  /** Both as `availabilityOf` gives them. */
  isNotAvailable?: boolean;
  nextAvailableTime?: string;
  /** Outside the listing: the catalogue picture, and the one for when that fails. */
  imageURIValue?: string;
  noImage?: string;
  /** The address of the mark of a secret dish. */
  productCardLockerIcon?: string;
  /** Without them a card is classic. */
  plpUIFlagsReducerData?: PlpUIFlags;
  productsData?: ProductsData;

  goToPDP?: () => void;
  /** The press that adds. */
  isStoreClosedThenShowModel?: (request: AddToCartRequest) => void;
  updateQuantityPlpPage?: (step: QuantityStep) => void;
  editSelection?: (itemId: string) => void;
  onPressHeartIcon?: (product: MenuProduct) => void;
}
