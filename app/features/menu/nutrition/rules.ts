import type { NutrientRow } from '@/records/menu';

const SERVING_SIZE = 'Average serving size';

/** The rows to show; the weight of a serve means nothing in a table for 100 g. */
export const getNutritionalInformation = (isPer100g: boolean, rows: NutrientRow[]): NutrientRow[] =>
  rows.filter((row) => row.isActive && !(isPer100g && row.nutritionComponent === SERVING_SIZE));

export interface RichTextNode {
  value?: string;
  content?: RichTextNode[];
}

export const getDisclaimerLabel = (index: number, nodes: RichTextNode[]): string | null =>
  nodes.length === 0 ? null : (nodes[index]?.content?.[0]?.value ?? '');

/** The list that follows the three paragraphs. */
export const getDisclaimerBullet = (index: number, nodes: RichTextNode[]): string =>
  nodes[3]?.content?.[index]?.content?.[0]?.content?.[0]?.value ?? '';
