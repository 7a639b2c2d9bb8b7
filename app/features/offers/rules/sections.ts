type Sizes = readonly (number | undefined)[];

/** The sizes of all entries before one, added up; an entry that is not measured yet counts as 0. */
export const getOffsetByIndex = (index: number, sizes: Sizes): number =>
  sizes.slice(0, Math.max(index, 0)).reduce<number>((sum, size) => sum + (size || 0), 0);

/** The section at the top of a page that is scrolled so far; none below an unmeasured one. */
export function sectionAt(y: number, heights: Sizes, count: number): number | undefined {
  const last = count - 1;
  let end = 0;
  for (let index = 0; index < count; index++) {
    const height = heights[index];
    if (height === undefined) return undefined;
    end += height;
    if (y >= end && index < last) continue;
    // The last section may be too short ever to reach the top.
    return index > 0 && index === last - 1 && end - y < (heights[last] ?? 0) ? last : index;
  }
  return undefined;
}
