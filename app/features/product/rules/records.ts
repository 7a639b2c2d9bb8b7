import type { Exclusion, MenuItem, MenuModifier, ProductContent } from '@/records/menu';
import type { KeyValue, LocalisedText } from '@/records/shared';

export type Exclusions = readonly Pick<Exclusion, 'itemId' | 'nonAvailabilityCode'>[] | undefined;

export type OptionRecord = MenuModifier & {
  content?: ProductContent;
  imageName?: LocalisedText[];
  size?: string;
  isHidden?: boolean;
};

/** An item with what its page, its cards and its add-on rows show of it. */
export type ProductItem = MenuItem & {
  content?: ProductContent;
  categoryId?: string;
  categoryName?: string;
  mdmId?: string;
  shortDescription?: LocalisedText[];
  longDescription?: LocalisedText[];
  isRestrictedAddon?: boolean;
  recommendationRules?: {
    recommendationType: string;
    name?: LocalisedText[];
    recommendedItems?: ProductItem[];
    restrictedItems?: ProductItem[];
  }[];
};

/** An item as it is offered with another. */
export type AddOn = ProductItem & {
  parentId?: string;
  ruleName?: string | LocalisedText[];
  recommendationType?: string;
};

/** The value of the last property with that key; empty for none. */
export const getValueByKey = (properties: KeyValue[] | null | undefined, key: string): string =>
  properties?.findLast((property) => property.key === key)?.value ?? '';
