import { flexibleComponentElements as kinds } from '@/config/appConstants/content';
import { scaledHeight } from '@/theme/scale';

/** The CMS spells the smaller headline like this. */
export const SUB_HEADLINE = 'Subheadlie';

const below: Record<string, number | undefined> = {
  [kinds.PICTOGRAM]: 32,
  [kinds.HEADLINE]: 24,
  [kinds.TEXT]: 24,
  [kinds.CTA]: 0,
  [kinds.CTA_LIST]: 8,
};

/** The space below an element of a centred column. */
export function getSpacing(
  { contentType, type }: { contentType?: string; type?: string },
  index: number,
  count: number,
): { marginBottom?: number } {
  if (index === count - 1) return { marginBottom: scaledHeight(32) };
  if (contentType === kinds.HEADLINE && type === SUB_HEADLINE) {
    return { marginBottom: scaledHeight(8) };
  }
  const space = below[contentType ?? ''];
  return space === undefined ? {} : { marginBottom: scaledHeight(space) };
}
