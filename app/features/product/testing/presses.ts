/*
 * Lists the changes that a customer could make next from a given selection. `pagePresses` also
 * goes down into the groups of chosen options, while `cardPresses` stays with the sections that
 * `sectionsOf` returns. Both leave out hidden options, and unavailable ones unless they are
 * already chosen. The presses come back as `Change` values, for the caller to apply.
 */
import { groupFor } from '../groups/ItemModifier';
import {
  type Change,
  changeSelection,
  quantityAfterPress,
  withId,
  withKey,
} from '../rules/choices';
import { isAvailable } from '../rules/exclusions';
import type { Exclusions } from '../rules/records';
import { sectionsOf } from '../rules/sections';
import type { Group, Option, Selection } from '../rules/selection';

/* What a customer can press, as the two screens draw it. */

const isUsable = (option: Option, exclusions: Exclusions) =>
  !option.isHidden && (option.quantity > 0 || isAvailable(option, exclusions));

/** The quantities to which the controls of an option's row lead. */
function rowPresses(group: Group, option: Option, exclusions: Exclusions): number[] {
  const { quantity } = option;
  const row = groupFor(option, group, exclusions);
  if (row.control !== 'stepper')
    return row.isFixed || row.quantityAfterPress === undefined ? [] : [row.quantityAfterPress];
  // A `most` of 0 means that the row itself sets no upper limit; a full group still stops adding.
  const canAdd = !row.isFull && (row.most === 0 || quantity < row.most);
  // Below the least quantity there is only none at all: with a least of 2, a press leads from 3 to
  // 2, and from 2 to 0.
  const less = quantity > row.least ? quantity - 1 : 0;
  return [...(canAdd ? [quantity + 1] : []), ...(quantity > 0 ? [less] : [])];
}

/** On the dish's page, and on the pages of its options' own groups. */
export const pagePresses = (
  selection: Selection,
  exclusions: Exclusions,
  defaults: Selection,
): Change[] =>
  selection.flatMap((group) =>
    group.modifiers
      .filter((option) => isUsable(option, exclusions))
      .flatMap((option): Change[] => {
        const place = { groupKey: group.key, optionId: option.id };
        // The inner groups have defaults of their own, found under the same option in the outer
        // defaults.
        const asItComes = withId(withKey(defaults, group.key)?.modifiers, option.id)?.modgrps ?? [];
        // Each inner press is applied to the option's groups here and handed up as that option's
        // new `modgrps`, so a press at any depth becomes one change to the outermost group.
        const inner = option.quantity > 0 ? pagePresses(option.modgrps, exclusions, asItComes) : [];
        return [
          ...rowPresses(group, option, exclusions).map((quantity) => ({ ...place, quantity })),
          ...inner.map((press) => ({
            ...place,
            modgrps: changeSelection(option.modgrps, press, asItComes),
          })),
        ];
      }),
  );

/** On the cards of the options screen. */
export const cardPresses = (selection: Selection, exclusions: Exclusions): Change[] =>
  sectionsOf(selection).flatMap((group) =>
    group.modifiers
      .filter((option) => isUsable(option, exclusions))
      .flatMap((option) => {
        // Undefined means that a press has no effect, so the card adds no change.
        const quantity = quantityAfterPress(group, option, exclusions);
        return quantity === undefined ? [] : { groupKey: group.key, optionId: option.id, quantity };
      }),
  );
