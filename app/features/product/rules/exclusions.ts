import { RECIPE } from '@/config/appConstants';
import { exclusionItemData } from '@/features/menu';

import { type Exclusions, getValueByKey } from './records';
import type { Group, Option, Selection } from './selection';

/* What of a product's options can be ordered, given what the store has run out of. */

export const getItemExclusionData = (exclusions: Exclusions): string[] =>
  (exclusions ?? []).map(({ itemId }) => itemId);

/** Those that are taken off the menu. The others stay on it, marked as not available. */
export const getExcludedItems = (exclusions: Exclusions) =>
  (exclusions ?? []).filter(({ nonAvailabilityCode }) => nonAvailabilityCode !== 'NA');

export const totalOf = (options: Option[]): number =>
  options.reduce((total, { quantity }) => total + quantity, 0);

/** A recipe group lists the product's own ingredients, which the customer may leave out. */
export const shouldShowRemovedItem = ({ modifiers }: Group): boolean =>
  modifiers.every(
    (option) => getValueByKey(option.additionalProperties, 'defaultreason') === RECIPE,
  );

/** Only there does a choice that has run out stay chosen, and hold the order up until another is made. */
export const needsExactlyOne = ({ min, max }: Pick<Group, 'min' | 'max'>): boolean =>
  min === 1 && max === 1;

/** Whether an option cannot be made, because nothing that one of its required groups offers can be had. */
export const getModGrpsExcludedData = ({ modgrps }: Option, exclusions: Exclusions): boolean =>
  modgrps.some((group) => group.min > 0 && offersNothing(group, exclusions));

/** Whether an option can be had: neither it nor all that it needs has run out. */
export const isAvailable = (option: Option, exclusions: Exclusions): boolean =>
  !exclusionItemData(exclusions, option.id) && !getModGrpsExcludedData(option, exclusions);

/** What is hidden can only be there by default. */
const offersNothing = ({ modifiers }: Group, exclusions: Exclusions): boolean =>
  modifiers.every(
    (option) => !isAvailable(option, exclusions) || (option.isHidden && option.quantity === 0),
  );

/** Whether something chosen has run out, or an ingredient of the recipe, chosen or not. */
function validateRecipeModifiers(group: Group, exclusions: Exclusions): boolean {
  const isRecipe = shouldShowRemovedItem(group);
  return group.modifiers.some(
    ({ id, quantity, modgrps }) =>
      (exclusionItemData(exclusions, id) && (quantity > 0 || isRecipe)) ||
      (quantity > 0 && validateRecipeItemExclusion(exclusions, modgrps)),
  );
}

export const validateRecipeItemExclusion = (exclusions: Exclusions, groups: Selection): boolean =>
  groups.some((group) => validateRecipeModifiers(group, exclusions));

/** The menu itself may choose more by default than it allows. */
export const hasTooMany = ({ max, modifiers }: Group): boolean =>
  max > 0 && totalOf(modifiers) > max;

export const hasWrongCount = (group: Group): boolean =>
  hasTooMany(group) || totalOf(group.modifiers) < group.min;

/** Whether a group, of the product or of an option, cannot be ordered as it is. */
export const checkDefaultL3ItemExclusion = (excludedIds: string[], group: Group): boolean =>
  hasTooMany(group) || validateItemExclusion(excludedIds, group.modifiers, group.min);

function checkIfExclusionHasId(
  excludedIds: string[],
  { id, quantity }: Option,
  { min, total, isStrict }: { min: number; total: number; isStrict: boolean },
): boolean {
  if (!excludedIds.includes(id)) return false;
  return quantity > 0 ? min >= 1 || isStrict : isStrict && min > 0 && total !== min;
}

/**
 * Whether a group lacks a choice, or holds one that cannot be had. `isStrict` is for the group's own
 * warning sign: options that have run out then count even where the order could do without them.
 */
export function validateItemExclusion(
  excludedIds: string[],
  options: Option[],
  min: number,
  isStrict = false,
): boolean {
  const total = totalOf(options);
  return (
    total < min ||
    options.some(
      (option) =>
        checkIfExclusionHasId(excludedIds, option, { min, total, isStrict }) ||
        (option.quantity > 0 &&
          option.modgrps.some((group) => checkDefaultL3ItemExclusion(excludedIds, group))),
    )
  );
}

/** The first group that keeps the product from being added. */
export function firstIncompleteGroup(exclusions: Exclusions, groups: Selection): Group | undefined {
  const excludedIds = getItemExclusionData(exclusions);
  return groups.find((group) => checkDefaultL3ItemExclusion(excludedIds, group));
}

export const validateItemExclusionAndDisableAdd = (exclusions: Exclusions, groups: Selection) =>
  firstIncompleteGroup(exclusions, groups) !== undefined;

/** Whether something that the product cannot do without has run out; a choice not yet made is none. */
export function lacksRequiredOption(exclusions: Exclusions, groups: Selection): boolean {
  const isOut = ({ id }: Option) => exclusionItemData(exclusions, id);
  return groups.some((group) => {
    const chosen = group.modifiers.filter(({ quantity }) => quantity > 0);
    return (
      (group.min > 0 && (chosen.some(isOut) || offersNothing(group, exclusions))) ||
      chosen.some(({ modgrps }) => lacksRequiredOption(exclusions, modgrps))
    );
  });
}

/** The chosen options that have run out, however deep they lie. */
export const soldOutChoices = (exclusions: Exclusions, groups: Selection): Option[] =>
  groups
    .flatMap(({ modifiers }) => modifiers.filter(({ quantity }) => quantity > 0))
    .flatMap((option) =>
      exclusionItemData(exclusions, option.id)
        ? option
        : soldOutChoices(exclusions, option.modgrps),
    );
