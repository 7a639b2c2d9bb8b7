/*
 * Works out what stands in the way of ordering from a group. `getExcludedData` has
 * `getExcludedItemData` walk the options and the nested groups of the chosen ones, keeps the first
 * finding for each id and puts a missing choice in front. `checkItemIsExcluded` then looks for one
 * option's finding in that list.
 */
import {
  SELECTION_REQUIRED,
  SELECTION_REQUIRED_L3,
  UNAVAILABLE_L2,
  UNAVAILABLE_L3,
} from '@/config/appConstants';

import {
  checkDefaultL3ItemExclusion,
  getItemExclusionData,
  hasWrongCount,
  shouldShowRemovedItem,
  validateItemExclusion,
} from './exclusions';
import type { Exclusions } from './records';
import type { Group, Option } from './selection';

/** Something that is missing or has run out in a group. */
export interface Finding {
  type:
    | typeof SELECTION_REQUIRED
    | typeof SELECTION_REQUIRED_L3
    | typeof UNAVAILABLE_L2
    | typeof UNAVAILABLE_L3;
  /** The option that it is about; none when it is about the whole group. */
  id?: string;
  name?: string;
}

interface Search {
  exclusions: Exclusions;
  /** The minimum of the group that the customer sees. */
  min: number;
  isL3Screen: boolean;
}

function getExcludedItemData(group: Group, search: Search, parent?: Option): Finding[] {
  const { exclusions, min, isL3Screen } = search;
  const excludedIds = getItemExclusionData(exclusions);
  const isRecipe = shouldShowRemovedItem(group);
  const missesDefaults =
    isL3Screen && group.min > 0 && validateItemExclusion(excludedIds, group.modifiers, min, true);

  return group.modifiers.flatMap((option): Finding[] => {
    const { id, name, quantity, modgrps } = option;
    const isOut = excludedIds.includes(id);
    if (isOut && (quantity > 0 || isRecipe)) {
      // A nested option is reported under its parent's id, so two that have run out below one
      // parent end up as a single finding.
      return parent
        ? [{ type: UNAVAILABLE_L3, id: parent.id, name: parent.name }]
        : [{ type: UNAVAILABLE_L2, id, name }];
    }
    if (quantity > 0) {
      const own = modgrps.flatMap((nested) => getExcludedItemData(nested, search, option));
      const isOpen = modgrps.some((nested) => checkDefaultL3ItemExclusion(excludedIds, nested));
      // Goes before `own` because the first finding of an id wins: an open nested group hides
      // UNAVAILABLE_L3 for the same option.
      return isOpen ? [{ type: SELECTION_REQUIRED_L3, id, name }, ...own] : own;
    }
    // With a minimum of 1, an unchosen default that has run out is reported while nothing is
    // chosen, and no longer once another option that can be had brings the total to 1.
    return isOut && option.isDefault && missesDefaults
      ? [{ type: UNAVAILABLE_L2, id, name: `${option.defaultQuantity}x ${name}` }]
      : [];
  });
}

/** What a group has to tell the customer: at most one thing about each option. */
export function getExcludedData(
  group: Group,
  exclusions: Exclusions,
  isL3Screen = false,
): Finding[] {
  const found = getExcludedItemData(group, { exclusions, min: group.min, isL3Screen });
  const each = found.filter(({ id }, place) => found.findIndex((one) => one.id === id) === place);
  // An empty group asks for no choice, even with a minimum above zero.
  const needsChoice = group.modifiers.length > 0 && hasWrongCount(group);
  return needsChoice ? [{ type: SELECTION_REQUIRED }, ...each] : each;
}

export const checkItemIsExcluded = (findings: Finding[], id: string, type: Finding['type']) =>
  findings.some((finding) => finding.id === id && finding.type === type);
