import type { KeyValue, LocalisedText } from './shared';

/** When something is on sale, and what it costs then. Prices in minor units. */
export interface Availability {
  price?: number;
  /** Replaces `price` when it is not zero. */
  promoPrice?: number;
  /** "EVERYDAY" or an English weekday name, in any case. An entry without a day never counts. */
  dayOfWeek?: { day: string };
  /** Texts "HHmm", both ends included. */
  availableHours?: { startTime: { time: string }; endTime: { time: string } };
}

export interface NutrientRow {
  nutritionComponent: string;
  serveWiseValue?: string | number;
  /** The amount in 100 g of the product. */
  gramWiseValue?: string | number;
  nutritionUnit?: string;
  /** Only active rows are shown. */
  isActive?: boolean;
}

export interface AllergenRow {
  id: string;
  allergenComponent?: string;
  /** The allergen is an ingredient. */
  isPresent?: boolean;
  /** The product may contain traces of it. */
  isTrace?: boolean;
}

/** What marketing writes about a product or an option. */
export interface ProductContent {
  image?: { mainImage?: string };
  /** Energy, in the unit that the country's record names. */
  caloricValue?: string | number;
  serves?: number;
  longDescription?: string;
  discountDescription?: string;
  /** "breakfast" changes the texts of the sizes. */
  tags?: string[];
}

export interface ItemContent extends ProductContent {
  nutritionalInformation?: NutrientRow[] | null;
  allergenInformation?: AllergenRow[] | null;
  hideNutritionInformation?: boolean;
  hideAllergenInformation?: boolean;
}

export interface MenuModifier {
  id: string;
  name?: string;
  dname?: LocalisedText[];
  availability?: Availability[];
  isDefault?: boolean;
  defaultQuantity?: number;
  custom?: boolean;
  isHidden?: boolean;
  /** For an option that is one size of several: the name of the size. */
  size?: string;
  imageName?: LocalisedText[];
  content?: ProductContent;
  /** Keys: "defaultreason", which is "RECIPE" for an ingredient, and "pricewithouttax". */
  additionalProperties?: KeyValue[];
  modgrps?: ModifierGroup[];
}

export interface ModifierGroup {
  id: string;
  name?: string;
  dname?: LocalisedText[];
  /** Fewest and most options to choose. */
  min: number;
  max: number;
  /** Keys: "peroptionmaximum", "peroptionminimum", "maxdistinctoptions". */
  additionalProperties?: KeyValue[];
  modifiers: MenuModifier[];
}

/** What goes with an item. */
export interface RecommendationRule {
  /** "upsell" or "addons". */
  recommendationType: string;
  name?: LocalisedText[];
  /** Epoch seconds; 0 for a rule without an end. */
  endDateTime?: number;
  recommendedItems?: MenuItem[];
  /** Sold only together with the item. */
  restrictedItems?: MenuItem[];
}

/** The orderable unit. */
export interface MenuItem {
  /** By which baskets, exclusions and favourites know it. */
  id: string;
  /** The chain's own number. Cards ask for the item's details by it, others by the id. */
  mdmId?: string;
  url?: string;
  name?: string;
  dname?: LocalisedText[];
  shortDescription?: LocalisedText[];
  longDescription?: LocalisedText[];
  categoryId?: string;
  /** Searches find only items that say `false`. */
  isHidden?: boolean;
  isTimeSpecific?: boolean;
  isNotAvailable?: boolean;
  isRestrictedAddon?: boolean;
  availability?: Availability[];
  imageName?: LocalisedText[];
  customizable?: boolean;
  additionalProperties?: KeyValue[];
  content?: ItemContent;
  modgrps?: ModifierGroup[];
  /** Only in the answer for a single item. */
  recommendationRules?: RecommendationRule[];
}

export interface MenuProduct {
  id: string;
  /** On the members' exclusive menu: the code of the coupon that comes with the product. */
  code?: string;
  mdmId?: string;
  url?: string;
  name?: string;
  dname?: LocalisedText[];
  shortDescription?: LocalisedText[];
  longDescription?: LocalisedText[];
  imageName?: LocalisedText[];
  /** The menu shows only products that say `false`. */
  isHidden?: boolean;
  isNotAvailable?: boolean;
  availability?: Availability[];
  content?: ProductContent;
  /** At least one; the first stands for the product in cards and maps. */
  items: MenuItem[];
}

export interface MenuCategory {
  id: string;
  /** The secret menu is known by it: without one, everybody sees that category. */
  url?: string;
  name?: string;
  dname?: LocalisedText[];
  imageName?: LocalisedText[];
  content?: ProductContent;
  isHidden?: boolean;
  isTimeSpecific?: boolean;
  /** The hours of a time-specific category are not written under its name. */
  showNoCategoryTimings?: boolean;
  isSecretMenu?: boolean;
  isNotAvailable?: boolean;
  availability?: Availability[];
  products?: MenuProduct[];
  categories?: MenuCategory[];
}

/**
 * A store's menu: `categories[0]` is the menu root, whose `name` is "Menu", "Catering", "Event",
 * "Event-Menu" or "Delivery-Menu".
 */
export interface MenuCatalogue {
  /** The name by which it was asked for. */
  id: string;
  categories: MenuCategory[];
  products?: MenuProduct[];
}

export interface Exclusion {
  itemId: string;
  entityType?: 'category' | 'product' | 'item';
  startDateInEpoch?: number;
  endDateInEpoch?: number;
  /** "NA" keeps the entity on the menu, marked as not available; any other code removes it. */
  nonAvailabilityCode?: string;
}

/** The order and the time (epoch seconds) for which a store is asked what it has run out of. */
export interface ExclusionDescriptor {
  storeId?: string;
  channel?: string;
  service?: string;
  startDateInEpoch?: number | '';
}

/** A dish that the chain suggests, as the back end names it. */
export interface Recommendation {
  /** The id of an item. */
  productId: string;
  displayOrder?: number;
  productName?: string;
}

interface FlatNode {
  type: string;
  parentID: string;
  path: string;
}

export type FlatCategory = Omit<MenuCategory, 'products' | 'categories'> & FlatNode;
export type FlatProduct = Omit<MenuProduct, 'items'> &
  FlatNode & {
    categoryId: string;
    categoryName: string;
    itemMapByItemId: Record<string, FlatItem>;
  };
export type FlatItem = Omit<MenuItem, 'modgrps'> &
  FlatNode & { categoryId: string; categoryName: string };
export type FlatModifierGroup = Omit<ModifierGroup, 'modifiers'> &
  FlatNode & { toggleOpen: boolean; isUpdated: boolean };
export type FlatModifier = Omit<MenuModifier, 'modgrps'> & FlatNode & { checked: boolean };

/** The menu as lists and maps of copies, so that a node is found without walking the tree. */
export interface FlatMenu {
  catalogName: string;
  categories: FlatCategory[];
  categoryMapById: Record<string, FlatCategory>;
  categoryMapByUrl: Record<string, FlatCategory>;
  products: FlatProduct[];
  productMapById: Record<string, FlatProduct>;
  items: FlatItem[];
  itemMapById: Record<string, FlatItem>;
  itemMapByUrl: Record<string, FlatItem>;
  modgrps: FlatModifierGroup[];
  modifiers: FlatModifier[];
}

/** Which parts of product cards marketing has switched on or off in the CMS. */
export interface PlpUIFlags {
  showVegButton?: boolean;
  showStrikeOffPrice?: boolean;
  showDiscount?: boolean;
  showCalories?: boolean;
  showServing?: boolean;
  showAddToCartPlusIcon?: boolean;
  showMoreInfoButton?: boolean;
}
