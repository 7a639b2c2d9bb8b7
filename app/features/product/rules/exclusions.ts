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

/** Whether an option's own group, where it takes several, has too few or too many. */
function getMinMaxQuantityCheck({ max, min, modifiers }: Group): boolean {
  const total = totalOf(modifiers);
  return max > 1 && min > 0 && (total < min || total > max);
}

/** Whether one of an option's own groups cannot be ordered as it is. */
export const checkDefaultL3ItemExclusion = (excludedIds: string[], group: Group): boolean =>
  getMinMaxQuantityCheck(group) || validateItemExclusion(excludedIds, group.modifiers, group.min);

function checkIfExclusionHasId(
  excludedIds: string[],
  { id, quantity }: Option,
  { min, total, isStrict }: { min: number; total: number; isStrict: boolean },
): boolean {
  if (!excludedIds.includes(id)) return false;
  return quantity > 0 ? min >= 1 || isStrict : isStrict && min > 0 && total !== min;
}

/**
 * Whether a group cannot be ordered as it is. `isStrict` is for the group's own warning sign: options
 * that have run out then count even where the order could do without them.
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
  return groups.find(({ modifiers, min }) => validateItemExclusion(excludedIds, modifiers, min));
}

export const validateItemExclusionAndDisableAdd = (exclusions: Exclusions, groups: Selection) =>
  firstIncompleteGroup(exclusions, groups) !== undefined;

/** Whether something that the product cannot do without has run out; a choice not yet made is none. */
export function lacksRequiredOption(exclusions: Exclusions, groups: Selection): boolean {
  const isOut = ({ id }: Option) => exclusionItemData(exclusions, id);
  return groups.some(({ modifiers, min }) => {
    const chosen = modifiers.filter(({ quantity }) => quantity > 0);
    return (
      (min > 0 && (chosen.some(isOut) || modifiers.every(isOut))) ||
      chosen.some(({ modgrps }) => lacksRequiredOption(exclusions, modgrps))
    );
  });
}

/** The first chosen option that has run out, however deep it lies. */
export function firstSoldOutChoice(exclusions: Exclusions, groups: Selection): Option | undefined {
  return groups
    .flatMap(({ modifiers }) => modifiers.filter(({ quantity }) => quantity > 0))
    .map((option) =>
      exclusionItemData(exclusions, option.id)
        ? option
        : firstSoldOutChoice(exclusions, option.modgrps),
    )
    .find(Boolean);
}
