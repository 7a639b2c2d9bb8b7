/*
 * Reads one price from a key-value list; missing, non-numeric or zero gives undefined.
 */
import type { KeyValue } from '@/records/shared';

export const priceBeforeTax = (properties: KeyValue[] = []): number | undefined =>
  Number(properties.find(({ key }) => key === 'pricewithouttax')?.value) || undefined;
