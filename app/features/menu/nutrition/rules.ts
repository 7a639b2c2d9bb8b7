import type { NutrientRow } from '@/records/menu';
import { translate } from '@/utils/language/translation';

const SERVING_SIZE = 'Average serving size';

/** The weight of a serve has this name in every language of a country with a table for 100 g. */
const isServingSize = ({ nutritionComponent }: NutrientRow) => nutritionComponent === SERVING_SIZE;

/** The rows to show; the weight of a serve means nothing in a table for 100 g. */
export const getNutritionalInformation = (isPer100g: boolean, rows: NutrientRow[]): NutrientRow[] =>
  rows.filter((row) => row.isActive && !(isPer100g && isServingSize(row)));

export const nutrientName = (row: NutrientRow): string =>
  isServingSize(row) ? translate('averageServingSize') : (row.nutritionComponent ?? '');

export interface RichTextNode {
  value?: string;
  content?: RichTextNode[];
}

export const getDisclaimerLabel = (index: number, nodes: RichTextNode[]): string | null =>
  nodes.length === 0 ? null : (nodes[index]?.content?.[0]?.value ?? '');

/** The list that follows the three paragraphs. */
export const getDisclaimerBullet = (index: number, nodes: RichTextNode[]): string =>
  nodes[3]?.content?.[index]?.content?.[0]?.content?.[0]?.value ?? '';
