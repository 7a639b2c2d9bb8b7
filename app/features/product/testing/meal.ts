/*
 * Supplies a small fixed menu and plays moves on it with the selection rules themselves.
 * `mealAfter` starts from the default selection and passes each move through `changeSelection`,
 * and `inShort` turns the outcome into a string that a test can compare.
 */
import type { MenuModifier, ModifierGroup } from '@/records/menu';

import { type Change, changeSelection } from '../rules/choices';
import type { Exclusions } from '../rules/records';
import { getInitalModifierLst, type Selection } from '../rules/selection';

/**
 * `rest` is spread last, so it can replace the name and the price as well as add fields.
 */
export const option = (id: string, price = 0, rest: Partial<MenuModifier> = {}): MenuModifier => ({
  id,
  dname: [{ value: id }],
  availability: [{ price }],
  ...rest,
});

export const group = (id: string, min: number, max: number, modifiers: MenuModifier[]) =>
  ({ id, dname: [{ value: id }], min, max, modifiers }) as ModifierGroup;

const byDefault = { isDefault: true, defaultQuantity: 1 };
const ingredient = {
  ...byDefault,
  additionalProperties: [{ key: 'defaultreason', value: 'RECIPE' }],
};

/** A meal with a group of each kind; its wings have a dip of their own. */
export const mealGroups = [
  group('side', 1, 1, [option('fries', 0, byDefault), option('salad', 150)]),
  group('recipe', 0, 2, [option('onion', 0, ingredient), option('pickle', 0, ingredient)]),
  group('extras', 0, 3, [
    option('cheese', 100),
    option('wings', 300, {
      modgrps: [group('dip', 1, 1, [option('mayo', 0, byDefault), option('chilli', 50)])],
    }),
  ]),
];

export const soldOut = (...ids: string[]) =>
  ids.map((itemId) => ({ itemId, nonAvailabilityCode: 'NA' }));

/**
 * A quantity is the new total for the option and not a step up or down.
 */
export type Move = [groupKey: string, optionId: string, quantity: number];

/** The meal after these moves. */
export function mealAfter(
  moves: Move[],
  exclusions: Exclusions = [],
  groups = mealGroups,
): Selection {
  // The defaults are both the starting point and the reference for each move, and stay the same
  // however far the selection has moved on.
  const defaults = getInitalModifierLst(groups, exclusions);
  return moves
    .map(([groupKey, optionId, quantity]): Change => ({ groupKey, optionId, quantity }))
    .reduce((selection, change) => changeSelection(selection, change, defaults), defaults);
}

/** What is chosen, in short: "fries 2×wings(mayo)". */
export const inShort = (selection: Selection): string =>
  selection
    .flatMap(({ modifiers }) => modifiers.filter(({ quantity }) => quantity > 0))
    .map(({ id, quantity, modgrps }) => {
      // An option with groups of its own keeps its brackets even when nothing in them is chosen,
      // as in "wings()".
      const own = modgrps.length > 0 ? `(${inShort(modgrps)})` : '';
      return `${quantity > 1 ? `${quantity}×` : ''}${id}${own}`;
    })
    .join(' ');
