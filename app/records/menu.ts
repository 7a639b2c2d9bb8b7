import type { KeyValue, LocalisedText } from './shared';

/** When something is on sale, and what it costs then. Prices in minor units. */
export interface Availability {
  price?: number;
  /** Replaces `price` when it is not zero. */
  promoPrice?: number;
  /** "EVERYDAY" or an English weekday name, in any case. */
  dayOfWeek?: { day: string };
  /** Texts "HHmm", both ends included. */
  availableHours?: { startTime: { time: string }; endTime: { time: string } };
}

export interface MenuModifier {
  id: string;
  name?: string;
  dname?: LocalisedText[];
  availability?: Availability[];
  isDefault?: boolean;
  defaultQuantity?: number;
  custom?: boolean;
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
  additionalProperties?: KeyValue[];
  modifiers: MenuModifier[];
}

export interface ItemContent {
  nutritionalInformation?: { nutritionComponent: string; serveWiseValue?: string | number }[];
  [field: string]: unknown;
}

/** What marketing writes about a product. */
export interface ProductContent {
  image?: { mainImage?: string };
  /** Energy, in the unit that the country's record names. */
  caloricValue?: string | number;
  [field: string]: unknown;
}

/** The orderable unit. */
export interface MenuItem {
  id: string;
  url?: string;
  name?: string;
  dname?: LocalisedText[];
  isHidden?: boolean;
  isTimeSpecific?: boolean;
  isNotAvailable?: boolean;
  availability?: Availability[];
  imageName?: LocalisedText[];
  customizable?: boolean;
  additionalProperties?: KeyValue[];
  content?: ItemContent;
  modgrps?: ModifierGroup[];
}

export interface MenuProduct {
  id: string;
  url?: string;
  name?: string;
  dname?: LocalisedText[];
  longDescription?: LocalisedText[];
  isHidden?: boolean;
  isNotAvailable?: boolean;
  availability?: Availability[];
  content?: ProductContent;
  /** At least one; the first stands for the product in cards and maps. */
  items: MenuItem[];
}

export interface MenuCategory {
  id: string;
  url?: string;
  name?: string;
  dname?: LocalisedText[];
  isHidden?: boolean;
  isTimeSpecific?: boolean;
  isSecretMenu?: boolean;
  isNotAvailable?: boolean;
  availability?: Availability[];
  products?: MenuProduct[];
  categories?: MenuCategory[];
}

/** A store's menu: `categories[0]` is the menu root. */
export interface MenuCatalogue {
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
