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

export const priceBeforeTax = (properties: KeyValue[] = []): number | undefined =>
  Number(properties.find(({ key }) => key === 'pricewithouttax')?.value) || undefined;
