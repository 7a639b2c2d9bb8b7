import { isOnSale, type MenuMoment } from '@/features/menu';
import type { MenuItem } from '@/records/menu';
import type { KeyValue, LocalisedText } from '@/records/shared';

/** A dish as the profile keeps it. */
export interface Favourite {
  id: string;
  name: string;
  description?: LocalisedText[];
  imageName?: LocalisedText[];
  isCustomized?: boolean;
  additionalProperties?: KeyValue[];
  customProperties?: KeyValue[];
}

export const canBeHad = (item: MenuItem | undefined, moment: MenuMoment): boolean =>
  item !== undefined && !item.isNotAvailable && isOnSale(item, moment);

export const priceBeforeTax = (properties: KeyValue[] = []): number | undefined =>
  Number(properties.find(({ key }) => key === 'pricewithouttax')?.value) || undefined;
